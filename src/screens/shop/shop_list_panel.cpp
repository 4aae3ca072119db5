/*
 * Shows one team's goods in a pop-up shop with a countdown to midnight. popInShop() stores the
 * team, init() asks ShopCenter for fresh shop data, and update() hands the team's entries to
 * ShopShelf, which handles purchases. A refused purchase leads back to update(), which reads the
 * entries again.
 */
#include "screens/shop/shop_list_panel.h"

#include "framework/drivers/scope.h"
#include "game/centers/goods/shop_center.h"
#include "runtime/text/text_field.h"
#include "screens/shared/countdown.h"
#include "screens/shared/when_closed.h"
#include "screens/shop/shop_shelf.h"
#include "story/story_hooks.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"

struct ShopListPanelUI : UIComponent {
  ShopListPanelUI() : UIComponent("ui.ShopListPanelUI") {}
  Ref<VuSliderList> list_list;
  Ref<TextField> text_leftTime;
  Ref<VuLightButton> btn_close;
  FIELDS(UIComponent, list_list, text_leftTime, btn_close)
};

static const bool storyOpensShopHooked = storyOpensShop.shownBy(ShopListPanel::showWithTeam);

void ShopListPanel::showWithTeam(const std::string& team, const Callback<>& closed) {
  auto panel = getIns();
  panel->popInShop(team);
  whenClosed(*panel, closed);
}

void ShopListPanel::popInShop(const std::string& team) {
  // Set before popIn(), since update() filters the goods by it.
  team_ = team;
  popIn();
}

void ShopListPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<ShopListPanelUI>());
  shelf_ = make<ShopShelf>(ui_->list_list);
  shelf_->onRefused = on<&ShopListPanel::update>(this);
}

void ShopListPanel::init() {
  dim();
  ShopCenter::getIns()->refreshShopInfo(on<&ShopListPanel::update>(this), on<&ShopListPanel::closeHandler>(this));
  scope().eachSecond(on<&ShopListPanel::secondHandler>(this));
  // Fills the countdown at once instead of leaving it until the first tick.
  secondHandler();
}

void ShopListPanel::update() { shelf_->show(ShopCenter::getIns()->getItemsByTeamAndCostType(team_)); }
void ShopListPanel::secondHandler() { ui_->text_leftTime->text(countdownToMidnight()); }
