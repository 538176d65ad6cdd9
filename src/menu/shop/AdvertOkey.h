#pragma once
#include "ui/screens/Panel.h"

/** An advert for another of our games: one large picture that opens the app store. At present
 * no screen opens this panel. */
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
    /** Closes the advert. The server logs `how`, which is "WORKED" after a tap on the
     * picture and otherwise "EXITED". */
    void end(const char* how);
};
