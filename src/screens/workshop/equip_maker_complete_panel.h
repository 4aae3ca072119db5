#pragma once
// Shows what has come out of the cauldron; it is in the bag already.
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
