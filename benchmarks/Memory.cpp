// Measures how much the used memory grows during a long evening: between 10 and 100 games, and between
// opening every panel 10 times and 50 times. The argument is the name of an edition. During the games the
// server runs in the same process, so its memory is included.
#include <malloc.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>

#include "table/AnyGame.h"
#include "tests/ui/Panels.h"
#include "tests/ui/Screens.h"

namespace {

constexpr double megabyte = 1 << 20;

double memoryInUse() {
    const auto heap = mallinfo2();
    return double(heap.uordblks + heap.hblkhd) / megabyte;
}

void opensEveryPanel(Screens& screens, Edition edition) {
    for (const PanelRow& row : sample::panels) {
        if (row.isLandscapeOnly && edition == Edition::pisti) continue;
        if (!row.editions.empty() && std::ranges::count(row.editions, edition) == 0) continue;
        row.open(*screens.manager);
        screens.robot.advance(0.2);
        const std::string& text = Storage::getValue(row.closesWith);
        screens.robot.tap(text.empty() ? &screens.robot.named(row.closesWith) : &screens.robot.find(text));
        screens.robot.advance(row.pause + 0.1);
    }
    // The side panel always opens with the page that was shown last. So this function chooses the menu at the
    // end, and its next call begins with the same page.
    screens.manager->getUstPanel()->showPage(UstPanelS::Page::menu);
    screens.session.sent.clear();
}

template <class Action>
void measure(const char* what, int fewer, int more, Action doesOnce) {
    for (int times = 0; times < fewer; ++times) doesOnce();
    const double before = memoryInUse();
    for (int times = fewer; times < more; ++times) doesOnce();
    const double after = memoryInUse();
    std::printf("%-28s %7.1f MB after %d, %7.1f MB after %d: %+.1f MB\n", what, before, fewer, after, more,
                after - before);
    std::fflush(stdout);
}

void playsAnEvening(Edition edition) {
    AnyGame game(edition);
    Client& client = game.client();
    client.server().world().house.pace = 0;
    client.server().player(client.index()).gold = 1e9;
    game.sitsDown();
    measure("games", 10, 100, [&] { game.playsGames(1); });
    std::printf("%zu protocol errors\n", client.server().protocolErrors().size());
}

void opensPanels(Edition edition) {
    Screens screens(
        {.edition = edition, .stage = edition == Edition::pisti ? Size{480, 800} : Size{1280, 720}});
    measure("every panel", 10, 50, [&] { opensEveryPanel(screens, edition); });
}

}  // namespace

int main(int count, char** words) {
    const Edition editions[]{Edition::okey, Edition::yuzbir, Edition::gin, Edition::rummy, Edition::pisti};
    const auto edition = std::ranges::find(editions, count > 1 ? words[1] : "okey", nameOf);
    if (edition == std::end(editions)) return std::fputs("That is no edition.\n", stderr), 2;
    // Only one client can exist in a process, so the games are played in a process of their own.
    if (fork() == 0) return playsAnEvening(*edition), std::fflush(stdout), 0;
    int outcome = 0;
    wait(&outcome);
    opensPanels(*edition);
    return outcome;
}
