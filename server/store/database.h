#pragma once
// The world in SQLite. SQL is always a literal; values are bound.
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
  struct Full : std::runtime_error {  // the disk
    using std::runtime_error::runtime_error;
  };

  // What is committed outlives the process in any case; `durable`: a power cut too.
  Database(const std::string& file, bool durable);
  ~Database();
  Database(const Database&) = delete;

  void run(const char* sql, Values values = {});
  void each(const char* sql, Values values, const std::function<void(const Value::List& columns)>& visit);
  Value one(const char* sql, Values values = {});  // the first column of the last row; none without a row
  int64_t newId();                                 // for monsters, items and the like; none comes twice in the world
  void examine();                                  // throws Damaged when anything can't be read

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
