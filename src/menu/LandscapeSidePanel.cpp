#include "menu/LandscapeSidePanel.h"

#include "assets/Assets.h"
#include "facades/Start.h"
#include "menu/LandscapeMenu.h"
#include "menu/SidePanelTabs.h"
#include "ui/StageGround.h"
#include "ui/buttons/MButtonVariants.h"

namespace {

// In design units. The frame is larger than the page by `frameRim` on every side.
constexpr Rectangle frameBox{256, 140, 984, 540};
constexpr double frameRim = 20;
constexpr double closeSide = 78, closeRight = 1240, closeTop = 40;

}  // namespace

void LandscapeSidePanel::initialize() {
    background = add(make<Image>(getTex(Assets::bg4)));
    closeButton = add(make<MButtonClose>(closeSide, closeSide));
    closeButton->setName("close options");
    closeButton->on(Event::triggered, this, &LandscapeSidePanel::closePanel);
    frame = add(make<Image>(getTex(Assets::optFrame)));
    horizontalMenu = add(make<SidePanelTabs>(*this));
    addMenu(make<LandscapeMenu>(*this));
}

void LandscapeSidePanel::place() {
    using S = Start;
    moveTo({S::paddingWidth, S::paddingHeight});
    resizeTo({stage()->width() - 2 * S::paddingWidth, stage()->height() - 2 * S::paddingHeight});
    placed(background, placeOfGround(screenAroundDesign()));
    closeButton->moveTo({closeRight + S::paddingWidth - closeButton->width(), closeTop - S::paddingHeight});
    frame->moveTo(frameBox.corner());
    frame->resizeTo(frameBox.size());
    horizontalMenu->resizeNow();

    panelX = frameBox.x + frameRim;
    panelY = frameBox.y + frameRim;
    panelWidth = frameBox.width - 2 * frameRim;
    panelHeight = frameBox.height - 2 * frameRim;
}

void LandscapeSidePanel::choosePage(Page page) { horizontalMenu->choose(page); }

void LandscapeSidePanel::updateStateDependentButtons() {
    UstPanelS::updateStateDependentButtons();
    horizontalMenu->refreshButtons();
}
