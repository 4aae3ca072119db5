/*
 * Links nodes to their tips. regist stores an entry and listens for the pointer; over schedules
 * the entry's show, which leads through showTip to tipIn, while out leads to hideTip, which
 * cancels a waiting show or takes the tip away. current_ and shownFor_ record which tip is up and
 * for whom, since several targets may share a tip. startup must have set a container before a tip
 * is shown, or tipIn throws.
 */
#include "ui/hints/tip_driver.h"

#include "framework/device/mobi_tools.h"
#include "framework/display/app_layer.h"
#include "framework/display/stage_driver.h"
#include "framework/drivers/caller.h"
#include "runtime/display/input.h"

// Holds its target weakly, so a registration doesn't keep a node alive, and a delayed show does
// nothing if the node is gone by then.
struct TipDriver::Entry : Object {
  Weak<Node> target;
  Ref<BaseTip> tip;
  Value data;
  int direction, delay;
  bool onObj, onMouse;

  void show() {
    if (auto node = target.lock()) TipDriver::getInstance()->showTip(node);
  }
};

void TipDriver::startup(int normalDirection, const Ref<Container>& container) {
  normalDirectionType = normalDirection;
  container_ = container ? container : AppLayer::app()->LAYER_TIP;
}

// The key is a bare address, which a new node may get after the old one was destroyed. An expired
// entry therefore counts as none, and regist replaces it and adds listeners to the new node.
Ref<TipDriver::Entry> TipDriver::find(const Node* target) const {
  auto at = entries_.find(target);
  return at == entries_.end() || at->second->target.expired() ? nullptr : at->second;
}

void TipDriver::regist(const Ref<Node>& target, const Ref<BaseTip>& tip, const Value& data, int direction, bool onObj,
                       bool onMouse, int delay) {
  constexpr int USUAL_DELAY = 100;
  if (delay == USUAL_DELAY && MobiTools::isMobi()) delay = 0;
  // The limit grows with the survivors, so sweeps stay rare: 50 left give 100 as the next limit,
  // 20 left give 64.
  if (entries_.size() >= cleanUpAt_) {
    std::erase_if(entries_, [](auto& one) { return one.second->target.expired(); });
    cleanUpAt_ = std::max<size_t>(64, entries_.size() * 2);
  }
  auto entry = find(target.get());
  if (!entry) {
    entry = entries_[target.get()] = make<Entry>();
    entry->target = target;
    target->addEventListener(PointerEvent::ROLL_OVER, on<&TipDriver::over>(this));
    target->addEventListener(PointerEvent::ROLL_OUT, on<&TipDriver::out>(this));
  }
  entry->tip = tip;
  entry->data = data;
  entry->direction = direction ? direction : normalDirectionType;
  entry->delay = std::max(delay, 0);
  entry->onObj = onObj;
  entry->onMouse = onMouse;
}

void TipDriver::remove(const Ref<Node>& target) {
  if (!find(target.get())) return;
  hideTip(target);
  entries_.erase(target.get());
  target->removeEventListener(PointerEvent::ROLL_OVER, on<&TipDriver::over>(this));
  target->removeEventListener(PointerEvent::ROLL_OUT, on<&TipDriver::out>(this));
  target->removeEventListener(Event::REMOVED_FROM_STAGE, on<&TipDriver::out>(this));
}

void TipDriver::over(Event& event) {
  auto target = dynamic_cast<Node*>(event.currentTarget);
  auto entry = find(target);
  if (!entry) return;
  // A node that is taken off the stage under the pointer must lose its tip as well.
  target->addEventListener(Event::REMOVED_FROM_STAGE, on<&TipDriver::out>(this));
  Caller::delayCall(on<&Entry::show>(entry.get()), entry->delay);
}

void TipDriver::out(Event& event) {
  auto target = dynamic_cast<Node*>(event.currentTarget);
  target->removeEventListener(Event::REMOVED_FROM_STAGE, on<&TipDriver::out>(this));
  hideTip(refTo(target));
}

Ref<BaseTip> TipDriver::showTip(const Ref<Node>& target) {
  auto entry = find(target.get());
  if (!entry) return nullptr;
  // Must come before importData: hiding the other target resets the data of its tip, which may be
  // this same tip.
  if (auto other = shownFor_.lock(); other && other != target) hideTip(other);
  auto tip = entry->tip;
  current_ = tip;
  shownFor_ = target;
  tip->importData(entry->data);
  tipIn(tip, entry->direction, entry->onObj ? target : nullptr);
  if (!entry->onObj && entry->onMouse) {
    // Limits for the tip's top left corner: a stage 1000 wide and a tip 200 wide give 800.
    // Measured after importData, because the size depends on the data.
    Rect bounds{0, 0, StageDriver::stageWidth() - tip->tipWidth(), StageDriver::stageHeight() - tip->tipHeight()};
    tip->startMoveDrag(false, &bounds);
  }
  return tip;
}

Ref<BaseTip> TipDriver::hideTip(const Ref<Node>& target) {
  auto entry = find(target.get());
  if (!entry) return nullptr;
  Caller::stopCall(on<&Entry::show>(entry.get()));
  if (!current_ || shownFor_.lock() != target) return nullptr;  // a shared tip may belong to another target by now
  auto tip = std::exchange(current_, nullptr);
  tip->stopMoveDrag();
  tipOut(tip);
  tip->resetData();
  return tip;
}

bool TipDriver::isOnTip(const Ref<Node>& target) const {
  return current_ && current_->stage() && find(target.get()) && shownFor_.lock() == target;
}

void TipDriver::tipIn(const Ref<BaseTip>& tip, int direction, const Ref<Node>& target) {
  if (!container_) throw std::logic_error("需要先开启Tip功能");
  if (!direction) direction = normalDirectionType;
  container_->addChild(tip);

  Point at = target ? target->toStage({0, 0}) : Input::pointer();
  const double w = target ? target->width() : 0, h = target ? target->height() : 0;
  const double tw = tip->tipWidth(), th = tip->tipHeight(), s = tip->space;
  // Indexed by TipDirectionType. For UP with w 100, tw 60, th 40 and s 10, the tip goes 20 right
  // and 46 up, which leaves 6 px above the target. At the pointer, w is 0, so x is -30 and the tip
  // is centred over it.
  const Point offsets[] = {{0, 0},
                           {(w - tw) / 2, -(th + s - 4)},
                           {(w - tw) / 2, s + 14},
                           {-(tw + s - 4), (h - th) / 2},
                           {w + s + 4, (h - th) / 2},
                           {-(tw + s - 4), -0.8 * th},
                           {-(tw + s - 4), -(th + s)},
                           {s + 4, -(th + s)},
                           {s + 4, s + 12},
                           {(w - tw) / 2, -(th + s + 25)},
                           {(w - tw) / 2, -(th + s + 50)},
                           {(w - tw) / 2, -(th + s + 75)},
                           {(w - tw) / 2, -(th + s + 100)}};
  // A direction outside the table puts the tip right at the point, without an offset.
  Point by = direction > 0 && direction < int(std::size(offsets)) ? offsets[direction] : Point{};
  tip->moveToGlobal(at.x + by.x, at.y + by.y);
  StageDriver::keepInStage(tip, 10);
}

void TipDriver::tipOut(const Ref<BaseTip>& tip) {
  if (container_) container_->removeChild(tip);
}
