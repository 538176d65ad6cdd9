#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "settings/SettingsObject.h"

/**
 * Loads and saves the settings. Several clients of one player may use the same file, so each client
 * saves only its own changes. If the file is broken, the client keeps it under another name and uses
 * the last good copy.
 */
class SettingsFile {
public:
    using Change = std::function<void(SettingsObject&)>;

    /** The settings, which are loaded or created at the first call. Null while the file is empty. An empty
     * file is replaced after a few calls. */
    const SettingsObject* settings();
    /** Changes the settings and saves them. `change` is called for the settings in memory and again for
     * those in the file, which another client may have changed. So it must depend only on the settings
     * that it receives. */
    void change(Change change);
    /** False if this installation is new and can't be saved. The next start then creates
     * another installation. */
    bool outlastsThisRun();

private:
    void load();
    std::unique_ptr<SettingsObject> read(const char* name);
    void create();
    void write();
    void putAside();
    void replaceEmptyFile();
    void moveCredentials();

    std::unique_ptr<SettingsObject> object;
    std::vector<Change> unsaved;
    bool hasNeverBeenSaved = false;
    int readsOfEmptyFile = 0;
    bool hasReplacedFile = false;
    bool hasReportedFailure = false;
    bool hasReportedWrite = false;
};
