#pragma once
#include "rules/RummyValidMeldChecker.h"
#include "table/TablePopup.h"
#include "ui/FittedText.h"
#include "ui/pieces/GenericCardS.h"

/**
 * Asks the player which cards the jokers of a meld stand for, one joker after the other. The panel passes the
 * chosen combination to `answer` and stays open until its owner disposes it. If the player closes the panel
 * with its button, `answer` isn't called.
 */
class MasaJokerCombinationPanelS : public TablePopup {
public:
    using Answer = std::function<void(const MeldCombination&)>;

    /** Expects two or more combinations of the same cards. They differ in the cards that the jokers stand
     * for. */
    MasaJokerCombinationPanelS(std::vector<MeldCombination> validCombinations, Answer answer);

protected:
    void initialize() override;
    /** A press beside the panel doesn't close it.
     * Otherwise the player could lose the question by accident. */
    void closeByPressOutside(Point) override {}

private:
    /** Shows the meld, and the cards that can be chosen for the present joker. */
    void refreshCards();
    void showMeld();
    /** One combination for each card that can be chosen for the present joker. */
    std::vector<const MeldCombination*> options() const;
    const Card& asked(const MeldCombination& combination) const;
    void addOption(const MeldCombination& combination);
    void select(const MeldCombination& combination);

    const std::vector<MeldCombination> validCombinations;
    const Answer answer;
    /** The card that was chosen for the first joker. Empty while the player is asked about this joker. */
    std::optional<Card> firstSelectedJoker;

    FittedText question;
    Ref<Container> meld;
    Ref<Group> choices;
};
