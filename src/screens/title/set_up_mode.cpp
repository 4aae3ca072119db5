/*
 * Compares the tapped code with the expected one, then asks a chain of yes/no questions. Each
 * answer stores its setting and schedules the next question, and the last one calls the callback
 * given to open().
 */
#include "screens/title/set_up_mode.h"

#include "framework/drivers/caller.h"
#include "game/model/game_math.h"
#include "game/net/net_center.h"
#include "game/tables/table.h"
#include "screens/title/press_start_panel.h"
#include "ui/popups/alert.h"

// For the code "32", three footer taps and a logo tap make entered_ "3", and two more and a logo
// tap make it "32". That tap still returns false; the next one returns true. A logo tap without
// footer taps before it clears a partial entry.
bool SetUpMode::enter() {
  if (!code_.empty() && entered_ == code_) return true;
  entered_ = taps_ == 0 ? "" : entered_ + std::to_string(taps_);
  taps_ = 0;
  return false;
}

void SetUpMode::open(const Callback<>& done) {
  done_ = done;
  askSoon(SERVER);
}

void SetUpMode::askSoon(Question question) { Caller::delayCall(on<&SetUpMode::ask>(this, question), 100); }

void SetUpMode::ask(Question question) {
  constexpr const char* texts[][2] = {{"服务器", "确定：渠道服务器<br/>取消：调试/测试服务器"},
                                      {"调试/测试服务器", "确定：测试服务器<br/>取消：调试服务器"},
                                      {"登录", "确定：渠道SDK<br/>取消：账号密码"},
                                      {"调试模式", "确定:调试模式 取消:普通模式"}};
  Alert::yesno(texts[question][0], texts[question][1], on<&SetUpMode::answer>(this, question, true),
               on<&SetUpMode::answer>(this, question, false));
}

void SetUpMode::answer(Question question, bool yes) {
  switch (question) {
    case SERVER:
      return askSoon(yes ? LOGIN : WHICH_SERVER);
    case WHICH_SERVER:
      NetCenter::CENTER_SERVER = Table::server_info["ANDROID"][yes ? "TEST" : "LOCAL"].text();
      return askSoon(LOGIN);
    case LOGIN:
      PressStartPanel::localLoginMode = !yes;
      return askSoon(TRACE);
    case TRACE:
      GameMath::ModeTraceOpened = true;
      // A no leaves ModeTrace as it was.
      if (yes) GameMath::ModeTrace = true;
      return done_();
  }
}
