#pragma once
// Eggs that are offered for a short time. The player may draw a few baskets for free, look through them, and buy one of
// them with a ticket.
//   make<TimeEggPanel>()->popIn();
#include "ui/popups/trel_pop_panel.h"

class GachaShow;
struct TimeEggPanelUI;

class TimeEggPanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void countDown();
  void updatePage();
  void showNewest();
  void turn(int by);
  void draw();
  void drawn(const Value& basket);
  void revealOver();
  void askToBuy();
  void buy();
  void offerTicket();
  Ref<TimeEggPanelUI> ui_;
  Ref<GachaShow> showpanel_;
  int curPage_ = -1;
};
