/*
 * Keeps three things in step: the stack of open panels, the children of the container, and the
 * mask. popPanel(), raise(), drop() and closeAll() change the stack and then call resetMask(),
 * which puts the mask under the new top panel and sets its darkness. A panel that closes by itself
 * reports this with SHOW_OUT, which leads to drop(). startup() must run first, because it supplies
 * the container and the mask.
 */
#include "ui/popups/pop_center.h"

#include <algorithm>

#include "framework/display/stage_driver.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/oncer.h"
#include "framework/sys_setting.h"
#include "runtime/core/log.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/display/input.h"

void PopCenter::startup(const Ref<Container>& container) {
  container_ = container;
  mask_ = createMask(true);
  mask_->name = "beside";  // tours tap this name to tap beside the top panel
  StageDriver::getInstance()->regist(on<&PopCenter::resizeMask>(this));
}

// ---- the stack -------------------------------------------------------------------------------------------------

std::vector<PopCenter::Open>::iterator PopCenter::find(const Node* panel) {
  return std::find_if(stack_.begin(), stack_.end(), [&](auto& open) { return open.panel.get() == panel; });
}

Ref<BasePopPanel> PopCenter::topPanel() const { return stack_.empty() ? nullptr : stack_.back().panel; }

void PopCenter::popPanel(const Ref<BasePopPanel>& panel) {
  if (find(panel.get()) != stack_.end()) throw std::logic_error(className(*panel) + "已经处于舞台中！请检查代码。");
  // The panel is on the stack before showIn() runs, because dim() ignores panels that are not, and
  // a TRELPopPanel may call it from init().
  stack_.push_back({panel, {}});
  panel->addEventListener(PanelEvent::SHOW_OUT, on<&PopCenter::panelCloses>(this));
  container_->addChild(panel);
  resetMask();
  Input::mouseLeft();  // the new panel covers the node under the mouse, whose tip would otherwise stay above the panel
  try {
    panel->showIn();
  } catch (...) {  // removes the panel again, because its mask would block the whole screen
    drop(*panel);
    panel->removeFromStage();
    throw;
  }
}

std::vector<Ref<BasePopPanel>> PopCenter::above(const Node* panel) const {
  std::vector<Ref<BasePopPanel>> found;
  bool over = !panel;
  for (auto& open : stack_) {
    if (over) found.push_back(open.panel);
    // Set after the test above, so the panel itself is left out. With A, B, C open, above(A) gives
    // B and C; a panel that isn't open gives an empty list.
    over |= open.panel.get() == panel;
  }
  return found;
}

void PopCenter::raise(const Ref<BasePopPanel>& panel) {
  auto at = find(panel.get());
  if (at == stack_.end()) return;
  // Moves one entry to the end and keeps the order of the others: raising A turns A, B, C into B,
  // C, A.
  std::rotate(at, at + 1, stack_.end());
  container_->addChild(panel);
  resetMask();
}

void PopCenter::panelCloses(Event& event) { drop(dynamic_cast<Node&>(*event.currentTarget)); }

void PopCenter::drop(Node& panel) {
  panel.removeEventListener(PanelEvent::SHOW_OUT, on<&PopCenter::panelCloses>(this));
  // The stack may hold the last reference, so this one keeps the panel alive until the end of the
  // function.
  auto held = refTo(&panel);
  // After closeAll() a panel is no longer on the stack but still has its listener, so a missing
  // entry is normal here.
  if (auto at = find(&panel); at != stack_.end()) stack_.erase(at);
  resetMask();
}

void PopCenter::closeAll(bool immediately) {
  // The stack is emptied before any panel closes. Panels that open or close others meanwhile
  // change the new stack and not the list in this loop.
  auto all = std::exchange(stack_, {});
  resetMask();
  for (auto& [panel, dim] : all) {
    if (immediately)
      panel->dispose();
    else
      closing_.push_back(panel);
  }
  if (!closing_.empty()) Oncer::lastRun(on<&PopCenter::closeLeft>(this));
}

