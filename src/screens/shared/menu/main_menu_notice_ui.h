#pragma once
// The news that run through under the top bar, one after the other and round again. Hidden while there are none.
#include "ui/controls/ui_component.h"

class TextField;
class Tween;

class MainMenuNoticeUI : public UIComponent {
 public:
  static constexpr int ENDLESS = 99999;
  Ref<Node> mc_mask;
  Ref<TextField> text_tip;
  FIELDS_IN_CPP

  // Markup, how often it runs, and who sends it.
  void insert(const std::string& msg, int loop = ENDLESS, const std::string& type = "");
  void resetAllMsg(const std::string& type = "all");  // what is running runs to its end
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
  size_t flag_ = 0;  // whose turn it is
  bool starting_ = false;
  Ref<Tween> t_;  // the run, or the gap after it
};
