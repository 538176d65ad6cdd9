#pragma once
#include "facades/Vocabulary.h"

class Face;

/** We at a table whose other places are still empty: faces pass there, one place a second, and none of them
 * is anybody's. */
class SearchedPlayers : public Control {
protected:
    void initialize() override;

private:
    void addLine();
    void addPile();
    void addUs(Point middle);
    void changeNext();

    std::vector<Ref<Face>> faces;
    std::size_t nextPlace = 0;
    int nextFace = 0;
};
