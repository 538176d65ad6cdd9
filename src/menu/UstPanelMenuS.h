#pragma once
#include "menu/SidePageWithRows.h"

class UstPanelS;

/**
 * The first page of the side panel: what the player can do now, which depends on the login and on what the
 * server allows. PistiMenu leads to all other pages; LandscapeMenu has the general options.
 */
class UstPanelMenuS : public SidePageWithRows {
public:
    explicit UstPanelMenuS(UstPanelS& panel) : panel(panel) {}

    /** Offers what is possible now. Who isn't signed in gets back to this page. */
    void addRequiredButtons();
    /** The whole application changes to the other language. */
    void iconButtonLanguage_clicked();

protected:
    using Condition = std::function<bool()>;
    using Action = std::function<void()>;

    void initialize() override;
    void setTexts() override;
    /** Each look offers its own. */
    virtual void addRows() = 0;
    /** The row stays for the whole run, and is shown while it is of use. */
    void offer(const Ref<Control>& row, Condition isOffered, Action setText);
    static bool always() { return true; }
    /** We know how to sign in, and so also how to sign out. */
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
