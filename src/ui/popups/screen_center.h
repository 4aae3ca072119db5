#pragma once
// Toasts: short texts that come up above the titles of popups, where they hide nothing, rise a little and fade. One
// comes every 350 ms, and two are to be seen at most. They lie above everything and take no taps. Alert::showMsg() is
// the way in.
#include <deque>

#include "framework/data/base_pool.h"
#include "framework/drivers/scope.h"
#include "framework/sys_setting.h"
#include "ui/controls/ui_component.h"

class TextField;

class ScreenMessage : public UIComponent {
 public:
  ScreenMessage();
  Ref<TextField> text_content;
  FIELDS_IN_CPP
  int time = 1600;      // ms of the rise
  std::string content;  // until it begins to fade
  double room = 0;      // the height of its plate
  void setContent(const std::string& htmlText);
  void makeRoom(double height);  // for the next one: its picture moves up, and fades for the one after that
  void sink(double by);
  void hide();
  void dispose() override;  // back to the pool
  void onAddToStage() override;

 protected:
  void created() override;

 private:
  int newer_ = 0;  // that have come since
  double lifted_ = 0;
};

class ScreenCenter : public Singleton {
 public:
  static auto getInstance() { return getInstanceOrCreate<ScreenCenter>(); }
  static void showMsg(const std::string& content = "", int time = 1600);
  void pause();
  void resume();
  // Toasts wait while this panel or movie is on the stage. Those under way come again then.
  void waitFor(const Ref<Node>& show);
  // A title that hangs higher than those of popups: toasts lie below it as long as its panel is the facing one.
  // Those under way sink there.
  void keepFree(const Ref<Node>& title);
  void setShowMsgDelay(int ms = 350) { delay_ = ms; }
  BasePool<ScreenMessage>& messagePool() { return *messagePool_; }

 private:
  struct Waiting {
    std::string content;
    int time;
  };
  void next();
  void sinkTo(double top);  // those under way
  Ref<BasePool<ScreenMessage>> messagePool_ = make<BasePool<ScreenMessage>>();
  std::deque<Waiting> queue_;
  std::vector<Weak<Node>> awaited_;
  Weak<Node> title_;
  double top_ = 0;  // of the place that two of them have
  bool belowTitle_ = false;
  Ref<Scope> pace_ = make<Scope>();
  int delay_ = int(SysSetting::screenDelay);
};
