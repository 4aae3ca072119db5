/*
 * Puts the numbers of a match on the screen. The callers push each value in, and nothing here
 * reads the state of the match by itself. BrickGroundUI::prepare() sets the labels and the layout
 * once, and the update methods then follow each change.
 */
#include "minigames/brick/match/brick_ground_ui.h"

#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/caller.h"
#include "minigames/brick/brick_monster_vo.h"
#include "runtime/time/tween.h"

FIELDS_OF(MonInfoUI, UIComponent, text_name, bar_hp)
FIELDS_OF(BrickGroundUI, UIComponent, btn_back, btn_menu, bar_hp, text_hp, text_def, text_stage, text_p1skill,
          ui_moninfo, mc_hurt, mc_top, mc_bottom, mc_skill, mc_p1skill, rare(ui_info), rare(mc_p2skill),
          rare(text_p2skill))

void MonInfoUI::showHurt(const BrickMonsterVo& mon, int damage) {
  text_name->text(mon.des);
  // The bar is first set to the hit points before the hit, as it may still show another creature.
  // With 30 left after a damage of 10, it goes from 40 to 30. The sum is also right for a deadly
  // hit, because hp may be negative here: -7 + 10 gives 3.
  bar_hp->setValue(mon.hp + damage, mon.hpmax, 0, false);
  bar_hp->setValue(mon.hp, mon.hpmax);
  visible = true;
  // Drops the pending hide of an earlier hit, which would otherwise close the panel before its
  // second is over.
  Caller::stopCall(on<&MonInfoUI::hide>(this));
  Caller::delayCall(on<&MonInfoUI::hide>(this), 1000);
}

void BrickGroundUI::prepare(int stage, int heroType, int def) {
  constexpr double CLEAR = 960;  // distance between the shaded bands at the top and at the bottom
  text_stage->text("STAGE-" + std::to_string(stage));
  text_def->text(std::to_string(def));
  mc_skill->gotoAndStop(heroType);
  mc_p1skill->gotoAndStop(heroType);
  mc_top->y = StageLocator::stageTop();
  mc_bottom->y = StageLocator::stageBottom();
  // With a stage height of 1136, each band is (1136 - 960) / 2 = 88 px high.
  for (auto& band : {mc_top, mc_bottom}) band->height((StageDriver::fixStageHeight() - CLEAR) / 2);
  for (auto& unused : {ui_info, mc_p2skill, text_p2skill})
    if (unused) unused->visible = false;
  hideHurt();
}

void BrickGroundUI::updateInfo(int hp, int hpmax) {
  text_hp->text(std::to_string(hp));
  bar_hp->setValue(hp, hpmax);
}

void BrickGroundUI::updateCd(int cd) {
  bool ready = cd == 0;
  text_p1skill->text(std::to_string(cd));
  text_p1skill->visible = !ready;
  mc_p1skill->alpha = ready ? 1 : 0.5;
  mc_skill->alpha = ready ? 0.6 : 0.2;
}

void BrickGroundUI::onHurt() {
  constexpr double TOP = 900;
  mc_hurt->visible = true;
  mc_hurt->y = TOP;
  tween(mc_hurt, 0.5, {To::y(TOP + mc_hurt->height())},
        {.ease = Ease::linear, .onComplete = on<&BrickGroundUI::hideHurt>(this)});
}
