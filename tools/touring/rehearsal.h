#pragma once
// The game against its real server in stepped time, for tours, tests and benchmarks. Both clocks run with the loop's,
// and a frame doesn't end while a reply is on its way: whatever was asked has been answered one frame later, however
// busy the machine is. It plays a phone if the device says that it is one, and ends with the application.
#include "game/net/local_server.h"
#include "runtime/core/value.h"

class HomeEdition;

class Rehearsal : public Singleton {
 public:
  static Ref<Rehearsal> getIns();  // starts the server
  LocalServer& server() const;

  // The running game of a ready keeper (docs/server.md lists them), with no screen open. Whoever played before
  // is logged out. Without `screens`, hooks show nothing; dialogs and toasts still do. Throws when it can't be done.
  void logIn(const std::string& keeper, bool screens = true);
  void openTitle();  // as the program does
  // With a census it gives the classes of the keeper's records that live on, since a service holds them: "MonsterVo".
  std::string logOut();

  ~Rehearsal() override;

 protected:
  void created() override;

 private:
  void awaitReplies();
  void await(const char* what);
  void arrived() { arrived_ = true; }
  void load(const Value& payload);
  Ref<HomeEdition> edition_;
  bool prepared_ = false, arrived_ = false, awaiting_ = false;
};
