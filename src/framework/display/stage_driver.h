#pragma once
// The stage as start-up gave it: its size, calls at each resize, and places in stage pixels. Where a display shall
// stand against the edges of what the player sees, use StageLocator.
#include "runtime/display/stage.h"

class StageDriver : public Object {
 public:
  static void startup(const Ref<Stage>& stage);  // first of all: sets no scaling, from the top left corner
  static Ref<StageDriver> getInstance();         // throws before startup()
  static Ref<Stage> stage();                     // none before startup()
  static int stageWidth();
  static int stageHeight();
  static int fixStageWidth();  // of the whole visible area, see StageLocator
  static int fixStageHeight();

  // Calls at every resize, and at once unless told otherwise.
  void regist(const Callback<>& callback, bool runWhenRegister = true);
  void remove(const Callback<>& callback);
  void forceStageResize();

  // A negative value counts from the right or lower edge.
  static void setPosition(const Ref<Node>& target, double relationX = 0, double relationY = 0);
  static void setCenter(const Ref<Node>& target, bool h = true, bool v = true);
  static void keepInStage(const Ref<Node>& target, double space = 0);    // by its position and size
  static bool keepInStageEX(const Ref<Node>& target, double space = 0);  // by its bounds; whether it had to move
  static bool isInScreen(const Ref<Node>& display);                      // touching counts

  static void autoScaleMode();  // the whole stage fits the screen
  static void nonScaleMode();
  static void openFullScreen(bool keyboard = true);
  static void closeFullScreen();
  static void autoFullScreen();                        // the other one
  static void buildScreenOutShadow(int length = 300);  // black over everything outside the stage

 protected:
  void created() override;

 private:
  Callbacks<> callbacks_;
};
