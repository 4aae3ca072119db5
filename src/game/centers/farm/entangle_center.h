#pragma once
// Bonds between the keeper and monsters. A bond costs an item, quests raise its level, and each level gives one skill.
// The screens check whether an action is allowed.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class MonsterVo;

class EntangleCenter : public KeeperCenter {
 public:
  static Ref<EntangleCenter> getIns();
  void makeEntangle(int64_t mid, const Callback<>& done = {}, const Refused& refused = {});
  void entangleLevelUp(int64_t mid, const Callback<>& done = {}, const Refused& refused = {});
  void setEntangleSkill(int64_t monId, const std::string& skillType, int level, const Callback<>& done = {},
                        const Refused& refused = {});
  void resetEntangleSkill(int64_t monId, const Callback<>& done = {}, const Refused& refused = {});

 private:
  using Mon = const Ref<MonsterVo>&;
  void made(Mon mon, const Callback<>& done, const std::string& task);
  void raised(Mon mon, const Callback<>& done, const std::string& task, int level);
  void skillSet(Mon mon, const std::string& skill, int level, const Callback<>& done, const Value& globalAdd,
                const Value& monAdd);
  void skillsReset(Mon mon, const Callback<>& done, const Value& globalAdd, const Value& monAdd);
};
