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
#include "game/net/net_master.h"
#include "game/net/own_question.h"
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
  TimeCenter::getIns()->followDate();
  checkDayChange();
  BossCenter::getIns()->secondCheck();
}

// What is open on some weekdays goes by the device's date. Where that is behind, a new day is told again when it
// follows.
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
  // Before there is a keeper there is no server to ask. After a fight followDate() does it.
  if (Master && OwnQuestion::welcome()) TimeCenter::getIns()->startTimeSynchro();
  SecondDriver::getIns()->resume();
}
