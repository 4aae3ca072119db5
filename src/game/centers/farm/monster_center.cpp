#include "game/centers/farm/monster_center.h"

#include <algorithm>

#include "game/centers/goods/bag_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/model/monster_vo.h"
#include "game/model/skin_vo.h"
#include "ui/texts/lang.h"

namespace {
template <class Test>
Ref<MonsterVo> first(const Test& test) {
  auto at = std::ranges::find_if(Master->monsters, [&](auto& mon) { return test(*mon); });
  return at == Master->monsters.end() ? nullptr : *at;
}
}  // namespace

Ref<MonsterCenter> MonsterCenter::getIns() { return getInstanceOrCreate<MonsterCenter>(); }

Ref<MonsterVo> MonsterCenter::getMonByMonData(const Value& row) {
  auto mon = make<MonsterVo>(row["typeId"].whole());
  mon->id = row["id"].big();
  mon->level = row["level"].whole();
  mon->exp = row["exp"].whole();
  mon->tplevel = std::min(row["tpLevel"].whole(), GameMath::maxTpLevel);
  mon->tpexp = row["tpExp"].whole();
  mon->feel = row["feel"].whole();
  mon->process = row["process"].whole();
  mon->mode = row["mode"].whole();
  mon->g_atk = row["gAtk"].num();
  mon->g_def = row["gDef"].num();
  mon->g_hp = row["gHp"].num();
  mon->g_dex = row["gDex"].num();
  mon->lock = row["lock"].whole() == 1;
  mon->sysLock = row["sysLock"].whole() == 1;
  mon->nicName = lang(row["nicName"].text());
  mon->timeGet = row["timeGet"].big() / 1000;
  mon->timeStart = row["timeStart"].big() / 1000;
  mon->roomId = row["roomId"].whole();
  mon->inExploreTeam = row["inExploreTeam"].whole() == 1;
  mon->equip1 = row["equip1"].big();
  mon->equip2 = row["equip2"].big();
  mon->equip3 = row["equip3"].big();
  mon->equip4 = row["equip4"].big();
  mon->equip5 = row["equip5"].big();
  mon->potential_atk = row["pAtk"].num();
  mon->potential_def = row["pDef"].num();
  mon->potential_hp = row["pHp"].num();
  mon->potential_dex = row["pDex"].num();
  mon->potentialLevel = row["potentialLevel"].whole(mon->potentialLevel);
  mon->giftTime = row["giftTime"].big() / 1000;
  mon->skin = row["skin"].whole();
  if (mon->skin > 0) mon->skinVo = make<SkinVo>(mon->skin);
  mon->buildQuality();
  mon->buildSkill();
  if (auto skills = row["entangleSkills"].text(); !skills.empty()) {
    auto byLevel = Value::parse(skills, "entangleSkills");
    if (auto map = byLevel.map())
      for (auto& [level, skill] : map->rows()) mon->entangleSkill[Value(level).whole()] = skill.text();
  }
  mon->entangle = row["entangle"].flag();
  mon->entangleLevel = row["entangleLevel"].whole();
  return mon;
}

Ref<MonsterVo> MonsterCenter::getMonById(int64_t mid) const {
  return first([&](const MonsterVo& mon) { return mon.id == mid; });
}
Ref<MonsterVo> MonsterCenter::getEntangleMonByType(int type) const {
  return first([&](const MonsterVo& mon) { return mon.entangle && mon.type == type; });
}
bool MonsterCenter::canEntangle(const MonsterVo& mon) const { return mon.entangle || !getEntangleMonByType(mon.type); }

std::vector<Ref<MonsterVo>> MonsterCenter::taskHasMonster(int type, int mode) const {
  std::vector<Ref<MonsterVo>> counted;
  for (auto& mon : Master->monsters) {
    if (mon->type != type || mon->level > 1 || !mon->canRemove()) continue;
    bool egg = mon->process == 1 && mon->mode == 0;
    bool grown =
        mon->mode == 2 && (mon->process == MonsterProcess::IN_STACK || mon->process == MonsterProcess::IN_ROOM);
    if (mode == -1 || (mode == 0 && egg) || (mode == 2 && grown)) counted.push_back(mon);
  }
  return counted;
}

int MonsterCenter::taskHasEggNum(int type) const { return BagCenter::getIns()->getNum(type); }
