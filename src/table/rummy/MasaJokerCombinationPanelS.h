#pragma once
#include "rules/RummyValidMeldChecker.h"
#include "table/TablePopup.h"
#include "ui/FittedText.h"
#include "ui/pieces/GenericCardS.h"

/**
 * Asks what the jokers of a meld are to stand for: first one, then the other. It answers with one of the
 * combinations and stays open until its owner disposes it; closed by its button it answers nothing.
 */
class MasaJokerCombinationPanelS : public TablePopup {
public:
    using Answer = std::function<void(const MeldCombination&)>;

    /** Two or more, which differ in their jokers. */
    MasaJokerCombinationPanelS(std::vector<MeldCombination> validCombinations, Answer answer);

protected:
    void initialize() override;
    /** Only the button closes it: the question would be lost with a stray touch. */
    void closeByPressOutside(Point) override {}

private:
    /** The meld and the options of the present step. */
    void refreshCards();
    void showMeld();
    /** For each card that the joker can stand for, the first combination that leads there. */
    std::vector<const MeldCombination*> options() const;
    const Card& asked(const MeldCombination& combination) const;
    void addOption(const MeldCombination& combination);
    void select(const MeldCombination& combination);

    const std::vector<MeldCombination> validCombinations;
    const Answer answer;
    /** None in the first step. */
    std::optional<Card> firstSelectedJoker;

    FittedText question;
    Ref<Container> meld;
    Ref<Group> choices;
};
