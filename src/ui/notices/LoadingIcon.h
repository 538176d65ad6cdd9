#pragma once
#include "facades/Vocabulary.h"

/** Turns until what we wait for has come. */
class LoadingIcon : public Control {
public:
    /** Design units. */
    explicit LoadingIcon(double side);

protected:
    void initialize() override;

private:
    Ref<Image> wheel;
};
