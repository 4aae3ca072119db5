/*
 * Draws one hatchery slot from its StackVo and turns touches on it into dialogs or events.
 * update() is the centre: broadcasts, init() and a tick each second call it, it derives the look
 * from the slot and its monster, and it rebuilds the picture when that look differs from
 * `curmode`. The tick also moves the time bar and schedules the egg's shaking. created() sets up
 * the parts that the other methods use, but the tick runs only between startOrResume() and
 * pause().
 */
#include "monsters/farm/stack_view.h"

#include "framework/drivers/caller.h"
#include "framework/drivers/second_driver.h"
#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "framework/maths/random.h"
#include "game/centers/farm/stack_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/egg_vo.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stack_vo.h"
#include "game/tables/named_rows.h"
#include "monsters/farm/farm_hooks.h"
#include "monsters/farm/ground_mon.h"
#include "monsters/motion.h"
#include "runtime/core/random_source.h"
#include "runtime/display/clip.h"
#include "ui/controls/gesturer.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"

namespace {
constexpr const char* VIP_PACK = "301"_pay;

// Returns the share of the egg's time that is left: 1 when it is laid, 0 when it can hatch, negative after that.
double shareLeft(const MonsterVo& egg) {
  // An egg with 900 of 3600 seconds left gives 0.25. The floor of -1 limits how hard a long
  // overdue egg shakes, and a length of 0 counts as ready to hatch.
  return egg.time_1() > 0 ? std::max(double(egg.timeToNextModeLeft()) / egg.time_1(), -1.0) : 0;
}
}  // namespace

FIELDS_OF(StackViewUI, UIComponent, mc_front, mc_empty, mc_child, mc_block, mc_finish, container_img, bar_time)

void StackViewUI::show(Look look) {
  mc_block->visible = look == BLOCK;
  mc_front->visible = look != BLOCK;
  mc_empty->visible = look == EMPTY;
  mc_child->visible = look == CHILD;
  mc_finish->visible = look == GROWN;
  mc_finish->gotoAndPlay(1);  // plays the clip in which the nest's balloons rise
  container_img->visible = bar_time->visible = look == EGG || look == CHILD;
}

void StackView::created() {
  VuSprite::created();
  addChild(ui);
  // update() returns early while the look equals `curmode`, so the initial look has to be drawn
  // here.
  ui->show(curmode);
  imgY_ = ui->container_img->y;
  shake_ = make<Motion>(ui->container_img);
  gesture_ = make<Gesturer>(refTo<Node>(this), true);
  gesture_->dragLength = 20;
  gesture_->start();
  gesture_->addEventListener(Gesturer::DRAG, on<&StackView::dragHandler>(this));
  gesture_->addEventListener(Gesturer::TAP_OVER, on<&StackView::clickHandler>(this));
  VuLightButton::btnTouchLight().setDisplay(refTo(this));
  subscriptions_.add(QELEvent::MONSTER_MODE_CHANGE, on<&StackView::update>(this));
  subscriptions_.add(QELEvent::MONSTER_REMOVE_STACK, on<&StackView::update>(this));
  subscriptions_.add(QELEvent::VIP_STATUS_CHANGE, on<&StackView::update>(this));
  subscriptions_.add(QELEvent::MONSTER_ADD_STACK, on<&StackView::addStackHandler>(this));
}

// Set `position` first, because the name is built from it.
void StackView::init(const Ref<StackVo>& stack) {
  name = "stack_" + std::to_string(position);
  vo = stack;
  update();
}

// Null for a slot that isn't bought as well as for an empty one; callers that must tell them apart
// check `vo`.
Ref<MonsterVo> StackView::mon() const {
  auto held = vo ? vo->getMon() : nullptr;
  return held ? held->lastSeen() : nullptr;
}

bool StackView::barred() const { return vipMode && MasterCenter::getIns()->getVipDay() <= 0; }

void StackView::update() {
  // A monster takes precedence over the VIP lock, so it stays visible when the VIP days run out.
  // Modes above 2 are shown as GROWN.
  auto held = mon();
  auto look = held              ? StackViewUI::Look(std::clamp(held->mode, 0, 2))
              : !vo || barred() ? StackViewUI::BLOCK
                                : StackViewUI::EMPTY;
  // Without this return, the call each second would rebuild the picture and restart the balloons.
  // `curmode` must be set before showPicture(), which reads it.
  if (std::exchange(curmode, look) == look) return;
  ui->show(look);
  if (auto old = std::exchange(img_, nullptr)) old->dispose();
  if (!held || look == StackViewUI::GROWN) return;
  showTime(*held);
  showPicture(*held);
}

