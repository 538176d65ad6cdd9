#pragma once
#include "menu/account/PacedRequest.h"
#include "model/OfOneAccount.h"
#include "ui/dialogs/FormDialog.h"

class KisiResimGostericiS;
class OnOffSwitch;

/** The dialog in which players choose the picture that others see: one of the built-in pictures, or their own
 * picture in the social network. */
class AvatarChangePanelS : public FormDialog {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

    AvatarChangePanelS();

protected:
    void initialize() override;
    void setTexts() override;

private:
    static constexpr int minIndex = 1, maxIndex = 16;

    void addSocialPicture();
    void addPreview(double top);
    void addChoice(double top);
    Ref<MButton> addArrow(Point place, const char* name, int step);
    void refreshPanel();
    void save();

    static inline PacedRequest request;
    static inline const OfOneAccount requested{[] { request.forget(); }};

    const bool isLinked;
    // `socialPictureCaption` and `usesSocialPicture` exist only if the account is linked to a social network.
    Ref<Label> socialPictureCaption;
    Ref<OnOffSwitch> usesSocialPicture;

    Ref<Label> caption;
    Ref<KisiResimGostericiS> preview;
    /** Contains the two arrows and the number of the chosen picture. */
    Ref<Group> choice;
    Ref<Label> numberLabel;
    int currentIndex;
};
