#pragma once
// Brightens what the player touches. One shared instance serves every light button; screens apply it to whatever else
// acts as a button: VuLightButton::btnTouchLight().setDisplay(card).
#include "runtime/display/node.h"

// What can be switched off; it isn't brightened then.
struct IEnabled {
  virtual bool enabled() const = 0;

 protected:
  ~IEnabled() = default;
};

class TouchLighter : public Object {
 public:
  void setDisplay(const Ref<Node>& display);
  void removeDisplay(const Ref<Node>& display);

  // Offsets only: how transparent a display is stays its own affair.
  ColourTransform color{.rOff = 20, .gOff = 20, .bOff = 20};      // under the pointer, and when let go
  ColourTransform downcolor{.rOff = 35, .gOff = 35, .bOff = 35};  // pressed

 private:
  void hover(Event& event);
  void press(Event& event);
  void clear(Event& event);
};
