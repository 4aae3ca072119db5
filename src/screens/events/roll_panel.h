#pragma once
// The wheel of fortune. The server chooses the prize at random, and then the arrow turns to it.
//   make<RollPanel>("sunflower")->popIn();
#include "screens/events/roll_vo.h"
#include "ui/popups/trel_pop_panel.h"

class RewardResultVo;
struct RollPanelUI;

class RollPanel : public TRELPopPanel {
 public:
  explicit RollPanel(const std::string& type = "") {  // if `type` is empty, the last wheel is shown again
    if (!type.empty()) cur.id = type;
  }
  static inline RollVo cur{""};

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void update();
  void roll();
  void drawn(const Ref<RewardResultVo>& reward);
  void stopped(size_t slot);
  void reveal();
  void rest();
  Ref<RollPanelUI> ui_;
  Ref<RewardResultVo> reward_;
  bool spinning_ = false;  // true from the request for a spin until its reward has been shown
};
