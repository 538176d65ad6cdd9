#pragma once
#include "facades/Vocabulary.h"

/** A wheel that turns while the client waits for data. */
class LoadingIcon : public Control {
public:
    /** `side` is the width and height in design units. */
    explicit LoadingIcon(double side);

protected:
    void initialize() override;

private:
    Ref<Image> wheel;
};
