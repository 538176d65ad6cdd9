#pragma once
#include <string>
#include <string_view>

namespace engine {

/** A text while somebody writes it: the letters, the caret among them, and whether all of it is chosen. */
class EditedText {
public:
    enum class Direction { back, on };

    std::string text() const;
    const std::u32string& letters() const { return written; }
    /** Before which letter the caret stands. */
    int caret() const { return place; }
    bool isAllChosen() const { return allChosen; }

    /** By the program: taken as it is, whatever the limit. */
    void set(std::string_view text);
    /** Typed or pasted: takes the place of what is chosen, and as much of it as the limit leaves room for. */
    void type(std::string_view text);
    void erase(Direction direction);
    void moveTo(int letter);
    /** Over a whole sign, as an emoji of several parts. */
    void step(Direction direction);
    void chooseAll();

    /** In 16-bit units; 0 is no limit. */
    int longest = 0;
    /** Line breaks become blanks when not. */
    bool hasLines = false;

private:
    int stepFrom(int letter, Direction direction) const;

    std::u32string written;
    int place = 0;
    bool allChosen = false;
};

}  // namespace engine
