#include "events/league/LeagueWindow.h"

namespace {
// Design units
constexpr Rectangle groundPlace{21.5, 3, 1237, 714};
constexpr Point crossPlace{1170, 32};
}  // namespace

void LeagueWindow::initialize() {
    EventPanel::initialize();
    addPicture(*this, Assets::Banner2, groundPlace);
}

void LeagueWindow::addCross(std::function<void()> close) { addCloseButton(crossPlace, std::move(close)); }
