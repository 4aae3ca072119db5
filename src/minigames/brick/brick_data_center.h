#pragma once
// The brick game's two tables, and the loading and saving of the player's progress in a save slot on the server.
//
// The progress is sent to the server only from time to time. Until then it is also stored on this device and restored
// when the player next enters the game, unless another device has written the slot meanwhile. So nothing is lost if the
// program is killed.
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

  static BrickMasterVo& master();  // the player's progress; before a save is loaded, that of a new player

  // Loads tables, art and the save. If that fails, a message tells the player why, `failed` is called, and the slot
  // will not be written.
  void loadBrickGame(const Callback<>& onComplete, const Callback<>& failed);
  // Does the same as loadBrickGame(), but before the player pays for the next game, so that a game that can't be loaded
  // costs nothing.
  void loadAhead(const Callback<>& onComplete, const Callback<>& failed);
  void keep() const;  // stores the progress on this device; call it after every change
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
  bool loaded_ = false;    // true once the resources are loaded
  bool ahead_ = false;     // true if loadAhead() has loaded everything for the next game
  bool writable_ = false;  // true once the slot has been read successfully
  // stored_: the slot's content as last confirmed by the server; sent_: newer content that isn't confirmed yet.
  std::string stored_, sent_;
};
