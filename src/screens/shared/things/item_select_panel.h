#pragma once
// The picker for one thing from the bag. One call opens it and passes the player's choice to a callback:
//   ItemSelectPanel::modeEquipMakeMaterial(on<&EquipMakerPanel::place>(this, slot));
// `picked` is called only if the player chooses.
#include "screens/shared/places/page_panel.h"

class ItemVo;
struct ItemSelectPanelUI;

class ItemSelectPanel : public PagePanel {
 public:
  using Items = std::vector<Ref<ItemVo>>;
  using Picked = Callback<const Ref<ItemVo>&>;
  static auto getIns() { return Singleton::getInstanceOrCreate<ItemSelectPanel>(); }

  // The player has to confirm the gift. `ended` is called in any case, after `picked`.
  static void modeMonsterGift(const Picked& picked, const Callback<>& ended);
  static void modeEquipMakeMaterial(const Picked& picked);
  // Picks equipment for this part of a monster. If the player takes the equipment off, `picked` is called with null.
  static void modeEquipInstall(int part, const Picked& picked);
  // For the forge. Shows the items in the given order. With `alertUseEquip`, equipment that a monster wears is refused.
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
