#pragma once
// A monster in a ranch room. It has a small plate with its level and name, and asks for a gift from time to time.
#include "monsters/farm/ground_mon.h"
#include "ui/controls/ui_component.h"

class Clip;
class VuBar;
class VuBitTextField;

struct GroundMonInfoUI : UIComponent {
  GroundMonInfoUI() : UIComponent("ui.StoreMonInfoUIYellow") {}
  Ref<VuBitTextField> text_level, text_name;
  Ref<VuBar> bar_exp;
  Ref<Clip> mc_shooter;
  Ref<Node> mc_inteam, mc_entangle;
  FIELDS_IN_CPP
  void onSkinComplete() override;
  void show(const MonsterVo& mon);
};

class StoreGroundMon : public GroundMon {
 public:
  static inline bool showInfo = true;  // whether the plates are visible

  StoreGroundMon(Ref<MonsterVo> monster, GroundArea& area);
  Ref<GroundMonInfoUI> ui = make<GroundMonInfoUI>();

  void updateUI() { ui->show(*vo); }
  void updateInfo();
  void onBuildMovComplete() override;
  void step() override;
  void pause() override;
  void dispose() override;

 protected:
  void created() override;

 private:
  void updateUIPosition();
  void changeHandler(const Ref<MonsterVo>& mon);
  void teamChanged(int64_t id);
  void monsterSkinChangeHandler(const Ref<MonsterVo>& mon);
  Jumper faceJump_{300};
};
