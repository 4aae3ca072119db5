/*
 * Plays the result of a battle and then waits for a tap. win() or lose() starts a movie, whose
 * fade-in ends in enableContinue(); until then tapped() ignores taps and the back button. After a
 * win, the counters run up and, outside PVE and boss battles, the monster cards flash up one after
 * another. The accepted tap shows the remaining rewards or checks for a level-up, then calls
 * `onComplete`. The panel doesn't close itself; the owner does that in `onComplete`.
 */
#include "battle/screen/battle_over_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_driver.h"
#include "framework/drivers/scope.h"
#include "framework/effects/number_effects.h"
#include "framework/effects/tween_effects.h"
#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "game/centers/adventure/effect_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/battle/battle_vo.h"
#include "game/model/game_sound.h"
#include "game/model/master.h"
#include "game/rules/growth.h"
#include "monsters/mon_card_small_ui.h"
#include "runtime/display/clip.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_data_list.h"
#include "ui/popups/pop_center.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

namespace {
constexpr int CARD_GAP = 150, COUNT_TIME = 1000;  // both in ms
constexpr Point CARD_MIDDLE{45, 45};

class MonExpListItem : public VuListItem {
 public:
  Ref<MonCardSmallUI> ui_card;
  Ref<VuBitTextField> text_exp;
  FIELDS(VuListItem, ui_card, text_exp)

  void onData(const Value& entry) override {
    gain_ = entry.as<ExpRewardVo>();
    ui_card->onData(gain_->vo, false);
    // The monster already has its new level when the panel opens, so the card is set back to the
    // old one. flashed() switches to the new level.
    ui_card->showLevel(gain_->oldLevel);
    // Stays hidden until showCard() reaches this cell and calls showFlash().
    ui_card->visible = text_exp->visible = false;
    text_exp->scaleMode = true;
    // A gain of 120 reads "+120EXP"; a gain of zero or less reads "MAX".
    text_exp->text(gain_->addExp > 0 ? "+" + std::to_string(gain_->addExp) + "EXP" : "MAX");
  }

  void showFlash() {
    auto flash = FF::getBS("mov.ItemFlash", false);
    flash->moveTo(CARD_MIDDLE.x, CARD_MIDDLE.y);
    addChild(flash);
    ui_card->visible = text_exp->visible = true;
    // With `.from`, a tween starts at the given value and ends at the present one. So the card
    // fades in, while the flash below fades out.
    tween(ui_card, 0.2, {To::alpha(0)}, {.from = true});
    raiseText();
    tween(flash, 0.5, {To::alpha(0)}, {.ease = Ease::backIn, .onComplete = on<&MonExpListItem::flashed>(this, flash)});
  }

 private:
  // The text starts 40 lower and rises to its present place. The place is read at the call, so an
  // earlier rise must have ended: the first takes 0.4 s, and flashed() calls again after 0.5 s.
  void raiseText() { tween(text_exp, 0.4, {To::alpha(0), To::y(text_exp->y + 40)}, {.from = true}); }

  void flashed(const Ref<BitSprite>& flash) {
    flash->dispose();
    // Without a new level the cell is finished. Otherwise the same text rises a second time with
    // the level-up message.
    if (!gain_->levelUp()) return;
    SoundCenter::getIns()->play(GameSound::effect_monLevelUp);
    text_exp->text(lang("等级提升"));
    Point middle = ui_card->toStage(CARD_MIDDLE);
    EffectCenter::open_effect(middle.x, middle.y, 1.4);
    raiseText();
    make<FlashEffect>(400)->startEffect(refTo(this));
    ui_card->showLevel(gain_->newLevel);
  }

  Ref<ExpRewardVo> gain_;
};

void appear(const Ref<Node>& node) {
  node->visible = true;
  tween(node, 1, {To::alpha(0)}, {.from = true});
}

// True if the bag contains a stone for the element of any of the keeper's monsters.
bool hasPotentialStone() {
  return std::ranges::any_of(Master->monsters, [](auto& mon) {
    return BagCenter::getIns()->getNum(RaisePotential::stone(mon->element())) > 0;
  });
}

bool isCounted(const Ref<Object>& entry) {  // true if the panel's counters show this reward
  // The cast gives null for an entry of another type. Such an entry isn't counted and stays in the
  // reward list.
  auto line = std::dynamic_pointer_cast<RewardShowVo>(entry);
  return line && (line->rewardType == RewardType::EXP || line->rewardType == RewardType::MONEY);
}
}  // namespace

struct BattleOverRewardUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_money, text_exp;
  FIELDS(UIComponent, text_money, text_exp)
};

struct BattleOverPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Clip> mc_win, mc_lose, mc_continue, mc_cake;
  Ref<BattleOverRewardUI> ui_reward;
  Ref<VuDataList> list_mon;
  Ref<TextField> text_bossPoint;
  FIELDS(UIComponent, mc_win, mc_lose, mc_continue, mc_cake, ui_reward, list_mon, text_bossPoint)

  void onSkinComplete() override {
    list_mon->itemClass<MonExpListItem>();
    // Keeps both movies from running while hidden. playIn() starts the chosen one at frame 1.
    mc_win->stop();
    mc_lose->stop();
    mc_win->visible = mc_lose->visible = mc_continue->visible = mc_cake->visible = false;
    ui_reward->visible = list_mon->visible = text_bossPoint->visible = false;
  }
};

void BattleOverPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addChild(ui_ = make<BattleOverPanelUI>("ui.BattleOverPanelUI"));
}

void BattleOverPanel::init() { dim(0); }

void BattleOverPanel::playIn(const Ref<Clip>& movie) {
  movie->visible = true;
  movie->gotoAndPlay(1);
  tween(movie, 1, {To::alpha(0)}, {.from = true, .onComplete = on<&BattleOverPanel::enableContinue>(this)});
}

void BattleOverPanel::win(const BattleVo& battle, const std::string& bossMessage) {
  playIn(ui_->mc_win);
  // Shows the cake. Frame 1 is empty, so that older programs, which don't set the frame, show no cake.
  ui_->mc_cake->gotoAndStop(2);
  // In this mode the movie and the cake are all that appears; neither the counters nor the monster
  // list is filled.
  if (battle.battleMode == BattleModeType::PVE) return appear(ui_->mc_cake);
  appear(ui_->ui_reward);
  make<JumpToNumEffect>(COUNT_TIME, battle.reward->money)->startEffect(ui_->ui_reward->text_money);
  make<JumpToNumEffect>(COUNT_TIME, battle.reward->exp)->startEffect(ui_->ui_reward->text_exp);

  // A boss battle shows its message, one second late, in place of the monster list, so
  // `expRewards` isn't used.
  if (battle.battleMode == BattleModeType::BOSS) {
    auto& text = ui_->text_bossPoint;
    text->htmlText(bossMessage);
    text->visible = true;
    tween(text, 0.5, {To::alpha(0), To::y(text->y - 50)}, {.delay = 1, .from = true});
    return;
  }
  ui_->list_mon->visible = true;
  ui_->list_mon->setDatas(listOf(expRewards));
  ui_->list_mon->autoCenterItems(630, 95, 7, 90, 100, 0, false);
  showCard(0);
}

// Starts one card and schedules the next 150 ms later, so card 3 starts after 450 ms. A flash
// lasts 500 ms, so neighbouring cards overlap. The chain ends behind the last cell or at the first
// hidden one.
void BattleOverPanel::showCard(size_t index) {
  auto& cells = ui_->list_mon->itemArray();
  if (index >= cells.size() || !cells[index]->visible) return;
  static_cast<MonExpListItem&>(*cells[index]).showFlash();
  scope().after(CARD_GAP, on<&BattleOverPanel::showCard>(this, index + 1));
}

void BattleOverPanel::lose(const BattleVo& battle) {
  auto advise = [this](const char* line, int frame) {
    // A skin without this clip is accepted: the cast gives null and the advice is left out.
    if (auto clip = std::dynamic_pointer_cast<Clip>(ui_->mc_lose->childByName(line))) clip->gotoAndStop(frame);
  };
  playIn(ui_->mc_lose);
  // A target to destroy comes before one to protect: with 2 to destroy and 1 to protect, frame 2
  // is shown. Frame 1 is for battles with neither.
  advise("mc_target", battle.destroyMaxNum > 0 ? 2 : battle.protectMaxNum > 0 ? 3 : 1);
  advise("mc_growth", hasPotentialStone() ? 2 : 1);
}

// Listens in the capture phase. So a tap that closes a popup above this panel still finds that popup on top, and
// doesn't close this panel too.
void BattleOverPanel::enableContinue() {
  ui_->mc_continue->visible = true;
  tween(ui_->mc_continue, 0.3, {To::alpha(0)}, {.from = true});
  StageDriver::stage()->addEventListener(MobiEvent::CLICK(), on<&BattleOverPanel::tapped>(this), true);
  closeOnBack();
}

void BattleOverPanel::tapped() {
  // The visible sign is also the lock: it's cleared below, so a second tap or back press ends
  // here. A tap meant for a popup above this panel is ignored too.
  if (!ui_->mc_continue->visible || PopCenter::getIns()->topPanel().get() != this) return;
  StageDriver::stage()->removeEventListener(MobiEvent::CLICK(), on<&BattleOverPanel::tapped>(this), true);
  ui_->mc_continue->visible = false;
  // Experience and money have their own counters, so the reward popup leaves them out.
  std::erase_if(reward, isCounted);
  // Empties `onComplete` before calling it, so it can't run twice, and a new callback set during
  // the call isn't lost.
  Callback<> done = on(this, [this] { std::exchange(onComplete, {})(); });
  // An empty list skips the reward popup and goes straight to the level-up check. `done` is handed
  // on in both cases.
  reward.empty() ? MasterCenter::getIns()->autoCheckLevelUp(true, done) : showRewards(reward, true, done);
}
