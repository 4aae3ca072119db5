#pragma once
// Shows a monster. The art of a screen contains instances of this class where monsters should be.
#include "ui/controls/ui_component.h"

class Clip;

class MonsterView : public UIComponent {
 public:
  using UIComponent::UIComponent;
  void show(const std::string& species, const std::string& pose = "stand");

 private:
  Ref<Clip> shown_;
};
