#pragma once
// Brightens what the player touches. One shared instance serves all light buttons. Screens also apply it to other nodes
// that act as buttons: VuLightButton::btnTouchLight().setDisplay(card).
#include "runtime/display/node.h"

// A control that can be disabled. Disabled controls aren't brightened.
struct IEnabled {
  virtual bool enabled() const = 0;

 protected:
  ~IEnabled() = default;
};

class TouchLighter : public Object {
 public:
  void setDisplay(const Ref<Node>& display);
  void removeDisplay(const Ref<Node>& display);

  // Colour transforms for the touched display object. They don't change its transparency.
  ColourTransform color{.rOff = 20, .gOff = 20, .bOff = 20};      // under the pointer, and after the release
  ColourTransform downcolor{.rOff = 35, .gOff = 35, .bOff = 35};  // while pressed

 private:
  void hover(Event& event);
  void press(Event& event);
  void clear(Event& event);
};
