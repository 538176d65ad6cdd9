#pragma once
#include <string>

#include "ui/MainScreen.h"

class MButtonIconSquare;

/** The strip on top of every screen: shortcuts that others put there and, in Pişti, the saloon and us. Until
 * it is built its operations have no effect. */
class UstBilgiEkraniS : public MainScreen {
public:
    /** The shortcut stays its maker's, who also ends it. */
    virtual void addShortcutSymbol(const Ref<MButtonIconSquare>&) {}
    virtual void removeShortcutSymbol(const Ref<MButtonIconSquare>&) {}

    virtual void changeSaloonNameTitleTo(const std::string&) {}
    /** Our own data changed. */
    virtual void infoArrived() {}
    /** The connection is lost. */
    virtual void hideInfo() {}
};
