#pragma once
#include <cstdint>
#include <filesystem>
#include <memory>
#include <stdexcept>
#include <string>
#include <variant>
#include <vector>

struct sqlite3;

namespace server {

class DatabaseError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

/** Thrown if the file is damaged or isn't a database. */
class DamagedDatabase : public DatabaseError {
public:
    using DatabaseError::DatabaseError;
};

/** Thrown if the file can't be written, for example because the disk is full. */
class UnwritableDatabase : public DatabaseError {
public:
    using DatabaseError::DatabaseError;
};

/** An SQLite database in a file. While it is open, no other program can use the file. All functions throw
 * DatabaseError if they fail. */
class Database {
public:
    /** The value of a column. It is empty in rows that were written before the column was added. */
    using Value = std::variant<std::monostate, std::int64_t, double, std::string>;
    using Row = std::vector<Value>;

    explicit Database(const std::filesystem::path& file);
    /** Copies a file to memory if it can be read but not written. Changes of the copy are not saved. */
    static Database copyOf(const std::filesystem::path& file);

    /** Runs an SQL statement. The values replace its question marks and are never interpreted as SQL. The
     * statement itself must not contain text from outside. */
    std::vector<Row> run(const std::string& statement, const Row& values = {});

private:
    Database() = default;
    void check();

    struct Closing {
        void operator()(sqlite3* opened) const;
    };
    std::unique_ptr<sqlite3, Closing> handle;
};

}  // namespace server
