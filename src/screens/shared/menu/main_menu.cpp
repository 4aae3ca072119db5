/*
 * Connects the one main menu to the game. The hooks let other code show talkers, boss notices and
 * the gift button through the menu, created() wires the buttons, and onIn() and onOut() start and
 * stop what runs while the menu is shown. curPanel_ remembers the place that took the menu last:
 * leaveFor() closes that place, and onOut() uses it to ignore a place that has already been
 * replaced.
 */
#include "screens/shared/menu/main_menu.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/activity_driver.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/second_driver.h"
#include "game/centers/adventure/boss_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/pos_center.h"
#include "game/model/qel_center.h"
#include "game/model/qel_event.h"
#include "runtime/text/text_field.h"
#include "screens/bag/bag_panel.h"
#include "screens/events/event_list_panel.h"
#include "screens/home/home_panel.h"
#include "screens/mail/mail_panel.h"
#include "screens/quests/task_panel.h"
#include "screens/shared/menu/periodic_updates.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/hints/tip_center.h"
#include "ui/popups/trel_pop_panel.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

namespace {
constexpr int PENDANT_DELAY = 500;

// The array exists for its initialisers, which register the handlers when the program starts. Each
// handler calls done() as soon as it has changed the menu, so that the caller can go on.
const bool mainMenuHooked[] = {
    showTalkers.shownBy([](const Value::List& talkers, const Callback<>& done) {
      MainMenu::getIns()->ui->showTalkers(talkers);
      done();
    }),
    updateDailyGiftButton.shownBy([](const Callback<>& done) {
      MainMenu::getIns()->ui->ui_top->update();
      done();
    }),
    showBossNotice.shownBy([](const std::string& msg, const std::string& type, const Callback<>& done) {
      // The message is put in as endless. The type ties it to removeBossNotice, which takes it out
      // again.
      MainMenu::getIns()->ui->ui_top->ui_notice->insert(msg, MainMenuNoticeUI::ENDLESS, type);
      done();
    }),
    removeBossNotice.shownBy([](const std::string& type, const Callback<>& done) {
      MainMenu::getIns()->ui->ui_top->ui_notice->resetAllMsg(type);
      done();
    })};
}  // namespace

Ref<MainMenu> MainMenu::getIns(const Ref<TRELPopPanel>& showpanel) {
  auto menu = Singleton::getInstanceOrCreate<MainMenu>();
  // Without a panel the current place is kept, so the hooks can fetch the menu without taking it
  // over. The reference is weak: the menu doesn't keep a closed place alive.
  if (showpanel) menu->curPanel_ = showpanel;
  return menu;
}

double MainMenu::top() { return StageLocator::stageTop() + Game::getIns()->setting->notch(); }

void MainMenu::created() {
  Container::created();
  addChild(ui);
  auto& bar = *ui->ui_top;
  bar.container_avatar->addEventListener(MobiEvent::CLICK(), on(this, [this] { leaveFor(HomePanel::getIns()); }));
  bar.btn_huodong->onClick(on(this, [] { EventListPanel::getIns()->popIn(); }));
  bar.btn_dailyGift->onClick(on(this, [] { showDailyGift(); }));
  // Mail opens over the current place in a new panel, while home, bag and quests close that place
  // through leaveFor().
  bar.ui_right->btn_mail->onClick(on(this, [] { make<MailPanel>()->popIn(); }));
  bar.ui_right->btn_bag->onClick(on(this, [this] { leaveFor(BagPanel::getIns()); }));
  bar.ui_right->btn_task->onClick(on(this, [this] { leaveFor(TaskPanel::getIns()); }));
  bar.btn_pay->onClick(on<&MainMenu::payHandler>(this));
  // These are plain texts, which need this switch for the tap handler and the tip below.
  bar.text_ke->takesTaps = bar.text_ti->takesTaps = true;
  bar.text_ke->addEventListener(MobiEvent::CLICK(), on<&MainMenu::payHandler>(this));
  TipCenter::registTextTip(bar.text_ti, lang("2分30秒恢复1点体力"), TipDirectionType::RIGHT_DOWN);
  Caller::delayCall(on<&MainMenuTopRightUI::startRightShow>(bar.ui_right.get()), PENDANT_DELAY);
  updateLiuhai();
}

// ---- opening and closing ---------------------------------------------------------------------------------------

void MainMenu::onIn() {
  auto notice = ui->ui_top->ui_notice.get();
  // Brings the bar up to date at once, instead of waiting for the next second or event.
  update();
  ActivityDriver::getIns()->regist(on<&MainMenuNoticeUI::resume>(notice), on<&MainMenuNoticeUI::pause>(notice));
  SecondDriver::getIns()->regist(on<&MainMenu::secondPassed>(this));
  // onOut() doesn't end the subscriptions to TASK_CHANGE and RANDOM_EVENT_CHANGE, because the player can also hand in
  // quests on screens without the menu.
  QELEvent::TASK_CHANGE.subscribe(on<&MainMenu::tasksChanged>(this));
  QELEvent::RANDOM_EVENT_CHANGE.subscribe(on<&MainMenu::updateNpcList>(this));
  QELEvent::MAIL_UPDATE.subscribe(on<&MainMenuTopUI::updateMail>(ui->ui_top.get()));
  QELEvent::DAY_CHANGE.subscribe(on<&MainMenuTopUI::update>(ui->ui_top.get()));
  notice->resume();
}

void MainMenu::onOut(const TRELPopPanel* hub) {
  // A new place may take the menu before the old one has closed. The late call of the old place
  // mustn't stop what the new one has started.
  if (hub && hub != curPanel().get()) return;
  auto notice = ui->ui_top->ui_notice.get();
  // Has to name the same object and method as in onIn(), because that is how the subscription is
  // found.
  QELEvent::MAIL_UPDATE.unsubscribe(on<&MainMenuTopUI::updateMail>(ui->ui_top.get()));
  QELEvent::DAY_CHANGE.unsubscribe(on<&MainMenuTopUI::update>(ui->ui_top.get()));
  ActivityDriver::getIns()->remove(on<&MainMenuNoticeUI::resume>(notice), on<&MainMenuNoticeUI::pause>(notice));
  SecondDriver::getIns()->remove(on<&MainMenu::secondPassed>(this));
  notice->pause();
}

void MainMenu::update() {
  // Goes first, so that the bar shows the numbers after the periodic updates.
  secondPassed();
  ui->ui_top->update();
}

void MainMenu::secondPassed() {
  // Without a keeper there is nothing to look after.
  if (Master) PeriodicUpdates::getIns()->secondPassed();
}

void MainMenu::updateNpcList() { PosCenter::getIns()->update(); }

// A change in the quests can affect both who wants to talk and the mark at the quest button.
void MainMenu::tasksChanged() {
  updateNpcList();
  ui->ui_top->updateTask();
}

// Moves the top bar below the notch. The drawing of the bar extends upwards, so its wood also fills the space beside
// the notch.
void MainMenu::updateLiuhai() { ui->ui_top->y = top(); }

// ---- buttons ---------------------------------------------------------------------------------------------------

void MainMenu::leaveFor(const Ref<TRELPopPanel>& screen) {
  // Needs a current place, so one must have passed itself to getIns() before. The local reference
  // keeps it alive while it closes, until it has been handed to the new screen.
  auto hub = curPanel();
  hub->showOut();
  screen->popInWith(hub);
}

void MainMenu::payHandler() {
  if (QelCenter::payOpen) showTopUp();
}
