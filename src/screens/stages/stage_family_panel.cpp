/*
 * Runs the hubs of several special stages on one shared panel class. of() picks the hub by the
 * stage's tag and stores the stage, created() builds the drawing, and init() fills title and
 * buttons from the stage's records. StageGzxbPanel replaces that init() with one that reads its
 * texts and buttons from activity_info, and turns its doors into ways to the wild.
 */
#include "screens/stages/stage_family_panel.h"

#include "framework/display/stage_locator.h"
#include "game/centers/session/game.h"
#include "game/centers/session/master_center.h"
#include "game/model/stage_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "screens/stages/place_bar_ui.h"
#include "screens/stages/wild_panel.h"
#include "ui/texts/paster.h"

struct StageFamilyCenterUI : UIComponent {  // each drawing has only some of these buttons
  Ref<QELEventButton> btn_gacha, btn_gachaXS, btn_exchange, btn_exchangeXS, btn_dazao, btn_gaizao, btn_buji, btn_kunxi;
  Ref<VuLightButton> btn_farm;
  std::vector<Ref<VuLightButton>> doors;
  FIELDS(UIComponent, btn_gacha, btn_gachaXS, btn_exchange, btn_exchangeXS, btn_dazao, btn_gaizao, btn_buji, btn_kunxi,
         btn_farm)

  void onSkinComplete() override { doors = bindNumbered<VuLightButton>("btn_gzxb"); }
  // A button that the drawing lacks is null and is skipped; the others take the record under their
  // key.
  void show(const Value& records) {
    for (auto& [button, key] : {std::pair{btn_gacha, "btnGacha"},
                                {btn_gachaXS, "btnGachaXS"},
                                {btn_exchange, "btnExchange"},
                                {btn_exchangeXS, "btnExchangeXS"},
                                {btn_dazao, "btnDazao"},
                                {btn_gaizao, "btnGaizao"},
                                {btn_buji, "btnBuji"},
                                {btn_kunxi, "btnKunxi"}})
      if (button) button->loadByBtnData(records[key]);
  }
};

struct StageFamilyPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Node> mc_container;
  Ref<StageFamilyCenterUI> ui_center;
  Ref<PlaceBarUI> ui_bottom;
  FIELDS(UIComponent, mc_container, ui_center, ui_bottom)
};

// Returns null for a tag without a hub. curstage has to be set before the panel opens, because
// StageFamilyPanel::init() reads it. The hubs are singletons, so it replaces the stage of the
// previous visit.
Ref<StageFamilyPanel> StageFamilyPanel::of(const Ref<StageVo>& stage) {
  auto& tag = stage->spData().tag;
  Ref<StageFamilyPanel> hub;
  if (tag == "lnp") hub = StageLnpPanel::getIns();
  if (tag == "lnp2") hub = StageLnp2Panel::getIns();
  if (tag == "jr") hub = StageJRPanel::getIns();
  if (tag == "gzxb") hub = StageGzxbPanel::getIns();
  if (hub) hub->curstage = stage;
  return hub;
}

void StageFamilyPanel::created() {
  VenuePanel::created();
  ui_ = make<StageFamilyPanelUI>(art_);
  addScenery(ui_, ui_->ui_bottom, ui_->ui_bottom->btn_close);
  StageLocator::setfullWithNoFix(ui_->mc_container);
  if (auto toTown = ui_->ui_center->btn_farm) toTown->onClick(on<&StageFamilyPanel::cityHandler>(this));
}

void StageFamilyPanel::init() {
  auto& records = curstage->spData().btn;
  title(*curstage);
  ui_->ui_center->show(records);
  ui_->ui_bottom->show(records["btn1"], records["btn2"]);
  enter(MenuLayout::STAGE, curstage->place());
}

// The city is switched and the wild panel gets its area before goTo() shows it.
void StageFamilyPanel::toWild(const std::string& area, bool transArea) {
  MasterCenter::getIns()->goCity(city_);
  WildPanel::getIns()->setWild(city_, area, transArea);
  goTo(WildPanel::getIns());
}

// ---- the hideout -----------------------------------------------------------------------------------------------

void StageGzxbPanel::created() {
  StageFamilyPanel::created();
  // Doors are numbered from 1 in list order, so the first leads to gzxb1 and the second to gzxb2.
  for (int number = 0; auto& door : ui_->ui_center->doors)
    door->onClick(on<&StageGzxbPanel::toWild>(this, "gzxb" + std::to_string(++number), true));
}

void StageGzxbPanel::init() {
  auto& room = Table::activity_info.gzxb;
  title("", Paster::replaceFirst(room["roomDes"].text(), "{name}", Master->name));
  // Follows title(), which got an empty name. Master->name is escaped because htmlText() reads
  // markup: a name with < in it would otherwise be taken for a tag. The table's own text keeps its
  // markup.
  signboard().text_name->htmlText(
      Paster::replaceFirst(room["roomName"].text(), "{name}", Paster::escape(Master->name)));
  auto& center = *ui_->ui_center;
  // The drawing of this hub has to contain these three buttons, which are used directly.
  center.btn_gacha->loadByBtnData(room["gzxbGachaBtn"]);
  center.btn_exchange->loadByBtnData(room["gzxbExchangeBtn"]);
  center.btn_dazao->loadByBtnData(room["gzxbDazaoBtn"]);
  ui_->ui_bottom->show(room["gzxbBakBtn1"], room["gzxbBakBtn2"]);
  enter(MenuLayout::STAGE, std::string("city1_wild_stage") + "01d1"_stage);
}
