#pragma once
// The button. Its art has one to five frames, on the child mc_bg or on the skin itself: one for each look, as far as
// the artist drew them. VuLightButton is the one that screens use.
#include "ui/controls/touch_lighter.h"
#include "ui/controls/ui_component.h"

class Clip;
class TextField;

struct ButtonSounds {
  std::string sound_click, sound_hover;  // empty: none
  double sound_volume = 1;
};

class VuButton : public UIComponent, public ButtonSounds, public IEnabled {
 public:
  using UIComponent::UIComponent;
  static constexpr std::string_view NORMAL = "normal", HOVER = "hover", DOWN = "down", SELECTED = "selected",
                                    DISABLED = "disabled";
  static inline ButtonSounds all;  // what is set here replaces the sounds of every button when it is bound

  Ref<TextField> text_text;  // the label; shows nothing but what setText() gives
  Ref<Clip> mc_bg;           // has the frames; else the skin itself
  Ref<Node> img_selected;    // shown exactly while selected; the frames don't tell it then
  FIELDS_IN_CPP

  // Listens to the button's click. Returns the button, for further calls.
  VuButton& onClick(const Listener& handler, bool remove = false);
  void setText(const std::string& text);
  void setTip(const std::string& text = "");  // shown while the pointer rests here; empty: none

  bool enabled() const override { return enabled_; }
  void enabled(bool on);
  void usable(bool on);  // enabled, or off and half clear
  bool selected() const { return selected_; }
  void selected(bool on);
  void switchSelectStatus() { selected(!selected_); }  // serves as a listener
  static void swiButtonHandler(Event& event);          // the same for the event's target
  std::string_view status() const { return status_; }

  int textFloat = 0;                     // px that the label moves right and down while pressed
  int originTextX = 0, originTextY = 0;  // where the label rests
  const std::string& inText() const { return inText_; }
  bool hasTip() const { return hasTip_; }

  virtual void updateView();
  void gotoStatus();  // shows the frame of the state
  void onSkinComplete() override;
  void reset() override;
  void dispose() override;

 protected:
  void created() override;
  void takeSounds(const ButtonSounds& from);  // as far as they are set

 private:
  void change(std::string_view status, const std::string& sound);
  void pressed() { change(DOWN, sound_click); }
  void released() { change(HOVER, {}); }
  void over() { change(HOVER, sound_hover); }
  void out() { change(NORMAL, {}); }

  std::string_view status_;
  std::string inText_;
  bool enabled_ = false, selected_ = false, hasTip_ = false;
};
