/*
 * Loads the arena into Master->pveInfo, finds opponents, reports matches and collects weekly
 * rewards. The area lookups read pveInfo, so startPve() can only succeed after getPveInfo() has.
 * matched() fills pve_me and pve_enemy, using a bot if the server offers no usable opponent.
 * finishPve() dereferences cur_area, which must therefore be set before it is called.
 */
#include "game/centers/adventure/pve_center.h"

#include <algorithm>

#include "framework/maths/random.h"
#include "game/bridge/analytics.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/model/game_math.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/pve_chara_data_vo.h"
#include "game/model/pve_info_vo.h"
#include "game/model/qel_calendar.h"
#include "game/net/net_pve.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
// The area of town n is at index n − 1.
const std::vector<std::string> AREAS{"pve_llts", "pve_lah", "pve_bslm", "pve_nslm", "pve_lrj"};

constexpr double NEAR = 0.3;  // largest difference in power between keeper and bot, as a share of the keeper's
// If no bot is near the keeper's power, one of this many weakest bots is chosen, or the strongest if the keeper is
// stronger than all.
constexpr size_t WEAKEST = 3;

void showClosedDialog() { Alert::yes(lang("提示"), lang("挑战赛暂未开放，请稍后再来吧。")); }

Ref<PveCharaDataVo> sideOf(const Value& record) {
  auto side = make<PveCharaDataVo>();
  side->onData(record);
  return side;
}
}  // namespace

Ref<PveCenter> PveCenter::getIns() { return getInstanceOrCreate<PveCenter>(); }

void PveCenter::getPveInfo(const Callback<>& done, const Refused& refused) {
  NetPve::getIns()->getPveInfo(on<&PveCenter::loaded>(this, done), refused);
}

bool PveCenter::isStale() const {
  // Data loaded on day 10 still counts as fresh on day 11 at 0:30, and becomes stale at 1:00.
  return !Master->pveInfo || (loadedOnDay_ != QelCalendar::getDayNumber() && QelCalendar::getShowDate().hour >= 1);
}

void PveCenter::loaded(const Callback<>& done, const Value& areas) {
  loadedOnDay_ = QelCalendar::getDayNumber();
  Master->pveInfo = PveInfoVo::of(areas);
  done();
}

Ref<PveAreaInfoVo> PveCenter::getPveAreaInfoByCity(int city) const {
  // Towns 1 to 5 map to indexes 0 to 4; 0 and 6 give null.
  return city < 1 || city > std::ssize(AREAS) ? nullptr : getAreaByAreaType(AREAS[size_t(city - 1)]);
}

Ref<PveAreaInfoVo> PveCenter::getAreaByAreaType(const std::string& key) const {
  return Master->pveInfo ? Master->pveInfo->area(key) : nullptr;
}

void PveCenter::startPve(const std::string& pveAreaName, const Callback<>& done, const Refused& refused) {
  // `refused` is also bound to matched(), because a reply that arrives normally can still end
  // without an opponent.
  NetPve::getIns()->startPve(pveAreaName, on<&PveCenter::matched>(this, pveAreaName, done, refused), refused);
}

void PveCenter::matched(const std::string& areaKey, const Callback<>& done, const Refused& refused,
                        const Value& reply) {
  // Stays null if the area is unknown, the server answers with an error code, or no bot fits. All
  // three cases end in the same dialog and `refused`, and leave pve_me and pve_enemy as they were.
  Ref<PveCharaDataVo> enemy;
  if (auto area = getAreaByAreaType(areaKey); area && reply["resCode"].whole() == 0) {
    enemy = sideOf(reply["enemy"]);
    // The masterInfo test comes first, so the team is only looked at if the record names an
    // opponent.
    bool nobody = reply["enemy"]["masterInfo"].none() || enemy->pveBattleData->pveBattleMonVoArray.empty();
    if (nobody) enemy = getBotVo(*area);
  }
  if (!enemy) {
    showClosedDialog();
    return refused();
  }
  pve_me = sideOf(reply["myself"]);
  pve_enemy = enemy;
  Analytics::trace("pvp");
  done();
}

void PveCenter::finishPve(const Value& battleData, const Finished& done, const Refused& refused) {
  NetPve::getIns()->finishPve(cur_area->pveAreaType, battleData, on<&PveCenter::finished>(this, cur_area, done),
                              on<&PveCenter::unfinished>(this, refused));
}

