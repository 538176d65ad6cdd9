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

/** What the file holds is no database, or only parts of one. */
class DamagedDatabase : public DatabaseError {
public:
    using DatabaseError::DatabaseError;
};

/** Nothing can be written where the file lies, or there is no room. */
class UnwritableDatabase : public DatabaseError {
public:
    using DatabaseError::DatabaseError;
};

/** A file of tables, which no other program can open meanwhile. Everything here throws DatabaseError. */
class Database {
public:
    /** Null is what a column holds for rows from before it was added. */
    using Value = std::variant<std::monostate, std::int64_t, double, std::string>;
    using Row = std::vector<Value>;

    explicit Database(const std::filesystem::path& file);
    /** What a file holds that can only be read. Changes stay in memory. */
    static Database copyOf(const std::filesystem::path& file);

    /** The values take the places of the question marks. They are never read as part of the statement, which
     * itself holds nothing that came from outside. */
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
