/*
 * Holds an integer between two bounds and keeps the two buttons and the text field in step with
 * it. Clicks, typed text, reset() and changed bounds go through setValue(), which clamps the
 * number, sends the events if it changed, and then redraws through updateView(). value(int) takes
 * the same path without the events. While the control is disabled, the number stays frozen, and
 * even a change of bounds doesn't clamp it.
 */
#include "ui/controls/vu_num_stepper.h"

#include "runtime/display/input.h"
#include "runtime/text/text_field.h"
#include "ui/controls/ui_event.h"

FIELDS_OF(VuNumStepper, UIComponent, rare(btn_add), rare(btn_sub), rare(text_num))

// Selects the number, so that typing replaces it.
static void selectAll(TextField& number) { number.select(0, number.length()); }

void VuLightNumStepper::hackUiMap(FieldMap& map) {
  map.makeAs<VuLightButton>("btn_add");
  map.makeAs<VuLightButton>("btn_sub");
}

void VuNumStepper::onSkinComplete() {
  if (btn_add) btn_add->addEventListener(PointerEvent::CLICK, on<&VuNumStepper::add>(this));
  if (btn_sub) btn_sub->addEventListener(PointerEvent::CLICK, on<&VuNumStepper::subtract>(this));
  if (text_num) {
    text_num->addEventListener(Event::CHANGE, on<&VuNumStepper::typed>(this));
    text_num->addEventListener(PointerEvent::CLICK, on(this, [this] { selectAll(*text_num); }));
    text_num->allowed = "0-9";
    text_num->manyLines(false);
  }
  updateView();
}

void VuNumStepper::add() { setValue(value_ + step); }
void VuNumStepper::subtract() { setValue(value_ - step); }
void VuNumStepper::typed() {
  bool emptied = text_num->text().empty();
  setValue(Value(text_num->text()).whole());
  if (emptied) selectAll(*text_num);
}
// If the upper bound is less than the lower bound, the lower bound applies.
int VuNumStepper::clamped(int v) const { return std::max(std::min(v, max_), min_); }

// Each bound clamps the number at once, so one call can send the change events twice. With min 8
// and max 5, both bounds become 5.
void VuNumStepper::set(int min, int max, int newStep) {
  minNum(std::min(min, max));
  maxNum(max);
  step = newStep;
}

void VuNumStepper::minNum(int v) {
  min_ = v;
  setValue(value_);
}

void VuNumStepper::maxNum(int v) {
  max_ = v;
  setValue(value_);
}

void VuNumStepper::value(int v) {
  if (enabled_) value_ = clamped(v);
  updateView();
}

void VuNumStepper::setValue(int v) {
  int before = value_;
  if (enabled_) value_ = clamped(v);
  if (value_ != before) {
    dispatchEvent(UIEvent(Event::CHANGE));
    dispatchEvent(UIEvent(UIEvent::CHANGE));
  }
  // Runs even if the number is unchanged, because the typed text may differ from it: with bounds 0
  // to 10 and the number 10, typing 50 is clamped to 10, and the field must show 10 again.
  updateView();
}

void VuNumStepper::enabled(bool on) {
  enabled_ = on;
  updateView();
}

void VuNumStepper::setTextInputAble(bool input) {
  if (text_num) text_num->input = text_num->takesTaps = input;
}

void VuNumStepper::updateView() {
  setTextInputAble(enabled_);
  if (text_num && enabled_) text_num->text(std::to_string(value_));
  // A button is disabled only exactly at its bound. With step 5, number 8 and maximum 10, btn_add
  // still works and the sum 13 is clamped to 10.
  if (btn_sub) btn_sub->enabled(enabled_ && value_ != min_);
  if (btn_add) btn_add->enabled(enabled_ && value_ != max_);
}

void VuNumStepper::reset() { setValue(min_); }
