#include "minigames/brick/screens/brick_list_screen.h"

#include "minigames/brick/screens/brick_shop_panel.h"

FIELDS_OF(BrickListUI, UIComponent, btn_back, btn_shop, rare(list_stage), rare(list_level), ui_info)

void BrickListScreen::created() {
  BrickScreen::created();
  addChild(ui);
  ui->list()->onSelect(on(this, [this] { choose(ui->list()->curSelectedItemData()); }));
  ui->btn_back->onClick(on<&BrickListScreen::backHandler>(this));
  ui->btn_shop->onClick(on<&BrickListScreen::openShopHandler>(this));
}

void BrickListScreen::init() {
  BrickScreen::init();
  ui->ui_info->update();
}

// Ignores taps while the shop is fading out. The shop's close button is at the same place as this screen's back button,
// so a fast second tap would also close this screen.
void BrickListScreen::backHandler() {
  if (!BrickShopPanel::getIns()->stage()) closeHandler();
}

void BrickListScreen::openShopHandler() { BrickShopPanel::getIns()->popIn(); }
