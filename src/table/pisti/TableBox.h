#pragma once
#include <string>
#include <vector>

#include "facades/Vocabulary.h"

/**
 * A small box with information about the running game. It shows one
 * or more captions, each with a value below it.
 */
class TableBox : public Control {
public:
    enum class PanelSize { smallPanel, bigPanel };

protected:
    struct Look {
        engine::TextureRef ground;
        Size size;
        double captionSize, valueSize;
    };
    /** Sets the background and the sizes. All columns are equally wide. */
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
