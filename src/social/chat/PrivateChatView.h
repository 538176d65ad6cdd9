#pragma once
#include "facades/Vocabulary.h"
#include "ui/FittedText.h"

class KisiResimGostericiS;
class MButton;
class MTextArea;
class Player;
class VArezaControlMovable;

/** The look of a private chat's window. LandscapePrivateChat and PistiPrivateChat are its two versions.
 * PrivateChatPanelS decides what the buttons do. */
class PrivateChatView : public Control {
public:
    void show(const std::shared_ptr<Player>& partner);
    virtual void setTexts();

    /** The player drags the window by this area. */
    Ref<VArezaControlMovable> handle;
    Ref<MTextArea> textContainer;
    Ref<TextInput> textInput;
    Ref<MButton> sendButton, friendButton, blockButton, reportButton, minimizeButton, closeButton;

protected:
    void addAvatar(const Rectangle& place);
    void addLog(const Rectangle& place);
    template <class T>
    Ref<T> addButton(const Rectangle& place, int fontSize = 0) {
        const auto button = make<T>(place.width, place.height);
        if (fontSize > 0) button->setLabelFontSize(fontSize);
        button->moveTo(place.corner());
        return add(button);
    }

    Ref<KisiResimGostericiS> avatar;
    FittedText name;
};
