#pragma once
// The application's root display: eight layers, from the backdrops up to the pointer. Start-up adds it to the stage.
#include "runtime/display/node.h"

class AppLayer : public Container {
 public:
  static Ref<AppLayer> app();
  static void block();  // nothing in it takes input until unblock()
  static void unblock();

  Ref<Container> LAYER_BG, LAYER_MAIN, LAYER_MENU, LAYER_PANEL;
  Ref<Container> LAYER_FRONT;             // effects above the panels
  Ref<Container> LAYER_AD;                // guide movies, the waiting mask
  Ref<Container> LAYER_TIP, LAYER_MOUSE;  // tips; toasts and the tutorial's pointer. These two take no input.

  void hideAll() { showLayers(false); }
  void showAll() { showLayers(true); }
  void addColorBg(uint32_t color, int outLine = 0);  // below all layers

 protected:
  void created() override;

 private:
  void showLayers(bool on);
};
