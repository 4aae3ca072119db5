#pragma once
// The answers that a story offers, one below the other around this origin.
#include "ui/controls/ui_component.h"

class TextField;

struct FenOptionItemUI : UIComponent {
  FenOptionItemUI() : UIComponent("ui.FenLoreOptionItem") {}
  Ref<TextField> text_text;
  FIELDS_IN_CPP
  void onSkinComplete() override;
};

class FenOptionUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  void showOption(const Value::List& options, const Callback<>& onComplete);  // each with "text" and "tag"
  std::string selectTag;                                                      // of the one that was picked
  void stop();                                                                // takes them away, without a completion

 private:
  void shown() { items_->childrenTakeTaps = true; }
  void pick(const std::string& tag, Event& tap);
  void picked();
  Ref<Container> items_;
  Callback<> onComplete_;
};
