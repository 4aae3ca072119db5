/*
 * Shows the map of one country with an icon for each of its towns, and lets the keeper travel by
 * tapping one. openCountry() is the way in: it picks the country, or falls back to the world map,
 * and then pops the panel up. The land and icons are rebuilt only when the country changes,
 * whereas locks and quest marks are refreshed each time the map opens.
 */
#include "screens/city/country_map_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_locator.h"
#include "framework/frames/net_bit_img.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/model/city_vo.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "screens/city/global_map_panel.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_loop_mc.h"

namespace {
constexpr double NAME_WIDTH = 281, NAME_HEIGHT = 52;
}

struct CountryMapPanelUI : MapUI {
  using MapUI::MapUI;
  Ref<VuLightButton> btn_back;  // opens the world map
  FIELDS(MapUI, btn_back)
};

struct CountryMapCityIcon : UIComponent {
  CountryMapCityIcon() : UIComponent("ui.CountryMapIconUI") {}
  Ref<VuLoopMC> mc_task;
  Ref<VuImgContainer> container_title;
  FIELDS(UIComponent, mc_task, container_title)
  int cityId = 0;

  void setData(const Value& entry) {
    cityId = entry["cityId"].whole();
    moveTo(entry["x"].num(), entry["y"].num());
    auto img = make<NetBitImg>(entry["img"].text());
    img->moveTo(entry["imgFloatX"].num(), entry["imgFloatY"].num());
    // Index 0 puts the picture beneath the name and the quest mark.
    addChildAt(img, 0);
    container_title->setSize(NAME_WIDTH, NAME_HEIGHT);
    container_title->loadNetBitImg(entry["titleImg"].text());
    // The click listener sits on the whole icon, so its parts mustn't take the taps themselves.
    childrenTakeTaps = false;
    VuLightButton::btnTouchLight().setDisplay(refTo(this));
  }
  void update() {
    // Towns that are still locked have an icon too, but it stays hidden until a later update()
    // finds them unlocked.
    visible = CityVo::checkUnlock(cityId);
    mc_task->visible = TaskCenter::getIns()->hasTaskByPosition("city" + std::to_string(cityId));
  }
};

void CountryMapPanel::openCountry(const std::string& countryId) {
  // A country without a row in the table also leads to the world map.
  if (countryId == GlobalMapPanel::COUNTRY || Table::setting.country_info[countryId].none()) {
    GlobalMapPanel::getIns()->openPanel(nullptr);
    return GlobalMapPanel::getIns()->popIn();
  }
  // Must precede popIn(), because init() reads the row of the current country.
  getIns()->setCountry(countryId);
  getIns()->popIn();
}

void CountryMapPanel::created() {
  MapPanel::created();
  ui_ = make<CountryMapPanelUI>("ui.CountryMapPanelUI");
  ui_->addChildAt(land_, 0);
  addMap(ui_);
  pinButton(ui_->btn_back, -StageLocator::stageLeft());
  ui_->btn_back->onClick(on(this, [this] { goTo(GlobalMapPanel::getIns(), Way::OUT); }));
}

const Value& CountryMapPanel::table() const { return Table::setting.country_info[curCountry_]; }

void CountryMapPanel::setCountry(const std::string& id) {
  // The new id is stored even before the comparison, so table() already gives the new country's
  // row below.
  if (std::exchange(curCountry_, id) == id) return;
  land_->removeChildren();
  // Both land_ and citys_ hold the icons, so both are emptied. Otherwise update() would go on with
  // icons of the old country.
  citys_.clear();
  land_->addChild(make<NetBitImg>(table()["bgImg"].text(), table()["bgImgWidth"].num(), table()["bgImgHeight"].num()));
  for (auto& entry : table()["citys"].list()) {
    auto icon = citys_.emplace_back(make<CountryMapCityIcon>());
    icon->setData(entry);
    // The town's id is bound here, so setData() has to fill it first; before that it is 0.
    icon->addEventListener(MobiEvent::CLICK(), on<&CountryMapPanel::travel>(this, icon->cityId));
    land_->addChild(icon);
  }
}

void CountryMapPanel::init() {
  update();
  showTitle(table());
  // The keeper's town may lie in another country, in which case no icon here matches.
  enterMap({0, 0, table()["bgImgWidth"].num(), table()["bgImgHeight"].num()}, getCityIcon(Master->curCityId),
           "country" + table()["country"].text());
}

void CountryMapPanel::update() {
  for (auto& icon : citys_) icon->update();
}

Ref<CountryMapCityIcon> CountryMapPanel::getCityIcon(int cityId) const {
  return firstWith(citys_, cityId, &CountryMapCityIcon::cityId);
}
