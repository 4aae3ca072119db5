#pragma once
// The root of the application's display tree. It has eight layers, from the backgrounds at the back to the pointer at
// the front, and is added to the stage at start-up.
#include "runtime/display/node.h"

class AppLayer : public Container {
 public:
  static Ref<AppLayer> app();
  static void block();  // blocks all input in the application until unblock()
  static void unblock();

  Ref<Container> LAYER_BG, LAYER_MAIN, LAYER_MENU, LAYER_PANEL;
  Ref<Container> LAYER_FRONT;  // effects above the panels
  Ref<Container> LAYER_AD;     // guide movies, and the mask shown while the player has to wait
  // LAYER_TIP contains tips, LAYER_MOUSE toasts and the tutorial's pointer. Both layers ignore input.
  Ref<Container> LAYER_TIP, LAYER_MOUSE;

  void hideAll() { showLayers(false); }
  void showAll() { showLayers(true); }
  void addColorBg(uint32_t color, int outLine = 0);  // adds a plain background below all layers

 protected:
  void created() override;

 private:
  void showLayers(bool on);
};
