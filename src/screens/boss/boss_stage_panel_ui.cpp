/*
 * Puts the values of a BossVo on the three skins of the boss screen. BossStagePanel passes the
 * record in each time, so the skins keep no copy of it. A full update() of the top or bottom skin
 * runs its secondUpdate() as well, which the panel also calls alone for whatever changes with
 * time. In the center, hits are drawn on a layer of their own, and the current frame of mc_dust
 * doubles as the state that inDust() reads.
 */
#include "screens/boss/boss_stage_panel_ui.h"

#include <algorithm>

#include "battle/field/floating_numbers.h"
#include "framework/effects/shake_effect.h"
#include "framework/effects/tween_effects.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/maths/random.h"
#include "game/model/boss_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/game_sound.h"
#include "game/model/monster_element.h"
#include "runtime/text/text_field.h"
#include "screens/shared/countdown.h"
#include "screens/shared/things/item_card_ui.h"
#include "ui/controls/vu_img_container.h"
#include "ui/hints/tip_center.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

FIELDS_OF(BossStageTopPanelUI, UIComponent, text_name, text_leftTime, text_element, btn_help, btn_rank, btn_reward,
          mc_element, mc_elementBg)
FIELDS_OF(BossStageCenterPanelUI, UIComponent, text_hp, text_damage, text_process, mc_hpBoard, mc_hpBar, btn_reward,
          container_img, mc_dust, mc_lullaby, mc_lulled)
FIELDS_OF(BossStageBottom1PanelUI, UIComponent, btn_start, text_ti, text_leftNum, text_cd, card_needItem, mc_cd)

namespace {
// Size of the boss's picture in px. Hits are placed by shares of it, so they move along if it
// changes.
constexpr Point BOSS_PICTURE{390, 370};
constexpr int HIT_FLASH_MS = 300;
constexpr int SHAKE = 5;  // px

// Cuts off the fraction instead of rounding: 99.9 becomes "99". The 64-bit step leaves room for
// health beyond the range of int.
std::string whole(double number) { return std::to_string(int64_t(number)); }
}  // namespace

void BossStageTopPanelUI::update(const BossVo& boss) {
  text_name->text(boss.name);
  secondUpdate(boss);
  int element = boss.element();
  // One assignment shows or hides all three parts. Without an element the method ends here, and
  // the old text and tip stay behind in the hidden parts.
  if (!(mc_element->visible = mc_elementBg->visible = text_element->visible = element != MonsterElement::NONE)) return;
  mc_element->gotoAndStop(element);
  text_element->htmlText(MonsterElement::elementBossDes(element));
  TipCenter::registTextTip(mc_elementBg, MonsterElement::elementDesDic(element));
}

void BossStageTopPanelUI::secondUpdate(const BossVo& boss) {
  text_leftTime->text(boss.isOver() ? boss.overMsg() : countdownTo(boss.endTime));
}

// ---- the boss --------------------------------------------------------------------------------------------------

void BossStageCenterPanelUI::onSkinComplete() {
  container_img->setSize(BOSS_PICTURE.x, BOSS_PICTURE.y);
  // Added after the skin's own children, so hits appear above the boss. Taps have to pass through
  // this layer to reach btn_reward.
  addChild(hits_ = make<Container>());
  hits_->tappable(false);
  mc_dust->tappable(false);
  numbers_ = make<FloatingNumbers>(hits_, FloatingNumbers::JumpSize{.scale = 1, .critScale = 2.5, .drift = 75});
}

void BossStageCenterPanelUI::update(const BossVo& boss, bool flash) {
  // The panel calls update() after every hit, so the picture is loaded only when its address
  // differs from the last one.
  if (std::exchange(curImg_, boss.getImg()) != boss.getImg()) container_img->loadNetBitImg(curImg_);
  container_img->visible = !boss.isOver();
  btn_reward->visible = boss.isOver();
  btn_reward->usable(!boss.hasGetReward());
  text_damage->text(boss.pointMsg() + whole(boss.damage));

  int frame = boss.getShowMode() + 1;
  // Has to come before gotoAndStop(), after which the frames would be equal and no change could be
  // noticed.
  if (flash && frame != mc_hpBar->currentFrame()) make<FlashEffect>()->startEffect(refTo(this));
  mc_hpBar->gotoAndStop(frame);
  mc_hpBoard->gotoAndStop(frame);
  // If getShowHpScale() is 0.25, the bar gets 0.75 of its width and the text says 75%.
  mc_hpBar->scaleX = 1 - boss.getShowHpScale();
  text_process->text(whole(mc_hpBar->scaleX * 100) + "%");
  // showHp drops below 0 when the boss falls asleep, but the player sees 0.
  text_hp->text(whole(std::max(boss.showHp, 0.0)) + "/" + whole(boss.totalHp));
}

