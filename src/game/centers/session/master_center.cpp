/*
 * Changes the keeper's level, currencies, stamina, portrait, name and town in the shared Master
 * record. What the server decides takes two steps: one method sends the request, and a bound
 * second one applies the reply, so Master keeps its old value until then. The currency methods
 * work at once on the local record and send no request for the amount; they end in changed(),
 * which reports the change and has ROLE_NUM_CHANGE announced. Callers continue in `done`.
 */
#include "game/centers/session/master_center.h"

#include <algorithm>
#include <cstdlib>

#include "framework/drivers/caller.h"
#include "framework/drivers/oncer.h"
#include "game/bridge/analytics.h"
#include "game/bridge/role_report.h"
#include "game/centers/farm/team_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/achi_vo.h"
#include "game/model/avatar_vo.h"
#include "game/model/cp.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/net/net_master.h"
#include "game/net/reply_code.h"
#include "game/rules/daily.h"
#include "game/tables/home_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/io/saver.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/para_center.h"
#include "ui/texts/paster.h"

namespace {
constexpr int LEVEL_PANEL_DELAY = 100;  // ms

// Adds in 64 bits and stops at the limits of int instead of wrapping round: 2147483000 plus 1000
// gives 2147483647.
void add(int& balance, int change) {
  balance = int(std::clamp<int64_t>(int64_t(balance) + change, INT32_MIN, INT32_MAX));
}
// Returns the amount without its sign, because the messages already say whether it was gained or
// lost. The wider type is needed for the lowest int, whose absolute value doesn't fit into an int.
std::string amount(int change) { return std::to_string(std::abs(int64_t(change))); }
}  // namespace

Ref<MasterCenter> MasterCenter::getIns() { return getInstanceOrCreate<MasterCenter>(); }

// ---- level -----------------------------------------------------------------------------------------------------

void MasterCenter::autoCheckLevelUp(bool show, const Callback<>& done) {
  // `done` runs in either case: at once if no level is due, otherwise at the end of the level-up.
  Master->levelDue() ? levelUp(show, done) : done();
}

void MasterCenter::levelUp(bool show, const Callback<>& done) {
  NetMaster::getIns()->checkLevel(on<&MasterCenter::levelled>(this, show, done), done);
}

void MasterCenter::levelled(bool show, const Callback<>& done, int level) {
  // Shows the level-up only once, even if two gains in quick succession have caused two requests.
  if (std::exchange(Master->level, level) == level) return done();
  // Master->level is already the new one here, so listeners to the event read the right level.
  sendNumChangeEvent();
  RoleReport::levelledUp();
  if (show)
    Caller::delayCall(on<&MasterCenter::revealLevel>(this, done), LEVEL_PANEL_DELAY);
  else
    done();
}

void MasterCenter::revealLevel(const Callback<>& done) { showLevelUp(done); }

// ---- currencies ------------------------------------------------------------------------------------------------

void MasterCenter::sendNumChangeEvent() { announce(QELEvent::ROLE_NUM_CHANGE); }

void MasterCenter::changed(const char* resource, int change) {
  // addExp() passes null, which keeps experience out of the analytics while the event is still
  // announced.
  if (resource) Analytics::resourceChange(resource, change);
  Oncer::lastRun(on<&MasterCenter::sendNumChangeEvent>(this));
}

// Experience can only grow here. The level isn't checked; that is left to autoCheckLevelUp().
void MasterCenter::addExp(int exp, bool show) {
  if (exp <= 0) return;
  add(Master->exp, exp);
  if (show) Alert::showMsg(lang("获得了 {0} 牧场经验！", CP::exp(amount(exp))));
  changed(nullptr, exp);
}

void MasterCenter::addMoney(int money, bool show) {
  if (money == 0) return;
  add(Master->money, money);
  auto shown = CP::money(amount(money));
  if (show) Alert::showMsg(money > 0 ? lang("获得了 {0} 金币！", shown) : lang("失去了 {0} 金币。", shown));
  if (money > 0) {
    // This total counts gains only, so spending never lowers it: after +500 and -200 the balance
    // is up by 300 but the total by 500. It must be raised before the achievements are checked.
    add(Master->history->numAddMoney, money);
    AchiCenter::getIns()->autoCheck(AchiType::MONEY);
  }
  changed("金币", money);
}

void MasterCenter::addKe(int ke, bool show) {
  if (ke == 0) return;
  add(Master->ke, ke);
  auto shown = CP::ke(amount(ke));
  if (show) Alert::showMsg(ke > 0 ? lang("获得了 {0} 氪金！", shown) : lang("失去了 {0} 氪金。", shown));
  changed("氪金", ke);
}

void MasterCenter::addTi(int ti, bool show, bool modeTime) {
  // `modeTime` marks stamina that regrows with time and stops at tiMax(); other gains may go
  // beyond that, up to MOST_TI. A loss uses the higher cap as well, because otherwise losing 5 of
  // 120 with a tiMax() of 100 would leave 100 instead of 115.
  int cap = modeTime && ti > 0 ? Master->tiMax() : MasterVo::MOST_TI;
  // Returns before the clamp, so that a keeper who is above tiMax() isn't cut down to it by
  // regrowth: 120 stays 120, while 98 plus 5 becomes 100.
  if (ti == 0 || (ti > 0 && modeTime && Master->ti >= cap)) return;
  add(Master->ti, ti);
  Master->ti = std::clamp(Master->ti, 0, cap);
  // Only losses are shown here; gains get no message even with `show`.
  if (show && ti < 0) Alert::showMsg(lang("失去了 {0} 点体力。", CP::ti(amount(ti))));
  changed("体力", ti);
}

