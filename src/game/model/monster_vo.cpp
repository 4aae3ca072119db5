/*
 * Derives a monster's stage, progress, attributes, names and pictures from its stored state, its
 * table row and the clock. Reading a record ends in wasRead(), which fills in what the server's
 * row doesn't contain: costume, qualities and skills. Monsters made from a type get their growth
 * from buildByArea() or buildRandom(), which end in the same calculation of qualities.
 * Stage-dependent methods go by the stored mode; checkMode() works out the stage from the clock
 * and leaves storing it to the caller. Methods that look at worn equipment, teams or other bonds
 * use Master and need a keeper.
 */
#include "game/model/monster_vo.h"

#include <algorithm>

#include "framework/drivers/clock_driver.h"
#include "framework/maths/random.h"
#include "game/model/bag_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/game_math.h"
#include "game/model/growth_attributes.h"
#include "game/model/img_center.h"
#include "game/model/lib_vo.h"
#include "game/model/master.h"
#include "game/model/skin_vo.h"
#include "game/tables/table.h"
#include "runtime/core/clamp.h"
#include "ui/texts/lang.h"

void MonsterAdd::update(const Value& data) {
  // Goes through the known attributes rather than the data, so unknown names in `data` are
  // ignored. An attribute that is present with the value 0 is set to 0; only a missing one keeps
  // its value.
  for (auto& one : EQUIP_PARAS)
    if (auto& value = data[std::string(one.name)]; !value.none()) this->*one.value = Thousandths(value.num());
}

Value MonsterAdd::row() const {
  auto all = Value::object({});
  for (auto& one : EQUIP_PARAS) all.set(std::string(one.name), this->*one.value);
  return all;
}

const MonsterRow& MonsterVo::table() const { return Table::monster_info[type]; }
// A costume has its own row in the monster table, under the number in `skin`.
const MonsterRow& MonsterVo::skinRow() const { return skin > 0 ? Table::monster_info[skin] : table(); }

FIELDS_OF(MonsterVo, ServerRecord, id, as("typeId", type), nicName, millis(timeGet), millis(timeStart), mode, process,
          roomId, level, exp, as("tpLevel", tplevel), as("tpExp", tpexp), feel, as("gAtk", g_atk), as("gDef", g_def),
          as("gHp", g_hp), as("gDex", g_dex), as("pAtk", potential_atk), as("pDef", potential_def),
          as("pHp", potential_hp), as("pDex", potential_dex), potentialLevel, bit(lock), bit(sysLock),
          bit(inExploreTeam), equip1, equip2, equip3, equip4, equip5, millis(giftTime), skin, bit(entangle),
          entangleLevel, as("entangleSkills", json(entangleSkill)))

void MonsterVo::wasRead() {
  nicName = lang(nicName);
  tplevel = std::min(tplevel, GameMath::maxTpLevel);
  if (skin > 0) skinVo = make<SkinVo>(skin);
  // Needs the type and the growth values, so it can't run before the fields are read.
  buildQuality();
  buildSkill();
}

void MonsterVo::buildSkill() {
  auto& row = table();
  skill_1 = row.skill_1;
  skill_2 = row.skill_2;
}

void MonsterVo::buildQuality() {
  qualityNum = 0;
  for (auto& attribute : GROWTH_ATTRIBUTES) {
    // The quality is the quarter of the species' range in which the growth lies. A growth on the border between two
    // quarters belongs to the upper one.
    double least = table().*attribute.least, range = table().*attribute.most - least,
           share = (this->*attribute.growth - least) / range;
    // With a range from 1 to 2, a growth of 1.5 has the share 0.5 and gets quality 3. The tiny
    // addition keeps rounding errors from pushing a border value into the lower quarter. The
    // maximum would give 5, hence the clamp. A species without a range gets 1.
    this->*attribute.quality = range > 0 ? clampedInt(std::floor(share * 4 + 1e-9) + 1, 1, 4) : 1;
    qualityNum += this->*attribute.quality / 4.0;
  }
  // Qualities 3, 3, 2 and 1 add up to 2.25, which is rounded up to 3.
  quality = int(std::ceil(qualityNum));
}

