/*
 * Runs the server's SQL on one SQLite connection. Calls of run() and one() end in each(), which
 * prepares a statement on first use, binds the values, steps through the rows and resets it for
 * the next call. SQLite's failures go through check(), which sorts them into exceptions. A
 * Transaction wraps such calls between BEGIN and COMMIT on the same connection, so there can be
 * only one at a time.
 */
#include "server/store/database.h"

#include <sqlite3.h>

namespace {
// Runs at each opening, so each statement must leave an existing database intact. A column added
// here wouldn't reach a table that already exists. The table ids keeps a single row; a new
// database starts at 100000, so its first newId() is 100001.
constexpr auto SCHEMA = R"(
  BEGIN;
  CREATE TABLE IF NOT EXISTS accounts(id INTEGER PRIMARY KEY, name TEXT NOT NULL UNIQUE, salt TEXT NOT NULL,
    hash TEXT NOT NULL, token TEXT UNIQUE, real_name TEXT, id_card TEXT);
  CREATE TABLE IF NOT EXISTS replies(account INTEGER, request TEXT, reply TEXT NOT NULL, PRIMARY KEY(account, request));
  CREATE TABLE IF NOT EXISTS keepers(id INTEGER PRIMARY KEY, account INTEGER NOT NULL UNIQUE, name TEXT NOT NULL UNIQUE,
    level INTEGER, avatar INTEGER, created INTEGER NOT NULL, updated INTEGER);
  CREATE TABLE IF NOT EXISTS records(keeper INTEGER, kind TEXT, key TEXT, data TEXT NOT NULL,
    PRIMARY KEY(keeper, kind, key));
  CREATE TABLE IF NOT EXISTS scores(board TEXT, period INTEGER, keeper INTEGER, score INTEGER NOT NULL,
    PRIMARY KEY(board, period, keeper));
  CREATE TABLE IF NOT EXISTS copies(made INTEGER NOT NULL);
  CREATE TABLE IF NOT EXISTS ids(last INTEGER NOT NULL);
  INSERT INTO ids SELECT 0 WHERE NOT EXISTS (SELECT 1 FROM ids);
  UPDATE ids SET last = 100000 WHERE last < 100000; -- battles number their other units below
  COMMIT;
)";

// SQLITE_TRANSIENT makes SQLite copy the text, which is needed because `text` is gone when this
// returns, before the statement is stepped.
int bindValue(sqlite3_stmt* statement, int at, const Value& value) {
  if (value.none()) return sqlite3_bind_null(statement, at);
  if (value.kind() != Value::TEXT) return sqlite3_bind_int64(statement, at, value.big());
  auto text = value.text();
  return sqlite3_bind_text(statement, at, text.data(), int(text.size()), SQLITE_TRANSIENT);
}

// Types other than null and integer are read as text, so a REAL arrives as its digits. The text is
// fetched before its length, since that call may convert the column and change the number of
// bytes.
Value columnValue(sqlite3_stmt* statement, int at) {
  int type = sqlite3_column_type(statement, at);
  if (type == SQLITE_NULL) return {};
  if (type == SQLITE_INTEGER) return int64_t(sqlite3_column_int64(statement, at));
  auto text = reinterpret_cast<const char*>(sqlite3_column_text(statement, at));
  return std::string(text, size_t(sqlite3_column_bytes(statement, at)));
}
}  // namespace

// Calls another constructor first, so that the destructor closes the file if this constructor throws.
Database::Database(const std::string& file, bool durable) : Database() {
  check(sqlite3_open(file.c_str(), &db_) == SQLITE_OK);
  // Exclusive locking keeps a second server out of the same folder: each server caches a keeper, and wouldn't notice
  // the other's changes.
  for (auto sql :
       {"PRAGMA locking_mode = EXCLUSIVE", durable ? "PRAGMA synchronous = FULL" : "PRAGMA synchronous = OFF",
        "PRAGMA journal_mode = WAL", SCHEMA})
    check(sqlite3_exec(db_, sql, nullptr, nullptr, nullptr) == SQLITE_OK);
}

