#pragma once
// The server's SQLite database. `sql` must be a string literal, because prepared statements are found by its address.
// Values are passed as parameters (`?`).
#include <functional>
#include <unordered_map>

#include "runtime/core/value.h"

struct sqlite3;
struct sqlite3_stmt;

class Database {
 public:
  using Values = std::initializer_list<Value>;

  struct Damaged : std::runtime_error {
    using std::runtime_error::runtime_error;
  };
  struct Full : std::runtime_error {  // the disk is full
    using std::runtime_error::runtime_error;
  };

  // Committed changes survive a crash of the process. If `durable` is true, they also survive a power cut.
  Database(const std::string& file, bool durable);
  ~Database();
  Database(const Database&) = delete;

  void run(const char* sql, Values values = {});
  void each(const char* sql, Values values, const std::function<void(const Value::List& columns)>& visit);
  Value one(const char* sql, Values values = {});  // returns the first column of the last row; null if there is no row
  int64_t newId();                                 // unique in the database; for monsters, items and other records
  void checkIntegrity();                           // throws Damaged if anything can't be read

  class Transaction {  // rolled back unless it is committed
   public:
    explicit Transaction(Database& database);
    ~Transaction();
    bool changed() const;
    void commit();

   private:
    Database& database_;
    int64_t changesBefore_;
  };

 private:
  Database() = default;
  void check(bool fine) const;

  sqlite3* db_ = nullptr;
  std::unordered_map<const char*, sqlite3_stmt*> statements_;
};
