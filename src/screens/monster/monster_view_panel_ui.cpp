/*
 * Prepares the skin of the monster screen and plays its short animations. onSkinComplete() groups
 * the fields into `stats`, which the panel and the rank animation use by index. showGrowUp()
 * queues the reveal of the ranks in one sequence, and endShows() can end it at any time. The small
 * menu opens with a movement of its two buttons and waits for one tap.
 */
#include "screens/monster/monster_view_panel_ui.h"

#include "framework/effects/tween_effects.h"
#include "game/centers/adventure/effect_center.h"
#include "game/model/game_sound.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/monster/equip_list_ui.h"
#include "screens/monster/monster_view_skill_ui.h"
#include "screens/shared/monsters/mon_card_big_view_ui.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/hints/tip_center.h"
#include "ui/texts/lang.h"

FIELDS_OF(MonsterViewCmenuUI, UIComponent, btn_sell, btn_move)
FIELDS_OF(MonsterViewPanelUI, UIComponent, btn_close, btn_feed, btn_gift, btn_sell, btn_get, btn_spd, btn_control,
          btn_lock, btn_lib, btn_skin, btn_jxh, btn_potential, btn_entangle, text_name, text_level, text_tplevel,
          text_tpexp, text_mode, text_timeOrExp, text_fhtime, text_zdl, text_feel, text_gifttime, text_potentialLevel,
          text_entangleLevel, text_hp, text_atk, text_def, text_dex, text_ghp, text_gatk, text_gdef, text_gdex,
          mc_rankhp, mc_rankatk, mc_rankdef, mc_rankdex, mc_yn, mc_inteam, mc_feel, mc_giftTimeBg, mc_potential,
          mc_entangle, mc_shooter, bar_bar, ui_cmenu, mc_skill1, mc_skill2, ui_card, ui_equip)

void MonsterViewCmenuUI::show(const Callback<>& gone) {
  constexpr double TIME = 0.2;
  visible = true;
  alpha = 0;
  // Both buttons start close together and spread out: one rises from 30 to 0, the other sinks from
  // 64 to 94. Setting the start again each time lets the menu be reopened.
  btn_move->y = 30;
  btn_sell->y = 64;
  tween(refTo(this), TIME, {To::alpha(1)});
  tween(btn_move, TIME, {To::y(0)}, {.ease = Ease::backOut});
  tween(btn_sell, TIME, {To::y(94)}, {.ease = Ease::backOut});
  nextTap_->await(on(this, [this, gone] {
    // Hides the menu before `gone` runs, so the callback finds it closed.
    hide();
    gone();
  }));
}

void MonsterViewCmenuUI::hide() {
  visible = false;
  // Stops waiting for the tap. Otherwise a menu hidden by the panel would still call `gone` at a
  // later tap.
  nextTap_->cancel();
}

void MonsterViewPanelUI::onSkinComplete() {
  auto explain = [](const Ref<Node>& node, const std::string& text) {
    node->takesTaps = true;
    TipCenter::registTextTip(node, text, TipDirectionType::MOBI_UP4);
  };
  // The rows must follow the order of the enum Stat, which is also that of GROWTH_ATTRIBUTES,
  // because the panel fills both with the same index.
  stats = {{{text_hp, text_ghp, mc_rankhp},
            {text_atk, text_gatk, mc_rankatk},
            {text_def, text_gdef, mc_rankdef},
            {text_dex, text_gdex, mc_rankdex}}};
  for (auto& stat : stats) stat.rank->stop();
  explain(text_hp, lang("增加生命值上限。"));
  explain(text_atk, lang("增加普通攻击与技能的伤害。"));
  explain(text_def, lang("减少来自外部的伤害。"));
  explain(text_dex, lang("影响攻守平衡与少量的暴击和攻速。"));
  explain(text_tplevel, lang("每1级突破等级提供1级额外的等级加成，并提升1个技能的等级。"));
  explain(text_tpexp, lang("突破经验值满时，可以提升突破等级。"));
  // These labels are drawn over buttons, so they must let taps through.
  for (auto& label : std::initializer_list<Ref<Node>>{text_feel, text_gifttime, mc_giftTimeBg, text_potentialLevel,
                                                      mc_potential, text_entangleLevel, mc_entangle})
    label->takesTaps = false;
  text_name->scaleMode = true;
  text_name->tappable(true);
  text_name->text_text->tappable(true);
  btn_close->sound_click = GameSound::effect_click_close1;
}

// Hides all four ranks at once, then reveals one every 0.25 seconds. With the pause of 0.5 at the
// end, `done` is called after about 1.5 seconds. An earlier sequence is ended first, so that two
// don't run on the same ranks.
void MonsterViewPanelUI::showGrowUp(const Callback<>& done) {
  constexpr double QUIET = 0.5;
  endShows();
  ranks_ = make<Sequence>();
  for (auto stat : {HP, ATK, DEF, DEX}) {
    stats[stat].rank->visible = false;
    ranks_->call(on<&MonsterViewPanelUI::revealRank>(this, stat)).wait(0.25);
  }
  ranks_->wait(QUIET).call(done).start();
}

void MonsterViewPanelUI::revealRank(Stat stat) {
  stats[stat].rank->visible = true;
  // Runs from the bright state back to the normal one, and ends just as the next rank appears.
  tween(stats[stat].rank, 0.25, {To::exposure(2)}, {.from = true});
}

void MonsterViewPanelUI::endShows() {
  // Ranks that weren't revealed yet stay hidden until the panel's showInfo() makes them visible
  // again.
  if (ranks_) ranks_->kill();
}

void MonsterViewPanelUI::showEntangle() {
  make<FlashEffect>(1200)->startEffect(btn_entangle);
  Point middle = btn_entangle->toStage({});
  EffectCenter::open_effect(int(middle.x), int(middle.y));
}
