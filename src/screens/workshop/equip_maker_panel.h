#pragma once
// The alchemy workshop behind the market. The player puts four materials into a stove, which turns them into a piece of
// equipment after some time. The panel shows one stove at a time. All changes go through AlchemyCenter, and are
// displayed after the server's reply.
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
  void returnMaterials();
  void update();
  void updateTip();
  void secondPassed();
  const Value& formula() const;  // cost and time of the placed materials

  void chooseStack();
  void pickMaterial(size_t place);
  void putMaterial(size_t place, const Ref<ItemVo>& item);
  void start();
  void chooseSpeedUp();
  void speedUp(int count);
  void collect();
  void collected(const Ref<EquipVo>& equip);
  void clearPlaces();
  void askForStack();
  void buyStack();
  void stackBought();

  Ref<EquipMakerPanelUI> ui_;
  Ref<AlchemyStackVo> curSelectStack_;  // kept for the next showing
  State shown_ = IDLE;                  // the state of curSelectStack_ at the last update()
  std::vector<Ref<Tween>> slides_;
  double slateY_ = 0, shelfY_ = 0;  // positions in the drawing
};
