#pragma once
#include "ui/dialogs/FormDialog.h"

/** The dialog in which players change the e-mail address or the password of their account. It stays open
 * until the server has accepted the change or the player cancels it. */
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

    /** The time at which the last new e-mail address or password was sent, in milliseconds since 1970. */
    static inline double lastChangeRequestAtMillisToServer = 0;

    const Topic topic;
    /** True after a password was sent. The client then empties the field, so an empty field is no error. */
    bool isPasswordSent = false;
    Ref<Label> caption;
    Ref<TextInput> input;
};
