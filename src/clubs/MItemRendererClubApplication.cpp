#include "clubs/MItemRendererClubApplication.h"

#include "clubs/ClubMemberPanel.h"
#include "facades/LogicClass.h"
#include "model/ClubDatabase.h"
#include "model/OurPlayer.h"
#include "texts/Storage.h"
#include "ui/DesignUnits.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// Design units, from the row's corner
constexpr Size rowSize{805, 95};
constexpr double groundAlpha = 0.8, middle = 47, buttonText = 24;
constexpr FittedText::Place placePlace{14, middle, 40}, namePlace{150, middle, 198};
constexpr Rectangle facePlace{64, 12, 70, 70};
constexpr double applicantWidth = 348;
constexpr Rectangle acceptPlace{365, 22, 200, 50}, denyPlace{581, 22, 200, 50};

}  // namespace

MItemRendererClubApplication::MItemRendererClubApplication() { resizeTo(rowSize); }

void MItemRendererClubApplication::initialize() {
    ListRow::initialize();
    addPicture(*this, Assets::clubrow, {0, 0, rowSize.width, rowSize.height})->setAlpha(groundAlpha);
    const auto applicant = add(make<MButtonInvisible>(applicantWidth, rowSize.height));
    applicant->setName("applicant");
    applicant->on(Event::triggered, this, &MItemRendererClubApplication::showApplicant);
    placeLabel =
        FittedText(*applicant, placePlace, {.sizes = {22, 16}, .color = clubLook::soft, .hasShadow = false});
    face = FramedAvatar(*applicant, facePlace, FramedAvatar::Picture::secondLent);
    nameLabel =
        FittedText(*applicant, namePlace, {.sizes = {22, 16}, .align = TextAlign::left, .hasShadow = false});

    const auto addAnswer = [this](const Ref<MButton>& button, const Rectangle& place, const char* textKey,
                                  bool isAccepted) {
        add(clubLook::place(button, place, Storage::getValue(textKey), buttonText));
        button->on(Event::triggered, this, [this, isAccepted] {
            if (const auto application = data<ClubApplication>())
                ClubDatabase::sendApplicationReply(application->player->facebookID, isAccepted);
        });
    };
    addAnswer(make<MButtonGreen>(acceptPlace.width, acceptPlace.height), acceptPlace, "Accept", true);
    addAnswer(make<MButtonRed>(denyPlace.width, denyPlace.height), denyPlace, "Deny", false);
}

void MItemRendererClubApplication::commitData() {
    const auto application = data<ClubApplication>();
    if (!application) return;
    placeLabel.show(std::to_string(application->memberId + 1));
    face.show(application->player);
    nameLabel.show(application->player->facebookName);
}

void MItemRendererClubApplication::showApplicant() {
    const auto application = data<ClubApplication>();
    if (!application || application->player->facebookID == OurPlayer::us.facebookID) return;
    screens().showClubMemberPanel(make<ClubMemberPanel>(application->player, true, false));
}
