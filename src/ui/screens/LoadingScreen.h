#pragma once
#include "facades/Vocabulary.h"

/**
 * The animated logo of the landscape games. While the pictures are loaded, it is shown with a progress bar
 * and a hint. Later it is the background of the sign-in screen. In Pişti, this control is empty.
 */
class LoadingScreen : public Control {
public:
    explicit LoadingScreen(bool isInitialLoadingScreen = false)
        : isInitialLoadingScreen(isInitialLoadingScreen) {}

    /** Sets the progress, from 0 to 1. The bar always shows at least a quarter. */
    void setProgressBarValue(double value);

protected:
    void initialize() override;

private:
    /** A part of the logo that moves away from its place and back again. It can grow on its way. */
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
