/*
 * Shows the tavern of the town where the keeper is and leads to its egg machines. One panel serves
 * all towns: created() wires the buttons once, while init() reads city() again for the title, the
 * pictures and the quest position. The event buttons are filled from rows of the activity table.
 */
#include "screens/city/bar_panel.h"

#include "framework/maths/random.h"
#include "game/centers/goods/gacha_center.h"
#include "game/model/city_vo.h"
#include "game/model/qel_center.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"
#include "screens/shared/places/qel_event_button.h"
#include "ui/texts/lang.h"

struct BarBottomUI : UIComponent {
  Ref<VuLightButton> btn_gacha, btn_gachaKe, btn_rank, btn_city;
  Ref<QELEventButton> btn_event, btn_event2, btn_event3, btn_exchange;
  FIELDS(UIComponent, btn_gacha, btn_gachaKe, btn_rank, btn_city, btn_event, btn_event2, btn_event3, btn_exchange)
};

struct BarPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Clip> mc_town, mc_host;  // with one frame for each town's tavern and innkeeper
  Ref<Node> mc_gailvup;        // announces better chances at the egg machine; shown only in one publisher's edition
  Ref<BarBottomUI> ui_bottom;
  FIELDS(UIComponent, mc_town, mc_host, mc_gailvup, ui_bottom)
};

void BarPanel::created() {
  VenuePanel::created();
  ui_ = make<BarPanelUI>("ui.BarPanelUI");
  auto& bottom = *ui_->ui_bottom;
  addScenery(ui_, ui_->ui_bottom, bottom.btn_city);
  keepToBottom(ui_->mc_host);
  keepToBottom(ui_->mc_gailvup);
  bottom.btn_gacha->onClick(on<&BarPanel::buyHandler>(this));
  bottom.btn_gachaKe->onClick(on<&BarPanel::keHandler>(this));
  // The skin contains this button, but no handler is attached to it here.
  bottom.btn_rank->visible = false;
  ui_->mc_gailvup->visible = QelCenter::channel == QelCenter::CHANNEL_HALVERN && Table::setting.isOpenGailvUp;
}

void BarPanel::init() {
  background("data/img/bg/bg_4.jpg");
  title(city()->name() + lang("酒吧"), city()->barDes());
  // The town's cid is used directly as the frame number, so both clips need a frame for each cid.
  ui_->mc_town->gotoAndStop(city()->cid);
  ui_->mc_host->gotoAndStop(city()->cid);
  auto& bottom = *ui_->ui_bottom;
  auto& rows = Table::activity_info.specialBtn;
  bottom.btn_event->loadByBtnData(rows["barBtn"]);
  bottom.btn_event2->loadByBtnData(rows["bar2Btn"]);
  bottom.btn_event3->loadByBtnData(rows["bar3Btn"]);
  // While the exchange is closed, the button gets an empty Value instead of its row.
  bottom.btn_exchange->loadByBtnData(Table::setting.isOpenExchange ? rows["barExchangeBtn"] : Value());
  enter(MenuLayout::BAR, place("_bar"));
}

// Opens with talk sys_bar_1 or sys_bar_2, chosen at random, and offers the town's own machine.
// keHandler() uses one machine from the settings for all towns.
void BarPanel::buyHandler() { purchaseTalk("sys_bar_" + std::to_string(Random::integer(1, 2)), city()->barMachine()); }
void BarPanel::keHandler() { showGacha(Table::game_setting.normalKeShop); }
