#pragma once
// Relations between monsters and their keeper: gifts raise a monster's affection. Quests raise the level of a bond, and
// each level gives one skill.
#include "game/model/history_vo.h"
#include "game/model/item_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/rules/rule.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

inline std::string nextBondQuest(const MonsterVo& mon) {  // empty after the last quest
  return mon.entangleTask()[mon.entangleLevel].text();
}

// The server determines how much affection the gift brings.
struct SendGift {
  const MonsterVo& mon;
  const ItemVo& gift;
  const char* refusal() const {
    if (mon.feel >= mon.maxFeel()) return "需要与魔物建立更深的羁绊";
    bool fits = gift.sellable() && !gift.worn() && gift.itemType() < ItemType::TYPE_EQUIP;
    return fits ? nullptr : "这件道具不能当作礼物。";
  }
  Cost price() const { return {.items = {{gift.type, 1, gift.id}}}; }
};

struct MakeBond {
  MonsterVo& mon;
  const char* refusal() const {
    if (mon.entangle || !mon.canEntangle()) return "不能和它建立羁绊。";
    if (nextBondQuest(mon).empty()) return "暂未开放的羁绊";
    return mon.feel >= mon.maxFeel() ? nullptr : "好感不足";
  }
  Cost price() const { return {.items = {{Table::entangle_info.entangleItem, 1}}}; }
  void apply() const { mon.entangle = true; }
};

struct DeepenBond {  // requires that the quest of the current level is done
  MonsterVo& mon;
  const char* refusal() const {
    if (!mon.entangle) return "还没有和它建立羁绊。";
    if (!under(Master->history->passTask, nextBondQuest(mon))) return "羁绊任务还没有完成。";
    return mon.feel >= mon.maxFeel() ? nullptr : "好感不足";
  }
  void apply() const { ++mon.entangleLevel; }
};

struct ChooseBondSkill {  // chooses the skill for a level of the bond
  MonsterVo& mon;
  int level;
  std::string skill;
  const char* refusal() const {
    bool open = level >= 1 && level <= mon.entangleLevel && !mon.entangleSkill.contains(level);
    return open && holds(mon.hasEntangleSkill()[level].list(), Value(skill)) ? nullptr : "不能选择这个羁绊效果。";
  }
  void apply() const { mon.entangleSkill[level] = skill; }
};

struct ResetBondSkills {
  MonsterVo& mon;
  const char* refusal() const { return mon.entangleSkill.empty() ? "还没有选择羁绊效果。" : nullptr; }
  Cost price() const { return {.items = {{Table::entangle_info.resetEntangleSkillItem, 1}}}; }
  void apply() const { mon.entangleSkill.clear(); }
};
