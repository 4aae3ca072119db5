#pragma once
// A choice between the art's buttons btn_1, btn_2, …, of which one is selected (tabs, sort keys, levels). A choice by
// the player sends "vuchange" and then "vuselect", a choice by code only "vuchange".
#include <map>

#include "ui/controls/ui_event.h"
#include "ui/controls/vu_light_button.h"

class VuSwitch : public UIComponent {
 public:
  using UIComponent::UIComponent;

  void onSelect(const Listener& chosen) { addEventListener(UIEvent::SELECT, chosen); }
  void selectFlag(int number);  // selects a button; `number` counts from 1
  void selectByValue(const Value& value);
  int flag() const { return flag_; }  // number of the selected button; 0: none
  Value value() const;                // value of the selected button
  void releaseAll();                  // deselects and enables all buttons; sends no event

  void setValue(int number, const Value& value);  // by default, a button's value is its number
  void setValueArr(const Value::List& values);
  template <class... V>
  void setValues(const V&... values) {
    setValueArr({Value(values)...});
  }
  void setEnabled(int number, bool enabled = false);

  std::map<int, Value> values;
  std::vector<Ref<VuButton>> buttons;  // button 1 comes first

  void onSkinComplete() override;

 protected:
  virtual std::vector<Ref<VuButton>> makeButtons();
  void clicked(Event& event);

 private:
  int flag_ = 0;
};

class VuLightSwitch : public VuSwitch {
 public:
  using VuSwitch::VuSwitch;

 protected:
  std::vector<Ref<VuButton>> makeButtons() override;
};
