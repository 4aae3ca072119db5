/*
 * Lets the player change three settings, and continue or give up a paused battle. open() stores
 * the battle and the resume callback, which wait in members until a button ends the popup. The
 * switches go through flip(), which changes the shared settings, saves them, applies them and
 * redraws the buttons. Continuing runs the callback, while giving up calls the battle's escape()
 * instead.
 */
#include "battle/screen/battle_pause_panel.h"

#include "battle/field/battle_ground.h"
#include "game/centers/session/game.h"
#include "game/model/game_sound.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/yes_no_panel.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

struct BattlePausePanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_escape, btn_continue, btn_bgm, btn_effect, btn_quickSkill, btn_close;
  FIELDS(UIComponent, btn_escape, btn_continue, btn_bgm, btn_effect, btn_quickSkill, btn_close)
};

void BattlePausePanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<BattlePausePanelUI>("ui.BattlePausePanelUI"));
  ui_->btn_bgm->sound_click = ui_->btn_effect->sound_click = GameSound::effect_click1;
  ui_->btn_bgm->onClick(on<&BattlePausePanel::flip>(this, &SettingVo::openBgm));
  ui_->btn_effect->onClick(on<&BattlePausePanel::flip>(this, &SettingVo::openEffect));
  ui_->btn_quickSkill->onClick(on<&BattlePausePanel::flip>(this, &SettingVo::quickSkill));
  ui_->btn_escape->onClick(on<&BattlePausePanel::askToEscape>(this));
  ui_->btn_continue->onClick(on<&BattlePausePanel::closeHandler>(this));
}

void BattlePausePanel::open(const Ref<BattleGround>& paused, const Callback<>& resume) {
  ground_ = paused;
  resume_ = resume;
  popIn();
}

void BattlePausePanel::init() {
  dim();
  closeOnBack();
  update();
}

void BattlePausePanel::update() {
  auto& setting = *Game::getIns()->setting;
  ui_->btn_bgm->selected(setting.openBgm);
  ui_->btn_effect->selected(setting.openEffect);
  ui_->btn_quickSkill->selected(setting.quickSkill);
}

// The listeners bind a pointer to the setting's field, so one method serves all three switches.
// Effects and quickSkill are applied whichever switch was pressed, which just repeats an unchanged
// value.
void BattlePausePanel::flip(bool SettingVo::*which) {
  auto& setting = *Game::getIns()->setting;
  setting.*which = !(setting.*which);
  Game::getIns()->saveSetting();
  if (which == &SettingVo::openBgm) SoundCenter::getIns()->setBgmEnable(setting.openBgm);
  SoundCenter::getIns()->setEffectEnable(setting.openEffect);
  // The popup holds the battle weakly. If the battle is gone, the setting is still saved.
  if (auto ground = ground_.lock()) ground->quickSkill = setting.quickSkill;
  update();
}

void BattlePausePanel::askToEscape() {
  Alert::yesno(lang("逃跑"), lang("逃跑将视作战斗失败，确认要逃走吗？"), on<&BattlePausePanel::escape>(this));
}

void BattlePausePanel::escape() {
  showOut();
  if (auto ground = ground_.lock()) ground->escape();
}

void BattlePausePanel::closeHandler() {
  showOut();
  // Empties the member before the callback runs, so the same callback can't run twice, and a new
  // one set during the call isn't wiped.
  std::exchange(resume_, {})();
}

void BattlePausePanel::closeAtBattleEnd() {
  if (!showing()) return;
  // The confirmation dialog opens above this popup, so it's looked for as the top panel. For
  // another kind of panel the cast gives null, and this popup alone closes.
  if (auto question = std::dynamic_pointer_cast<TRELYesNoPanel>(PopCenter::getIns()->topPanel())) question->showOut();
  showOut();
}