void PopCenter::closeLeft() {
  for (auto& panel : std::exchange(closing_, {}))
    if (find(panel.get()) == stack_.end()) panel->showOut();  // skips panels that were opened again after closeAll()
}

// ---- the mask --------------------------------------------------------------------------------------------------

void PopCenter::resetMask() {
  // The mask is taken out before the index is read. From A, mask, B this leaves A, B; B has index
  // 1, and the mask inserted there is right below B again. With the mask still in, the index would
  // be 2.
  container_->removeChild(mask_);
  if (!stack_.empty()) {
    auto& top = stack_.back().panel;
    if (top->parent() != container_.get()) container_->addChild(top);
    container_->addChildAt(mask_, container_->childIndex(top.get()));
  }
  // Without a level of the top panel, the alpha is reset only if the last top panel had one. A
  // value set directly with setMaskAlpha() therefore survives a change between panels that have no
  // level.
  auto level = stack_.empty() ? std::nullopt : stack_.back().dim;
  if (level)
    setMaskAlpha(*level);
  else if (dimmed_)
    resetMaskAlpha();
  dimmed_ = level.has_value();
}

void PopCenter::dim(const Ref<BasePopPanel>& panel, double level) {
  auto at = find(panel.get());
  if (at == stack_.end()) return;
  at->dim = level;
  resetMask();
}

double PopCenter::_maskbmAlpha() const { return dim_->alpha; }
void PopCenter::setMaskAlpha(double level) { dim_->alpha = level < 0 ? setMaskAlphaNormal : level; }
void PopCenter::resetMaskAlpha() { dim_->alpha = SysSetting::popMaskAlpha; }

void PopCenter::resizeMask() {
  if (!resizeMode) return;
  mask_->x = mask_->y = 0;
  mask_->width(StageDriver::stageWidth());
  mask_->height(StageDriver::stageHeight());
}

Ref<Container> PopCenter::createMask(bool setAsPanelMask, double alpha) {
  auto black = make<BitmapView>(make<Bitmap>(50, 50, false, 0xFF000000));
  black->alpha = alpha == -1 ? SysSetting::popMaskAlpha : alpha;
  // setMaskAlpha() works on dim_, so only the bitmap inside mask_ may be stored here. Other masks
  // keep the alpha they were created with.
  if (setAsPanelMask) dim_ = black;
  auto mask = make<Container>();
  mask->addChild(black);
  mask->width(StageDriver::stageWidth());
  mask->height(StageDriver::stageHeight());
  return mask;
}

Ref<Container> PopCenter::createMaskWithNormalSet(double alpha) {
  // Here -1 means setMaskAlphaNormal, whereas in createMask() it means SysSetting::popMaskAlpha.
  auto mask = createMask(false, alpha == -1 ? setMaskAlphaNormal : alpha);
  mask->width(mask_->width());
  mask->height(mask_->height());
  mask->x = mask_->x;
  mask->y = mask_->y;
  return mask;
}

// ---- for developers --------------------------------------------------------------------------------------------

void PopCenter::traceInfo(double delay) { Caller::delayCall(on<&PopCenter::writeInfo>(this), int(delay)); }

// Logs each open panel with its index in the container, then the container's children, so that a
// difference between the two orders shows up.
void PopCenter::writeInfo() {
  for (size_t i = 0; i < stack_.size(); ++i) {
    auto& panel = *stack_[i].panel;
    int at = container_->childIndex(&panel);
    logLine(i, className(panel), at < 0 ? "not contain" : std::to_string(at));
  }
  logLine("mask", container_->childIndex(mask_.get()));
  for (int i = 0; i < container_->childCount(); ++i) {
    auto child = container_->childAt(i);
    logLine(i, child == mask_ ? "mask" : className(*child));
  }
}
