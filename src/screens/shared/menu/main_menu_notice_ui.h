#pragma once
// The news ticker under the top bar. It repeats its messages one after the other, and is hidden if there are none.
#include "ui/controls/ui_component.h"

class TextField;
class Tween;

class MainMenuNoticeUI : public UIComponent {
 public:
  static constexpr int ENDLESS = 99999;
  Ref<Node> mc_mask;
  Ref<TextField> text_tip;
  FIELDS_IN_CPP

  // msg: markup. loop: how often the message runs. type: its sender, for resetAllMsg().
  void insert(const std::string& msg, int loop = ENDLESS, const std::string& type = "");
  void resetAllMsg(const std::string& type = "all");  // the message that is running runs to its end
  void pause();
  void resume();
  void onSkinComplete() override;

 private:
  struct Tip {
    std::string msg;
    int loop;
    std::string type;
  };
  void start();
  void ended();
  std::vector<Tip> tips_;
  size_t flag_ = 0;  // index of the next message
  bool starting_ = false;
  Ref<Tween> t_;  // moves the text, or waits between two messages
};
