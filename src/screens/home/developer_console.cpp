/*
 * Runs typed commands that give resources, open screens, unlock content or report on the keeper.
 * run() does nothing unless GameMath::ModeTrace is set. It handles "trace" and "ct" itself and
 * looks up the others in two tables: EXACT for whole commands and PREFIXED for those with an
 * argument attached. Most actions go through the same centers as the game, so a new command
 * usually needs only a table entry. The repeated request behind "ct" is the one action with state,
 * kept in polling_ and polls_.
 */
#include "screens/home/developer_console.h"

#include <map>

#include "framework/drivers/caller.h"
#include "framework/maths/random.h"
#include "game/centers/adventure/mini_game_center.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/account_center.h"
#include "game/centers/session/city_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/bag_vo.h"
#include "game/model/battle/battle_mon_vo.h"
#include "game/model/battle/battle_team_vo.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"
#include "game/net/net_center.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/item_row.h"
#include "game/tables/table.h"
#include "runtime/core/codec.h"
#include "runtime/core/log.h"
#include "screens/city/country_map_panel.h"
#include "screens/events/roll_panel.h"
#include "screens/gacha/time_egg_panel.h"
#include "screens/mine/loop_stage_panel.h"
#include "screens/mine/mine_map.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/places/mini_game_hooks.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "screens/title/press_start_panel.h"
#include "screens/topup/pay_panel.h"
#include "screens/topup/pay_point_panel.h"
#include "story/story_panel.h"
#include "ui/io/http_remote.h"
#include "ui/io/saver.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/texts/paster.h"

namespace {
using Text = const std::string&;
constexpr int POLL_TIME = 200;

Ref<MasterCenter> keeper() { return MasterCenter::getIns(); }

// The experience must be added before the level check, which would otherwise judge the old amount.
void gainExp(int exp, bool show) {
  keeper()->addExp(exp, show);
  keeper()->autoCheckLevelUp(true);
}

// Grants the income of a number of half hours at once. The random part is drawn once and
// multiplied with the rest. With no added slots, slots is 3; a draw of 30 gives 75 * 3 + 60 + 30 =
// 315 money for one half hour and 630 for two. A draw of 5 gives 65 experience, or 130 for two.
void idle(int halfHours) {
  int slots = Master->history->numAddStack() + Master->history->numKeAddStack() + 3;
  keeper()->addMoney((75 * slots + 60 + Random::integer(20, 40)) * halfHours, true);
  gainExp((60 + Random::integer(1, 8)) * halfHours, false);
}

void checkMail() {
  MailCenter::getIns()->forgetLastCheck();
  MailCenter::getIns()->autoGetMailList();
}

void exhibition(bool on) {
  Saver::saveAuto("fesMode", on);
  logLine(on ? "展会展示发包开启" : "展会展示发包关闭");
}

// Reads the table from the project's sources, because the installed tables are packed.
void reloadStages() {
  auto rows = readTable(tableFolder("content/tables"), "stage_info")["datas"];
  // An empty list counts as a failed read, and the table in use stays untouched.
  if (rows.list().empty()) return Alert::showMsg("can't read content/tables/stage_info.json");
  Table::stage_info.add(rows, "id");
  Alert::showMsg("已刷新文件");
}

void showTeamStrength() {
  auto team = TeamCenter::getIns()->getBattleTeamVo();
  // At least 1, so that an empty team gives zeros instead of a division by zero.
  double damage = 0, life = 0, guard = 0, members = double(std::max<size_t>(team->mons.size(), 1));
  for (auto& mon : team->mons) {
    // spd_atk is the time between attacks in milliseconds: an attack of 50 every 2000 ms makes 25
    // a second, before the factor. Writing 1000.0 keeps the fraction.
    damage += mon->atk * 1000.0 / mon->spd_atk * GameMath::countDamagePerAtk();
    life += mon->hpMax;
    guard += mon->def * GameMath::countGuardPerDef();
  }
  // Cuts off the decimals rather than rounding: 12.9 becomes "12".
  auto whole = [](double number) { return std::to_string(int(number)); };
  // The damage is the members' average times the number that can fight: a sum of 120 from four
  // members with numMax 3 gives 3 * 120 / 4 = 90. Life is the plain sum, guard the average.
  Alert::yes(
      "", "dps:" + whole(team->numMax * damage / members) + "  ehp:" + whole(life) + "  gph:" + whole(guard / members));
}

// Equipment is listed singly, other items with a random number from 1 to 10.
void showAllItems() {
  RewardList all;
  for (auto& [id, row] : Table::item_info)
    all.push_back(BagCenter::getItemByItemData(
        Value::object({{"typeId", row.type}, {"num", BagCenter::isEquipItem(row.type) ? 1 : Random::integer(1, 10)}})));
  RewardShowPanel::show(all);
}

void openAllStages() {
  for (auto& [id, row] : Table::stage_info) StageCenter::getIns()->unlockStage(id);
  CityCenter::getIns()->unlockCity(2);
}

// Packs the main figures, the monsters and the items into one string that can be copied as text.
// To read it, undo the steps in reverse: base64, then deflate, then serialise(). The logged size
// is that of the JSON form, not of the returned string.
std::string dumpKeeper() {
  Value::List monsters, items;
  for (auto& mon : Master->monsters)
    monsters.push_back(
        Value::object({{"id", mon->id}, {"type", mon->type}, {"level", mon->level}, {"mode", mon->mode}}));
  for (auto& item : Master->bag->items)
    items.push_back(Value::object({{"id", item->id}, {"type", item->type}, {"num", item->num}}));
  auto record = Value::object({{"id", Master->id},
                               {"name", Master->name},
                               {"level", Master->level},
                               {"exp", Master->exp},
                               {"money", Master->money},
                               {"ke", Master->ke},
                               {"ti", Master->ti},
                               {"guide_main", Master->history->guide_main},
                               {"monsters", monsters},
                               {"items", items}});
  logLine("【console】 the keeper's record as JSON:", record.json().size());
  return base64(deflate(serialise(record)));
}

Ref<TRELPopPanel> backToPlace() {  // closes the settings and the keeper's cottage
  // Must be read before closeAll(), which may change the current panel. It can be null; then
  // nothing is reopened, and the caller gets null.
  auto place = MainMenu::getIns()->curPanel();
  PopCenter::getIns()->closeAll();
  if (place) place->popIn();
  return place;
}

void playBricks() {
  backToPlace();
  playMiniGame(MiniGameType::GAME_BRICK);
}

void openDungeon(Text dungeon) {
  // Checked before backToPlace(), so a mistyped name leaves the open panels alone. The name is
  // escaped because it is typed text that goes into a formatted message.
  if (MineMap::table(dungeon).none()) return Alert::showMsg("没有这个地宫：" + Paster::escape(dungeon));
  LoopStagePanel::getIns()->open(dungeon, backToPlace());
}

const std::map<std::string, void (*)()> EXACT = {
    {"pay", [] { PayPanel::open(); }},
    {"brick", playBricks},
    {"timeegg", [] { make<TimeEggPanel>()->popIn(); }},
    {"exit", [] { PressStartPanel::reload(); }},
    {"mail", checkMail},
    {"refresh", reloadStages},
    {"30min", [] { idle(1); }},
    {"60min", [] { idle(2); }},
    {"120min", [] { idle(4); }},
    {"720min", [] { idle(24); }},
    {"fesModeOn", [] { exhibition(true); }},
    {"fesModeOff", [] { exhibition(false); }},
    {"openCity", [] { CityCenter::getIns()->unlockCity(2); }},
    {"zl", [] { Alert::showMsg("当前战斗力：" + std::to_string(keeper()->getCurZL())); }},
    {"dps", showTeamStrength},
    {"ke", [] { keeper()->addKe(2000, true); }},
    {"money", [] { keeper()->addMoney(5000, true); }},
    {"exp", [] { gainExp(300, true); }},
    {"ti", [] { keeper()->addTi(50); }},
    {"testi", showAllItems},
    {"alls", openAllStages}};

// Commands that begin with one of these prefixes. The rest of the command is the argument.
const std::pair<std::string, void (*)(Text)> PREFIXED[] = {
    {"story", [](Text name) { StoryPanel::getIns()->start(name); }},
    {"unlocktask", [](Text type) { TaskCenter::getIns()->autoCheckNewTask(Value::List{type}); }},
    {"gettask", [](Text type) { TaskCenter::getIns()->receiveTask(type); }},
    {"ke", [](Text amount) { keeper()->addKe(Value(amount).whole(), true); }},
    {"openStage", [](Text id) { StageCenter::getIns()->unlockStage(id); }},
    {"payPoint", [](Text team) { make<PayPointTimePanel>(team)->popIn(); }},
    {"mine ", openDungeon},
    {"roll", [](Text id) { make<RollPanel>(id)->popIn(); }},
    {"country", [](Text id) {
       // Clears the open panels first, so that none of them is left over the map.
       PopCenter::getIns()->closeAll();
       CountryMapPanel::openCountry(id);
     }}};
}  // namespace

