#pragma once
#include "facades/Vocabulary.h"

/**
 * The game's logo in motion. While the pictures load it stands alone, with a bar and a hint; later it is the
 * ground of the connection screen. The upright screens have none: there it stays empty.
 */
class LoadingScreen : public Control {
public:
    explicit LoadingScreen(bool isInitialLoadingScreen = false)
        : isInitialLoadingScreen(isInitialLoadingScreen) {}

    /** From 0 to 1; the bar is never less than a quarter full. */
    void setProgressBarValue(double value);

protected:
    void initialize() override;

private:
    /** A part of the logo that swings between its place and a little off it, growing with it. */
    struct Swinging {
        Ref<Image> picture;
        Point place;
        int phase;
        Point way;
        double growth = 0;
    };

    void addLogo();
    void addProgress();
    void addHint();
    void tick();

    const bool isInitialLoadingScreen;
    Ref<Container> logo;
    Ref<Image> largeRays, smallRays, fire, banner;
    std::vector<Swinging> swinging;
    Ref<ProgressBar> progressBar;
    int tickForty = 0;
    std::size_t fireFrame = 0, bannerFrame = 0;
};
