/*
 * Lets one monster wander on a GroundArea, whose step() calls the one here. That either walks
 * towards `target` or starts a new walk by chance; the view moves over the ground while `leg`
 * moves the container inside it. `activity` is false during a drag, a change of body and the
 * departure, and resume() derives it from the other flags. A new stage replaces monMov with
 * growing_ through rebuildView() and endMorph(). A monster that leaves its slot fades and then
 * sends REMOVE, on which the area drops it.
 */
#include "monsters/farm/ground_mon.h"

#include "framework/drivers/caller.h"
#include "framework/frames/bit_sprite.h"
#include "framework/maths/counter.h"
#include "framework/maths/pointer.h"
#include "framework/maths/random.h"
#include "game/centers/session/game.h"
#include "game/model/face.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/tables/table.h"
#include "monsters/farm/farm_hooks.h"
#include "monsters/farm/ground_area.h"
#include "monsters/mon_effect_mov.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/move_type.h"
#include "runtime/core/lists.h"
#include "runtime/core/random_source.h"
#include "runtime/time/tween.h"
#include "ui/controls/gesturer.h"
#include "ui/controls/vu_light_button.h"
#include "ui/sound/sound_center.h"

namespace {
constexpr double SHADOW_REACH = 200;  // at this flying height, the shadow has disappeared
constexpr int EDGE = 90;              // new monsters start at least this far from an edge
constexpr double WHITE = 2;           // the exposure that makes a picture white

// Returns the coordinate along one axis after a step that may have crossed an edge.
double inside(double place, int step, double low, double high, bool mirrored) {
  if (!mirrored) return std::clamp(place, low, high);
  // With an edge at 100, a step of 10 from 95 gives 105 - 20 = 85, the same step the other way.
  // abs() makes the correction point inwards even if a shoved monster is already over the edge.
  return place + (place < low ? 2 : place > high ? -2 : 0) * std::abs(step);
}
}  // namespace

GroundMon::GroundMon(Ref<MonsterVo> monster, GroundArea& area, bool isEnviroment)
    : isEnviroment(isEnviroment), groundArea(area) {
  vo = std::move(monster);
}

void GroundMon::created() {
  MonView::created();
  name = "mon_" + std::to_string(vo->type);
  gesture_ = make<Gesturer>(refTo<Node>(this), true);
  // An environment monster has a gesture too, because dispose() uses it without a check, but it
  // doesn't start it and hears no broadcasts.
  if (isEnviroment) return;
  gesture_->dragLength = 20;
  gesture_->start();
  gesture_->addEventListener(Gesturer::DRAG, on<&GroundMon::dragHandler>(this));
  gesture_->addEventListener(Gesturer::TAP_OVER, on<&GroundMon::clickHandler>(this));
  subscriptions_.add(QELEvent::MONSTER_MODE_CHANGE, on<&GroundMon::modeChangeHandler>(this));
  subscriptions_.add(QELEvent::MONSTER_REMOVE_STACK, on<&GroundMon::removeStackHandler>(this));
  subscriptions_.add(QELEvent::MONSTER_FACE, on<&GroundMon::faceHandler>(this));
  subscriptions_.add(QELEvent::MONSTER_EQUIP_CHANGE, on<&GroundMon::equipChangeHandler>(this));
}

// ---- body ------------------------------------------------------------------------------------------------------

void GroundMon::buildView() {
  // The leg comes first, because startLeg(), which the finished body of a flyer schedules, needs
  // it.
  buildLeg();
  container->y = 0;
  MonView::buildView();
  fitToDepth(groundArea.area);
}

void GroundMon::buildLeg() {
  if (leg) leg->dispose();
  // A start that is still pending was meant for the previous leg.
  Caller::stopCall(on<&GroundMon::startLeg>(this));
  container->x = container->rotation = 0;  // the previous movement may have been interrupted during a step
  container->setScale(oscale);
  target.reset();
  auto& move = vo->getCurMove();
  leg = MoveType::getMove(move["type"].text());
  leg->init(container, oscale);
  leg->startWithAction();
  spd = move["spd"].num();
  freq = move["freq"].num();
  dis = move["dis"].num();
}

