#pragma once
// Answers one request: opens the envelope, checks the token, runs the operation inside a transaction, and keeps the
// reply with what it changed, so that the same request is answered again and done once. One request at a time.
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
    std::string data;          // the folder of the database
    std::string address;       // its own, for the list of worlds
    bool development = false;  // the ready keepers can log in
    bool seeded = false;       // the n-th request to a path always has the same luck
  };
  struct Moment {
    int64_t ms;
    int zone;  // as Calendar::GLOBAL_TIMEOFFSET
    int form;  // of the replies: 0 our own, else that of another server (other_forms.h)
  };

  explicit GameServer(Options options);  // reads the tables from "app:/"; throws without them
  ~GameServer();

  // A plain body gets a plain reply, a sealed one a sealed one. None when it can't be seen whether the same request was
  // done before: whoever asks must ask again, since a refusal would say that it wasn't.
  std::optional<std::string> answer(const std::string& path, const std::string& body, Moment now);
  std::string refuse(const std::string& body) const;      // whatever it asks
  std::string refuseFull(const std::string& body) const;  // because the disk is full

 private:
  std::string run(const std::string& path, const std::string& text, bool& isNew);
  std::string sealLike(const std::string& body, const std::string& reply) const;
  void openWorld();
  void lookAfterWorld();
  void tellOfCopy();

  Options options_;
  std::string key_;
  std::unique_ptr<Database> database_;
  int64_t copiedAt_ = 0, copyAfter_ = 0;  // seconds
  std::unique_ptr<Keeper> keeper_;        // of the last request, as it stands in the database
  std::map<std::string, uint64_t> requests_;
};
