#pragma once
// Shows the equipment that alchemy has made. It is already in the bag.
#include "ui/popups/trel_pop_panel.h"

class EquipVo;
struct EquipMakerCompleteUI;

class EquipMakerCompletePanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<EquipMakerCompletePanel>(); }
  static void show(const Ref<EquipVo>& equip, const Callback<>& closed);

 private:
  void created() override;
  void init() override;
  Ref<EquipMakerCompleteUI> ui_;
  Ref<EquipVo> equip_;
};
