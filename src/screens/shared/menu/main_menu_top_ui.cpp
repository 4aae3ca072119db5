/*
 * Fills the top bar from the keeper's data and sets the marks at its buttons. update() refreshes
 * the numbers, the portrait and the marks, and runs on ROLE_NUM_CHANGE as well as when the menu
 * calls it; updateTask(), updateMail() and updateNewMarks() refresh single marks. showBtn() adapts
 * the buttons to the place.
 */
#include "screens/shared/menu/main_menu_top_ui.h"

#include <cmath>

#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/effects/number_effects.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/avatar_vo.h"
#include "game/model/game_math.h"
#include "game/model/qel_calendar.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "screens/shared/places/qel_event_button.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/texts/figures.h"
#include "ui/texts/paster.h"

FIELDS_OF(MainMenuTopUI, UIComponent, container_avatar, mc_avatarMask, mc_frontMask, text_name, text_level, text_exp,
          mc_barExp, text_money, text_ke, text_ti, btn_pay, btn_huodong, btn_dailyGift, btn_mainMenu, mc_huodong,
          mc_huodong2, mc_tipAchi, ui_right, ui_notice)

namespace {
constexpr double PORTRAIT = 109;
constexpr int COUNTING_TIME = 1500;

// Reduces the font size until the number fits into its field.
void fitPurse(TextField& field, const std::string& number, double largest) {
  constexpr double DIGIT = 0.62;  // width of a digit, relative to the font size
  // In a field 100 px wide, 8 digits get size 20 (100 / 8 / 0.62 = 20.2) and 10 digits get 16.
  // `largest` limits short numbers.
  double size = std::min(largest, std::floor(field.width() / double(number.size()) / DIGIT));
  field.baseFormat(field.baseFormat().with({.size = size}));
}

bool eventsAreNew() {
  auto until = Paster::split(Table::activity_info.newDate, "/", 1);
  auto today = QelCalendar::getShowDate();
  // The last day itself still counts as new. The parts are compared as numbers, because as text
  // "9" would come after "10". A date without three parts is never new.
  return until.size() == 3 && std::tuple(today.year, today.month, today.day) <=
                                  std::tuple(until[0].whole(), until[1].whole(), until[2].whole());
}
}  // namespace

void MainMenuTopUI::onSkinComplete() {
  mc_frontMask->tappable(false);
  // How far the visible area reaches beyond the width of the stage. The parts at the right edge
  // move along with it.
  double beyond = StageLocator::stageRight() - StageDriver::stageWidth();
  ui_right->x += beyond;
  btn_dailyGift->x += beyond;
  text_name->scaleMode = text_exp->scaleMode = true;
  container_avatar->setSize(PORTRAIT, PORTRAIT);
  container_avatar->mask(mc_avatarMask);
  VuLightButton::lightAndClick(container_avatar);
  // Doesn't depend on onIn() and onOut(), so the numbers also follow changes while the menu isn't
  // shown.
  QELEvent::ROLE_NUM_CHANGE.subscribe(on<&MainMenuTopUI::update>(this));
}

void MainMenuTopUI::update() {
  if (!Master) return;
  text_name->text(Master->name);
  updateAvatar();
  updateMoney();
  auto ke = std::to_string(Master->ke);
  fitPurse(*text_ke, ke, 18);
  text_ke->text(ke);
  text_ti->htmlText(std::to_string(Master->ti) + Paster::font("/" + std::to_string(Master->tiMax()), "#C6B16F", 16));

  int exp = Master->showExp(), span = Master->showNextExp();
  text_level->text(std::to_string(Master->level));
  text_exp->text(fraction(exp, span));
  // With a span of 0 there is nothing to divide by, and the bar is shown full.
  mc_barExp->scaleX = span > 0 ? std::clamp(double(exp) / span, 0.0, 1.0) : 1;

  btn_dailyGift->visible = ActiCenter::getIns()->dailyGiftWaits();
  mc_tipAchi->visible = AchiCenter::getIns()->hasCompleteAchi();
  updateTask();
  updateMail();
  updateNewMarks();
}

void MainMenuTopUI::updateMoney() {
  // A count that is still running would go on writing its old numbers into the field.
  if (counting_) std::exchange(counting_, nullptr)->stopEffect();
  auto money = std::to_string(Master->money);
  fitPurse(*text_money, money, 20);
  // For the first keeper or another one, the money appears at once. The exchange also remembers
  // this keeper, so later changes are counted out.
  if (std::exchange(keeperShown_, Game::master).lock() != Game::master) return text_money->text(money);
  if (text_money->text() == money) return;
  counting_ = make<JumpToNumEffect>(COUNTING_TIME, Master->money);
  counting_->startEffect(text_money);
}

void MainMenuTopUI::updateAvatar() {
  auto picture = make<AvatarVo>(Master->avatar)->img();
  // update() runs often, so the picture is loaded only when its path has changed.
  if (std::exchange(avatarShown_, picture) != picture) container_avatar->loadNetBitImg(picture, true, true, 0);
}

void MainMenuTopUI::updateTask() { ui_right->mc_tipTask->visible = TaskCenter::getIns()->hasTaskFinish(); }
void MainMenuTopUI::updateMail() { ui_right->mc_tipMail->visible = MailCenter::getIns()->hasNewMail(); }

void MainMenuTopUI::updateNewMarks() {
  // Depends on the visibility of the button, so this has to run after each change to it, as in
  // showBtn().
  mc_huodong->visible = mc_huodong2->visible = btn_huodong->visible && firstOpen_ && eventsAreNew();
}

void MainMenuTopUI::eventsSeen() {
  firstOpen_ = false;
  updateNewMarks();
}

void MainMenuTopUI::showBtn(bool vis) {
  btn_huodong->visible = btn_mainMenu->visible = vis;
  // Has to follow the line above, which would show a hidden button again.
  if (vis) btn_mainMenu->loadByBtnData(Table::activity_info.specialBtn["mainMenuBtn"]);  // the row may hide the button
  updateNewMarks();
  // With OpenPay the button follows `vis`. Otherwise ModeTrace decides whether it is shown, and it
  // is half transparent.
  btn_pay->visible = GameMath::OpenPay ? vis : GameMath::ModeTrace;
  btn_pay->alpha = GameMath::OpenPay ? 1 : 0.5;
}
