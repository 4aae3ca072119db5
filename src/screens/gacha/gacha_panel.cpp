/*
 * Runs a draw from an egg machine, from choosing the number of eggs to showing them. popInGacha()
 * calls startUp() before the panel opens, because init() already needs the machine's price and
 * tickets. startBuyHandler() locks the buttons and sends the request, which is answered in
 * buyOverHandler() or drawRefused(). The eggs go to the usual reward panel or to GachaShow, and
 * both ways end in closeHandler(), which does nothing while btn_close is disabled.
 */
#include "screens/gacha/gacha_panel.h"

#include <algorithm>

#include "framework/display/stage_locator.h"
#include "game/bridge/analytics.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/achi_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/gacha_vo.h"
#include "game/model/game_sound.h"
#include "game/model/task_vo.h"
#include "game/tables/table.h"
#include "screens/gacha/exhibition.h"
#include "screens/gacha/gacha_show.h"
#include "screens/shared/tutorial/tutorial.h"
#include "screens/shared/when_closed.h"
#include "story/story_panel.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/texts/lang.h"

namespace {
constexpr int TEN = 10;
constexpr int MOST_SINGLY = 30;  // if a draw has more eggs, they are grouped by type
// Values of GachaVo::type(). PLAIN: the eggs are shown in the usual reward panel, without GachaShow. OVER_THE_BOOTH:
// the booth stays visible behind GachaShow.
constexpr int PLAIN = 1, OVER_THE_BOOTH = 3;
// The machine of the tutorial. If the player leaves it without a draw, it opens again at the next login.
constexpr auto FIRST_MACHINE = "task1"_machine;

// Exists for its initializer, which connects showGacha to this panel, so that other screens can
// open a machine without including the panel's header.
const bool showGachaHooked = showGacha.shownBy(GachaPanel::popInGacha);

bool teachingToBuy() {
  auto quest = TaskCenter::getIns()->getProcessTask(GQuest::BUY_AND_SELL);
  return quest && quest->step == 1 && !GuideCenter::getIns()->checkFin(GSub::BUY_EGG3);
}

void traceDraw(const GachaVo& machine) {
  // This test comes first, so a machine priced in gems alone is counted here whatever city its id
  // names.
  if (machine.money() <= 0 && machine.ke() > 0)
    Analytics::activity(machine.id == "ke" ? "gacha_common" : "gacha_activity");
  else if (machine.id.starts_with("sc_city"))
    Analytics::activity("buy_eggs_market");
  else if (machine.id.starts_with("bar_city"))
    Analytics::activity("buy_eggs_bar");
}

void checkFiveStars(const GachaVo& machine, const GachaCenter::Eggs& eggs) {
  // firstTime() stands last, so it isn't asked until a bar machine has really given an egg with
  // five stars.
  if (machine.id.starts_with("bar_city") && std::ranges::count(eggs, 5, &EggVo::star) &&
      GuideCenter::getIns()->firstTime(GSub::ACHI_5Star))
    AchiCenter::getIns()->autoCheck(AchiType::NONE);
}
}  // namespace

void GachaPanel::popInGacha(const std::string& id, const Callback<>& closed) {
  auto machine = make<GachaVo>(id);
  if (auto other = machine->replace(); !other.empty()) machine->id = other;
  auto panel = getIns();
  if (!panel->showing()) {
    panel->startUp(machine);
    panel->popIn();
  }
  // Also reached when the panel is already open. The requested machine is then not set up, but the
  // caller still learns when the panel closes.
  whenClosed(*panel, closed);
}

void GachaPanel::created() {
  TRELPopPanel::created();
  addFullScreenSkin(ui);
  addChild(ui->btn_jump);  // moves the skip button out of the booth, because it must stay visible without the booth
  StageLocator::setSide(ui->btn_jump, StageLocator::RIGHT, StageLocator::TOP, 12, 12);
  ui->btn_buy->onClick(on<&GachaPanel::startBuyHandler>(this));
  ui->btn_buy11->onClick(on<&GachaPanel::maxNumHandler>(this));
  ui->num_num->addEventListener(UIEvent::CHANGE, on<&GachaPanel::numChangeHandler>(this));
}

void GachaPanel::startUp(const Ref<GachaVo>& machine) {
  cur_ = machine;
  // Must be set before affordable() is called below, because tickets count towards the largest
  // draw. An item of -1 means that the machine takes none.
  ticketNum_ = machine->item() == -1 ? 0 : BagCenter::getIns()->getNum(machine->item());
  ui->showMachine(*machine);
  ui->showTicket(machine->item(), ticketNum_);
  ui->showCurrency(forGold());
  int most = affordable();
  ui->btn_close->visible = machine->id != FIRST_MACHINE || ticketNum_ == 0;
  // The lower limit is normally 1. It drops to 0 when nothing is affordable, so that it doesn't
  // exceed the upper one.
  ui->num_num->set(std::min(1, most), most);
  ui->num_num->value(1);
  ui->btn_buy->usable(most > 0);
  ui->btn_buy11->usable(most >= TEN);
  numChangeHandler();
}

