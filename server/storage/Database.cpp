#include "server/storage/Database.h"

#include <sqlite3.h>

#include <algorithm>
#include <array>
#include <fstream>
#include <iterator>
#include <type_traits>

namespace server {

namespace {

struct Finishing {
    void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
};
using Statement = std::unique_ptr<sqlite3_stmt, Finishing>;

[[noreturn]] void fail(sqlite3* handle) {
    const int reason = sqlite3_errcode(handle) & 0xFF;
    if (reason == SQLITE_BUSY || reason == SQLITE_LOCKED) throw DatabaseError("another program is using it");
    if (reason == SQLITE_NOTADB || reason == SQLITE_CORRUPT) throw DamagedDatabase(sqlite3_errmsg(handle));
    constexpr std::array unwritable{SQLITE_CANTOPEN, SQLITE_READONLY, SQLITE_FULL, SQLITE_IOERR, SQLITE_PERM};
    if (std::ranges::find(unwritable, reason) != unwritable.end())
        throw UnwritableDatabase(sqlite3_errmsg(handle));
    throw DatabaseError(sqlite3_errmsg(handle));
}

int bind(sqlite3_stmt* statement, int place, const Database::Value& value) {
    if (const auto* number = std::get_if<std::int64_t>(&value))
        return sqlite3_bind_int64(statement, place, *number);
    if (const auto* real = std::get_if<double>(&value)) return sqlite3_bind_double(statement, place, *real);
    if (const auto* text = std::get_if<std::string>(&value)) {
        return sqlite3_bind_text(statement, place, text->data(), static_cast<int>(text->size()),
                                 SQLITE_TRANSIENT);
    }
    return sqlite3_bind_null(statement, place);
}

Database::Value valueAt(sqlite3_stmt* statement, int column) {
    switch (sqlite3_column_type(statement, column)) {
        case SQLITE_INTEGER:
            return std::int64_t{sqlite3_column_int64(statement, column)};
        case SQLITE_FLOAT:
            return sqlite3_column_double(statement, column);
        case SQLITE_NULL:
            return {};
        default: {
            const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
            return std::string(text, static_cast<std::size_t>(sqlite3_column_bytes(statement, column)));
        }
    }
}

}  // namespace

void Database::Closing::operator()(sqlite3* opened) const { sqlite3_close(opened); }

Database::Database(const std::filesystem::path& file) {
    sqlite3* opened = nullptr;
    const int result = sqlite3_open(file.c_str(), &opened);
    handle.reset(opened);
    if (result != SQLITE_OK) fail(opened);
    run("PRAGMA locking_mode = EXCLUSIVE");
    // With these settings, the server doesn't wait for the disk when it writes. After a power failure, only
    // the changes of the last moments are lost.
    run("PRAGMA journal_mode = WAL");
    run("PRAGMA synchronous = NORMAL");
    check();
}

Database Database::copyOf(const std::filesystem::path& file) {
    std::ifstream stream{file, std::ios::binary};
    std::string content{std::istreambuf_iterator<char>(stream), {}};
    constexpr std::size_t readVersion = 18, writeVersion = 19;
    if (!stream || content.size() <= writeVersion) throw DamagedDatabase("the file cannot be read");
    // Removes the mark of a write-ahead log, because a database in memory can't have one. If a crash has left
    // changes in the log, the database in memory doesn't contain them.
    content[readVersion] = content[writeVersion] = 1;

    Database copy;
    sqlite3* opened = nullptr;
    const int result = sqlite3_open(":memory:", &opened);
    copy.handle.reset(opened);
    auto* pages = static_cast<unsigned char*>(sqlite3_malloc64(content.size()));
    if (result != SQLITE_OK || !pages) throw DatabaseError("no memory for the accounts");
    std::ranges::copy(content, pages);
    const auto size = static_cast<sqlite3_int64>(content.size());
    if (sqlite3_deserialize(opened, "main", pages, size, size,
                            SQLITE_DESERIALIZE_FREEONCLOSE | SQLITE_DESERIALIZE_RESIZEABLE) != SQLITE_OK)
        fail(opened);
    copy.check();
    return copy;
}

void Database::check() {
    const auto found = run("PRAGMA quick_check(1)");
    if (found != std::vector<Row>{{std::string("ok")}})
        throw DamagedDatabase("parts of the file are missing or wrong");
}

std::vector<Database::Row> Database::run(const std::string& text, const Row& values) {
    sqlite3_stmt* prepared = nullptr;
    if (sqlite3_prepare_v2(handle.get(), text.c_str(), -1, &prepared, nullptr) != SQLITE_OK)
        fail(handle.get());
    const Statement statement{prepared};
    int place = 0;
    for (const auto& value : values) {
        if (bind(prepared, ++place, value) != SQLITE_OK) fail(handle.get());
    }
    std::vector<Row> rows;
    int result = sqlite3_step(prepared);
    for (; result == SQLITE_ROW; result = sqlite3_step(prepared)) {
        auto& row = rows.emplace_back();
        for (int column = 0; column < sqlite3_column_count(prepared); ++column)
            row.push_back(valueAt(prepared, column));
    }
    if (result != SQLITE_DONE) fail(handle.get());
    return rows;
}

}  // namespace server