void GroundMon::buildMov(MonMov& body) {
  MonView::buildMov(body);
  body.addEquips(vo->getEquipTypes(), vo->ornamentFix());
  rebuildEquipEffectMovs();
}

void GroundMon::rebuildEquipEffectMovs() {
  for (auto& effect : effectMovs_) effect->dispose();
  effectMovs_ = only(MonEffectMovType::ofEquips(vo->getEquipTypes()),
                     [](auto& effect) { return effect->type() == MonEffectMovType::NORMAL_MOV; });
}

void GroundMon::onBuildMovComplete() {
  MonView::onBuildMovComplete();
  // Flyers start after 400 to 500 ms, at random, so that those built together don't all move in
  // time.
  if (vo->isFlying())
    Caller::delayCall(on<&GroundMon::startLeg>(this), 400 + Random::integer(1, 100));
  else
    legStarted = true;
}

void GroundMon::startLeg() {
  leg->start();
  if (!groundArea.inStage()) leg->pause();
  legStarted = true;
}

void GroundMon::rebuildView(bool show) {
  // A change that is still running is finished at once, so there are never more than two bodies.
  if (growing_) endMorph();
  double facing = monMov->scaleX < 0 ? -1 : 1;
  if (!show) {
    buildView();
    monMov->scaleX = facing;
    return;
  }
  curMode = vo->mode;
  buildLeg();
  // Comes after buildLeg(), so that it halts the new leg as well. Until endMorph(), step() only
  // adjusts the size.
  stop();
  growing_ = make<MonMov>();
  buildMov(*growing_);
  growing_->buildFrame();
  growing_->colour(ColourTransform::exposure(WHITE));
  growing_->alpha = 0;
  growing_->scaleX = 0.5 * facing;
  growing_->scaleY = 0.5;
  container->addChild(growing_);
  // buildLeg() doesn't reset the container's y, so a flyer is brought down to the ground here.
  tween(container, 0.4, {To::y(0)});
  tween(growing_, 0.6, {To::scaleX(facing), To::scaleY(1), To::alpha(1), To::exposure(1)});
  morph_ = tween(monMov, 0.6, {To::scaleX(1.6 * facing), To::scaleY(1.6), To::alpha(0)},
                 {.onComplete = on<&GroundMon::endMorph>(this)});
}

void GroundMon::endMorph() {
  // rebuildView() can call this before the tween has ended. The tween must then neither touch the
  // disposed body nor call this method again.
  morph_->kill();
  monMov->dispose();
  monMov = std::exchange(growing_, nullptr);
  // Ends the new body's animation, which still runs if the monster's next stage has begun early.
  killTweensOf(monMov.get());
  monMov->colour({});
  monMov->scaleX = monMov->scaleX < 0 ? -1 : 1;
  monMov->scaleY = 1;
  // onBuildMovComplete() may set another shadowScale for the new body; the shadow then changes to
  // it gradually from the old value.
  double shadowBefore = shadowScale;
  onBuildMovComplete();
  tween(refTo(this), 0.4, {To::field<&MonView::shadowScale>(shadowBefore)}, {.from = true});
  if (!carried_) resume();
}

// ---- wandering -------------------------------------------------------------------------------------------------

void GroundMon::step() {
  // Runs even for an inactive monster, because a drag changes its y and so its size.
  fitToDepth(groundArea.area);
  if (!activity || curMode == MonsterVo::EGG) return;
  if (selecting && (target || monMov->status == MonMovStatus::MOVE)) rest();
  if (buffJumper_.jump() && legStarted)
    for (auto& effect : effectMovs_) effect->startEffect(*this);
  if (target) return walk();
  // With a freq of 1, a resting monster sets off in about one frame out of 20.
  if (selecting || uniform() >= 0.05 * freq) return;
  leg->start();
  monMov->statusWalk();
  findPointTarget();
}

