#pragma once
// The alchemy workshop behind the market: four materials go into a stove, and when their time is up a piece of
// equipment comes out. It shows one stove at a time; every change goes through AlchemyCenter and shows at its reply.
#include "screens/shared/places/venue_panel.h"

class AlchemyStackVo;
class EquipVo;
class ItemVo;
struct EquipMakerPanelUI;

class EquipMakerPanel : public VenuePanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<EquipMakerPanel>(); }

 private:
  void created() override;
  void init() override;
  void goBack() override;
  enum State { IDLE, RUNNING, FINISHED };
  static State stateOf(const AlchemyStackVo& stack);
  void slideIn();
  void tidyUp();
  void update();
  void updateTip();
  void secondPassed();
  const Value& formula() const;  // cost and time of what is placed

  void chooseStack();
  void pickMaterial(size_t place);
  void putMaterial(size_t place, const Ref<ItemVo>& item);
  void start();
  void chooseSpeedUp();
  void speedUp(int count);
  void collect();
  void collected(const Ref<EquipVo>& equip);
  void beginAnew();
  void askForStack();
  void buyStack();
  void stackBought();

  Ref<EquipMakerPanelUI> ui_;
  Ref<AlchemyStackVo> curSelectStack_;  // outlasts a showing
  State shown_ = IDLE;                  // of that one, at the last update()
  std::vector<Ref<Tween>> slides_;
  double slateY_ = 0, shelfY_ = 0;  // as drawn
};
