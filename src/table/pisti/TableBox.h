#pragma once
#include <string>
#include <vector>

#include "facades/Vocabulary.h"

/** A small plate that tells something about the running game: captions, and below each its value. */
class TableBox : public Control {
public:
    enum class PanelSize { smallPanel, bigPanel };

protected:
    struct Look {
        engine::TextureRef ground;
        Size size;
        double captionSize, valueSize;
    };
    /** Texts side by side take equal shares of the width. */
    void setLook(const Look& look, std::size_t columns = 1);
    void write(const std::string& caption, const std::string& value, std::size_t column = 0);

private:
    struct Line {
        Ref<Label> label;
        double size;
    };
    struct Column {
        Line caption, value;
    };
    Line addLine(double size, double left, double width);

    Ref<Node> ground;
    std::vector<Column> columns;
};