// Returns text only for two commands: the packed record for "trace" and the command itself for
// "ct". Everything else gives an empty string, including an unknown command, so the caller can't
// tell from the result whether something ran.
std::string DeveloperConsole::run(const std::string& command) {
  if (!GameMath::ModeTrace) return {};
  if (command == "trace") return dumpKeeper();
  if (command == "ct") {
    togglePoll();
    return command;
  }
  if (auto exact = EXACT.find(command); exact != EXACT.end()) exact->second();
  for (auto& [prefix, action] : PREFIXED)
    if (command.starts_with(prefix)) action(command.substr(prefix.size()));
  return {};
}

// Starts or stops a test of the server: sends level-up requests in quick succession, without the usual queue. The
// server must raise the level only once.
void DeveloperConsole::togglePoll() {
  // Flipped first, so the test below sees the new state: the first "ct" starts the calls, the
  // second stops them.
  polling_ = !polling_;
  if (polling_) return Caller::delayCall(on<&DeveloperConsole::poll>(this), POLL_TIME, 0);
  // Must name the same object and method as delayCall() above, or the repetition goes on.
  Caller::stopCall(on<&DeveloperConsole::poll>(this));
}

void DeveloperConsole::poll() {
  // The counter rises before each use and isn't reset by togglePoll(), so successive requests
  // carry different numbers, even across a stop and restart.
  auto body = Value::object({{"reqid", ++polls_}, {"token", AccountCenter::getIns()->userToken}});
  // Goes straight through HttpRemote, with the body encrypted by NetCenter. No handler is
  // attached, so the result has to be observed on the server.
  make<HttpRemote>(NetCenter::SERVER + "masterService/masterLevelUpdate", NetCenter::getIns()->encrypto(body.json()))
      ->start();
}