void GroundMon::fitToDepth(const Rect& area) {
  auto& setting = Table::setting;
  double back = setting.farmDeepMin, front = setting.farmDeepMax;
  double depth = area.height > 0 ? Counter::getAreaByArea(back, front, area.y, area.bottom(), y) : front;
  setScale(setting.farmMonScale * depth);
  // A container at y -50 gives 1 - 50 / 200 = 0.75 of the full shadow. Higher than 200, the factor
  // stays 0 instead of turning negative.
  double size = shadowScale * oscale * std::max(1 + container->y / SHADOW_REACH, 0.0);
  shadow->scaleX = size;
  shadow->scaleY = size * scaleY;
  shadow->x = container->x;
}

void GroundMon::walk() {
  // Compares whole pixels, so 120.2 has arrived at 120.9.
  if (int(x) == int(target->x) && int(y) == int(target->y)) return rest();
  Point next = Pointer::Point2Point({x, y}, *target, spd);
  moveTo(next.x, next.y);
}

void GroundMon::rest() {
  target.reset();
  leg->stop();
  monMov->statusNormal();
}

void GroundMon::findPointTarget() {
  int dx = Random::integer(-dis, dis), dy = int(Random::integer(-dis, dis) * 0.8);
  auto& area = groundArea.area;
  bool mirrored = groundArea.overFixRule == GroundArea::MIRROR;
  target = {inside(x + dx, dx, area.x, area.right(), mirrored), inside(y + dy, dy, area.y, area.bottom(), mirrored)};
  turnTo(*target);
}

// A negative scaleX faces right. abs() keeps the current size of the body.
void GroundMon::turnTo(Point place) { monMov->scaleX = std::abs(monMov->scaleX) * (x < place.x ? -1 : 1); }

void GroundMon::walkTo(Point place) {
  target = place;
  turnTo(place);
  leg->start();
  monMov->statusWalk();
}

void GroundMon::moveToRandomPoint() {
  auto& area = groundArea.area;
  // A width of 400 gives offsets from 90 to 310. The area must measure at least 180 each way, or
  // the lower limit would exceed the upper one.
  x = area.x + Random::integer(EDGE, int(area.width) - EDGE);
  y = area.y + Random::integer(EDGE, int(area.height) - EDGE);
}

void GroundMon::hitSomeOne(GroundMon& one) {
  if (curface != Face::NOTE && curface != Face::LAUGH) showFace(Random::direction() == 1 ? Face::NOTE : Face::LAUGH);
  // shove() moves this monster, so its old position is kept for pushing the other one away from
  // it.
  Point before{x, y};
  shove({one.x, one.y});
  one.shove(before);
  if (uniform() < 0.01) findPointTarget();
}

void GroundMon::shove(Point from) {
  if (selecting) return;
  // The negative distance leads away from the other monster.
  Point to = Pointer::Point2Point({x, y}, from, -spd);
  moveTo(to.x, to.y);
}

void GroundMon::showFace(int facetype, int time) {
  if (!isEnviroment && !selecting && !groundArea.libMode) MonView::showFace(facetype, time);
}

// Unlike pause(), this ends the wandering: step() starts no walk until resume() is called.
void GroundMon::stop() {
  activity = false;
  if (leg) leg->stop();
  for (auto& effect : effectMovs_) effect->pause();
  if (monMov) monMov->pause();
}

void GroundMon::pause() {
  if (leg) leg->pause();
  for (auto& effect : effectMovs_) effect->pause();
  if (monMov) monMov->pause();
}

void GroundMon::resume() {
  if (leaving_) return;
  // The area resumes all its monsters alike, so one that is carried or changing its body must stay
  // inactive here.
  activity = !growing_ && !carried_;
  if (leg) leg->resume();
  for (auto& effect : effectMovs_) effect->resume();
  if (monMov) monMov->resume();
}

