#pragma once
#include "menu/account/PacedRequest.h"
#include "model/OfOneAccount.h"
#include "ui/dialogs/FormDialog.h"

class OnOffSwitch;

/** The dialog in which players change their name. They type a new one, or use their
 * name in the social network. */
class NameChangePanelS : public FormDialog {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    NameChangePanelS();

protected:
    void initialize() override;
    void setTexts() override;

private:
    void addSocialName();
    void refreshPanel();
    std::string proposedName() const;
    void save();

    static inline PacedRequest request;
    static inline const OfOneAccount requested{[] { request.forget(); }};

    // The following nodes show the player's name in the social network. They are hidden if the player has no
    // name there.
    Ref<Group> socialNameRow;
    Ref<Label> socialNameCaption, socialName;
    Ref<OnOffSwitch> usesSocialName;

    Ref<Label> caption, tip;
    Ref<TextInput> input;
};
