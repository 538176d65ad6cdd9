#pragma once
#include <deque>

#include "facades/Vocabulary.h"

/**
 * The connection screen: the ways to sign in, or to reconnect, and what the session has to tell. The static
 * operations also work while there is no screen; the next one shows what was written.
 */
class BaglanmaEkraniS : public Control {
public:
    static void addNewLine(const std::string& text);
    static void clearAllLines();
    static void updateStateDependentButtons();
    static void yenidenBaglanButonunuGoster() { updateStateDependentButtons(); }
    static const std::deque<std::string>& lines() { return textLinesToAdd; }

private:
    enum class Buttons { loginWays, reconnect, none };
    static inline Buttons buttonState = Buttons::loginWays;
    static inline std::deque<std::string> textLinesToAdd;
};
