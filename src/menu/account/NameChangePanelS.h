#pragma once
#include "menu/account/PacedRequest.h"
#include "model/OfOneAccount.h"
#include "ui/dialogs/FormDialog.h"

class OnOffSwitch;

/** Asks for another name: one that the player writes, or the one in the social network. */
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

    // Only for those who have such a name
    Ref<Group> socialNameRow;
    Ref<Label> socialNameCaption, socialName;
    Ref<OnOffSwitch> usesSocialName;

    Ref<Label> caption, tip;
    Ref<TextInput> input;
};