void MonsterVo::buildByArea(double area) {
  buildSkill();
  // An area of 0 gives the least growth, 1 the most and 0.5 the middle.
  for (auto& attribute : GROWTH_ATTRIBUTES)
    this->*attribute.growth = std::lerp(table().*attribute.least, table().*attribute.most, area);
  buildQuality();
}

void MonsterVo::buildRandom() {
  buildSkill();
  for (auto& attribute : GROWTH_ATTRIBUTES)
    this->*attribute.growth = Random::number(table().*attribute.least, table().*attribute.most);
  buildQuality();
}

Ref<MonsterVo> MonsterVo::clone() const {
  auto copy = make<MonsterVo>();
  // Copies just the MonsterState part; the copy gets its own ServerRecord base. The costume object
  // is shared by both.
  static_cast<MonsterState&>(*copy) = *this;
  // A zero potential level or process becomes 1, the value that a new monster starts with.
  if (!copy->potentialLevel) copy->potentialLevel = 1;
  if (!copy->process) copy->process = 1;
  return copy;
}

Ref<MonsterVo> MonsterVo::lastSeen() {
  if (!unseen) return refTo(this);
  auto then = clone();
  // A grown monster (2) with one unseen stage is returned as young (1). Only the copy's counter is
  // reset, so the original still counts as unseen.
  then->mode -= std::exchange(then->unseen, 0);
  return then;
}

int MonsterVo::checkMode() const {
  // With time_1 = 100 and time_2 = 200, the monster is an egg up to second 99, young from 100 and
  // grown from 300. An egg whose growth hasn't started stays an egg.
  if (timeStart <= 0 || timePassed() < time_1()) return EGG;
  return timePassed() < timeTotal() ? YOUNG : GROWN;
}

int MonsterVo::timeToNextMode() const { return mode == EGG ? time_1() : mode == YOUNG ? time_2() : 0; }
int64_t MonsterVo::timeToNextModeLeft() const {
  // Negative if the time for the next stage has come but the stored mode hasn't been advanced yet.
  // Grown monsters return 0.
  return mode == EGG ? time_1() - timePassed() : mode == YOUNG ? timeTotal() - timePassed() : 0;
}
int64_t MonsterVo::timePassed() const { return ClockDriver::timestamp() - timeStart; }

int MonsterVo::showExp() const { return clampedInt(double(exp) - Table::monster_level[level]); }
int MonsterVo::showExpNext() const { return Table::monster_level[level + 1L] - Table::monster_level[level]; }
int MonsterVo::maxLevel() const { return GameMath::getMonMaxLevel(potentialLevel); }
// The limit is the total at which the level after the highest would begin, so the bar of the
// highest level can still be filled. Never negative.
int MonsterVo::feedExpMax() const { return clampedInt(Table::monster_level[maxLevel() + 1L] - double(exp), 0); }

int MonsterVo::showTpExp() const { return clampedInt(tpexp - GameMath::tpExp(star())[tplevel].num(), 0); }
int MonsterVo::showTpExpNext() const {
  auto& totals = GameMath::tpExp(star());
  // The table holds running totals. A missing next entry means that there is nothing left to gain.
  return totals[tplevel + 1L].none() ? 0 : totals[tplevel + 1L].whole() - totals[tplevel].whole();
}
bool MonsterVo::canTpLevelUp() const {
  // The test for 0 is needed: without a next entry, any progress would count as enough.
  return tplevel < GameMath::maxTpLevel && showTpExpNext() != 0 && showTpExp() >= showTpExpNext();
}

int MonsterVo::feed_exp() const { return GameMath::getFeedExpByMonsterVo(*this); }
int MonsterVo::maxFeel() const { return Table::entangle_info.haoganMax[entangleLevel].whole(); }

