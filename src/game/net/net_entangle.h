#pragma once
// Requests of bonds and bond skills. The server knows which item pays for them.
#include "game/net/net_service.h"

class NetEntangle : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetEntangle>(); }

  // The quest that the bond opens; below also the new level.
  void makeEntangle(int64_t mid, const Callback<const std::string&>& done, const Refused& refused = {}) {
    ask("monsterService/monsterMakeEntangle", {{"monsterId", mid}}, done, refused, {"unlockTask"});
  }
  void entangleLevelUp(int64_t mid, const Callback<const std::string&, int>& done, const Refused& refused = {}) {
    ask("monsterService/monsterEntangleLevelUp", {{"monsterId", mid}}, done, refused, {"unlockTask", "entangleLevel"});
  }
  // The bonuses from now on: of all monsters, and of this one.
  void setEntangleSkill(int64_t monId, int level, const std::string& skillType,
                        const Callback<const Value&, const Value&>& done, const Refused& refused = {}) {
    ask("monsterService/monsterSetEntangleSkill",
        {{"monsterId", monId}, {"entangleSkillLevel", level}, {"entangleSkillType", skillType}}, done, refused,
        {"globalAdd", "monAdd"});
  }
  void resetEntangleSkill(int64_t monId, const Callback<const Value&, const Value&>& done,
                          const Refused& refused = {}) {
    ask("monsterService/monsterResetEntangleSkill", {{"monsterId", monId}}, done, refused, {"globalAdd", "monAdd"});
  }
};
