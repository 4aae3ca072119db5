#pragma once
// The stage that was set at start-up: its size, callbacks for every resize, and positions in stage pixels. To place
// something at the edges of the visible area, use StageLocator.
#include "runtime/display/stage.h"

class StageDriver : public Object {
 public:
  // Called before everything else; turns off scaling and aligns the stage to the top left corner.
  static void startup(const Ref<Stage>& stage);
  static Ref<StageDriver> getInstance();  // throws before startup()
  static Ref<Stage> stage();              // null before startup()
  static int stageWidth();
  static int stageHeight();
  static int fixStageWidth();  // width of the whole visible area, see StageLocator
  static int fixStageHeight();

  // The callback is called at every resize, and immediately if `runWhenRegister` is true.
  void regist(const Callback<>& callback, bool runWhenRegister = true);
  void remove(const Callback<>& callback);
  void forceStageResize();

  // A negative value is the distance from the right or lower edge.
  static void setPosition(const Ref<Node>& target, double relationX = 0, double relationY = 0);
  static void setCenter(const Ref<Node>& target, bool h = true, bool v = true);
  static void keepInStage(const Ref<Node>& target, double space = 0);  // uses the target's position and size
  // Uses the target's bounds. Returns true if the target had to move.
  static bool keepInStageEX(const Ref<Node>& target, double space = 0);
  // True if any part of the display object is on the screen, or touches its edge.
  static bool isInScreen(const Ref<Node>& display);

  static void autoScaleMode();  // scales the whole stage to fit the screen
  static void nonScaleMode();
  static void openFullScreen(bool keyboard = true);
  static void closeFullScreen();
  static void autoFullScreen();                        // toggles full screen
  static void buildScreenOutShadow(int length = 300);  // draws a black frame around the stage, half of `length` wide

 protected:
  void created() override;

 private:
  Callbacks<> callbacks_;
};
