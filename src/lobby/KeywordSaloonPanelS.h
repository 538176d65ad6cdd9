#pragma once
#include "ui/dialogs/FieldDialog.h"

/** Opens a private saloon, or leads into a friend's by its code. Whoever gets into a saloon leaves it behind.
 */
class KeywordSaloonPanelS : public FieldDialog {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

protected:
    void initialize() override;
    void resizeNow(double stageWidth, double stageHeight) override;

private:
    void addCreating();
    void addJoining();
    void createButton_click();
    void joinButton_click();

    Ref<TextInput> codeInput;
    /** Of either kind, from any such panel. */
    static inline double lastRequestTime = 0;
};
