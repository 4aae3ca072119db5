#pragma once
// Toasts: short texts that appear near the middle, rise and fade, one every 350 ms. They are above everything else and
// take no taps. Use Alert::showMsg() to show one.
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
  int time = 1600;  // ms for which the message rises
  void setContent(const std::string& htmlText);
  void hide();
  void dispose() override;  // returns the message to the pool
  void onAddToStage() override;

 protected:
  void created() override;
};

class ScreenCenter : public Singleton {
 public:
  static auto getInstance() { return getInstanceOrCreate<ScreenCenter>(); }
  static void showMsg(const std::string& content = "", int time = 1600);
  void pause();
  void resume();
  void setShowMsgDelay(int ms = 350) { delay_ = ms; }
  BasePool<ScreenMessage>& messagePool() { return *messagePool_; }

 private:
  struct Waiting {
    std::string content;
    int time;
  };
  void next();
  Ref<BasePool<ScreenMessage>> messagePool_ = make<BasePool<ScreenMessage>>();
  std::deque<Waiting> queue_;
  Ref<Scope> pace_ = make<Scope>();
  int delay_ = int(SysSetting::screenDelay);
};
