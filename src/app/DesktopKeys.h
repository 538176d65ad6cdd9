#pragma once

class MainClassS;

/** Lets desktop players close panels with the Escape key and warnings with the Enter key. On phones these
 * functions do nothing. */
class DesktopKeys {
public:
    /** Presses the close button of the panel in front. A question without a close button stays open until
     * the player answers it. Returns false if neither a panel nor the table chat is open. */
    static bool closeFront(const MainClassS& screens);
    /** Presses the close button of the warning box. Returns false if no warning is in front. */
    static bool answerWarning(const MainClassS& screens);
};
