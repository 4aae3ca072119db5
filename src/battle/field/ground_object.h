#pragma once
// What decorates a field and takes no part in the fight: a picture that stands still, sways or flickers, as its row of
// the settings says. Made from a record of "type", "x", "y", "scaleX", "scaleY" and "layer".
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
  Ref<VuSprite> container = make<VuSprite>();  // what moves

 protected:
  // One way of its endless to and fro; `next` at the end of it. None: it stands still.
  virtual Ref<Tween> swing(bool /*back*/, double /*delay*/, const Callback<>& /*next*/) { return nullptr; }

 private:
  void nextSwing(bool back, double delay);
  Ref<Tween> swing_;
};

struct GroundObjectType {
  static ScriptKinds typedic();
  static Ref<BaseGroundObject> createGroundObjectByType(const Value& record);  // ready for addGroundObject()
};