// Statements must be finalized first: sqlite3_close refuses to close a connection that still has
// some.
Database::~Database() {
  for (auto& [sql, statement] : statements_) sqlite3_finalize(statement);
  sqlite3_close(db_);
}

// Must run directly after the failed call, because the next call on the connection replaces the
// error code. DatabaseFile::open() falls back to the copy only on Damaged, so other errors must
// not be thrown as that type.
void Database::check(bool fine) const {
  if (fine) return;
  int code = sqlite3_errcode(db_);
  auto why = std::string("database: ") + sqlite3_errmsg(db_);
  if (code == SQLITE_CORRUPT || code == SQLITE_NOTADB) throw Damaged(why);
  if (code == SQLITE_FULL) throw Full(why);
  throw std::runtime_error(why);
}

void Database::checkIntegrity() {
  if (auto found = one("PRAGMA integrity_check(1)").text(); found != "ok") throw Damaged("database: " + found);
  each("SELECT kind, data FROM records", {}, [](const Value::List& columns) {
    if (!Value::parse(columns[1].text()).map()) throw Damaged("database: a " + columns[0].text() + " can't be read");
  });
}

// Since the statement is shared by all calls with the same `sql`, `visit` may run other SQL but
// not this one. Pass a value for each `?`: a reset keeps old bindings, so a left-out value would
// silently be that of the previous call.
void Database::each(const char* sql, Values values, const std::function<void(const Value::List&)>& visit) {
  auto& statement = statements_[sql];
  if (!statement) check(sqlite3_prepare_v2(db_, sql, -1, &statement, nullptr) == SQLITE_OK);
  // Resets on each way out, also if `visit` throws. A statement left in the middle of its rows
  // would refuse new bindings and keep its read transaction open.
  std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> resets(statement, sqlite3_reset);
  int at = 0, state;
  for (auto& value : values) check(bindValue(statement, ++at, value) == SQLITE_OK);
  while ((state = sqlite3_step(statement)) == SQLITE_ROW) {
    Value::List columns;
    for (int i = 0; i < sqlite3_column_count(statement); ++i) columns.push_back(columnValue(statement, i));
    visit(columns);
  }
  check(state == SQLITE_DONE);
}

void Database::run(const char* sql, Values values) { one(sql, values); }

// Goes through all rows instead of stopping at the first, so a statement that writes, such as the
// INSERT with RETURNING in Accounts::add(), is finished before its reset.
Value Database::one(const char* sql, Values values) {
  Value found;
  each(sql, values, [&](const Value::List& columns) { found = columns[0]; });
  return found;
}

// The increment belongs to the transaction around it: after a rollback the same id is given out
// again.
int64_t Database::newId() {
  run("UPDATE ids SET last = last + 1");  // faster than RETURNING, which creates a temporary table
  return one("SELECT last FROM ids").big();
}

Database::Transaction::Transaction(Database& database)
    : database_(database), changesBefore_(sqlite3_total_changes64(database.db_)) {
  database_.run("BEGIN");
}

// Autocommit is off while a transaction is open. It is on again after a commit, or if SQLite has
// already rolled back by itself after an error. Calls sqlite3_exec directly because run() can
// throw, which a destructor must not do.
Database::Transaction::~Transaction() {
  if (!sqlite3_get_autocommit(database_.db_)) sqlite3_exec(database_.db_, "ROLLBACK", nullptr, nullptr, nullptr);
}

// Counts written rows, not differences: an UPDATE that sets the same value, or a newId(), also
// makes this true.
bool Database::Transaction::changed() const { return sqlite3_total_changes64(database_.db_) != changesBefore_; }
// If this throws and the transaction is still open, the destructor rolls it back.
void Database::Transaction::commit() { database_.run("COMMIT"); }
