#pragma once
// A reward granted by a server reply. RewardCenter applies it. The getters create new records at each call.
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
  Value::List items, monsters;  // rows as the server sent them
};
