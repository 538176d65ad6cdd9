#include "ui/lists/MItemBgRenderer.h"

#include "assets/Assets.h"
#include "ui/MStaticPlumo.h"
#include "ui/screens/PistiSurfaces.h"

MItemBgRenderer::MItemBgRenderer(GridColumns gridColumns) : columns(std::move(gridColumns)) {
    if (!columns->empty()) setHeight(columns->front().rowHeight);
}

void MItemBgRenderer::initialize() {
    MItemRendererBase::initialize();
    plain = makePaper();
    pressed = MStaticPlumo::getFlatImage(Assets::bg_blue);
    setBackground(pressed);
    setBackground(plain);
    const auto addLine = [this] {
        const auto line = add(makePaperLine());
        line->setInLayout(false);
        return line;
    };
    for (std::size_t i = 1; i < columns->size(); ++i) columnLines.push_back(addLine());
    bottomEdge = addLine();
    on(StateChange, this, [this] { setBackground(currentState() == State::down ? pressed : plain); });
}

void MItemBgRenderer::draw() {
    MItemRendererBase::draw();
    bottomEdge->resizeTo({ownWidth(), 1});
    bottomEdge->setY(ownHeight() - 1);
    double x = 0;
    for (std::size_t i = 0; i < columnLines.size(); ++i) {
        x += columns->at(i).calculatedWidth;
        columnLines[i]->resizeTo({1, ownHeight()});
        columnLines[i]->setX(x);
    }
}
