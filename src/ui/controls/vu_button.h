#pragma once
// The button. Its art has one to five frames, one for each state that the artist has drawn. They are on the child
// mc_bg, or on the skin itself. Screens use the derived VuLightButton.
#include "ui/controls/touch_lighter.h"
#include "ui/controls/ui_component.h"

class Clip;
class TextField;

struct ButtonSounds {
  std::string sound_click, sound_hover;  // empty: no sound
  double sound_volume = 1;
};

class VuButton : public UIComponent, public ButtonSounds, public IEnabled {
 public:
  using UIComponent::UIComponent;
  static constexpr std::string_view NORMAL = "normal", HOVER = "hover", DOWN = "down", SELECTED = "selected",
                                    DISABLED = "disabled";
  static inline ButtonSounds all;  // default sounds; each button copies them when it gets its art

  Ref<TextField> text_text;  // the label; it shows the text of setText(), not the one in the art
  Ref<Clip> mc_bg;           // the clip with the frames; the skin itself if the art has no such child
  Ref<Node> img_selected;    // visible while selected; replaces the frame for the selected state
  FIELDS_IN_CPP

  // Listens to the button's click. Returns the button, for further calls.
  VuButton& onClick(const Listener& handler, bool remove = false);
  void setText(const std::string& text);
  void setTip(const std::string& text = "");  // shown while the pointer is over the button; empty: no tip

  bool enabled() const override { return enabled_; }
  void enabled(bool on);
  void usable(bool on);  // enables the button, or disables it and makes it half transparent
  bool selected() const { return selected_; }
  void selected(bool on);
  void switchSelectStatus() { selected(!selected_); }  // selects or deselects the button; can be used as a listener
  // A listener that selects or deselects the button that sent the event.
  static void swiButtonHandler(Event& event);
  std::string_view status() const { return status_; }

  int textFloat = 0;                     // px that the label moves right and down while pressed
  int originTextX = 0, originTextY = 0;  // position of the label while the button isn't pressed
  const std::string& inText() const { return inText_; }
  bool hasTip() const { return hasTip_; }

  virtual void updateView();
  void gotoStatus();  // shows the frame of the current state
  void onSkinComplete() override;
  void reset() override;
  void dispose() override;

 protected:
  void created() override;
  void applySounds(const ButtonSounds& from);  // copies the sounds from `from`, except those that aren't set there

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
