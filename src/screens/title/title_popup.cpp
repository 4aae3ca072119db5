/*
 * Places the skins of the title's popups and runs their forms: focus raises the form above the
 * keyboard, Tab cycles through the fields, and Enter submits once no field is empty. It also leads
 * back to the title when the account changes.
 */
#include "screens/title/title_popup.h"

#include "framework/display/stage_locator.h"
#include "game/bridge/qel_bridge.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/shared/when_entered.h"
#include "screens/title/press_start_panel.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

static constexpr double BOTTOM_GAP = 60, KEYBOARD_ROOM = 150;

void TitlePopup::created() {
  TRELPopPanel::created();
  buffMode = false;
}

void TitlePopup::wearAtBottom(const Ref<UIComponent>& skin) {
  addFullScreenSkin(skin);
  StageLocator::setSide(skin, StageLocator::CENTER, StageLocator::BOTTOM, 0, BOTTOM_GAP);
}

void TitlePopup::wearForm(const Ref<UIComponent>& skin, double below, const std::vector<Ref<TextField>>& fields,
                          const Callback<>& done) {
  addSkin(skin);
  skin->y += below;
  for (size_t i = 0; i < fields.size(); ++i) {
    // The modulo makes Tab wrap around: with two fields, the one after index 1 is index 0.
    auto field = fields[i].get(), next = fields[(i + 1) % fields.size()].get();
    // The target is computed once, from the resting place after the shift by `below`, so every
    // field raises the form to the same height.
    field->addEventListener(Event::FOCUS_IN, on<&TitlePopup::makeRoom>(this, skin.get(), skin->y - KEYBOARD_ROOM));
    field->addEventListener(KeyEvent::KEY_DOWN, on<&TitlePopup::fieldKey>(this, field, next));
    // The references are weak because the listener sits on one of these same fields; strong ones
    // could keep the fields alive in a cycle.
    whenEntered(*field,
                on<&TitlePopup::entered>(this, std::vector<Weak<TextField>>(fields.begin(), fields.end()), done));
  }
}

void TitlePopup::fieldKey(TextField* field, TextField* next, KeyEvent& key) {
  if (key.keyCode != Keys::TAB || field->composing()) return;  // the input method uses this Tab
  Stage::getIns()->focus(refTo(next));
  next->select(0, next->length());
}

void TitlePopup::entered(const std::vector<Weak<TextField>>& fields, const Callback<>& done) {
  for (auto& one : fields)
    if (auto field = one.lock(); field && field->length() == 0) return Stage::getIns()->focus(field);
  done();
}

// Takes no taps while the form moves. Otherwise the second tap of a double tap on a field could hit a button.
void TitlePopup::makeRoom(UIComponent* skin, double y) {
  // Moving the focus between fields of a raised form ends here, so taps aren't blocked for another
  // half second.
  if (skin->y == y) return;
  skin->childrenTakeTaps = false;
  tween(refTo(skin), 0.5, {To::y(y)}, {.onComplete = on(skin, [skin] { skin->childrenTakeTaps = true; })});
}

void TitlePopup::leaveOnUserChange() {
  // Without an SDK, or with the local login, there is no account change to listen for.
  if (auto sdk = QelBridge->eventer(); sdk && PressStartPanel::usesSdk())
    whileShown(sdk, QelBridgeEvent::USER_CHANGE, on<&TitlePopup::changeAccount>(this));
}

void TitlePopup::changeAccount() {
  Alert::showMsg(lang("切换账号"));
  backToTitle();
}

void TitlePopup::backToTitle() {
  showOut();
  PressStartPanel::getIns()->start();
}
