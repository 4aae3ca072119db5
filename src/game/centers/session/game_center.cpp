#include "game/centers/session/game_center.h"

#include "framework/device/mobi_tools.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/enter_frame_driver.h"
#include "framework/drivers/second_driver.h"
#include "game/centers/adventure/boss_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/qel_calendar.h"
#include "game/model/qel_event.h"
#include "game/net/background_request.h"
#include "game/net/net_master.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

static constexpr int HEARTBEAT_MS = 240000;

Ref<GameCenter> GameCenter::getIns() { return getInstanceOrCreate<GameCenter>(); }

void GameCenter::startGame() {
  Caller::stopCall(on<&GameCenter::heartbeat>(this));
  Caller::delayCall(on<&GameCenter::heartbeat>(this), HEARTBEAT_MS, 0);
  SecondDriver::getIns()->regist(on<&GameCenter::second>(this));
  heartbeat();
  GuideDriver::getIns()->traceMode = GameMath::ModeTrace;
}

void GameCenter::resetGame() {
  MonsterCenter::getIns()->reset();
  Caller::stopCall(on<&GameCenter::heartbeat>(this));
  SecondDriver::getIns()->remove(on<&GameCenter::second>(this));
}

void GameCenter::heartbeat() { NetMaster::getIns()->heartBeating(); }

void GameCenter::second() {
  TimeCenter::getIns()->resyncIfDateChanged();
  checkDayChange();
  BossCenter::getIns()->secondCheck();
}

// Content that is only open on some weekdays depends on the device's date. If that date is behind the server's,
// DAY_CHANGE is announced again when the device reaches the new day.
void GameCenter::checkDayChange() {
  int today = QelCalendar::getDayNumber();
  bool behind = QelCalendar::getDayNumber(nowMs()) < today, wasBehind = std::exchange(dateBehind_, behind);
  if (std::exchange(inGameDay, today) != today) {
    Master->history->payTypeDayCount.clear();
    BossCenter::getIns()->dayPass();
    MailCenter::getIns()->autoCheckMailDay();
  } else if (behind || !wasBehind) {
    return;
  }
  announce(QELEvent::DAY_CHANGE);
}

void GameCenter::userChangeInGame() {
  Alert::yes(lang("提示"), lang("账号已切换，请重新进入游戏。"), on<&MobiTools::exit>(MobiTools::getIns().get()));
}

void GameCenter::outFunction() {
  EnterFrameDriver::getIns()->pause();
  SecondDriver::getIns()->pause();
}

void GameCenter::inFunction() {
  EnterFrameDriver::getIns()->resume();
  // Doesn't synchronise the clock without a keeper, because no game server may be selected yet. During a fight,
  // background requests aren't allowed: resyncIfDateChanged() then synchronises the clock after the fight.
  if (Master && BackgroundRequest::allowed()) TimeCenter::getIns()->startTimeSynchro();
  SecondDriver::getIns()->resume();
}
