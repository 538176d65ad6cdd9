#pragma once
#include "assets/Assets.h"
#include "ui/buttons/MButton.h"

/** A button with one sign in its middle. The chats use it to send and to scroll. */
class MButtonDown : public MButton {
public:
    using MButton::MButton;

    // The signs for `changeImageTo()`
    static constexpr const engine::TextureRef& imageSend = Assets::sendicon;
    static constexpr const engine::TextureRef& imageSendBlack = Assets::sendiconblack;
    static constexpr const engine::TextureRef& imageUp = Assets::upicon;
    static constexpr const engine::TextureRef& imageUpWhite = Assets::upiconwhite;
    static constexpr const engine::TextureRef& imageDown = Assets::downicon;
    static constexpr const engine::TextureRef& imageDownWhite = Assets::downiconwhite;
    static constexpr const engine::TextureRef& imageCrossWhite = Assets::cross;

    void changeImageTo(const engine::TextureRef& sign);

protected:
    void initialize() override;

private:
    Ref<Image> icon;
};
