#include "ui/popups/trel_pop_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/device/mobi_tools.h"
#include "framework/display/stage_locator.h"
#include "framework/vu_event.h"
#include "ui/controls/vu_button.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/blacker.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/reusable_panels.h"

void TRELPopPanel::popIn() {
  ReusablePanels::getIns()->add(refTo(this));
  PopCenter::POP(refTo(this));
}

void TRELPopPanel::popInWith(const Ref<TRELPopPanel>& opener) {
  if (opener) openPanel_ = opener;
  popIn();
}

void TRELPopPanel::reopen(const Ref<TRELPopPanel>& opener) {
  if (showing()) return;
  auto meanwhile = PopCenter::getIns()->above();
  popInWith(opener);
  for (auto& panel : meanwhile) PopCenter::getIns()->raise(panel);
}

Ref<VuButton> TRELPopPanel::addFullScreenSkin(const Ref<UIComponent>& skin) {
  addChild(skin);
  auto fields = fieldsOf(*skin);
  auto field = fields.find("btn_close");
  auto close = field && field->type->get ? std::dynamic_pointer_cast<VuButton>(field->type->get(field->at)) : nullptr;
  if (!close) return nullptr;
  close->sound_click = closeSound;
  close->onClick(on<&TRELPopPanel::closeHandler>(this));
  return close;
}

void TRELPopPanel::addSkin(const Ref<UIComponent>& skin) {
  auto close = addFullScreenSkin(skin);
  // The close button extends beyond the panel's corner, so it must not count when the panel is centred.
  auto holder = close ? close->parent() : nullptr;
  int depth = holder ? holder->childIndex(close.get()) : 0;
  if (holder) holder->removeChild(close);
  StageLocator::setSide(skin);
  if (holder) holder->addChildAt(close, depth);
}

void TRELPopPanel::showIn() {
  closed_ = false;
  if (panelShowTime != 0) alpha = 0;
  init();
  if (!closed_) AlphaPopPanel::showIn();
}

void TRELPopPanel::showOutAndRemove() {
  buffMode = false;
  removeIns();
  showOut();
}

void TRELPopPanel::removeIns() { Singleton::removeInsOf(*this); }

void TRELPopPanel::dispose() {
  if (buffMode) {
    endFade();
    hidden();
    removeFromStage();
    reset();
    return;
  }
  removeIns();
  openPanel_.reset();
  AlphaPopPanel::dispose();
}

void TRELPopPanel::asPopup() {
  dim();
  closeOnBack();
  closeOnTapOutside();
}

void TRELPopPanel::closeOnBack() {
  whileShown(MobiTools::getIns(), VuEvent::ANDROID_BACK, on<&TRELPopPanel::backKey>(this));
}

void TRELPopPanel::closeOnTapOutside() {
  whileShown(PopCenter::getIns()->mask(), MobiEvent::CLICK(), on<&TRELPopPanel::tappedOutside>(this));
}

// During a fade to black, or while the tutorial's pointer is active, the back key is ignored like taps, because the
// next step relies on this panel.
void TRELPopPanel::backKey() {
  if (Singleton::hasIns<Blacker>() && Blacker::getIns()->showing) return;
  if (Singleton::hasIns<GuideDriver>() && GuideDriver::getIns()->targetRect()) return;
  if (PopCenter::getIns()->topPanel().get() == this) closeHandler();
}

// Ignored while the panel fades in. Otherwise the second of two quick taps would close the panel that the first one has
// opened.
void TRELPopPanel::tappedOutside() {
  if (childrenTakeTaps) backKey();
}

void TRELPopPanel::dim(double level) { PopCenter::getIns()->dim(refTo(this), level); }
