/*
 * Draws random rewards and lists what a reward may contain. A RewardVo keeps its random part as
 * raw rows in `rewards`, and each row becomes a temporary RewardPieceVo when it is drawn or
 * listed. buildRewards stores one draw in resultRewards, and getRewardShowArray and toDesString
 * show this same draw until buildRewards runs again. Merging happens within a piece, so two pieces
 * that give the same item leave two entries.
 */
#include "game/model/reward_vo.h"

#include <algorithm>
#include <map>
#include <set>

#include "framework/maths/random.h"
#include "game/model/cp.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/monster_vo.h"
#include "game/tables/item_row.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/core/mapper.h"
#include "runtime/core/random_source.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

std::string RewardType::name(const std::string& type) {
  static const std::map<std::string, const char*> names{{MONEY, "金币"}, {MONSTER, "魔物"}, {ITEM, "道具"},
                                                        {KE, "氪金"},    {TI, "体力"},      {EXP, "角色经验"}};
  // An unknown type gives an empty text.
  auto at = names.find(type);
  return at == names.end() ? "" : lang(at->second);
}
int RewardType::quality(const std::string& type) {
  return type == MONEY || type == KE || type == TI || type == EXP ? 5 : 0;
}

void RewardPieceVo::readObject(const Value& piece) { Mapper::fillVariables(*this, piece); }

// `eggs` only matters in mode 0. makeRewards passes 1 for a drawn egg, while getAllRewardList
// passes 0 because it only lists possibilities.
Ref<Object> RewardPieceVo::makeMonster(int type, int eggs) const {
  if (monMode == 0) return make<EggVo>(type, eggs);
  auto mon = make<MonsterVo>(type);
  mon->buildRandom();
  mon->setLocalMode(monMode);
  mon->process = MonsterProcess::IN_ROOM;
  return mon;
}

// Each of the `num` and `item_num` draws first has to pass its chance and then picks one entry by
// weight, so the result can hold fewer records than draws.
RewardList RewardPieceVo::makeRewards() const {
  RewardList drawn;
  // If all weights are missing, no entry can be drawn, and the draw gives nothing.
  for (int i = 0; i < num && !monsters.empty(); ++i)
    if (chance > uniform())
      if (auto entry = Random::elementWithChance(monsters); !entry.none())
        drawn.push_back(makeMonster(entry["name"].whole(), 1));
  for (int i = 0; i < item_num && !items.empty(); ++i) {
    if (item_chance < uniform()) continue;
    auto entry = Random::elementWithChance(items);
    if (entry.none()) continue;
    auto parts = Paster::split(entry["name"].text());
    // A missing part counts as 1, so "12" means type 12 with a minimum and maximum of 1.
    auto part = [&](size_t at) { return at < parts.size() ? parts[at].whole(1) : 1; };
    // The lower limit of 1 keeps the loop below finite, since `left` shrinks by `stack` in each
    // round.
    int type = part(0), stack = std::max(1, ItemVo::getMaxNum(type));
    bool equip = ItemVo::getItemType(type) == ItemType::TYPE_EQUIP;
    // An amount of 25 with a stack of 10 makes records of 10, 10 and 5. The merge at the end joins
    // them into one record of 25 again, except for equipment, which stays split.
    for (int left = Random::integer(part(1), part(2)); left > 0; left -= stack) {
      if (equip) {
        auto piece = make<EquipVo>(type);
        piece->buildAuto();
        piece->num = std::min(left, stack);
        drawn.push_back(piece);
      } else {
        drawn.push_back(make<ItemVo>(type, std::min(left, stack)));
      }
    }
  }
  return mergeItems(drawn, true);
}

// The first record of a type stays at its place in the order and takes up the amounts of later
// ones. This changes the record itself, which the caller's list shares, so pass newly made
// records; otherwise the amounts would grow with each call.
RewardList mergeItems(const RewardList& all, bool eggsToo) {
  RewardList kept;
  std::map<int, Ref<ItemVo>> seen;
  for (auto& one : all) {
    auto item = std::dynamic_pointer_cast<ItemVo>(one);
    // Monsters and currencies aren't an ItemVo. Treating them like equipment lets them pass
    // unmerged and keeps the null `item` from being used below.
    int kind = item ? item->itemType() : ItemType::TYPE_EQUIP;
    bool merges = kind != ItemType::TYPE_EQUIP && (eggsToo || kind != ItemType::TYPE_EGG);
    // Points to the slot of this type in the map, which is still empty when the type appears for
    // the first time. Null means that the record is never merged.
    auto first = merges ? &seen[item->type] : nullptr;
    if (first && *first) {
      (*first)->num += item->num;
      continue;
    }
    if (first) *first = item;
    kept.push_back(one);
  }
  return kept;
}

RewardList RewardPieceVo::getAllRewardList() const {
  RewardList all;
  if (num > 0)
    for (auto& entry : monsters) all.push_back(makeMonster(entry["name"].whole(), 0));
  // Only the type is used here; the range of amounts in the entry is ignored. The added comma lets
  // an entry without commas be split in the same way.
  for (auto& entry : items) all.push_back(make<ItemVo>(Paster::split(entry["name"].text() + ",")[0].whole(), 1));
  return all;
}

