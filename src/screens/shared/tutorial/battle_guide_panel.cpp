/*
 * Shows the battle pages as frames of one clip and turns them by taps. After the last page a
 * dialog offers to start the battle or to go back to the first page. finish() closes the panel and
 * then calls the callback that the opener passed.
 */
#include "screens/shared/tutorial/battle_guide_panel.h"

#include "battle/screen/battle_panel.h"
#include "framework/device/mobi_event.h"
#include "framework/frames/ff.h"
#include "game/model/game_sound.h"
#include "runtime/display/clip.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

// Runs during static initialization, so showBattleGuide can open the panel without its caller
// including this class.
static const bool showBattleGuideHooked = showBattleGuide.shownBy(
    [](const std::string& step, const Callback<>& done) { make<BattleGuidePanel>(step, done)->popIn(); });

BattleGuidePanel::BattleGuidePanel(std::string step, Callback<> onComplete)
    : TRELPopPanel(0.2, 0.2), step_(std::move(step)), onComplete_(std::move(onComplete)) {}

void BattleGuidePanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  // Step "2" gives "ui.BattleGuide2PanelUI"; the empty step gives "ui.BattleGuidePanelUI".
  auto book = FF::getMC("ui.BattleGuide" + step_ + "PanelUI");
  addChild(book);
  mc_mov_ = std::dynamic_pointer_cast<Clip>(book->childByName("mc_mov"));
  addEventListener(MobiEvent::CLICK(), on<&BattleGuidePanel::turnPage>(this));
}

void BattleGuidePanel::init() {
  whileShown(PopCenter::getIns()->mask(), MobiEvent::CLICK(), on<&BattleGuidePanel::turnPage>(this));
}

void BattleGuidePanel::turnPage() {
  // Ignores taps while the dialog lies on top, so that it isn't opened twice.
  if (PopCenter::getIns()->topPanel().get() != this) return;
  // Frames count from 1: with four pages, three taps reach the last one and the fourth opens the
  // dialog.
  if (mc_mov_->currentFrame() < mc_mov_->totalFrames()) {
    mc_mov_->nextFrame();
    SoundCenter::getIns()->play(GameSound::effect_clickFen);
    return;
  }
  // The green button continues, as in all dialogs, so it means "no" here.
  Alert::yesno(lang("提示"), lang("是否需要再看一次战斗教学呢？"), on<&BattleGuidePanel::finish>(this),
               on(this, [this] { mc_mov_->gotoAndStop(1); }), lang("开打！"), lang("再看一次"));
}

void BattleGuidePanel::finish() {
  showOut();
  std::exchange(onComplete_, {})();
}
