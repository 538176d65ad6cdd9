#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "settings/SettingsObject.h"

/**
 * The file under the settings. Several clients of one player may share it, so each writes only what it has
 * changed itself. A file that can't be read is put aside for the last good copy.
 */
class SettingsFile {
public:
    using Change = std::function<void(SettingsObject&)>;

    /** The settings, read or made at the first call; none while the file is empty for the first few reads. */
    const SettingsObject* settings();
    /** Made at once, and again in what another client may have saved meanwhile: it must not depend on ours.
     */
    void change(Change change);
    /** False when this installation has just been made and can't be saved: the next start is another one. */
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
    /** Made since the last write that succeeded. */
    std::vector<Change> unsaved;
    bool hasNeverBeenSaved = false;
    int readsOfEmptyFile = 0;
    bool hasReplacedFile = false;
    bool hasReportedFailure = false;
    bool hasReportedWrite = false;
};
