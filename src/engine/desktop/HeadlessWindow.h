#pragma once
#include <memory>
#include <set>

#include "engine/Platform.h"

namespace engine {

class OffscreenCanvas;

/** A window that nobody sees. It draws only when somebody asks for a picture. */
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
    /** Without a picture asked for, atlases are their descriptions alone, and a start costs milliseconds. */
    bool showsPictures() const override { return false; }
    void openKeyboard(const Rectangle& input) override { keyboardFor = input; }
    void closeKeyboard() override { keyboardFor.reset(); }
    std::string clipboard() override { return copied; }
    void setClipboard(const std::string& text) override { copied = text; }

    int framesShown = 0;
    std::size_t drawCalls = 0;
    std::set<const TexturePage*> expected;
    /** The input that the soft keyboard is open for. */
    std::optional<Rectangle> keyboardFor;

private:
    Size stageSize;
    std::string copied;
    std::unique_ptr<OffscreenCanvas> canvas;
};

}  // namespace engine
