/*
 * Fills the upper bar of a battle and plays its two death banners. updateByMon() shows the panel
 * of the selected unit's side and fills it completely; later HP changes go through
 * updateHpByMon(), which refreshes name, bar and number but not picture or level. Both choose the
 * panel through infoOf(), so a player unit uses `ui_info1` and a unit of another team `ui_info2`.
 */
#include "battle/screen/battle_ground_top_ui.h"

#include "battle/unit/battle_mon.h"
#include "game/model/monster_vo.h"
#include "monsters/mon_card_small_ui.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/texts/figures.h"

FIELDS_OF(BattleGroundMonInfoUI, UIComponent, text_name, text_hp, text_level, bar_hp, container_avatar, mc_board)
FIELDS_OF(BattleBossPointUI, UIComponent, text_bossPoint, text_pointName)
FIELDS_OF(BattleGroundTopUI, UIComponent, text_time, text_wait1, text_wait2, text_name1, text_name2, ui_bossPoint,
          ui_info1, ui_info2, mc_proKill, mc_desKill, btn_pause)

void BattleGroundMonInfoUI::onMon(const BattleMon& mon) {
  if (mon.team() == BattleTeamVo::PLAYER) mc_board->gotoAndStop(mon.vo->quality);
  text_name->scaleMode = text_hp->scaleMode = true;
  text_level->htmlText(levelLabel(mon.monVo->level));
  container_avatar->setSize(75, 75);
  container_avatar->loadNetBitImg(mon.vo->getImg("avatar"), true, true, 0);
  // Passes false for `glide`, so that the bar doesn't slide from the HP of the unit shown before.
  update(mon, false);
}

void BattleGroundMonInfoUI::update(const BattleMon& mon, bool glide) {
  // A hit may push HP below zero: -30 is shown as 0.
  int hp = std::max(mon.hp(), 0);
  text_name->text(mon.monVo->name);
  bar_hp->setValue(hp, mon.monVo->hpMax, 0, glide);
  text_hp->text(fraction(hp, mon.monVo->hpMax));
}

void BattleGroundTopUI::onSkinComplete() {
  tappable(false);
  text_name1->scaleMode = text_name2->scaleMode = true;
  ui_bossPoint->visible = mc_proKill->visible = mc_desKill->visible = false;
}

BattleGroundMonInfoUI& BattleGroundTopUI::infoOf(const BattleMon& mon) const {
  return *(mon.team() == BattleTeamVo::PLAYER ? ui_info1 : ui_info2);
}

void BattleGroundTopUI::updateByMon(const BattleMon* mon) {
  ui_info1->visible = ui_info2->visible = false;
  if (!mon) return;
  infoOf(*mon).visible = true;
  infoOf(*mon).onMon(*mon);
}

void BattleGroundTopUI::updateHpByMon(const BattleMon& mon) { infoOf(mon).update(mon); }
void BattleGroundTopUI::showProtectKill() { showBanner(mc_proKill, -87, -47, 2); }
void BattleGroundTopUI::showDestroyKill() { showBanner(mc_desKill, 441, 401, 1); }

void BattleGroundTopUI::showBanner(const Ref<Node>& banner, double fromX, double toX, double fade) {
  // Stops the tweens of an earlier showing. Otherwise its onComplete would hide the banner in the
  // middle of the new one.
  killTweensOf(banner.get());
  banner->visible = true;
  banner->x = fromX;
  // The banner starts as a plain white shape, and To::noColour() brings its own colours back while
  // it slides in.
  banner->colour(ColourTransform::tint(0xFFFFFF, 1));
  banner->alpha = 1;
  tween(banner, 2, {To::x(toX), To::noColour()},
        {.ease = Ease::expoOut, .onComplete = on(this, [shown = banner.get()] { shown->visible = false; })});
  tween(banner, fade, {To::alpha(0)}, {.ease = Ease::expoIn, .delay = 1});
}
