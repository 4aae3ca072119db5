#include "game/net/net_entangle.h"

void NetEntangle::makeEntangle(int64_t mid, const Callback<const std::string&>& done, const Refused& refused) {
  ask("monsterService/monsterMakeEntangle", {{"monsterId", mid}}, done, refused, {"unlockTask"});
}

void NetEntangle::entangleLevelUp(int64_t mid, const Callback<const std::string&, int>& done, const Refused& refused) {
  ask("monsterService/monsterEntangleLevelUp", {{"monsterId", mid}}, done, refused, {"unlockTask", "entangleLevel"});
}

void NetEntangle::setEntangleSkill(int64_t monId, int level, const std::string& skillType,
                                   const Callback<const Value&, const Value&>& done, const Refused& refused) {
  ask("monsterService/monsterSetEntangleSkill",
      {{"monsterId", monId}, {"entangleSkillLevel", level}, {"entangleSkillType", skillType}}, done, refused,
      {"globalAdd", "monAdd"});
}

void NetEntangle::resetEntangleSkill(int64_t monId, const Callback<const Value&, const Value&>& done,
                                     const Refused& refused) {
  ask("monsterService/monsterResetEntangleSkill", {{"monsterId", monId}}, done, refused, {"globalAdd", "monAdd"});
}
