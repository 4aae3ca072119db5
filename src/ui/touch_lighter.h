#pragma once
// Brightens what the player touches. One shared instance serves every light button; screens apply it to whatever else
// acts as a button: VuLightButton::btnTouchLight().setDisplay(card).
#include "runtime/node.h"

// Something that can be switched off; it isn't brightened then.
struct IEnabled {
  virtual bool enabled() const = 0;

 protected:
  ~IEnabled() = default;
};

class TouchLighter : public Object {
 public:
  void setDisplay(const Ref<Node>& display);
  void removeDisplay(const Ref<Node>& display);

  // The tint never changes how transparent the display is.
  ColourTransform color, downcolor;  // under the pointer and when let go · pressed

 protected:
  void created() override;

 private:
  void hover(Event& event);
  void press(Event& event);
  void clear(Event& event);
};
