#pragma once
// Lets the player draw eggs from an egg machine. A draw is paid with tickets first, and with gold or gems when the
// tickets are used up. The panel closes after showing the eggs.
//   GachaPanel::popInGacha("sc_city1", on<&MarketPanel::drawn>(this));
#include "screens/gacha/gacha_panel_ui.h"
#include "ui/popups/trel_pop_panel.h"

class EggVo;
class GachaShow;

class GachaPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<GachaPanel>(); }
  static void popInGacha(const std::string& id, const Callback<>& closed = {});

  Ref<GachaPanelUI> ui = make<GachaPanelUI>();
  void startUp(const Ref<GachaVo>& machine);
  void init() override;

 private:
  void created() override;
  void closeHandler() override;
  bool forGold() const;
  int price() const;       // the price of one egg
  int affordable() const;  // the largest number of eggs in one draw
  void numChangeHandler();
  void maxNumHandler();
  void startBuyHandler();
  void drawRefused();
  void buyOverHandler(const std::vector<Ref<EggVo>>& eggs);
  void revealOver();
  void busy(bool on);

  Ref<GachaVo> cur_;
  int ticketNum_ = 0;
  std::vector<Ref<EggVo>> eggs_;
  Ref<GachaShow> gachaShow_;
};
