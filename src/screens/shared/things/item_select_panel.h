#pragma once
// The picker of one thing out of the bag. One call shows it and brings the answer:
//   ItemSelectPanel::modeEquipMakeMaterial(on<&EquipMakerPanel::place>(this, slot));
// `picked` comes with a choice only.
#include "screens/shared/places/page_panel.h"

class ItemVo;
struct ItemSelectPanelUI;

class ItemSelectPanel : public PagePanel {
 public:
  using Items = std::vector<Ref<ItemVo>>;
  using Picked = Callback<const Ref<ItemVo>&>;
  static auto getIns() { return Singleton::getInstanceOrCreate<ItemSelectPanel>(); }

  // Asks back before it ends. `ended` comes in any case, after `picked`.
  static void modeMonsterGift(const Picked& picked, const Callback<>& ended);
  static void modeEquipMakeMaterial(const Picked& picked);
  static void modeEquipInstall(int part, const Picked& picked);  // null: wear none
  // For the forge, in the order given. With `alertUseEquip`, what a monster wears is refused.
  static void modeArray(const Items& items, bool alertUseEquip, const Picked& picked);

 private:
  void created() override;
  void init() override;
  void reset() override;
  void closeHandler() override;
  enum Mode { MODE_MON_GIFT, MODE_ALCHEMY_MATERIAL, MODE_EQUIP_INSTALL, MODE_ARRAY };
  struct Request {
    Mode mode = MODE_ARRAY;
    Picked picked = {};
    Callback<> ended = {};
    bool alertUseEquip = false;
  };
  void open(Request request, const std::string& title, const Items& items);
  void cellTapped();
  void equipInstallSelectHandler();
  void hideEquipTip();
  void selectHandler();
  void updateSort();
  void complete(const Ref<ItemVo>& item);
  Ref<ItemSelectPanelUI> ui_;
  Request request_;
};
