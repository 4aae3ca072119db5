// Plays any battle of a stage, a quest or a world boss, with the usual team of its level:
//   ./play fight 0109/2              names as in `tools/balance battles`; in a tour: scene "fight 0109/2"
//   ./play fight 0109/2 watch        only the battlefield, without orders; repeats the battle with other teams
// Afterwards, the battle can be repeated. No server is involved: the rewards come from the tables and, for bosses, from
// the house rules.
#include "autoplay/table_battles.h"
#include "battle/field/battle_backdrop.h"
#include "battle/field/battle_ground.h"
#include "battle/screen/battle_over_panel.h"
#include "framework/display/app_layer.h"
#include "framework/drivers/caller.h"
#include "gallery/gallery.h"
#include "gallery/scenes.h"
#include "game/centers/adventure/battle_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/master_center.h"
#include "game/model/boss_vo.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_result_vo.h"
#include "game/rules/growth.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/core/random_source.h"
#include "runtime/system/file.h"
#include "screens/shared/places/battle_flow.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"

namespace {
class FightPage : public VuSprite {
 public:
  explicit FightPage(TableBattle battle) : battle_(std::move(battle)) {}

  void fight() {
    BattleFlow::go({.start = on<&FightPage::start>(this),
                    .won = on<&FightPage::report>(this),
                    .over = on<&FightPage::offerAnother>(this)});
  }

  void watch() {
    if (ground_) ground_->dispose();
    auto battle = battle_.assemble(team_, choice());
    addChild(ground_ = make<BattleGround>());
    ground_->init(battle);
    ground_->setAutoSkill(true);
    ground_->battleStart(on<&FightPage::watched>(this));
  }

 private:
  static constexpr int REST = 2000;  // ms

  // Returns how the next team is chosen. Three kinds of teams take turns: with any elements, with elements that beat
  // the enemies, and with elements that lose to them.
  TableBattle::Choice choice() const { return TableBattle::Choice(team_ % 3); }

  void watched() {
    ++team_;
    Caller::delayCall(on<&FightPage::watch>(this), REST);
  }

  void start(const BattleFlow::Over& over) {
    if (place_) place_->dispose();
    battle_.enterTeam(team_, choice());
    seedRandom(++fights_);  // otherwise the same team would get the same random numbers
    Master->name = "小满";
    MasterCenter::getIns()->inJectFenPara();
    // Skips these tutorials, because they would send requests to a server.
    Master->history->guide_record = {GSub::FIRST_FAIL, GMain::battleTeach2};
    for (auto& mon : Master->monsters) mon->exp = Table::monster_level[mon->level];
    if (battle_.isBoss) return BattleCenter::getIns()->startBossBattle(boss(), over, on<&FightPage::showFound>(this));
    BattleCenter::getIns()->startBattle(nullptr, battle_.record, battle_.reward, over, on<&FightPage::showFound>(this));
  }

  // Returns the boss of this battle. Its form depends on its hit points, so they are reduced until the form is right.
  Ref<BossVo> boss() const {
    auto boss = make<BossVo>();
    boss->bossId = battle_.id;
    boss->currentHp = boss->totalHp;
    while (boss->currentHp >= 0 && boss->getCurBattle() != battle_.record) boss->currentHp -= boss->totalHp / 100;
    return boss;
  }

  void report(const BattleData&, const BattleFlow::Accepted& accepted, const Callback<>&) {
    // In the game, the server's reply contains the reward for a boss. Here, the reward comes from the house rules.
    auto bounty = battle_.isBoss ? make<RewardResultVo>() : nullptr;
    if (bounty) bounty->money = reward()->money, bounty->exp = reward()->exp;
    accepted(bounty, listOf(Master->monsters, [&](auto& mon) {
               auto taught = mon->clone();
               gainExp(*taught, battle_.monExp);
               return Value::object({{"monsterId", mon->id}, {"exp", taught->exp}, {"level", taught->level}});
             }));
  }

  void showFound(bool won) {
    if (won) BattleOverPanel::getIns()->reward = reward()->getRewardShowArray();
  }

  Ref<RewardVo> reward() const {
    if (!battle_.isBoss) return make<RewardVo>(battle_.reward);
    return make<RewardVo>(Value::parse(File::at("content/tables/house_rules.json").read())["boss"]["hunt"]);
  }

  void offerAnother(bool) {
    addChild(place_ = make<BattleBackdrop>());
    place_->buildByType(battle_.record["groundType"].text());
    Alert::yesno(battle_.name, "再来一场？", on<&FightPage::fight>(this), on<&FightPage::fightWithOthers>(this),
                 "原班人马", "换一队");
  }

  void fightWithOthers() {
    ++team_;
    fight();
  }

  TableBattle battle_;
  uint64_t team_ = 0, fights_ = 0;  // seeds for the team and for each battle
  Ref<BattleBackdrop> place_;       // background between two battles
  Ref<BattleGround> ground_;        // the watched battle
};

constexpr std::string_view WATCH = " watch";

std::string fightNamed() {
  auto name = sceneDetail();
  return name.ends_with(WATCH) ? name.substr(0, name.size() - WATCH.size()) : name;
}

// Returns all battles with this name. "0109" returns the three levels of the stage.
std::vector<TableBattle> battlesNamed(const std::string& name) {
  return only(TableBattle::all(), [&](auto& battle) { return battle.id == name || battle.name == name; });
}

void checkFight() {
  auto name = fightNamed();
  auto battles = battlesNamed(name);
  if (battles.empty()) {
    auto levels = battlesNamed(name.substr(0, name.find('/')));
    auto known = levels.empty() ? each(TableBattle::all(), &TableBattle::id) : each(levels, &TableBattle::name);
    known.erase(std::unique(known.begin(), known.end()), known.end());
    refuseScene("fight " + (name.empty() ? "without a name" : name), listOf(known));
  }
  if (battles.front().record["teams"].list().empty())
    throw std::runtime_error("This battle has no teams: " + battles.front().name);
}

void showFight() {
  static Weak<FightPage> shown;
  if (auto before = shown.lock()) before->dispose();
  PopCenter::getIns()->closeAll(true);
  auto page = make<FightPage>(battlesNamed(fightNamed()).front());
  shown = page;
  AppLayer::app()->LAYER_MAIN->addChild(page);
  if (fightNamed() != sceneDetail()) return page->watch();
  Hooks::install();
  page->fight();
}

const bool fightKnown = addScene(
    "fight", [] { Singleton::hasIns<PopCenter>() ? showFight() : startWithTables(on<&showFight>()); }, checkFight);
}  // namespace
