#include "ui/popups/base_panel.h"

#include "framework/drivers/scope.h"
#include "runtime/display/stage.h"

void BasePanel::created() {
  VuSprite::created();
  tappable(false);
}

void BasePanel::showIn() {
  closed_ = false;
  showing_ = true;
  dispatchEvent(PanelEvent(PanelEvent::SHOW_IN));
}

void BasePanel::showOut() { baseShowOut(); }

void BasePanel::baseShowOut() {
  hidden();
  dispatchEvent(PanelEvent(PanelEvent::SHOW_OUT));
}

void BasePanel::showInEnd() {
  tappable(true);
  dispatchEvent(PanelEvent(PanelEvent::SHOW_IN_END));
}

void BasePanel::showOutEnd() {
  dispatchEvent(PanelEvent(PanelEvent::SHOW_OUT_END));
  if (!showing_) dispose();  // `showing_` is true if a listener has opened the panel again
}

Scope& BasePanel::scope() {
  if (!scope_) scope_ = make<Scope>();
  return *scope_;
}

void BasePanel::hidden() {
  if (scope_) scope_->end();
  showing_ = false;
  closed_ = true;
  tappable(false);
  subscriptions_.end();
  // An on-screen keyboard must not outlive the field that it types into.
  if (stage() && contains(stage()->focus().get())) stage()->focus(nullptr);
}

void BasePanel::dispose() {
  hidden();
  VuSprite::dispose();
}
