#pragma once
#include <string>
#include <string_view>

namespace engine {

/**
 * A text that the player is editing, with the position of the caret. Either the whole text is
 * selected, or nothing.
 */
class EditedText {
public:
    enum class Direction { back, on };

    std::string text() const;
    const std::u32string& letters() const { return written; }
    /** The index of the letter after the caret. */
    int caret() const { return place; }
    bool isAllChosen() const { return allChosen; }

    /** Sets a text that the program has chosen. The greatest length doesn't apply to it. */
    void set(std::string_view text);
    /** Inserts text that the player typed or pasted, and replaces the selected text. Letters beyond the
     * greatest length are dropped. */
    void type(std::string_view text);
    void erase(Direction direction);
    void moveTo(int letter);
    /** Moves the caret by one visible character, even if it consists of several code points,
     * as some emoji do. */
    void step(Direction direction);
    void chooseAll();

    /** The greatest length in 16-bit units, or 0 for no limit. */
    int longest = 0;
    /** Whether the text may have several lines. If not, line breaks are replaced by blanks. */
    bool hasLines = false;

private:
    int stepFrom(int letter, Direction direction) const;

    std::u32string written;
    int place = 0;
    bool allChosen = false;
};

}  // namespace engine