void GachaPanel::init() {
  dim();
  closeOnBack();
  if (teachingToBuy() && affordable() > 0) Tutorial::point(*this, ui->btn_buy);
}

// The server charges gold whenever the machine has a price in gold.
bool GachaPanel::forGold() const { return cur_->money() > 0 || cur_->ke() <= 0; }
int GachaPanel::price() const { return forGold() ? cur_->money() : cur_->ke(); }

int GachaPanel::affordable() const {
  int held = std::max(0, forGold() ? Master->money : Master->ke);
  // With 350 gold, a price of 100 and 2 tickets, this is 350 / 100 + 2 = 5 eggs, unless max() is
  // lower. A price of 0 allows one egg and avoids a division by zero.
  int most = std::min(price() > 0 ? held / price() + ticketNum_ : 1, cur_->max());
  return Table::setting.isOpen100chou ? most : std::min(most, TEN);
}

void GachaPanel::numChangeHandler() {
  int count = ui->num_num->value(), tickets = std::min(count, ticketNum_);
  // For 5 eggs with 2 tickets at a price of 100, the cost is ×300. A count of 0 shows the price of
  // one egg instead of ×0.
  auto cost = "×" + std::to_string(count == 0 ? price() : (count - tickets) * price());
  ui->text_money->text(cost);
  ui->text_ke->text(cost);
  ui->text_ticket->text("×" + std::to_string(tickets));
  int bonus = forGold() ? 0 : count * cur_->getMoney();
  ui->text_buyMoney->visible = bonus > 0;
  ui->text_buyMoney->text(lang("购买") + std::to_string(bonus) + lang("金币"));
  ui->mc_11->visible = count >= TEN;
}

void GachaPanel::maxNumHandler() {
  Analytics::telmark("10x_egg");
  int count = ui->num_num->value();
  // The number goes from 1 to 10, then to 20. From 25 it goes to 35.
  ui->num_num->setValue(count < TEN ? TEN : count + TEN);
}

// Unlocking repeats the limits from startUp(), so a button for a draw that the keeper can't afford
// stays disabled.
void GachaPanel::busy(bool on) {
  ui->btn_buy->enabled(!on && ui->num_num->maxNum() > 0);
  ui->btn_buy11->enabled(!on && ui->num_num->maxNum() >= TEN);
  ui->btn_close->enabled(!on);
}

void GachaPanel::startBuyHandler() {
  int count = ui->num_num->value();
  busy(true);
  // Keeps the balances from before the request, because the draw itself changes them.
  auto before = Value::object({{"money", Master->money}, {"ke", Master->ke}});
  GachaCenter::getIns()->gacha(cur_->id, count, std::min(count, ticketNum_), on<&GachaPanel::buyOverHandler>(this),
                               before, count <= MOST_SINGLY, on<&GachaPanel::drawRefused>(this));
  traceDraw(*cur_);
}

void GachaPanel::drawRefused() {
  busy(false);
  // startUp() may have hidden this button for the tutorial's machine. After a refused draw the
  // player needs a way out.
  ui->btn_close->visible = true;
}

void GachaPanel::buyOverHandler(const GachaCenter::Eggs& eggs) {
  if (teachingToBuy()) {
    TaskCenter::getIns()->activityLockStatus(GSub::TASK_STATUS_BUY_EGG);
    GuideCenter::getIns()->fin(GSub::BUY_EGG3);
  }
  eggs_ = eggs;
  // The booth may stay visible while GachaShow plays, so its buttons are disabled.
  busy(cur_->type() != PLAIN);
  // busy() has just left btn_close enabled for this type. Otherwise closeHandler() would return
  // without closing.
  if (cur_->type() == PLAIN) return showRewards({eggs.begin(), eggs.end()}, true, on<&GachaPanel::closeHandler>(this));

  GameSound::playSysVoice("pkGacha");
  ui->visible = cur_->type() == OVER_THE_BOOTH;
  gachaShow_ = make<GachaShow>();
  gachaShow_->buildView(eggs, ui->btn_jump, std::to_string(cur_->type()));
  gachaShow_->addEventListener(UIEvent::SHOW_OVER, on<&GachaPanel::revealOver>(this));
  addChild(gachaShow_);
  // Adding the button again puts it above GachaShow, which was added after it.
  addChild(ui->btn_jump);
}

void GachaPanel::revealOver() {
  checkFiveStars(*cur_, eggs_);
  reportToExhibition(eggs_);
  gachaShow_->dispose();
  // Must come before closeHandler(), which ignores the call while btn_close is disabled.
  busy(false);
  ui->visible = true;
  closeHandler();
}

void GachaPanel::closeHandler() {
  if (!ui->btn_close->enabled()) return;  // prevents the back key from closing the panel during a draw
  showOutAndRemove();
  if (cur_->id == FIRST_MACHINE && !eggs_.empty()) StoryPanel::getIns()->start("main_1007_2");
}
