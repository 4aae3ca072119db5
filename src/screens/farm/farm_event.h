#pragma once
// Runs the event that waits on the farm, from the tap on its entry to its reward. The event is a story or a picture,
// perhaps followed by a mini-game. If the player declines, the event keeps waiting. If the event expires in the
// meantime, there is no reward.
#include "game/centers/keeper_center.h"
#include "screens/events/ran_event_img_panel.h"

class RewardResultVo;

class FarmEventImgPanel : public RanEventImgPanel {
 public:
  using RanEventImgPanel::markMiniGame;
};

class FarmEvent : public KeeperCenter {
 public:
  static Ref<FarmEvent> getIns() { return getInstanceOrCreate<FarmEvent>(); }
  void startEvent(const RandomEventVo& event, const Ref<TRELPopPanel>& curPanel);

 private:
  void changed();
  void stopListening();
  void finish(int miniGame);
  void finished(int miniGame, const Ref<RewardResultVo>& reward);
  void reveal(const Ref<RewardResultVo>& reward);
  Weak<FarmEventImgPanel> picture_;
  bool eventClose_ = false;
};
