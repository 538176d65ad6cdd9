#pragma once

class MainClassS;

/** What players of a desktop do with keys that no field uses. Phones have the way back alone. */
class DesktopKeys {
public:
    /** Presses the button that only closes what lies in front. A question that needs an answer waits for a
     * tap. False when nothing is in front. */
    static bool closeFront(const MainClassS& screens);
    /** False when no warning is in front. */
    static bool answerWarning(const MainClassS& screens);
};
