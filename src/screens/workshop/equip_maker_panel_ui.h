#pragma once
// The skin of the alchemy workshop, with the cabinet for the materials, the cauldron, the row of stoves and the
// controls below them.
#include "screens/shared/things/thing_view.h"
#include "ui/controls/vu_light_button.h"

class AlchemyStackVo;
class Clip;
class ItemVo;
class VuBar;
class VuDataList;

struct AlchemyMaterialItemUI : UIComponent, ThingView {  // one place of the cabinet
  FIELDS_IN_CPP

  Ref<Node> mc_none;  // shows what can be placed here, while the place is empty
  Ref<ItemVo> item;   // null: the place is empty
  void onItem(const Ref<ItemVo>& placed);
  void onSkinComplete() override { fitView(); }
};

struct EquipMakerLeftUI : UIComponent {
  Ref<TextField> text_cost;
  FIELDS_IN_CPP

  std::vector<Ref<AlchemyMaterialItemUI>> places;
  std::vector<Ref<ItemVo>> getItems() const;  // the items in the filled places
  std::vector<int> getTypes() const;
  bool full() const { return getItems().size() == places.size(); }

  // Places an item, or null to empty the place. Updates ItemVo::usingNum in the bag, so that the picker doesn't offer a
  // piece twice.
  void put(size_t place, const Ref<ItemVo>& item);
  // Shows the materials that are being processed, which aren't in the bag any more. If `types` is empty, clears all
  // places. Also resets ItemVo::usingNum.
  void onTypes(const std::vector<int>& types);
  void onSkinComplete() override;
};

class EquipMakerStackListUI : public UIComponent {
 public:
  Ref<VuDataList> list_stack;
  Ref<VuLightButton> btn_add;
  FIELDS_IN_CPP

  void show(const std::vector<Ref<AlchemyStackVo>>& stacks, const Ref<AlchemyStackVo>& current);
  void onSkinComplete() override;

 private:
  double addX_ = 0;  // position in the drawing, beside the first stove
};

struct EquipMakerControllerUI : UIComponent {
  Ref<VuBar> bar_process;
  Ref<VuLightButton> btn_speed, btn_start;
  Ref<TextField> text_time;
  FIELDS_IN_CPP

  void modeNormal(bool startable, int needTime);
  void modeing(const AlchemyStackVo& stack);
  void modeComplete();
};

struct EquipMakerTipsUI : UIComponent {
  Ref<TextField> text_tips;
  FIELDS_IN_CPP
};

struct EquipMakerPanelUI : UIComponent {
  EquipMakerPanelUI() : UIComponent("ui.EquipMakerPanelUI") {}
  Ref<VuLightButton> btn_close;
  Ref<EquipMakerLeftUI> ui_left;
  Ref<EquipMakerControllerUI> ui_controller;
  Ref<EquipMakerStackListUI> ui_stackList;
  Ref<EquipMakerTipsUI> ui_tips;
  Ref<Clip> mc_npc;  // the alchemist, with one frame per town
  Ref<Clip> mc_mov;  // the cauldron
  FIELDS_IN_CPP

  void modeNormal();
  void modeWaiting();
  void modeComplete();
};
