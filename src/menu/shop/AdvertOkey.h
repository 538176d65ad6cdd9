#pragma once
#include "ui/screens/Panel.h"

/** Invites to a sister game: one large picture that can be tapped. No screen shows it by itself. */
class AdvertOkey : public Panel {
public:
    WhenGameBegins whenGameBegins() const override { return closes; }

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    void addHeader(Container& picture, double shrunkBy);
    void addCloseButton();
    static void openStorePage();
    /** Closes it and tells the service how it ended. */
    void end(const char* how);
};
