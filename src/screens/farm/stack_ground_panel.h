#pragma once
// The hatchery, where eggs become monsters. Its slots answer taps themselves; its bar fills all of them, and collects
// or sends away who has grown up.
#include "screens/shared/next_tap.h"
#include "screens/shared/places/hub_panel.h"

class EggVo;
class StackGround;
struct StackGroundPanelUI;

class StackGroundPanel : public HubPanel {
 public:
  static Ref<StackGroundPanel> getIns() { return Singleton::getInstanceOrCreate<StackGroundPanel>(); }
  static Ref<StackGround> ground();

  void guide();  // popups over it call this when a step of the tutorial may have become its own
  void addMoneyShow(double x, double y, int num = -1);  // a coin flies from there to the top bar, the num-th of a row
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
