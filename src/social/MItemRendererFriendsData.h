#pragma once
#include "social/SocialPages.h"
#include "ui/FittedText.h"

class KisiResimGostericiS;
class MButton;

/** One player on a social page, and what we can do about them. */
class MItemRendererFriendsData : public ListRow {
public:
    explicit MItemRendererFriendsData(SocialPage type);

protected:
    void initialize() override;
    void commitData() override;

private:
    struct Action {
        const char* textKey;
        Color color;
        void (MItemRendererFriendsData::*act)();
        Ref<MButton> button;
    };

    void addTexts(double end);
    void addAction(Action action, const Rectangle& place);
    void addLine();

    void view();
    void accept();
    void deny();
    void unblock();

    const SocialPage type;
    Ref<KisiResimGostericiS> avatar;
    FittedText nameLabel, onlineLabel;
    std::vector<Action> actions;
};
