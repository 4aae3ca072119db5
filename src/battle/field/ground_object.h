#pragma once
// A decoration of the battlefield that takes no part in the fight. Its picture stands still, sways or flickers,
// depending on its row in the settings. Created from a record with "type", "x", "y", "scaleX", "scaleY" and "layer".
#include "battle/script/script_kinds.h"
#include "framework/display/vu_sprite.h"

class NetBitImg;
class Tween;

class BaseGroundObject : public VuSprite {
 public:
  void init(const Value& record);
  void dispose() override;

  Value data;
  Ref<NetBitImg> img;
  Ref<VuSprite> container = make<VuSprite>();  // the part that moves

 protected:
  // Starts one half of the endless back-and-forth motion, and calls `next` at its end. Returns null if the object
  // stands still.
  virtual Ref<Tween> swing(bool /*back*/, double /*delay*/, const Callback<>& /*next*/) { return nullptr; }

 private:
  void nextSwing(bool back, double delay);
  Ref<Tween> swing_;
};

struct GroundObjectType {
  static ScriptKinds typedic();
  static Ref<BaseGroundObject> createGroundObjectByType(const Value& record);  // pass the result to addGroundObject()
};
