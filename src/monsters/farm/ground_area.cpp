/*
 * Keeps the monsters and slots of one ground in lists beside the display tree and runs the
 * monsters once a frame. New monsters pass through place() and addMonster(). They leave through
 * removeMonster(), which a view can trigger itself with a REMOVE event. resume() registers step()
 * with the frame driver and pause() takes it off again, so a paused ground neither moves its
 * monsters nor sorts its layers.
 */
#include "monsters/farm/ground_area.h"

#include "framework/display/locator.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/enter_frame_driver.h"
#include "framework/maths/random.h"
#include "game/centers/farm/stack_center.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stack_vo.h"
#include "monsters/farm/stack_ground_mon.h"
#include "monsters/farm/stack_view.h"
#include "monsters/farm/store_ground_mon.h"
#include "runtime/core/lists.h"
#include "runtime/time/tween.h"

Ref<GroundMon> GroundArea::addMonsterByVo(const Ref<MonsterVo>& monster) {
  return place(make<GroundMon>(monster, *this));
}

Ref<GroundMon> GroundArea::addStoreMonsterByVo(const Ref<MonsterVo>& monster) {
  return place(make<StoreGroundMon>(monster, *this));
}

Ref<GroundMon> GroundArea::addStackMonsterByVo(const Ref<MonsterVo>& monster, bool isEnviroment) {
  return place(make<StackGroundMon>(monster, *this, isEnviroment));
}

Ref<GroundMon> GroundArea::place(const Ref<GroundMon>& view) {
  // The point must be set before buildView(), which sizes the monster by its y.
  view->moveToRandomPoint();
  view->buildView();
  addMonster(view);
  return view;
}

void GroundArea::addMonster(const Ref<GroundMon>& view) {
  monsters.push_back(view);
  addChild(view);
  if (view->isEnviroment)
    view->tappable(false);
  else
    view->addEventListener(QELEvent::REMOVE, on<&GroundArea::removeHandler>(this));
}

void GroundArea::removeHandler(Event& event) { removeMonster(event.targetAs<GroundMon>()); }

// Takes the reference by value, so that the view outlives its removal from the list.
void GroundArea::removeMonster(Ref<GroundMon> view) {
  view->removeEventListener(QELEvent::REMOVE, on<&GroundArea::removeHandler>(this));
  std::erase(monsters, view);
  // A view that has gone to another parent is only forgotten here; it isn't faded or disposed.
  if (view->parent() != this) return;
  view->tappable(false);
  view->stop();
  tween(view, 0.6, {To::alpha(0)});
  // The delay of 1000 ms leaves room for the fade, which takes 600 ms.
  Caller::delayCall(on<&GroundMon::dispose>(view.get()), 1000);
}

void GroundArea::removeMonsterByVo(const Ref<MonsterVo>& monster) {
  if (auto view = firstWith(monsters, monster, &GroundMon::vo)) removeMonster(view);
}

Ref<GroundMon> GroundArea::getMonByMid(int64_t id) const {
  return firstWith(monsters, id, [](auto& one) { return one->vo->id; });
}

void GroundArea::gcAllMonster() {
  // The list is emptied before the views are disposed, so code that runs meanwhile doesn't find
  // them in it.
  for (auto& view : std::exchange(monsters, {})) view->dispose();
}

Ref<StackView> GroundArea::addStackByVo(const Ref<StackVo>& stack, int position) {
  auto view = make<StackView>(position == StackVo::VIP_POSITION);
  view->position = position;
  view->init(stack);
  // contains() is asked first, because operator[] would add an entry for an unknown position.
  Point at = stackPoints.contains(position) ? stackPoints[position] : Random::pointWithRectangle(area);
  view->moveTo(at.x, at.y);
  view->startOrResume();
  stacks.push_back(view);
  addChild(view);
  return view;
}

Ref<StackView> GroundArea::getStackByMid(int64_t id) const {
  // A slot that isn't bought has no vo and is skipped.
  return firstWith(stacks, true, [&](auto& one) { return one->vo && one->vo->monsterId == id; });
}

Ref<StackView> GroundArea::getStackBySid(int id) const {
  return firstWith(stacks, true, [&](auto& one) { return one->vo && one->vo->id == id; });
}

Ref<StackView> GroundArea::getStackByPosition(int position) const {
  return firstWith(stacks, true, [&](auto& one) { return one->vo && one->vo->position == position; });
}

void GroundArea::resume() {
  for (auto& view : monsters) view->resume();
  for (auto& view : stacks) view->startOrResume();
  EnterFrameDriver::getIns()->regist(on<&GroundArea::step>(this));
}

void GroundArea::pause() {
  for (auto& view : monsters) view->pause();
  for (auto& view : stacks) view->pause();
  EnterFrameDriver::getIns()->remove(on<&GroundArea::step>(this));
}

void GroundArea::step() {
  for (size_t i = 0; i < monsters.size(); ++i) {
    // The copy keeps the view alive, and the index stays usable if step() changes the list.
    auto view = monsters[i];
    view->step();
    for (auto& other : monsters)
      if (view->hittestG(*other)) view->hitSomeOne(*other);
  }
  if (!sortJump_.jump()) return;
  Locator::layerSort(refTo(this));
  // Goes over a copy, because addChild() changes the order of the children. The selected monster
  // has to be put on top after the sort, which places it by depth again.
  for (auto& child : std::vector(children()))
    if (auto born = std::dynamic_pointer_cast<StackGroundMon>(child); born && born->selecting) addChild(born);
}

void GroundArea::dispose() {
  // Takes step() off the frame driver before the views go.
  pause();
  gcAllMonster();
  stacks.clear();
  VuSprite::dispose();
}
