#pragma once
// Answers requests, one at a time: decrypts the request, checks the token, and runs the operation in a transaction. If
// the operation has changed anything, the same transaction stores the reply: a repeated request gets the stored reply
// and isn't executed again.
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>

class Database;
class Keeper;
class Value;

class GameServer {
 public:
  struct Options {
    std::string data;          // folder of the database
    std::string address;       // the server's own URL, sent to the game at the login
    bool development = false;  // allows logins of ready keepers (ready_keepers.h)
    bool seeded = false;       // the n-th request to a path always gets the same random numbers
  };
  struct Moment {
    int64_t ms;
    int zone;  // UTC minus the game's local time, in minutes; -1: the device's time zone
    int form;  // 0: usual replies; otherwise seed for variants of the replies (reply_variants.h)
  };

  // Opens the database. The tables are read at the first request, because the launcher may still be updating them: the
  // server starts first, to serve the update.
  explicit GameServer(Options options);
  ~GameServer();

  // The reply is encrypted if the body is. Returns nothing if an error occurs before the server has checked whether it
  // executed the same request before. The game must then repeat the request. A refusal would be wrong, because it means
  // that the request was never executed.
  std::optional<std::string> answer(const std::string& path, const std::string& body, Moment now);
  // Return refusals without reading the request. `body` only decides whether they are encrypted.
  std::string refuse(const std::string& body) const;
  std::string refuseFull(const std::string& body) const;  // says that the disk is full

 private:
  std::string run(const std::string& path, const std::string& text, bool& isNew);
  std::string sealLike(const std::string& body, const std::string& reply) const;
  void openDatabase();
  void copyIfDue();
  void reportRestore();

  Options options_;
  std::string key_, textKey_;
  bool tablesRead_ = false;
  std::unique_ptr<Database> database_;
  int64_t copiedAt_ = 0, copyAfter_ = 0;  // time of the last copy, and delay until the next one, in seconds
  std::unique_ptr<Keeper> keeper_;        // keeper of the last request, as stored in the database
  std::map<std::string, uint64_t> requests_;
};