void RewardVo::setByObject(const Value& definition) { Mapper::fillVariables(*this, definition); }

// The presence of `rewards` tells the two forms apart. An empty value leaves the amounts at 0 and
// the pieces empty in a new object.
void RewardVo::setByObjectAuto(const Value& reward) {
  if (reward.none()) return;
  if (reward["rewards"].none())
    setByRewardMiniVo(reward);
  else
    setByObject(reward);
}

// Translates the short form into pieces like those of the tables, so that drawing and listing need
// no special case. Entries whose type isn't in the tables are skipped. The pieces are appended to
// `rewards`, while the currencies are overwritten.
void RewardVo::setByRewardMiniVo(const Value& reward) {
  money = reward["money"].whole();
  ke = reward["ke"].whole();
  ti = reward["ti"].whole();
  exp = reward["exp"].whole();
  // A list with a single entry leaves the draw no choice, so the piece gives exactly the named
  // type.
  auto only = [](const Value& name) { return Value(Value::List{Value::object({{"name", name}, {"value", 1}})}); };
  for (auto& mon : reward["mons"].list())
    if (Table::monster_info.has(mon["type"]))
      rewards.push_back(
          Value::object({{"num", mon["num"]}, {"monMode", mon["mode"]}, {"monsters", only(mon["type"])}}));
  // An item of type 7 with num 3 becomes three draws of "7,1,1". They are merged into one record
  // of 3, or stay three records if it is equipment.
  for (auto& item : reward["items"].list())
    if (Table::item_info.has(item["type"]))
      rewards.push_back(Value::object({{"item_num", item["num"]}, {"items", only(item["type"].text() + ",1,1")}}));
}

// Replaces the previous draw. The returned reference is to resultRewards, so its content changes
// with the next call.
const RewardList& RewardVo::buildRewards() {
  builded = true;
  resultRewards.clear();
  for (auto& piece : rewards)
    for (auto& record : RewardPieceVo(piece).makeRewards()) resultRewards.push_back(record);
  return resultRewards;
}

RewardList currencyLines(int ke, int ti, int money, int exp) {
  RewardList lines;
  auto add = [&](const char* type, int number) {
    if (number > 0) lines.push_back(make<RewardShowVo>(type, number));
  };
  add(RewardType::KE, ke);
  add(RewardType::TI, ti);
  add(RewardType::MONEY, money);
  add(RewardType::EXP, exp);
  return lines;
}

RewardList RewardVo::getRewardShowArray() {
  if (!builded) buildRewards();
  auto all = currencyLines(ke, ti, money, exp);
  all.insert(all.end(), resultRewards.begin(), resultRewards.end());
  return all;
}

// Can cause the first draw through getRewardShowArray. `space` follows each entry, including the
// last one.
std::string RewardVo::toDesString(const std::string& space) {
  std::string text;
  for (auto& one : getRewardShowArray()) {
    if (auto mon = std::dynamic_pointer_cast<MonsterVo>(one)) {
      text += CP::mon(mon->desName());
    } else if (auto item = std::dynamic_pointer_cast<ItemVo>(one)) {
      // An egg is an ItemVo too, so it is recognized inside this branch to get its own name.
      auto egg = std::dynamic_pointer_cast<EggVo>(one);
      text += CP::item((egg ? egg->desName() : item->name()) + "x" + std::to_string(item->num));
    } else if (auto line = std::dynamic_pointer_cast<RewardShowVo>(one)) {
      auto color = line->rewardType == RewardType::KE      ? CP::ke
                   : line->rewardType == RewardType::MONEY ? CP::money
                   : line->rewardType == RewardType::EXP   ? CP::exp
                                                           : CP::ti;
      text += color(line->name() + "x" + std::to_string(line->number));
    }
    text += space;
  }
  return text;
}

// Lists possibilities without drawing, so resultRewards and `builded` stay untouched. The fixed
// currency amounts aren't included.
RewardList RewardVo::getAllRewardList() const {
  struct Candidate {
    Ref<Object> record;
    int quality;
  };
  std::vector<Candidate> kept;
  std::set<int> monsters, items;
  for (auto& piece : rewards)
    for (auto& one : RewardPieceVo(piece).getAllRewardList()) {
      auto mon = std::dynamic_pointer_cast<MonsterVo>(one);
      auto item = std::dynamic_pointer_cast<ItemVo>(one);
      // Eggs and monsters are both made from a monster type, so they share one set: an egg and a
      // monster of the same type give one entry, the first. Items have their own set because their
      // numbers can be equal to those of monsters.
      auto& seen = mon || std::dynamic_pointer_cast<EggVo>(one) ? monsters : items;
      if (seen.insert(mon ? mon->type : item->type).second) kept.push_back({one, mon ? mon->quality : item->quality()});
    }
  // Entries of equal quality keep the order of the pieces: qualities 3, 5, 3 become 5, then the
  // first 3, then the second.
  std::stable_sort(kept.begin(), kept.end(), [](auto& a, auto& b) { return a.quality > b.quality; });
  return each(kept, &Candidate::record);
}