void MasterCenter::autoAddTi() {
  // The next point of stamina is due one period after timeTi. If timeTi is more than one period in the future, the
  // device's date was set back. The request is then sent, too, and the server restarts the period.
  if (std::abs(TimeCenter::timestamp() - Master->timeTi) < GameMath::tiCD()) return;
  // The key joins the start of the period and the current stamina, so a change of either makes it
  // a different request.
  if (tiRequest_.shouldSend(std::to_string(Master->timeTi) + " " + std::to_string(Master->ti)))
    NetMaster::getIns()->checkTi(on<&MasterCenter::tiChecked>(this));
}

void MasterCenter::tiChecked(int ti, double timeTi) {
  // Set even if the stamina is unchanged, since addTi() returns at once for a difference of 0. The
  // wait in autoAddTi() is measured from this time.
  Master->timeTi = Value(timeTi).big();
  // The server sends the total, but addTi() takes a difference: with 40 held, a reply of 43 adds
  // 3, and a reply of 38 takes 2 away.
  addTi(ti - Master->ti, false, true);
}

// ---- portrait and name -----------------------------------------------------------------------------------------

void MasterCenter::setAvatar(int avatar, const Callback<>& done, const Refused& refused) {
  NetMaster::getIns()->setAvatar(avatar, on<&MasterCenter::avatarSet>(this, avatar, done), refused);
}

void MasterCenter::avatarSet(int avatar, const Callback<>& done) {
  Master->avatar = avatar;
  done();
}

void MasterCenter::getAvatar(const Callback<>& done, const Refused& refused) {
  // Tests whether the list was loaded, not whether it has entries, so a keeper without any avatars
  // doesn't cause a request each time.
  if (Master->avatars) return done();
  NetMaster::getIns()->getAvatar(on<&MasterCenter::avatarsLoaded>(this, done), refused);
}

void MasterCenter::avatarsLoaded(const Callback<>& done, const Value& avatars) {
  // Creates the list before filling it, so that an empty reply also counts as loaded.
  Master->avatars.emplace();
  for (auto& id : avatars.list()) Master->avatars->push_back(id.text());
  done();
}

std::vector<Ref<AvatarVo>> MasterCenter::getUseableAvatar() const {
  std::vector<Ref<AvatarVo>> usable;
  for (auto row : Table::avatar_infoArr) {
    auto avatar = make<AvatarVo>(row->avatarId);
    // newAvatars holds the ids as text, so the number must be converted before the search.
    bool isNew = holds(Master->newAvatars, std::to_string(avatar->avatarId));
    // New portraits go to the front one by one and thus end up in reverse table order, the others
    // keep theirs. If 2 and 4 of the rows 1 to 4 are new, the result is 4, 2, 1, 3.
    if (avatar->useable()) usable.insert(isNew ? usable.begin() : usable.end(), avatar);
  }
  return usable;
}

void MasterCenter::changeName(const std::string& newName, const Callback<bool>& done) {
  NetMaster::getIns()->changeName(newName, on<&MasterCenter::renamed>(this, newName, done));
}

void MasterCenter::renamed(const std::string& name, const Callback<bool>& done, const Value& reply) {
  // Refusals arrive here as well, so nothing may be changed before the code is known. Only 0 means
  // that the name was accepted.
  int code = reply["resCode"].whole();
  if (code == ReplyCode::NEXT_NAME_TAKEN) {
    Alert::yes(lang("哎呀"), lang("名称【{0}】已被使用，换个名字吧！", Paster::escape(name)));
  } else if (code != 0) {
    Alert::yes(lang("更改失败"), lang(whyRefused(reply)));
  } else {
    Master->name = name;
    if (masterInfo) masterInfo->roleName = name;
    // The texts have their own copy of the name and would otherwise keep showing the old one.
    inJectFenPara();
    // Taken from the bag only in this branch, so a refused name doesn't cost the keeper the item.
    BagCenter::getIns()->subNumByType(Table::game_setting.changeNameItemId, 1, true, "使用了", true);
    Alert::yes(lang("提示"), lang("角色名已更改为【{0}】！", Paster::escape(name)));
    sendNumChangeEvent();
  }
  done(code == 0);
}

// Copies the names into the text parameters. Must be called again after each change of
// Master->name or Master->farmName, because the parameters don't follow by themselves.
void MasterCenter::inJectFenPara() {
  ParaCenter::setValue("gn.myName", Master->name, false);
  ParaCenter::setValue("gn.farmName", Master->farmName, false);
}

// ---- town and combat power -------------------------------------------------------------------------------------

void MasterCenter::goCity(int city) {
  // Stops unknown ids before they are stored, as the saved town outlasts the session.
  if (!Table::city_info.has(city)) return;
  Master->curCityId = city;
  GuideCenter::getIns()->fin(GSub::FIRST_OUT);
  // Saved on the device under the keeper's id, so that keepers who share it each have their own
  // town.
  Saver::saveAuto(std::to_string(Master->id) + "city", city);
}

int MasterCenter::getCurZL() const { return TeamCenter::getIns()->getTeamZdl(Master->curBattleTeam); }

bool MasterCenter::getVipChecked() const { return DailyClaim{Master->activityHistory->vipCheckTime}.taken(); }
