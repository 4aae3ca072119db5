#pragma once
// The rules over the keeper's monsters: building them from the server's rows, finding and choosing them, their growth
// in the slots (monster_center_growth.cpp), and what the player does with them (monster_center_actions.cpp).
#include "game/centers/keeper_center.h"
#include "game/net/own_question.h"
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
  void getLocalMonster(const Ref<MonsterVo>& mon);  // takes in one that was just gained
  // Each goes with MONSTER_REMOVE, or MONSTER_REMOVE_STACK out of a slot. The server isn't told.
  void removeLocalMonsters(Monsters mons);
  void dropMonster(Monsters mons);

  // Finding. Lists keep the order of the collection unless they say otherwise; -1 stands for any stage or place.
  Ref<MonsterVo> getMonById(int64_t mid) const;  // null when there is none
  Monsters getMonByIds(const Ids& mids) const;
  Monsters idsToMons(const Ids& mids) const;  // in the order of the ids; throws for one that isn't there
  Monsters getMons(int mode = -1, int process = -1) const;
  Ref<MonsterVo> getMonByType(int type, int lv = 1, int mode = -1, int process = -1, bool isCanRemove = false) const;
  Ref<MonsterVo> getEntangleMonByType(int type) const;  // the bonded one
  bool canEntangle(const MonsterVo& mon) const;
  int numStoreMonster() const;  // in rooms
  int numNewGrowUp() const;     // grown up in a slot, and not looked at since
  void resetNewGrowUp();
  Monsters getStoreMon(bool foreTeam = true) const;  // in rooms, those of teams first
  Monsters getExploreMons(int level, int maxLevel, const Ids& exceptMonIds = {}) const;
  // Who may take a place in that team, instead of a member of that type.
  Monsters getTeamSelectMonsters(const std::string& teamName, int exceptMonsterType = 0) const;
  Monsters getBattleGroundMonsters(const std::string& teamName = "") const;
  Monsters getFeeds(int64_t exceptId) const;               // who may be fed to another
  Monsters taskHasMonster(int type, int mode = -1) const;  // what a quest may count
  int taskHasEggNum(int type) const;
  Ids getTaskMonsterMode2(int type, int num) const;  // what a quest is handed, the least gifted first

  static std::string getMonsterImgSrc(int type, int mode);
  int64_t countAndGetNewMid();                              // an id for a monster that the server doesn't know
  Ref<EggVo> gacha(const std::string& type) const;          // drawn for show, from that machine
  Ref<BattleMonVo> getBattleMonVoByMid(int64_t mid) const;  // as it goes into a fight; null when there is none
  static int getAiByAiType(int) { return 4; }               // of arena opponents
  static int getAiSearchByAiType(int) { return 4; }

  // Growth: each second it looks whether a monster of the slots is due, and then has the server settle them all.
  void startSecondListener();
  void pauseSecondListener();
  void reset();
  // At once, also if the server has just said that nothing has grown. `done` comes whatever it says now.
  void secondHandler(bool checkLevelUp = true, const Callback<>& done = {});
  void checkGrowUp(bool checkLevelUp = true, const Callback<>& done = {});

  // Actions.
  void addCz(int64_t monId, const Callback<const Value&>& done = {}, const Refused& refused = {});
  std::string prevAddParaName;  // the growth value that addCz raised last; empty: none
  // Brings the new totals of experience and of breakthrough experience.
  void feedMonster(const Ref<MonsterVo>& mon, const Monsters& foods, const Callback<int, int>& done = {},
                   const Refused& refused = {});
  int getFeedExp(const Monsters& foods) const;
  int getTPExp(const Monsters& foods, int type) const;
  // Brings the affection gained.
  void gift(int64_t mid, int64_t itemId, bool show = true, const Callback<int>& done = {}, const Refused& refused = {});
  void sellMonsters(const Monsters& mons, const Callback<>& done = {}, const Refused& refused = {});
  bool autoSell(const Callback<>& done = {}, const Refused& refused = {});  // false: nobody to sell, and no callback
  void moveMonFromRoom(int64_t monId, int roomId, const Callback<>& done = {}, const Refused& refused = {});
  void switchGrowth(int64_t mid1, int64_t mid2, const Callback<>& done = {}, const Refused& refused = {});
  void equipOn(int64_t mid, int64_t equipId, const Callback<>& done = {}, const Refused& refused = {});
  void equipOff(int64_t mid, int part, const Callback<>& done = {}, const Refused& refused = {});

 private:
  void noteAdult(int type);
  void tick();
  void grown(bool checkLevelUp, const Callback<>& done, const Value& stages, const Value& growths, int allExp);
  void listenAgain(const Callback<>& done = {});
  OwnQuestion growthQuestion_{100};

  using Mon = const Ref<MonsterVo>&;
  void czAdded(Mon mon, const Callback<const Value&>& done, const Value& reply);
  void fed(Mon mon, const Monsters& foods, const Callback<int, int>& done, const Value& totals);
  void gifted(Mon mon, int64_t itemId, bool show, const Callback<int>& done, int feel, double time, int addFeel);
  void sold(const Monsters& mons, const Callback<>& done, int money);
  void moved(Mon mon, int roomId, const Callback<>& done);
  void switched(Mon first, Mon second, const Callback<>& done);
  void equipped(Mon mon, int part, int64_t equipId, const Callback<>& done, const Value& monAdd);
};
