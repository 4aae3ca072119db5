#pragma once
// Bonds and their skills. What items a bond costs the server knows itself.
#include "game/net/net_requests.h"

class NetEntangle : public NetService<NetEntangle> {
 public:
  static constexpr const char *MAKE_ENTANGLE = "monsterService/monsterMakeEntangle",
                              *ENTANGLE_LEVELUP = "monsterService/monsterEntangleLevelUp",
                              *SET_ENTANGLE_SKILL = "monsterService/monsterSetEntangleSkill",
                              *RESET_ENTANGLE_SKILL = "monsterService/monsterResetEntangleSkill";
  using OnBonuses = Callback<const Value&, const Value&>;  // of all monsters, of this one

  void makeEntangle(int64_t mid, int64_t /*itemId*/, const Callback<const std::string&>& onComplete,  // unlockTask
                    const OnFail& onFail = {}) {
    post(MAKE_ENTANGLE, {{"monsterId", mid}}, give(onComplete, "unlockTask"), onFail);
  }
  void entangleLevelUp(int64_t mid, const Callback<const std::string&, int>& onComplete,  // unlockTask, entangleLevel
                       const OnFail& onFail = {}) {
    post(ENTANGLE_LEVELUP, {{"monsterId", mid}}, give(onComplete, "unlockTask", "entangleLevel"), onFail);
  }
  void setEntangleSkill(int64_t monId, int level, const std::string& skillType, const OnBonuses& onComplete,
                        const OnFail& onFail = {}) {
    post(SET_ENTANGLE_SKILL, {{"monsterId", monId}, {"entangleSkillLevel", level}, {"entangleSkillType", skillType}},
         give(onComplete, "globalAdd", "monAdd"), onFail);
  }
  void resetEntangleSkill(int64_t monId, int64_t /*itemId*/, const OnBonuses& onComplete, const OnFail& onFail = {}) {
    post(RESET_ENTANGLE_SKILL, {{"monsterId", monId}}, give(onComplete, "globalAdd", "monAdd"), onFail);
  }
};
