#pragma once
#include "facades/Vocabulary.h"

class Face;

/**
 * Our picture at a table whose other places are still empty. Every second, the face at one of these
 * places changes. The faces are only a decoration and don't belong to real players.
 */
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
