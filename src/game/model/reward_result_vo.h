#pragma once
// A reward that a reply grants. RewardCenter applies it; it makes fresh records at each request.
#include "game/model/reward_vo.h"
#include "game/model/server_record.h"

class ItemVo;
class MonsterVo;

class RewardResultVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, money, ke, ti, exp, items, monsters)

  std::vector<Ref<MonsterVo>> getMonsters() const;
  std::vector<Ref<ItemVo>> getItems() const;
  RewardList getRewardShowArray() const;

  int money = 0, ke = 0, ti = 0, exp = 0;
  Value::List items, monsters;  // the server's rows
};
