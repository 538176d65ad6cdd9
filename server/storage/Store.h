#pragma once
#include <filesystem>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "server/storage/StoredTable.h"

namespace server {

/**
 * Saves the data that must still exist after the server has ended. Each class registers its data once, when
 * the world is made:
 *
 *     world.store.keep("clubs", clubs)  // a vector or deque of Club
 *         .key("id", &Club::id)
 *         .column("name", &Club::name);
 *
 * The server writes all changes of this data into the file every second, and loads them at the next start.
 * Without a file, all data is lost at the end. Columns and tables can be added at any time. If a column or
 * table is renamed or gets a new meaning, Store.cpp needs a statement that converts older files.
 */
class Store {
public:
    using News = std::function<void(const std::string&)>;

    /** Throws DatabaseError if the file is in use or was written by a newer version. A damaged file
     * is renamed, and a new one is begun. If the file can't be written, its data is still loaded,
     * but no changes are saved. */
    Store(std::filesystem::path file, News news);

    template <typename Items>
    auto& keep(std::string name, Items& items) {
        using Item = typename Items::value_type;
        return keep<Item>(
            std::move(name), [&items]() -> Item& { return items.emplace_back(); },
            [&items](const auto& visit) {
                for (const auto& item : items) visit(item);
            });
    }
    /** Registers a single object instead of a list. Its table in the file has only one row. */
    template <typename Item>
    auto& keepOne(std::string name, Item& item) {
        return keep<Item>(
            std::move(name), [&item]() -> Item& { return item; },
            [&item](const auto& visit) { visit(item); });
    }
    /** Registers items of which only some are saved, or which can't simply be appended to a list.
     * `makeItem` makes a new item, and `forEach` visits all items that are saved. */
    template <typename Item>
    StoredItems<Item>& keep(std::string name, std::function<Item&()> makeItem,
                            std::function<void(const typename StoredItems<Item>::Visit&)> forEach) {
        auto table =
            std::make_unique<StoredItems<Item>>(std::move(name), std::move(makeItem), std::move(forEach));
        auto& kept = *table;
        tables.push_back(std::move(table));
        return kept;
    }

    /** Loads all data from the file. Called after all tables are registered. */
    void load();
    /** Writes all changes together or none of them. If this fails, reports the error and
     * tries again at the next call. */
    void save();
    bool hasFile() const { return database.has_value() && !isOnlyRead; }

private:
    void open();
    void openToRead(const std::exception& reason);
    void prepare();
    void write();

    const std::filesystem::path file;
    News news;
    std::optional<Database> database;
    std::vector<std::unique_ptr<StoredTable>> tables;
    bool isFailing = false;
    bool isOnlyRead = false;
    int quietSaves = 0;  // how many calls of save() in a row had nothing to write
};

}  // namespace server
