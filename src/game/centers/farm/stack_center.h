#pragma once
// The slots on the farm: buying them, filling them with eggs, helping monsters to grow, and moving grown ones to rooms.
// MonsterCenter handles the growth itself.
#include "game/centers/keeper_center.h"
#include "game/model/cost_vo.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class EggVo;
class MonsterVo;
class StackVo;

struct AutoFillEggsMode {  // the order in which eggs are used
  static constexpr int GETTIME_NEAR = 0, TIME_SHORT = 1, TIME_LONG = 2, STAR_MORE = 3;
};

class StackCenter : public KeeperCenter {
 public:
  static Ref<StackCenter> getIns();
  struct Push {
    int64_t itemId;
    int stackId;
    // Key of the slot's id in the request. For eggs that the player places, servers expect "stackid".
    const char* stackKey = "stackId";
  };
  struct Move {
    int roomId;
    std::vector<int64_t> monsterId;
  };

  static Ref<StackVo> getStackByStackData(const Value& row);
  Ref<StackVo> addStack(const Ref<StackVo>& slot);
  Ref<StackVo> getStackById(int sid) const;  // null if there is no such slot
  Ref<StackVo> getStackByMonster(int64_t mid) const;
  std::vector<Ref<MonsterVo>> getStackMonsters() const;
  std::vector<Ref<MonsterVo>> getMonsterCanFromStack() const;  // grown monsters in slots
  int countEmptyStack() const;
  void cleanLocalStackByMonId(int64_t mid);

  void buyStack(int position, const Callback<>& done = {}, const Refused& refused = {});
  void buyKeStack(int position, const Callback<>& done = {}, const Refused& refused = {});
  void fillEggsToStack(const std::vector<Push>& pushs, bool sendEvent = true, const Callback<>& done = {},
                       const Refused& refused = {});
  // Fills the empty slots with eggs from the bag, or only with `eggvo`. Returns the number of eggs sent. While a
  // request is in transit, further calls send nothing, but replace the callbacks that the reply will call.
  int autoFillEggToStack(int mode = AutoFillEggsMode::TIME_SHORT, const Callback<>& done = {},
                         const Ref<EggVo>& eggvo = nullptr, const Refused& refused = {});
  void speedEgg(int64_t mid, int itemNum, const Callback<>& done = {}, const Refused& refused = {});
  // Fine breeding. `addPara` is "atk", "def", "hp" or "dex".
  void addQuality(int stackId, const std::string& addPara, const Callback<const Value&>& done = {},
                  const Refused& refused = {});
  void moveMonsToRoom(const std::vector<Move>& datas, const Callback<>& done = {}, const Refused& refused = {});

 private:
  void bought(Currency currency, const Callback<>& done, const Value& row);
  void filled(const std::vector<Push>& pushs, bool sendEvent, const Callback<>& done, const Value& placed);
  void autoFillEnded(bool filled);
  void sped(const Ref<MonsterVo>& mon, int itemNum, const Callback<>& done, int64_t startTime);
  void bred(int stackId, const std::string& addPara, const Callback<const Value&>& done, const Value& reply);
  void moved(const std::vector<Move>& datas, const Callback<>& done);
  bool autoFilling_ = false;
  Callback<> autoFillDone_;
  Refused autoFillRefused_;
};
