#pragma once
// The rules over the keeper's monsters: building them from the server's rows, finding and choosing them.
#include "runtime/value.h"

class MonsterVo;

class MonsterCenter : public Singleton {
 public:
  static Ref<MonsterCenter> getIns();

  static Ref<MonsterVo> getMonByMonData(const Value& row);

  Ref<MonsterVo> getMonById(int64_t mid) const;         // null when there is none
  Ref<MonsterVo> getEntangleMonByType(int type) const;  // the bonded one
  bool canEntangle(const MonsterVo& mon) const;
  std::vector<Ref<MonsterVo>> taskHasMonster(int type, int mode = -1) const;  // what a quest may count
  int taskHasEggNum(int type) const;

  static int getAiByAiType(int) { return 4; }  // of arena opponents
  static int getAiSearchByAiType(int) { return 4; }
};
