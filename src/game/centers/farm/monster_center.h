#pragma once
// The keeper's monsters: creating them from the server's rows, searching and selecting them, their growth in slots
// (monster_center_growth.cpp), and the player's actions (monster_center_actions.cpp).
#include "game/centers/keeper_center.h"
#include "game/net/background_request.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class BattleMonVo;
class EggVo;
class MonsterVo;

class MonsterCenter : public KeeperCenter {
 public:
  static Ref<MonsterCenter> getIns();
  using Monsters = std::vector<Ref<MonsterVo>>;
  using Ids = std::vector<int64_t>;

  static Ref<MonsterVo> getMonByMonData(const Value& row);
  void getLocalMonster(const Ref<MonsterVo>& mon);  // adds a monster that the keeper has just gained
  // Remove monsters from the local data only. Announce MONSTER_REMOVE, or MONSTER_REMOVE_STACK for monsters in slots.
  void removeLocalMonsters(Monsters mons);
  void dropMonster(Monsters mons);

  // Searching. Lists are in the order of Master->monsters unless stated otherwise. `mode` is the stage of growth, and
  // `process` the place (MonsterProcess); -1 means any.
  Ref<MonsterVo> getMonById(int64_t mid) const;  // null if there is no such monster
  Monsters getMonByIds(const Ids& mids) const;
  Monsters idsToMons(const Ids& mids) const;  // in the order of the ids; throws if one is missing
  Monsters getMons(int mode = -1, int process = -1) const;
  Ref<MonsterVo> getMonByType(int type, int lv = 1, int mode = -1, int process = -1, bool isCanRemove = false) const;
  Ref<MonsterVo> getEntangleMonByType(int type) const;  // the bonded monster of this type
  bool canEntangle(const MonsterVo& mon) const;
  int numStoreMonster() const;  // number of monsters in rooms
  int numNewGrowUp() const;     // monsters that have grown up in a slot and that the player hasn't looked at yet
  void resetNewGrowUp();
  Monsters getStoreMon(bool foreTeam = true) const;  // monsters in rooms; team members first
  Monsters getExploreMons(int level, int maxLevel, const Ids& exceptMonIds = {}) const;
  // Monsters that may join the team in place of the member of type `exceptMonsterType`.
  Monsters getTeamSelectMonsters(const std::string& teamName, int exceptMonsterType = 0) const;
  Monsters getBattleGroundMonsters(const std::string& teamName = "") const;
  Monsters getFeeds(int64_t exceptId) const;               // monsters that may be fed to another
  Monsters taskHasMonster(int type, int mode = -1) const;  // monsters that count for a quest
  int taskHasEggNum(int type) const;
  Ids getTaskMonsterMode2(int type, int num) const;  // monsters to hand in for a quest; lowest quality first

  static std::string getMonsterImgSrc(int type, int mode);
  int64_t countAndGetNewMid();                      // a new id for a monster that only exists in the client
  Ref<EggVo> gacha(const std::string& type) const;  // a random egg of that machine, for display only
  // The monster as a battle unit; null if there is no such monster.
  Ref<BattleMonVo> getBattleMonVoByMid(int64_t mid) const;
  static int getAiByAiType(int) { return 4; }  // behaviour of opponents in the arena
  static int getAiSearchByAiType(int) { return 4; }

  // Growth. Checks every second whether a monster in a slot has reached its next stage. If so, sends a request that
  // updates all monsters in slots.
  void startSecondListener();
  void pauseSecondListener();
  void reset();
  // These two request the update at once, without the waiting time between background requests. secondHandler() only
  // sends the request if a monster has reached its next stage. `done` is called in any case.
  void secondHandler(bool checkLevelUp = true, const Callback<>& done = {});
  void checkGrowUp(bool checkLevelUp = true, const Callback<>& done = {});

  // The player's actions.
  void addCz(int64_t monId, const Callback<const Value&>& done = {}, const Refused& refused = {});
  std::string prevAddParaName;  // the attribute that the last addCz() raised; empty before that
  // `done` gets the new totals of experience and breakthrough experience.
  void feedMonster(const Ref<MonsterVo>& mon, const Monsters& foods, const Callback<int, int>& done = {},
                   const Refused& refused = {});
  int getFeedExp(const Monsters& foods) const;
  int getTPExp(const Monsters& foods, int type) const;
  // `done` gets the affection that the monster has gained.
  void gift(int64_t mid, int64_t itemId, bool show = true, const Callback<int>& done = {}, const Refused& refused = {});
  void sellMonsters(const Monsters& mons, const Callback<>& done = {}, const Refused& refused = {});
  // Returns false and doesn't call `done` if there is nothing to sell.
  bool autoSell(const Callback<>& done = {}, const Refused& refused = {});
  void moveMonFromRoom(int64_t monId, int roomId, const Callback<>& done = {}, const Refused& refused = {});
  void switchGrowth(int64_t mid1, int64_t mid2, const Callback<>& done = {}, const Refused& refused = {});
  void equipOn(int64_t mid, int64_t equipId, const Callback<>& done = {}, const Refused& refused = {});
  void equipOff(int64_t mid, int part, const Callback<>& done = {}, const Refused& refused = {});

 private:
  void noteAdult(int type);
  void tick();
  void grown(bool checkLevelUp, const Callback<>& done, const Value& stages, const Value& growths, int allExp);
  void listenAgain(const Callback<>& done = {});
  BackgroundRequest growthRequest_{100};

  using Mon = const Ref<MonsterVo>&;
  void czAdded(Mon mon, const Callback<const Value&>& done, const Value& reply);
  void fed(Mon mon, const Monsters& foods, const Callback<int, int>& done, const Value& totals);
  void gifted(Mon mon, int64_t itemId, bool show, const Callback<int>& done, int feel, double time, int addFeel);
  void sold(const Monsters& mons, const Callback<>& done, int money);
  void moved(Mon mon, int roomId, const Callback<>& done);
  void switched(Mon first, Mon second, const Callback<>& done);
  void equipped(Mon mon, int part, int64_t equipId, const Callback<>& done, const Value& monAdd);
};
