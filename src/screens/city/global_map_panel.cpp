/*
 * Fills the shared map base with the home country's picture, its towns and a whale flying over it.
 * created() builds the skin and ties each town button to its number; init() then refreshes the
 * towns, centres the map and starts the whale. If enterMap() returns false, neither the whale nor
 * the guide starts. Town numbers begin at 1 but the vector of towns at 0, so town n is found at
 * index n - 1.
 */
#include "screens/city/global_map_panel.h"

#include "framework/drivers/scope.h"
#include "framework/maths/random.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/city_center.h"
#include "game/centers/session/game.h"
#include "game/centers/session/guide_center.h"
#include "game/model/history_vo.h"
#include "game/tables/table.h"
#include "runtime/time/tween.h"
#include "screens/city/country_map_panel.h"
#include "screens/shared/places/drag_glide.h"
#include "screens/shared/tutorial/tutorial.h"

struct CityUI : UIComponent {  // a town on the map
  Ref<VuLightButton> btn_yes;
  Ref<Container> mc_task;
  FIELDS(UIComponent, btn_yes, mc_task)
  void onSkinComplete() override { mc_task->tappable(false); }

  void ondata(int city) {
    visible = CityVo::checkUnlock(city);
    mc_task->visible = TaskCenter::getIns()->hasTaskByPosition("city" + std::to_string(city));
  }
};

struct GlobalMapUI : MapUI {
  using MapUI::MapUI;
  Ref<Container> mc_bg, mc_fly;
  FIELDS(MapUI, mc_bg, mc_fly)
  void onSkinComplete() override { citys = bindNumbered<CityUI>("city_"); }

  std::vector<Ref<CityUI>> citys;  // town 1 first
};

namespace {
constexpr const char* OPENS_SECOND_TOWN = "1001013"_task;
constexpr double FLY_SPEED = 2, FLY_MARGIN = 100, FLY_BAND = 600, FLY_SMALLEST = 0.8;
// Each flight of the whale begins at a random height, from one of these y positions to FLY_BAND px below it.
constexpr double FIRST_FLIGHT_Y = 400, EASTWARD_Y = 100, WESTWARD_Y = 500;
constexpr double PULSE = 1.3, PULSE_TIME = 0.5;
constexpr int PULSES = 100;
}  // namespace

void GlobalMapPanel::created() {
  MapPanel::created();
  ui_ = make<GlobalMapUI>("ui.GlobalMapUI");
  addMap(ui_);
  ui_->mc_fly->tappable(false);
  int city = 0;
  // The counter is raised before it is passed on, so the first button travels to town 1; 0 stands
  // for being in no town.
  for (auto& town : ui_->citys) town->btn_yes->onClick(on<&GlobalMapPanel::travel>(this, ++city));
}

void GlobalMapPanel::init() {
  update();
  showTitle(Table::setting.country_info[COUNTRY]);
  // In no town curCityId is 0, so town 1 is looked up instead and the map opens there.
  size_t city = size_t(std::max(Master->curCityId, 1));
  auto town = CityCenter::getIns()->getCity(int(city));
  // A town abroad gives null below, which hides the marker. The size test also keeps the index
  // within the vector.
  bool atHome = town && town->country() == 1 && city <= ui_->citys.size();
  if (!enterMap(ui_->mc_bg->bounds(ui_.get()), atHome ? ui_->citys[city - 1] : nullptr, "map")) return;
  // Only the first flight gets a random x, so that the whale can be over the picture at once.
  // Later flights go on from the side where the last one ended.
  ui_->mc_fly->x = Random::number(0, size_.width);
  launchFlyer(-1, FIRST_FLIGHT_Y);
  scope().eachFrame(on<&GlobalMapPanel::fly>(this));
  guide();
}

void GlobalMapPanel::update() {
  int city = 0;
  for (auto& town : ui_->citys) town->ondata(++city);
}

void GlobalMapPanel::guide() {
  glide_->locked = Tutorial::guide(*this) == GMain::goCity2;  // the town must stay below the tutorial's pointer
  auto& second = ui_->citys[1]->btn_yes;
  // The task is tested first: && then skips firstTime(), so the hint isn't used up before the task
  // is passed.
  second->selected(Master->history->passTask.contains(OPENS_SECOND_TOWN) &&
                   GuideCenter::getIns()->firstTime(GSub::PASS_AREA2));
  if (!second->selected()) return;
  tween(second, PULSE_TIME, {To::exposure(PULSE)}, {.repeat = PULSES, .yoyo = true, .from = true});
}

void GlobalMapPanel::reset() {
  auto& second = ui_->citys[1]->btn_yes;
  // The tween has to end before the colour is cleared, or its next step would set the exposure
  // again.
  killTweensOf(second.get());
  second->colour({});
}

void GlobalMapPanel::launchFlyer(int direction, double fromY) {
  auto& flyer = *ui_->mc_fly;
  flyer.y = fromY + Random::number(0, FLY_BAND);
  flyer.scaleY = Random::number(FLY_SMALLEST, 1);
  flyer.scaleX = -direction * flyer.scaleY;  // the drawing faces left
  // Both parts take the sign of the direction: -1 with a draw of 0.5 gives {-2, -1}, to the left
  // and upwards.
  flySpeed_ = {direction * FLY_SPEED, direction * FLY_SPEED * Random::number()};
}

void GlobalMapPanel::fly() {
  auto& flyer = *ui_->mc_fly;
  flyer.x += flySpeed_.x;
  flyer.y += flySpeed_.y;
  if (flySpeed_.x < 0 && flyer.x < -FLY_MARGIN) launchFlyer(1, EASTWARD_Y);
  if (flySpeed_.x > 0 && flyer.x > size_.width) launchFlyer(-1, WESTWARD_Y);
}

void GlobalMapPanel::goBack() {
  // The cast gives null for a panel that isn't a country map, and then the base decides where to
  // go.
  auto country = std::dynamic_pointer_cast<CountryMapPanel>(openPanel());
  country && Master->curCityId != 0 ? goTo(country) : MapPanel::goBack();
}
