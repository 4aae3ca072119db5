#pragma once
// The answers that a story offers, one below the other around this origin, or higher up where they need more room.
#include "ui/controls/ui_component.h"

class TextField;

struct FenOptionItemUI : UIComponent {
  FenOptionItemUI() : UIComponent("ui.FenLoreOptionItem") {}
  Ref<TextField> text_text;
  FIELDS_IN_CPP
  void onSkinComplete() override;
  void text(const std::string& answer);

 private:
  double middle_ = 0;  // of its text
};

class FenOptionUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  // Each with "text" and "tag". They lie between these two heights.
  void showOption(const Value::List& options, double top, double bottom, const Callback<>& onComplete);
  std::string selectTag;  // of the one that was picked
  void stop();            // takes them away, without a completion

 private:
  void shown() { items_->childrenTakeTaps = true; }
  void pick(const std::string& tag, Event& tap);
  void picked();
  Ref<Container> items_;
  Callback<> onComplete_;
};
