#pragma once
// A slot on the farm, in which an egg hatches and the monster grows up.
#include "game/model/server_record.h"

class MonsterVo;

struct StackOpenType {  // how a slot was obtained
  static constexpr int GOLD = 1, KE = 2, SYSTEM = 3, FREE = 4, TYPE1 = 5, TYPE2 = 6;
};

class StackVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, id, position, openType, monsterId, atkNum, defNum, hpNum, dexNum)

  static constexpr int VIP_POSITION = 3;  // this slot only takes eggs while the keeper is a special keeper

  int id = 0;
  int64_t monsterId = 0;
  int openType = 0;
  bool isNew = false;
  int position = 0;                                   // position on the farm's ground, from 0
  int atkNum = 0, defNum = 0, hpNum = 0, dexNum = 0;  // fine breeding: how often each attribute was raised

  void init(int sid, int type) { id = sid, openType = type; }
  bool isEmpty() const { return monsterId <= 0; }
  Ref<MonsterVo> getMon() const;
  int curJxhNum() const { return atkNum + defNum + hpNum + dexNum; }
  int maxJxhNum() const;  // how often fine breeding is allowed
};