// ---- taps and drags --------------------------------------------------------------------------------------------

void GroundMon::clickHandler(Event& event) {
  // The release after a drag arrives here too, so it is handled before the checks for a real tap.
  if (carried_) return putDown();
  if (leaving_ || groundArea.libMode || gesture_->cancelled) return;
  event.stopAll();
  SoundCenter::getIns()->play(GameSound::effect_click_mon);
  dispatchEvent(VuEvent(VIEW_MONSTER, refTo(this)));
  if (vo->process != MonsterProcess::IN_ROOM) return showFarmMonster(vo);
  GameSound::playMonVoice(vo->type, "click");
  dispatchEvent(VuEvent(SELECT, {}, true));
}

void GroundMon::groundSelect() {
  // Comes before the flag is set, because showFace() does nothing while the monster is selected.
  showFace(Face::HEART, std::numeric_limits<int>::max());
  selecting = true;
}

void GroundMon::groundSelectRelease() {
  selecting = false;
  showFaceComplete();
}

void GroundMon::dragHandler() {
  if (leaving_) return;
  dispatchEvent(VuEvent(LIFT, {}, true));
  carried_ = true;
  GameSound::playMonVoice(vo->type, "drag");
  showFace(Face::EXCLAMATION);
  Rect range = groundArea.area;
  startMoveDrag(false, &range);
  colour(VuLightButton::btnTouchLight().downcolor);
  // Without this, step() would go on walking the monster while the player drags it.
  stop();
}

void GroundMon::putDown() {
  // Must come before resume(), which reads it. rest() then drops the target from before the drag.
  carried_ = false;
  colour({});
  stopMoveDrag();
  resume();
  rest();
}

// ---- broadcasts ------------------------------------------------------------------------------------------------

void GroundMon::faceHandler(const Ref<MonsterVo>& mon, int face) {
  if (!activity) return;
  // Another monster's tears make this one glare; any other face of it brings tears here with a
  // chance of 80%.
  if (mon->id == vo->id)
    showFace(face);
  else if (face == Face::TEAR)
    showFace(Face::GLARE);
  else if (uniform() < 0.8)
    showFace(Face::TEAR);
}

void GroundMon::modeChangeHandler(const Ref<MonsterVo>& grown) {
  if (grown == vo && !leaving_) rebuildView();
}

void GroundMon::equipChangeHandler(const Ref<MonsterVo>& mon, int, bool ornamentChange) {
  // During a change of body the growing one gets the equipment, since the old one is about to be
  // disposed.
  if (mon != vo || !ornamentChange) return;
  (growing_ ? growing_ : monMov)->updateEquips(vo->getEquipTypes());
  rebuildEquipEffectMovs();
}

void GroundMon::removeStackHandler(const Ref<MonsterVo>& mon, const std::string& why) {
  if (mon != vo) return;
  if (why == "sell") dispatchEvent(VuEvent(SOLD, {}, true));  // listeners find the slot's record already empty
  // A repeated broadcast must not start a second departure.
  if (std::exchange(leaving_, true)) return;
  tappable(false);
  stopMoveDrag();
  stop();
  if (!inStage()) return leave();
  tween(refTo(this), Game::HQ() ? 0.5 : 0, {To::alpha(0)}, {.onComplete = on<&GroundMon::leave>(this)});
}

void GroundMon::leave() { dispatchEvent(VuEvent(QELEvent::REMOVE)); }

void GroundMon::dispose() {
  subscriptions_.end();
  Caller::stopCall(on<&GroundMon::startLeg>(this));
  killTweensOf(this);
  // morph_ animates monMov and not this view, so it is killed separately; otherwise endMorph()
  // could still run after the disposal.
  if (morph_) morph_->kill();
  gesture_->dispose();
  for (auto& effect : std::exchange(effectMovs_, {})) effect->dispose();
  activity = false;
  MonView::dispose();
}
