/*
 * Shows the result of a round and keeps the record. show() fills in the texts and starts the
 * counting effect, whose end calls counted(). That reveals the button and, if the old record is
 * beaten, saves the new one and animates it. The button closes the panel and reports to the
 * caller.
 */
#include "minigames/frame/minigame_over_panel.h"

#include "framework/effects/number_effects.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/adventure/mini_game_center.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_light_button.h"

struct MinigameOverPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_yes;
  Ref<VuBitTextField> text_score, text_record;
  Ref<Node> mc_gameover, mc_score, mc_newRecord;
  FIELDS(UIComponent, btn_yes, text_score, text_record, mc_gameover, mc_score, mc_newRecord)

  void showOpen() {
    tween(mc_gameover, 0.6, {To::y(-50).by(), To::alpha(0)}, {.from = true});
    tween(mc_score, 0.6, {To::y(-50).by(), To::alpha(0)}, {.delay = 0.2, .from = true});
  }

  void showNewRecord() {
    mc_newRecord->visible = true;
    tween(mc_newRecord, 0.5, {To::y(-40).by(), To::tint(0xffffff, 1), To::alpha(0)}, {.from = true});
    // The score sign fades out downwards while the record sign drops in from 40 px above.
    tween(mc_score, 0.5, {To::y(40).by(), To::alpha(0)});
    make<FlashEffect>(600)->startEffect(text_score);
  }
};

void MinigameOverPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addChild(ui_ = make<MinigameOverPanelUI>("ui.MinigamePanelUI"));
  ui_->btn_yes->onClick(on<&MinigameOverPanel::yesHandler>(this));
}

void MinigameOverPanel::show(int score, int gameType) {
  score_ = score;
  gameType_ = gameType;
  // Read before the round's score is saved, so counted() compares with the previous record.
  maxScore_ = MiniGameCenter::getIns()->getRecordScore(gameType);
  ui_->mc_newRecord->visible = ui_->btn_yes->visible = false;
  ui_->text_score->text("0");
  ui_->text_record->text(std::to_string(maxScore_));
  ui_->showOpen();
  count_ = make<JumpNumEffect>(score);
  count_->startEffect(ui_->text_score->text_text, on<&MinigameOverPanel::counted>(this));
}

void MinigameOverPanel::counted() {
  ui_->btn_yes->visible = true;
  tween(ui_->btn_yes, 1, {To::alpha(0)}, {.from = true});
  // A score equal to the record doesn't count as a new one.
  if (score_ <= maxScore_) return;
  MiniGameCenter::getIns()->saveLocalRecordScore(gameType_, score_);
  ui_->showNewRecord();
}

void MinigameOverPanel::yesHandler() {
  showOut();
  std::exchange(onComplete, {})();
}