void StackView::showPicture(const MonsterVo& held) {
  if (curmode == StackViewUI::EGG) {
    img_ = make<NetBitImg>(held.getCurImg());
    img_->moveTo(held.getCurFix()["x"].num(), held.getCurFix()["y"].num());
  } else {
    img_ = FF::getBS("ui.StackViewChildImg");
  }
  ui->container_img->addChild(img_);
}

void StackView::showTime(const MonsterVo& held) {
  int length = held.timeToNextMode();
  if (length > 0) ui->bar_time->setValue(double(length - held.timeToNextModeLeft()), length, 0, false);
}

void StackView::addStackHandler(const Ref<MonsterVo>& laid) {
  // Each slot receives this broadcast, and only the one that holds `laid` goes on. update() comes
  // first so that the picture exists before it drops.
  if (laid != mon()) return;
  update();
  ui->container_img->y = imgY_ - 55;
  tween(ui->container_img, 1, {To::y(imgY_)}, {.ease = Ease::bounceOut});
}

void StackView::startOrResume() { SecondDriver::getIns()->regist(on<&StackView::secondHandler>(this)); }

void StackView::pause() { SecondDriver::getIns()->remove(on<&StackView::secondHandler>(this)); }

void StackView::secondHandler() {
  update();  // needed each second, because no event announces the end of the VIP days
  auto held = mon();
  if (!held) return;
  if (barJumper_.jump()) showTime(*held);
  // The less time is left, the likelier a shake: with uniform() between 0 and 1, never at a share
  // of 0.7 or more, in about 45% of the seconds at 0.25, and 70% at 0. The random delay below 900
  // ms keeps several eggs from shaking in unison.
  if (held->mode == MonsterVo::EGG && uniform() - 0.3 > shareLeft(*held))
    Caller::delayCall(on<&StackView::shakeEgg>(this), int(900 * uniform()));
}

void StackView::shakeEgg() {
  auto held = mon();
  // The egg may have hatched or left the slot during the delay.
  if (!held || held->mode != MonsterVo::EGG) return;
  // The swing grows from 3 for a new egg to 11 when it can hatch, and to 19 at the floor of
  // shareLeft().
  double swing = (3 + 8 * (1 - shareLeft(*held))) * Random::direction();
  ui->container_img->rotation = 0;
  shake_->play(Motion::Steps{{0.1, {{{To::rotation(swing)}, Ease::cubicOut}}},
                             {0.1, {{{To::rotation(-swing)}, Ease::cubicOut}}},
                             {0.4, {{{To::rotation(0)}, Ease::elasticOut}}}});
}

void StackView::dragHandler() { dispatchEvent(VuEvent(QELEvent::STACK_DRAG, {}, true)); }

void StackView::clickHandler(Event& event) {
  // The gesture also reports the end of a drag here, which must not count as a tap.
  if (gesture_->draging) {
    auto speed = Value::object({{"speedX", gesture_->speedX}, {"speedY", gesture_->speedY}});
    dispatchEvent(VuEvent(QELEvent::STACK_DRAG_OVER, speed, true));
    return;
  }
  if (gesture_->cancelled) return;
  event.stopAll();
  SoundCenter::getIns()->play(GameSound::effect_click_mon);
  // The order matters: `vo` has to be checked before it is used, and a monster in a barred slot
  // can still be opened.
  if (!vo) {
    showAddStack(position);
  } else if (auto held = vo->getMon()) {
    dispatchEvent(VuEvent(GroundMon::VIEW_MONSTER, refTo(this)));
    showFarmMonster(held);
  } else if (barred()) {
    Alert::yes(lang("提示"), lang("（上面写着特别驯养师专用槽位）"), on<&StackView::buyVipHandler>(this));
  } else {
    dispatchEvent(VuEvent(CHOOSING, {}, true));
    pickEgg(on<&StackView::addEgg>(this), on(this, [this] { dispatchEvent(VuEvent(CHOSEN, {}, true)); }));
  }
}

void StackView::buyVipHandler() { showVipPack(VIP_PACK); }

void StackView::addEgg(const Ref<EggVo>& egg) {
  // The view isn't changed here; the egg appears through addStackHandler() or the next update().
  StackCenter::getIns()->fillEggsToStack({{egg->id, vo->id, "stackid"}});
}

void StackView::dispose() {
  subscriptions_.end();
  // The tick has to end before stopCall(), because it could schedule another shake, and a late
  // shakeEgg() would use `shake_` after its end.
  pause();
  Caller::stopCall(on<&StackView::shakeEgg>(this));
  shake_->kill();
  gesture_->dispose();
  VuSprite::dispose();
}
