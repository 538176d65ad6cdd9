#pragma once
#include <memory>

#include "settings/SettingsObject.h"

/** The file under the settings: finds it, mends it when it is empty, and never writes over what it can't
 * read. */
class SettingsFile {
public:
    /** The settings, read or made at the first call; none while the file can't be read. */
    SettingsObject* settings();
    void write();

private:
    void load();
    void read();
    void create();
    void replaceEmptyFile(std::size_t length);
    void moveCredentials();

    std::unique_ptr<SettingsObject> object;
    int readsOfEmptyFile = 0;
    bool hasReplacedFile = false;
    bool hasReportedFailure = false;
    bool hasReportedWrite = false;
};