void BossStageCenterPanelUI::hitNumJump(const BossVo& boss, int hitpow, bool isCrit, bool isSelf) {
  make<FlashEffect>(HIT_FLASH_MS, 0xFF0000)->startEffect(container_img);
  make<ShakeEffect>(Random::integer(-SHAKE, SHAKE), Random::integer(-SHAKE, SHAKE))->startEffect(container_img);
  // Keeps hits away from the picture's edges. With 0.3 the hit lands 117 px from the left, and the
  // number gets direction -1 because it is in the left half.
  double across = Random::number(0.2, 0.8);
  Point at{container_img->x + BOSS_PICTURE.x * across, container_img->y + BOSS_PICTURE.y * 0.6};
  // The keeper's own hit is drawn at twice the size. If the boss has no hit effects, only the
  // number appears.
  if (auto effect = Random::element(boss.hitMovs().list()); !effect.none()) playHit(effect, at, isSelf ? 2 : 1);
  numbers_->hitNumJump(at, hitpow, across < 0.5 ? -1 : 1, isCrit);
}

// From frame 2 on inDust() is true, so showHit() doesn't start the lullaby early and
// startHandler() ignores taps.
void BossStageCenterPanelUI::hideInDust() { mc_dust->gotoAndPlay(2); }

// The clips start at frame 2, because their first frame is empty.
void BossStageCenterPanelUI::fallAsleep(bool byKeeper) {
  mc_lullaby->gotoAndPlay(2);
  if (byKeeper) mc_dust->gotoAndPlay("open"), mc_lulled->gotoAndPlay(2);
  SoundCenter::getIns()->play(GameSound::soundName("lullaby"));
}

// Returning mc_dust to frame 1 also ends inDust(). Otherwise the start button could stay deaf
// after the screen is opened again.
void BossStageCenterPanelUI::clearHits() {
  hits_->removeChildren();
  mc_dust->gotoAndStop(1);
  mc_lullaby->gotoAndStop(1);
  mc_lulled->gotoAndStop(1);
}

void BossStageCenterPanelUI::playHit(const Value& effect, Point at, double scale) {
  auto movie = Alert::showOnceBMC(effect["mov"].text(), at.x, at.y, effect["fps"].whole());
  movie->rotation = Random::integer(1, 360);
  movie->setScale(effect["scale"].num(1) * scale);
  // Being in hits_ lets clearHits() remove a clip that is still playing.
  hits_->addChild(movie);
  if (auto sound = effect["snd"].text(); !sound.empty()) SoundCenter::getIns()->play(GameSound::soundName(sound));
}

// ---- attempts --------------------------------------------------------------------------------------------------

void BossStageBottom1PanelUI::update(const BossVo& boss) {
  secondUpdate(boss);
  text_ti->text("×" + std::to_string(boss.costTi()));
  auto items = boss.battleCost()->getShowArray();
  card_needItem->modeNeed = true;
  // Shows just the first item of the cost. The card is hidden if there is none, and items[0] is
  // then not read.
  if ((card_needItem->visible = !items.empty())) card_needItem->onItemByType(items[0]->typeId, items[0]->num);
}

void BossStageBottom1PanelUI::secondUpdate(const BossVo& boss) {
  int left = boss.getLeftNum();
  btn_start->usable(left > 0);
  text_leftNum->text(lang("剩余次数：") + fraction(left, boss.maxNum()));
  // The countdown to the next attempt matters only below the maximum: it shows at 2 of 5, but not
  // at 5 of 5.
  mc_cd->visible = text_cd->visible = left < boss.maxNum();
  text_cd->text(Paster::secondFormat(boss.cdLeft(), "mm:ss"));
}
