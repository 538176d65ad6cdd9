#pragma once
#include "facades/Start.h"
#include "facades/Vocabulary.h"

/** Gives a node its box, in design units from the parent's corner. */
template <class T>
Ref<T> placed(const Ref<T>& node, const Rectangle& box) {
    node->moveTo({Start::sV(box.x), Start::sV(box.y)});
    node->resizeTo({Start::sV(box.width), Start::sV(box.height)});
    return node;
}
