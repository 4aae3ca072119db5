/*
 * Keeps one button of a numbered group selected and maps each number to a value. A click runs
 * through clicked() to selectFlag(), which swaps the button states and sends the change event;
 * clicked() then adds the select event. The selected button is disabled, so it can't be chosen
 * twice in a row.
 */
#include "ui/controls/vu_switch.h"

#include "runtime/core/log.h"
#include "runtime/display/input.h"

std::vector<Ref<VuButton>> VuSwitch::makeButtons() {
  auto all = bindNumbered<VuButton>("btn_");
  for (auto& button : all) button->onClick(on<&VuSwitch::clicked>(this));
  return all;
}

std::vector<Ref<VuButton>> VuLightSwitch::makeButtons() {
  auto all = bindNumbered<VuLightButton>("btn_");
  // Listens to CLICK on phones, too, where other buttons use TOUCH_TAP.
  for (auto& button : all) button->addEventListener(PointerEvent::CLICK, on<&VuLightSwitch::clicked>(this));
  // A vector of light buttons doesn't convert to a vector of the base type, so the elements are
  // copied one by one.
  return {all.begin(), all.end()};
}

void VuSwitch::onSkinComplete() {
  flag_ = 0;
  buttons = makeButtons();
  // Values that were set before the skin was complete are lost here, so setValue() and
  // setValueArr() have to be called later.
  values.clear();
  for (int number = 1; number <= int(buttons.size()); ++number) values[number] = number;
}

void VuSwitch::clicked(Event& event) {
  for (int number = 1; number <= int(buttons.size()); ++number) {
    if (buttons[size_t(number - 1)].get() != event.currentTarget || number == flag_) continue;
    selectFlag(number);
    dispatchEvent(UIEvent(UIEvent::SELECT));
    return;
  }
}

void VuSwitch::selectFlag(int number) {
  if (number < 1 || number > int(buttons.size())) {
    logLine("VuSwitch", name, "has no button", number);
    return;
  }
  // Stores the new number before the event is sent, so listeners already read the new flag() and
  // value().
  int before = std::exchange(flag_, number);
  if (before) {
    buttons[size_t(before - 1)]->selected(false);
    buttons[size_t(before - 1)]->enabled(true);
  }
  buttons[size_t(number - 1)]->selected(true);
  buttons[size_t(number - 1)]->enabled(false);
  dispatchEvent(UIEvent(UIEvent::CHANGE));
}

// If several numbers share a value, the lowest one wins, because the map is sorted. An unknown
// value changes nothing.
void VuSwitch::selectByValue(const Value& value) {
  for (auto& [number, own] : values)
    if (own == value) return selectFlag(number);
}

Value VuSwitch::value() const {
  auto at = values.find(flag_);
  return at == values.end() ? Value() : at->second;
}

void VuSwitch::releaseAll() {
  flag_ = 0;
  for (auto& button : buttons) {
    button->selected(false);
    button->enabled(true);
  }
}

void VuSwitch::setValue(int number, const Value& value) { values[number] = value; }

void VuSwitch::setValueArr(const Value::List& all) {
  for (size_t i = 0; i < all.size(); ++i) values[int(i) + 1] = all[i];
}

void VuSwitch::setEnabled(int number, bool enabled) {
  if (number > 0 && number <= int(buttons.size())) buttons[size_t(number - 1)]->enabled(enabled);
}
