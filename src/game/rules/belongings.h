#pragma once
// Operations on the items in the keeper's bag and on what monsters wear.
#include "game/model/equip_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/skin_vo.h"
#include "game/rules/rule.h"

struct SellItem {
  const ItemVo& item;
  int num;
  int64_t gain() const { return int64_t(item.sellMoney()) * num; }
  const char* refusal() const { return item.sellable() ? nullptr : "这件道具不能出售。"; }
  Cost price() const { return {.items = {{item.type, num, item.id}}}; }
};

// Uses up `num` pieces of an item. If the item unlocks a costume, apply() does that. All other effects are part of the
// server's reply.
struct UseItem {
  const ItemVo& item;
  int num = 1;
  int costume() const { return item.para()["action"].text() == "getSkin" ? item.para()["skinType"].whole() : 0; }
  bool hasCostume() const { return Master->history->ownsSkin(costume()); }
  const char* refusal() const {
    if (!item.useable() || Master->passDay() < item.delayDay()) return "现在还不能使用。";
    return costume() && (num > 1 || hasCostume()) ? "已经有这件时装了。" : nullptr;
  }
  Cost price() const { return {.items = {{item.type, num, item.id}}}; }
  void apply() const {
    if (int one = costume()) Master->history->unlockSkins.push_back(one);
  }
};

// Replaces the equipment in one of the monster's slots. If `piece` is null, the slot becomes empty.
struct Wear {
  MonsterVo& mon;
  int part;
  Ref<EquipVo> piece = nullptr;
  const char* refusal() const {
    if (!piece) return mon.hasEquip(part) ? nullptr : "这里没有装备。";
    return piece->isUsed ? "装备正在使用中。" : nullptr;
  }
  void apply() const {
    if (auto before = mon.worn(part)) before->isUsed = false;
    if (piece) piece->isUsed = true;
    mon.equip(part, piece ? piece->id : 0);
  }
};

// Puts a costume on a monster. A costume with typeId 0 restores the original look.
struct Dress {
  MonsterVo& mon;
  Ref<SkinVo> skin;
  const char* refusal() const {
    return skin->typeId == 0 || (skin->unlock() && skin->monType() == mon.type) ? nullptr : "还没有获得这件时装。";
  }
  void apply() const {
    mon.skin = skin->typeId;
    mon.skinVo = skin;
  }
};
