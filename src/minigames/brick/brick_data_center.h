#pragma once
// The brick game's two tables, and the way of the player's progress to and from the server's save slot.
//
// The server gets the save only now and then. What it hasn't got yet is kept on this device and taken up at the next
// entry, unless the slot has been written from elsewhere meanwhile. So a game that is killed loses nothing.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class BrickMasterVo;

class BrickDataCenter : public KeeperCenter {
 public:
  static Ref<BrickDataCenter> getInstance();

  static inline Value data;  // heroes, skills, upgrades and rewards
  static inline Value mon;   // pieces, stages and their tips
  static int heroCount();
  static int ChapterStageNum();

  static BrickMasterVo& master();  // a beginner's until a save is loaded

  // Tables, art and the save. `failed`: the player has been told why, and nothing will be written to the slot.
  void loadBrickGame(const Callback<>& onComplete, const Callback<>& failed);
  // The same for the next game, before its coin is paid: one that can't be loaded costs nothing.
  void loadAhead(const Callback<>& onComplete, const Callback<>& failed);
  void keep() const;  // on this device: after every change
  void save(const Callback<>& done = {}, const Refused& refused = {});

 protected:
  void created() override;

 private:
  void resourcesCame(const Callback<>& onComplete, const Callback<>& failed);
  void slotCame(const Callback<>& onComplete, const Callback<>& failed, const Value& slot);
  void fail(const std::string& why, const Callback<>& failed);
  void saved(const std::string& text, const Callback<>& done);
  void loadedAhead(const Callback<>& onComplete);

  Ref<BrickMasterVo> master_;
  bool loaded_ = false;        // the resources
  bool ahead_ = false;         // all is there for the next game
  bool writable_ = false;      // the slot has been read and understood
  std::string stored_, sent_;  // what the slot is known to hold, and what it may hold by now
};
