#pragma once
// The hatchery, where eggs become monsters. Its slots handle taps themselves. The bar has buttons to fill all slots,
// and to collect or send away the grown monsters.
#include "screens/shared/next_tap.h"
#include "screens/shared/places/hub_panel.h"

class EggVo;
class StackGround;
struct StackGroundPanelUI;

class StackGroundPanel : public HubPanel {
 public:
  static Ref<StackGroundPanel> getIns() { return Singleton::getInstanceOrCreate<StackGroundPanel>(); }
  static Ref<StackGround> ground();

  void guide();  // popups over the panel call it when one of its tutorial steps may have become current
  // Lets a coin fly from this point to the top bar. `num` is its index in a series of coins; negative: a single coin.
  void addMoneyShow(double x, double y, int num = -1);
  void init() override;
  void reset() override;

 private:
  void created() override;
  void activity();
  void showFillMenu();
  void closeMenuHandler();
  bool beginFill();
  void fill(int order);
  void selectEgg();
  void fillWith(const Ref<EggVo>& egg);
  void collect();
  void autoSellHandler();
  void soldHandler(Event& event);
  void toRanch();

  Ref<StackGroundPanelUI> ui_;
  Ref<NextTap> nextTap_ = make<NextTap>();
  Weak<StackGround> shown_;
};
