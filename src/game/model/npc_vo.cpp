/*
 * Resolves a character's name, description and picture from its type, and loads who stands at a
 * place with which chats. A bonded type takes its name and picture from monster data, while other
 * types read their table row. A PositionNPC needs ondata() before getStory() can pick one of its
 * chats at random.
 */
#include "game/model/npc_vo.h"

#include "framework/maths/random.h"
#include "game/model/condition_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "ui/texts/lang.h"

namespace {
std::string after(const std::string& prefix, const std::string& text) {  // empty unless the text begins with `prefix`
  return text.starts_with(prefix) ? text.substr(prefix.size()) : "";
}
std::string talkingMonster(const std::string& type) { return "data/img/monster/ta/" + type + "_ta_0.png"; }
}  // namespace

const NpcRow& NPCVo::getTable() const { return Table::npc_info.get(type); }
std::string NPCVo::bondedType() const { return after("jb_", type); }
bool NPCVo::exsist() const { return !bondedType().empty() || Table::npc_info.has(type); }

std::string NPCVo::name() const {
  auto bonded = bondedType();
  if (bonded.empty()) return getTable().name;
  // The keeper's own monster comes first because its name can differ from its type's; without one,
  // the table's name is used.
  auto mon = Master->bonded(Value(bonded).whole());
  return mon ? mon->name() : Table::monster_info[bonded].name;
}
std::string NPCVo::des() const { return bondedType().empty() ? getTable().des : lang("羁绊魔物"); }

std::string NPCVo::img_avatar() const {
  if (auto bonded = bondedType(); !bonded.empty()) return talkingMonster(bonded);
  auto avatar = getTable().avatar;
  // An avatar "mon_12" leaves "12" and shows that monster's talking picture; others are file
  // names.
  auto monster = after("mon_", avatar);
  return monster.empty() ? "data/img/avatar/" + avatar : talkingMonster(monster);
}

void PositionNPC::ondata(const Value& data) {
  npc = data["npc"].text();
  position = data["position"].text();
  random = data["random"].num();
  storys.clear();
  for (auto& story : data["storys"].list()) storys.push_back(story.text());
  condition = make<ConditionVo>(data["condition"]);
}
std::string PositionNPC::getStory() const { return Random::element(storys); }
