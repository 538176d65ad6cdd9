#pragma once
#include "menu/SidePageWithRows.h"

class UstPanelS;

/**
 * The first page of the side panel. It shows only the rows that can be used at the moment, which depends
 * on the login and on the server's settings. PistiMenu has rows that open the other pages, and
 * LandscapeMenu has the general options.
 */
class UstPanelMenuS : public SidePageWithRows {
public:
    explicit UstPanelMenuS(UstPanelS& panel) : panel(panel) {}

    /** Shows the rows that can be used at the moment. If the player isn't signed in, the
     * panel returns to this page. */
    void addRequiredButtons();
    /** Changes the language of the whole program from English to Turkish, or back. */
    void iconButtonLanguage_clicked();

protected:
    using Condition = std::function<bool()>;
    using Action = std::function<void()>;

    void initialize() override;
    void setTexts() override;
    /** Adds the rows of this menu by calling offer() for each one. */
    virtual void addRows() = 0;
    /** Adds a row that is visible only while `isOffered` returns true. `setText` writes its
     * text in the current language. */
    void offer(const Ref<Control>& row, Condition isOffered, Action setText);
    static bool always() { return true; }
    /** Whether this device has a saved login. Without one, the player can't sign out. */
    static bool isLoginKnown();

    UstPanelS& panel;

private:
    struct Row {
        Ref<Control> control;
        Condition isOffered;
        Action setText;
    };
    std::vector<Row> rows;
};