void PveCenter::unfinished(const Refused& refused) {
  // Removes the arena's data, so that it is loaded again when the arena is opened: the server has counted the match
  // anyway.
  Master->pveInfo = nullptr;
  // Called after the data is cleared, so that the caller already finds isStale() true and the area
  // lookups null.
  refused();
}

void PveCenter::finished(const Ref<PveAreaInfoVo>& area, const Finished& done, const Value& reply) {
  // Counts the match for the area handed over with the request, not for whatever cur_area is by
  // now.
  ++area->num;
  // A missing finalScore defaults to the current score and so changes nothing. Going from 1200 to
  // 1215 sets oldScore to 1200 and raises hasUpdate.
  if (int score = reply["param"]["finalScore"].whole(area->score); score != area->score) {
    area->oldScore = std::exchange(area->score, score);
    area->hasUpdate = true;
  }
  done(RewardCenter::getRewardResultVoByData(reply["reward"]));
}

void PveCenter::weekReward(const std::string& pveAreaName, const Callback<>& done, const Refused& refused) {
  NetPve::getIns()->weekReward(pveAreaName, on<&PveCenter::weekRewarded>(this, pveAreaName, done), refused);
}

void PveCenter::weekRewarded(const std::string& areaKey, const Callback<>& done, const Value& reply) {
  RewardCenter::getIns()->getRewardByData(reply["reward"], RewardCenter::PANEL);
  // The area can be null here, for instance if unfinished() has cleared the arena's data in the
  // meantime.
  if (auto area = getAreaByAreaType(areaKey)) area->weekRewardGet = true;
  done();
}

Value PveCenter::getPveBattleTeamVo(const PveCharaDataVo& enemyData) const {
  int level = enemyData.masterInfo->level;
  return Value::object({{"ai", 2},
                        {"ai_search", 2},
                        {"ap", GameMath::apByLevel(level)},
                        {"apMax", GameMath::apByLevel(level)},
                        {"numMax", GameMath::getStageNumByLevel(level)},
                        {"team", 2},
                        {"name", enemyData.masterInfo->roleName},
                        {"mons", enemyData.pveBattleData->pveBattleMonVoArray}});
}

PveCenter::Bots PveCenter::getBotsByStar(int maxStar, const std::string& botType) const {
  Bots bots;
  for (auto& [at, bot] : Table::pve_bot) {
    int stars = 0;
    for (auto& unit : bot.teamData["mons"].list()) stars += MonsterVo::getStar(unit["type"].whole());
    // The limit applies to the sum over the whole team: with maxStar 10, units of 3, 3 and 4 stars
    // pass, and one more star fails. The pointers refer to the table's own rows.
    if (stars <= maxStar && (botType == "all" || bot.botType == botType)) bots.push_back(&bot);
  }
  // getBotVo() relies on this order: it takes the weakest bots from the front and the strongest
  // from the back.
  std::ranges::stable_sort(bots, {}, &PveBotRow::zdl);
  return bots;
}

Ref<PveCharaDataVo> PveCenter::getBotVo(const PveAreaInfoVo& area) const {
  auto bots = getBotsByStar(area.intoTable()["maxStar"].whole(), area.intoTable()["botType"].text());
  if (bots.empty()) return nullptr;
  int own = TeamCenter::getIns()->getTeamZdl(area.pveAreaType);
  // With a power of 1000, bots from 701 to 1299 qualify. With 0 none does, because the comparison
  // is strict.
  auto choice = only(bots, [&](auto& bot) { return std::abs(own - bot->zdl) < NEAR * own; });
  if (choice.empty() && own > bots.back()->zdl) choice = {bots.back()};
  // Reached if the near range is empty and some bot is at least as strong as the keeper. A power
  // of 100 against bots of 500, 600, 700 and 800 leaves the first three. min() covers shorter
  // lists, and the early return above ensures at least one choice.
  if (choice.empty()) choice.assign(bots.begin(), bots.begin() + std::min(WEAKEST, bots.size()));
  auto side = make<PveCharaDataVo>();
  side->onBot(*Random::element(choice), area);
  side->isBot = true;
  return side;
}

Ref<PveRankVo> PveCenter::getRankByScore(int score) const { return PveRankVo::ofScore(score); }
