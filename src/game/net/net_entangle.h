#pragma once
// Requests for bonds and bond skills. The server chooses the items that pay for them.
#include "game/net/net_service.h"

class NetEntangle : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetEntangle>(); }

  // `done` gets the quest that the bond opens. In the next function, `done` also gets the new level of the bond.
  void makeEntangle(int64_t mid, const Callback<const std::string&>& done, const Refused& refused = {}) {
    request("monsterService/monsterMakeEntangle", {{"monsterId", mid}}, done, refused, {"unlockTask"});
  }
  void entangleLevelUp(int64_t mid, const Callback<const std::string&, int>& done, const Refused& refused = {}) {
    request("monsterService/monsterEntangleLevelUp", {{"monsterId", mid}}, done, refused,
            {"unlockTask", "entangleLevel"});
  }
  // The next two call `done` with the new bonuses: those for all monsters, and those for this monster.
  void setEntangleSkill(int64_t monId, int level, const std::string& skillType,
                        const Callback<const Value&, const Value&>& done, const Refused& refused = {}) {
    request("monsterService/monsterSetEntangleSkill",
            {{"monsterId", monId}, {"entangleSkillLevel", level}, {"entangleSkillType", skillType}}, done, refused,
            {"globalAdd", "monAdd"});
  }
  void resetEntangleSkill(int64_t monId, const Callback<const Value&, const Value&>& done,
                          const Refused& refused = {}) {
    request("monsterService/monsterResetEntangleSkill", {{"monsterId", monId}}, done, refused, {"globalAdd", "monAdd"});
  }
};
