#pragma once
#include <memory>
#include <set>

#include "engine/Platform.h"

namespace engine {

class OffscreenCanvas;

/** A window without a screen. It draws only when somebody asks for a picture with snapshot(). */
class HeadlessWindow : public Window {
public:
    explicit HeadlessWindow(Size size);
    ~HeadlessWindow() override;

    Size size() const override { return stageSize; }
    void resize(Size size);
    void poll(double) override {}
    void show(std::span<const Batch> batches) override;
    void expect(TexturePage& page) override { expected.insert(&page); }
    Bitmap snapshot() override;
    /** The pixels of atlases are read only for a snapshot. Without one, the program starts
     * within milliseconds. */
    bool showsPictures() const override { return false; }
    void openKeyboard(const Rectangle& input) override { keyboardFor = input; }
    void closeKeyboard() override { keyboardFor.reset(); }
    std::string clipboard() override { return copied; }
    void setClipboard(const std::string& text) override { copied = text; }

    int framesShown = 0;
    std::size_t drawCalls = 0;
    std::set<const TexturePage*> expected;
    /** The place of the text input for which the soft keyboard is open. */
    std::optional<Rectangle> keyboardFor;

private:
    Size stageSize;
    std::string copied;
    std::unique_ptr<OffscreenCanvas> canvas;
};

}  // namespace engine
