#pragma once
#include "ui/dialogs/FormDialog.h"

/** Sets the e-mail address or the password by which one can sign in elsewhere. It stays open until the server
 * has taken it, or the player gives up. */
class EmailChangePanelS : public FormDialog {
public:
    WhenGameBegins whenGameBegins() const override { return hides; }

    enum class Topic { email, password };
    explicit EmailChangePanelS(Topic topic);

protected:
    void initialize() override;
    void setTexts() override;

private:
    void close();
    void change();

    /** In wall-clock milliseconds; of both kinds. */
    static inline double lastChangeRequestAtMillisToServer = 0;

    const Topic topic;
    /** The password has gone out, and its field was emptied for that. */
    bool isPasswordSent = false;
    Ref<Label> caption;
    Ref<TextInput> input;
};
