/*
 * Measures how far the keeper has come towards the goal of an achievement and describes the kinds
 * of goals. process() chooses a branch by the kind, reads the target from the achievement's
 * parameters and compares it with the current state of Master. Nothing is stored, so each call
 * calculates the progress again, also the one for the text in desOfProcess(). The table of kinds
 * only serves the descriptions and sample parameters, not the calculation.
 */
#include "game/model/achi_vo.h"

#include <algorithm>

#include "game/model/bag_vo.h"
#include "game/model/history_vo.h"
#include "game/model/lib_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_vo.h"
#include "game/tables/table.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"

namespace {
// `example` is JSON text that achiTypeObject() parses; `des` goes through lang() before it is
// returned.
struct Kind {
  const char *name, *example, *des;
};
constexpr Kind KINDS[] = {
    {AchiType::HUNTER, R"({"type":1001001,"num":100})", "狩猎{type}魔物{num}只"},
    {AchiType::FEED, R"({"type":1001001,"num":10})", "养成{type}成年魔物{num}只"},
    {AchiType::COLLECTION, R"({"types":[1001001,2002001]})", "图鉴解锁目标全部魔物{types[...]}"},
    {AchiType::LIB, R"({"num":10})", "总解锁的魔物图鉴数量{num}"},
    {AchiType::EQUIP, R"({"num":10})", "总解锁的装备图鉴数量{num}"},
    {AchiType::STAGE, R"({"stage":"0101","level":1})", "通过关卡{stage}的{level}难度探索"},
    {AchiType::STARS, R"({"num":5,"city":1})", "累积获得{city}区域的关卡星星{num}个"},
    {AchiType::MONEY, R"({"num":1000})", "累积赚取{num}金币"},
    {AchiType::PULL_MENU, R"({"num":50})", "玩弄背包挂件{num}次"},
    {AchiType::LEVEL, R"({"level":10})", "当角色达到{level}级时可完成成就"},
    {AchiType::STAGE_LEVELS, R"({"stageLevels":{"0101":["2","3"]}})", "当通过制定关卡的指定难度时，完成成就"},
    {AchiType::ENTANGLE, R"({"num":1,"star":"12345","level":"1"})",
     "{star}星级范围的魔物累计达到或超过{level}羁绊{num}只，成就完成"},
    {AchiType::ITEM, R"({"itemType":"10001","num":"1"})", "拥有类型{itemType}道具{num}个时，完成成就"},
    {AchiType::NONE, R"({"passGuide":""})", "完成指引{guidePass}时可完成成就"},
    {AchiType::SKIN, R"({"num":10})", "收集到{num}个皮肤时完成"},
    {"battleCount", R"({"num":50})", "累积进行了战斗{num}次"},
};
// Compares the text of the names, not the pointers. For an unknown kind it returns nullptr, which
// the two callers turn into an empty value or an empty text.
const Kind* find(const std::string& name) {
  auto at = std::ranges::find_if(KINDS, [&](const Kind& kind) { return name == kind.name; });
  return at == std::end(KINDS) ? nullptr : at;
}
}  // namespace

Value AchiType::achiTypeObject(const std::string& kind) {
  auto known = find(kind);
  return known ? Value::parse(known->example) : Value();
}
std::string AchiType::achiTypeDes(const std::string& kind) {
  auto known = find(kind);
  return known ? lang(known->des) : "";
}

const AchiRow& AchiVo::table() const { return Table::achi_info[id]; }
Ref<RewardVo> AchiVo::rewardvo() const { return make<RewardVo>(reward()); }

// The result holds the count reached, the count needed and whether the goal is met. The third
// value decides, because for some kinds it doesn't follow from the two counts.
AchiVo::Process AchiVo::process() const {
  auto kind = achiType();
  auto para = achiPara();
  const HistoryVo& history = *Master->history;
  // The count isn't cut off at the target: 12 of 10 stays 12 and is met.
  auto counted = [](int have, int need) { return Process{have, need, have >= need}; };
  int num = para["num"].whole();

  if (kind == AchiType::HUNTER) return counted(history.getNumKillMonster(para["type"].whole()), num);
  if (kind == AchiType::FEED) return counted(history.getNumFeedMonster(para["type"].whole()), num);
  if (kind == AchiType::MONEY) return counted(history.numAddMoney, num);
  if (kind == AchiType::PULL_MENU) return counted(history.pullMenu, num);
  if (kind == AchiType::SKIN) return counted(int(history.unlockSkins.size()), num);
  // The target for the level is in `level`, not in `num`.
  if (kind == AchiType::LEVEL) return counted(Master->level, para["level"].whole());
  if (kind == AchiType::STARS) return counted(Master->history->countStars(), num);
  if (kind == AchiType::ITEM) return counted(Master->bag->count(para["itemType"].whole()), num);
  if (kind == AchiType::STAGE) return {0, 1, Master->history->isStagePass(para["stage"].text())};
  // Each known type adds 1, so two known types out of three give 2 of 3. The target is the length
  // of the list.
  if (kind == AchiType::COLLECTION) {
    int have = 0;
    for (auto& type : para["types"].list()) have += LibTypeVo::isKnown(type.whole());
    return counted(have, int(para["types"].list().size()));
  }
  // Each pair of stage and difficulty counts separately: {"0101":["2","3"]} needs 2, and if only
  // difficulty 2 was passed, the result is 1 of 2.
  if (kind == AchiType::STAGE_LEVELS) {
    int have = 0, need = 0;
    if (auto stages = para["stageLevels"].map())
      for (auto& [stage, levels] : stages->rows())
        for (auto& level : levels.list()) {
          ++need;
          have += Master->history->isStagePass(stage, level.whole());
        }
    return counted(have, need);
  }
  if (kind == AchiType::ENTANGLE) {  // the displayed count ignores the required bond level
    // `star` is a set of digits: "135" accepts monsters with 1, 3 or 5 stars. With `num` 2 and
    // `level` 3, three such monsters with bond levels 1, 3 and 4 give a displayed count of 3,
    // while two reach the level, so the goal is met.
    auto stars = para["star"].text();
    int shown = 0, deep = 0;
    for (auto& mon : Master->monsters)
      if (mon->entangle && stars.find(std::to_string(mon->star())) != std::string::npos) {
        ++shown;
        deep += mon->entangleLevel >= para["level"].whole();
      }
    return {shown, num, deep >= num};
  }
  // There is nothing to count here, so both numbers are 0. Without a guide step in the parameters,
  // the goal is met at once.
  if (kind == AchiType::NONE) {
    auto guide = para["passGuide"].text();
    return {0, 0, guide.empty() || Master->history->guided(guide)};
  }
  return {};  // goals of other kinds are never met in the client
}

std::string AchiVo::desOfProcess() const {
  auto now = process();
  return fraction(now.have, now.need);
}
