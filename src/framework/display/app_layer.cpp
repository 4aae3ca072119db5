/*
 * Builds the root container and switches its layers together. created() fills the layer fields,
 * and showLayers() relies on them being set. block() and unblock() act on the shared instance from
 * app().
 */
#include "framework/display/app_layer.h"

#include "framework/display/stage_driver.h"
#include "runtime/display/bitmap_view.h"

Ref<AppLayer> AppLayer::app() { return Singleton::getInstanceOrCreate<AppLayer>(); }

void AppLayer::created() {
  Container::created();
  name = "app";
  auto add = [&](Ref<Container>& layer, const char* layerName, bool input = true) {
    layer = make<Container>();
    layer->name = layerName;
    layer->tappable(input);
    addChild(layer);
  };
  // The order of these calls is the drawing order, from back to front.
  add(LAYER_BG, "LAYER_BG");
  add(LAYER_MAIN, "LAYER_MAIN");
  add(LAYER_MENU, "LAYER_MENU");
  add(LAYER_PANEL, "LAYER_PANEL");
  add(LAYER_FRONT, "LAYER_FRONT");
  add(LAYER_AD, "LAYER_AD");
  add(LAYER_TIP, "LAYER_TIP", false);
  add(LAYER_MOUSE, "LAYER_MOUSE", false);
}

// Calls aren't counted: one unblock() ends any number of block() calls.
void AppLayer::block() { app()->tappable(false); }
void AppLayer::unblock() { app()->tappable(true); }

void AppLayer::showLayers(bool on) {
  for (auto& layer : {LAYER_BG, LAYER_MAIN, LAYER_MENU, LAYER_PANEL, LAYER_FRONT, LAYER_AD, LAYER_TIP, LAYER_MOUSE})
    layer->visible = on;
}

void AppLayer::addColorBg(uint32_t color, int outLine) {
  // Index 0 also puts it behind a background added earlier. The size is that of the stage at this
  // moment.
  addChildAt(make<BitmapView>(
                 make<Bitmap>(StageDriver::stageWidth() + outLine, StageDriver::stageHeight() + outLine, false, color)),
             0);
}
