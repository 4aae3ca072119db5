/*
 * Shows the shop of the current town, with one shelf that serves both currencies. created() builds
 * the parts that stay, while init() fits them to the town, requests the goods and starts the
 * countdown. gold_ holds the chosen currency; switchShop() and the reply to the request both go
 * through update(), which brings title, buttons and shelf in line with it. ShopShelf carries out
 * purchases and reports back through callbacks.
 */
#include "screens/shop/shop_panel.h"

#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/scope.h"
#include "game/centers/goods/shop_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_setting.h"
#include "game/model/game_sound.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "screens/city/city_panel.h"
#include "screens/shared/countdown.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shop/exchange_panel.h"
#include "screens/shop/shop_shelf.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"

struct ShopPanelBottomUI : UIComponent {
  Ref<VuLightButton> btn_close, btn_shopKe, btn_shopMoney, btn_exchange, btn_skin;
  FIELDS(UIComponent, btn_close, btn_shopKe, btn_shopMoney, btn_exchange, btn_skin)
};

struct ShopPanelUI : UIComponent {
  ShopPanelUI() : UIComponent("ui.ShopPanelUI") {}
  // The wall, the things in front of it, and the awning. Each has one frame per town.
  Ref<Clip> mc_bg, mc_town, mc_awning;
  Ref<Clip> mc_title;  // frame 1: gold, 2: gems
  Ref<VuSliderList> list_list;
  Ref<TextField> text_leftTime;
  Ref<ShopPanelBottomUI> ui_bottom;
  FIELDS(UIComponent, mc_bg, mc_town, mc_awning, mc_title, list_list, text_leftTime, ui_bottom)
};

void ShopPanel::created() {
  HubPanel::created();
  addChild(ui_ = make<ShopPanelUI>());
  scenery->addChild(ui_->mc_bg);
  StageLocator::setfullWithNoFix(ui_->mc_bg);
  // If the stage bottom lies at 1100 and the stage height is 1000, the drawing moves down by 100.
  ui_->y = StageLocator::stageBottom() - StageDriver::stageHeight();  // the shelf stands on the lower bar
  // Matches gold_, which starts as false, until update() runs.
  ui_->mc_title->gotoAndStop(2);
  shelf_ = make<ShopShelf>(ui_->list_list);
  shelf_->onBought = on(this, [] { GameSound::playSysVoice("shopBuy", true, true); });
  shelf_->onRefused = on<&ShopPanel::update>(this);

  auto& bar = ui_->ui_bottom;
  addChild(bar);
  StageLocator::setSide(bar, StageLocator::NONE, StageLocator::BOTTOM, 0, GameSetting::BottomMenuSpace);
  bar->btn_close->x += StageLocator::stageLeft();
  bar->btn_close->sound_click = closeSound;
  bar->btn_close->onClick(on<&ShopPanel::closeHandler>(this));
  bar->btn_shopKe->onClick(on<&ShopPanel::switchShop>(this, false));
  bar->btn_shopMoney->onClick(on<&ShopPanel::switchShop>(this, true));
  bar->btn_exchange->onClick(on<&ShopPanel::openExchange>(this, "shop"));
  bar->btn_skin->onClick(on<&ShopPanel::openExchange>(this, "skin"));
  bar->btn_skin->visible = Table::setting.isOpenSkin;
}

void ShopPanel::init() {
  for (auto& clip : {ui_->mc_bg, ui_->mc_town, ui_->mc_awning}) clip->gotoAndStop(Master->curCityId);
  // If enter() returns false, the rest is skipped: no goods are requested, no countdown starts and
  // no greeting is played.
  if (!enter(MenuLayout::SHOP, "city" + std::to_string(Master->curCityId) + "_shop", {ui_->ui_bottom})) return;
  closeOnBack();
  // The awning is placed inside ui_, so the offset of ui_ is subtracted: a menu edge at 0 and a
  // ui_->y of 100 give -100.
  ui_->mc_awning->y = MainMenu::top() - ui_->y;  // hangs from the top bar
  ShopCenter::getIns()->refreshShopInfo(on<&ShopPanel::update>(this));
  scope().eachSecond(on<&ShopPanel::secondHandler>(this));
  secondHandler();
  GameSound::playSysVoice("shopOpen", true, true);
}

void ShopPanel::switchShop(bool gold) {
  gold_ = gold;
  update();
}

void ShopPanel::update() {
  ui_->mc_title->gotoAndStop(gold_ ? 1 : 2);
  ui_->ui_bottom->btn_shopMoney->usable(!gold_);
  ui_->ui_bottom->btn_shopKe->usable(gold_);
  auto shop = ShopCenter::getIns();
  // The player can switch shelves before the goods have arrived. Then only the title and the
  // buttons change, and the refresh callback fills the shelf later, for the currency chosen by
  // then.
  if (shop->goodsLoaded()) shelf_->show(shop->getItemsByTeamAndCostType("shop", gold_ ? "money" : "ke"));
}
void ShopPanel::secondHandler() { ui_->text_leftTime->text(countdownToMidnight()); }
void ShopPanel::openExchange(const char* team) { ExchangePanel::getIns()->popInExchange(team); }

// Removes the instance, because the player leaves the shop. The cottage and the stories of quests replace the shop only
// for a while, and return to the same instance.
void ShopPanel::closeHandler() {
  GameSound::playSysVoice("shopExit", true, true);
  buffMode = false;
  // The next getIns() creates a new panel, which begins with the gem shelf because gold_ starts as
  // false.
  removeIns();
  goTo(CityPanel::getIns());
}