int MonsterVo::value(double base, double growth, std::string_view name, double potential,
                     Thousandths MasterGlobalAdd::*global) const {
  // With base 100, growth 2.5, level 11 and tplevel 2, the sum is 100 + 2.5 * 12 = 130 before the
  // bonuses. Level 1 adds no growth.
  double sum = base + growth * (level - 1.0 + tplevel) + allAdd(name) + potential;
  // Skipped without a keeper, so monsters can also be shown before the login.
  if (Master && !foreign) sum += Master->globalAdd.*global;
  // The bonus from feel multiplies everything, including equipment and the keeper's bonuses: with
  // feelAdd() at 0.5, 130 becomes 195.
  return clampedInt((1 + feelAdd()) * sum);
}
int MonsterVo::atk() const { return value(table().atk, g_atk, "atk", potential_atk, &MasterGlobalAdd::atk); }
int MonsterVo::def() const { return value(table().def, g_def, "def", potential_def, &MasterGlobalAdd::def); }
int MonsterVo::hp() const { return value(table().hp, g_hp, "hp", potential_hp, &MasterGlobalAdd::hp); }
int MonsterVo::dex() const { return value(table().dex, g_dex, "dex", potential_dex, &MasterGlobalAdd::dex); }

double MonsterVo::feelAdd() const { return GameMath::feelAdd(feel); }
int MonsterVo::allAdd(std::string_view name) const { return toInt(abilityAdd.get(name)); }
int MonsterVo::ap_cost() const { return GameMath::apCostByStar(star()); }

int MonsterVo::skill_1_lv() const {
  // A monster with a single skill gains a skill level with each tplevel. With two skills, the
  // first rises at tplevel 1 and 3, and skill_2_lv() at 2 and 4.
  if (skill_2 <= 0) return clampedInt(tplevel + 1.0);
  return tplevel <= 0 ? 1 : tplevel <= 2 ? 2 : 3;
}

int MonsterVo::atk_type() const {
  return mode == EGG ? table().atk_type1 : mode == YOUNG ? skinRow().atk_type1 : skinRow().atk_type2;
}

const Value& MonsterVo::getCurMove() const {
  // Static because a reference is returned. Eggs don't move.
  static const Value still = Value::object({{"type", "1"}, {"spd", "0"}, {"dis", "0"}, {"freq", "0"}});
  return mode == EGG ? still : mode == YOUNG ? table().move_1 : skinRow().move_2;
}
bool MonsterVo::isFlying() const { return Table::monster_setting.move[getCurMove()["type"].text()]["isFly"].flag(); }

int MonsterVo::equipType(std::string_view attribute, std::string_view kind) const {
  // The first slot whose piece raises the attribute decides; 1 is the default without such a
  // piece.
  for (int slot = 1; slot <= EQUIP_SLOTS; ++slot)
    if (auto piece = worn(slot); piece && piece->get(attribute) > 0) return piece->kind(kind);
  return 1;
}

// Slot n is entry n - 1, so the order must follow the slot numbers.
static constexpr int64_t MonsterState::*WORN[] = {&MonsterState::equip1, &MonsterState::equip2, &MonsterState::equip3,
                                                  &MonsterState::equip4, &MonsterState::equip5};
int64_t MonsterVo::equip(int slot) const { return slot >= 1 && slot <= EQUIP_SLOTS ? this->*WORN[slot - 1] : 0; }
void MonsterVo::equip(int slot, int64_t itemId) {
  // Other slot numbers are ignored, just as reading them gives 0.
  if (slot >= 1 && slot <= EQUIP_SLOTS) this->*WORN[slot - 1] = itemId;
}

Ref<EquipVo> MonsterVo::worn(int slot) const {
  // The cast also gives null if the id belongs to an item that isn't equipment.
  return std::dynamic_pointer_cast<EquipVo>(Master->bag->find(equip(slot)));
}

std::vector<int> MonsterVo::getEquipTypes() const {
  std::vector<int> types;
  for (int slot = 1; slot <= GameMath::equipNum(); ++slot)
    if (auto piece = worn(slot)) types.push_back(piece->type);
  return types;
}

int MonsterVo::getJxhItemType() const { return Table::stack_info.starFeedInfo[star()]["costItem"].whole(); }

