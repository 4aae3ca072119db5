#pragma once
// Shows a monster where the art has a place for one.
#include "ui/controls/ui_component.h"

class Clip;

class MonsterView : public UIComponent {
 public:
  using UIComponent::UIComponent;
  void show(const std::string& species, const std::string& pose = "stand");

 private:
  Ref<Clip> shown_;
};
