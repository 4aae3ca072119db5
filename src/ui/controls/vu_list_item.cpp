/*
 * Fills a cell with its data and sends its selection and hover events. data() clears the cell with
 * reset() and then calls show(), which stores the value, runs onData() and reports DATA_UPDATE.
 * The send methods only make a request; the list answers by calling selected().
 */
#include "ui/controls/vu_list_item.h"

#include "framework/vu_event.h"
#include "framework/zorb_setting.h"
#include "runtime/core/mapper.h"
#include "runtime/display/input.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_button.h"

FIELDS_OF(VuListItem, UIComponent, rare(btn_select))

void VuListItem::created() {
  UIComponent::created();
  // Removes the scale of skin components, because the list around the cell already has it.
  if (scaleX == ZorbSetting::UIScale && scaleY == scaleX) setScale(1);
}

void VuListItem::data(const Value& value) {
  reset();
  show(value);
}

void VuListItem::show(const Value& value) {
  data_ = value;
  onData(value);
  dispatchEvent(UIEvent(UIEvent::DATA_UPDATE));
}

// The copy keeps the argument apart from data_, which show() assigns.
void VuListItem::update() { data(Value(data_)); }

void VuListItem::selected(bool on) {
  if (btn_select) btn_select->selected(on);
  selected_ = on;
}

void VuListItem::sendSelect() { dispatchEvent(UIEvent(UIEvent::SELECT)); }
void VuListItem::sendReleaseSelect() { dispatchEvent(UIEvent(UIEvent::SELECT_RELEASE)); }
void VuListItem::sendAutoSelectEvent() { selected() ? sendReleaseSelect() : sendSelect(); }

void VuListItem::addHoverStatus() {
  addEventListener(PointerEvent::MOUSE_OVER, on<&VuListItem::hoverIn>(this));
  addEventListener(PointerEvent::MOUSE_OUT, on<&VuListItem::hoverOut>(this));
}

void VuListItem::hoverIn() { dispatchEvent(VuEvent(UIEvent::HOVER_IN, Mapper::get(data_, "src"), true)); }
void VuListItem::hoverOut() { dispatchEvent(VuEvent(UIEvent::HOVER_OUT, {}, true)); }

// Leaves out reset(), which would clear itemCount and page.
void VuSliderListItem::data(const Value& value) { show(value); }

void VuSliderListItem::update() {
  // reset() sets these to 0 and −1, so they are saved here and put back at the end.
  int count = itemCount, at = page;
  reset();
  show(Value(data_));
  itemCount = count;
  page = at;
}

void VuSliderListItem::reset() {
  itemCount = 0;
  page = -1;
  VuListItem::reset();
}