std::string MonsterVo::name() const {
  // A nickname hides the species and the stage. Otherwise eggs and young monsters reveal their
  // species only if the keeper knows it.
  if (!nicName.empty()) return nicName;
  if (mode == EGG) return unlock() ? lang("{0}的蛋", table().name) : lang("未知蛋");
  if (mode == YOUNG) return unlock() ? lang("幼年") + table().name : lang("未知的幼年魔物");
  return table().name;
}

std::string MonsterVo::shortName() const {
  auto& row = table();
  auto full = name();
  // The short name replaces only the plain species name; nicknames and the names of earlier stages
  // stay complete.
  return !row.shortName.empty() && full == row.name ? row.shortName : full;
}

std::string MonsterVo::desName() const {
  if (!nicName.empty()) return nicName;
  // Unlike name(), this names the species even if the keeper doesn't know it yet.
  return mode == EGG ? table().name + "的蛋" : mode == YOUNG ? "幼年" + table().name : table().name;
}

bool MonsterVo::unlock() const { return LibTypeVo::isKnown(type); }

std::string MonsterVo::getImg(std::string_view flag) const {
  // Eggs and young monsters are drawn as their own type; a costume shows only on the grown
  // pictures.
  if (flag == "0" || flag == "1") return ImgCenter::getMonQImg(type, flag == "1");
  if (flag == "2") return ImgCenter::getMonQImg(skinShowType(), 2);
  if (flag == "l") return ImgCenter::getMonsterCGImg(skinShowType());
  // Before the last stage, getCurImg() calls getImg() again with "0" or "1", so this ends after
  // one step.
  if (flag == "avatar") return mode < GROWN ? getCurImg() : ImgCenter::getMonAvatar(skinShowType());
  return {};
}

const Value& MonsterVo::getCardFix() const {
  static const Value origin = Value::object({{"x", 0}, {"y", 0}});
  auto& fix = skinRow().imgFix["c"];
  return fix.none() ? origin : fix;
}

std::string MonsterVo::getCurTalk() const {
  if (skin > 0 && skinVo && skinVo->motou()) return Random::element(skinVo->motouScripts().list()).text();
  // Feel 45 gives step 45 / 20 + 1 = 3, so type 12 uses scripts that begin with "m12_3_". From 80
  // on the step stays 5.
  auto script = "m" + std::to_string(type) + "_" + std::to_string(std::clamp(feel / 20 + 1, 1, 5)) + "_";
  // Variants must be numbered without gaps, because counting stops at the first missing one. The
  // first is assumed to exist.
  int count = 1;
  while (hasScript && hasScript(script + std::to_string(count + 1))) ++count;
  return script + std::to_string(Random::integer(1, count));
}

int MonsterVo::getStar(int type) { return Table::monster_info[type].star; }

bool MonsterVo::inteam() const { return Master->inTeam(id); }
bool MonsterVo::countsForQuest(int ofType, int ofMode) const {
  // A monster that was levelled up, or that is locked, bonded, in a team or exploring, doesn't
  // count.
  if (type != ofType || level > 1 || !canRemove()) return false;
  bool grown = mode == GROWN && (process == MonsterProcess::IN_STACK || process == MonsterProcess::IN_ROOM);
  // Eggs count only outside the farm, grown monsters only in a stack or a room. With -1, neither
  // stage nor place matters.
  return ofMode == -1 || (ofMode == EGG && mode == EGG && process == 1) || (ofMode == GROWN && grown);
}
bool MonsterVo::canRemove() const { return !isLock() && !inteam() && !inExploreTeam; }
// Only one monster of each type can be bonded; one that is bonded already passes.
bool MonsterVo::canEntangle() const { return entangle || !Master->bonded(type); }

bool MonsterVo::canGift() {
  // Limits how many gifts can be saved up, however long ago the last gift was.
  int64_t now = ClockDriver::timestamp(), apart = GameMath::monGiftTime();
  // With an hour between gifts and at most 3 saved, a last gift ten hours ago is moved to three
  // hours ago. This changes the stored time, so the method isn't const.
  giftTime = std::max(giftTime, now - apart * GameMath::monGiftMax());
  return now - giftTime >= apart;
}
