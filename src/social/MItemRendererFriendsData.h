#pragma once
#include "social/FriendRowView.h"

/** A row for one player on a social page. It has buttons, for example to accept or deny a friend request. A
 * FriendRowView draws the row. */
class MItemRendererFriendsData : public ListRow {
public:
    explicit MItemRendererFriendsData(SocialPage type);

protected:
    void initialize() override;
    void commitData() override;

private:
    using Meaning = FriendRowView::Meaning;
    struct Action {
        const char* textKey;
        Ref<MButton> button;
    };
    void addAction(const char* textKey, Meaning meaning, void (MItemRendererFriendsData::*act)());
    void setBusy(std::size_t action, bool isBusy);

    void view();
    void accept();
    void deny();
    void unblock();

    const SocialPage type;
    const Ref<FriendRowView> look;
    std::vector<Action> actions;
};
