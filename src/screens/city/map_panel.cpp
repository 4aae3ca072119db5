/*
 * Runs what the maps have in common: dragging, clouds, marker, title and the ways out. A subclass
 * hands over its skin with addMap() first, because enterMap() uses the glide and the map stored
 * there. enterMap() keeps the picture's bounds in size_, which the clouds need on each frame. The
 * keeper leaves through travel() by tapping a town, or through goBack() with the close button.
 */
#include "screens/city/map_panel.h"

#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/scope.h"
#include "framework/frames/net_bit_img.h"
#include "framework/maths/random.h"
#include "game/centers/session/game.h"
#include "game/centers/session/master_center.h"
#include "game/model/game_setting.h"
#include "runtime/time/tween.h"
#include "screens/city/city_panel.h"
#include "screens/farm/store_ground_panel.h"
#include "screens/shared/menu/main_menu.h"
#include "screens/shared/places/drag_glide.h"

FIELDS_OF(MapUI, UIComponent, mc_q, mc_yun1, mc_yun2, mc_yun3, mc_yun4, btn_close)

namespace {
constexpr Point WIND{-0.25, -0.12};  // px per frame
}

void MapPanel::addMap(const Ref<MapUI>& map) {
  scenery->addChild(map_ = map);
  glide_ = make<DragGlide>(map, nullptr, DragGlide::MAP);
  map->addChild(map->mc_q);  // moves the marker to the top, so that no cloud hides it
  map->mc_q->tappable(false);
  for (auto& cloud : map->clouds()) cloud->tappable(false);
  pinButton(map->btn_close, StageLocator::stageLeft());
  map->btn_close->sound_click = closeSound;
  map->btn_close->onClick(on<&MapPanel::goBack>(this));
  addEventListener(PanelEvent::SHOW_OUT,
                   on(this, [this] { tween(refTo(this), GameSetting::PanelTransTime, {To::alpha(0)}); }));
}

void MapPanel::pinButton(const Ref<VuButton>& button, double edge) {
  // Lowers the button by the gap between the stage's bottom and its height: 1000 and 960 give 40
  // px.
  button->move(edge, StageLocator::stageBottom() - StageDriver::stageHeight());
  buttons_.push_back(addChild(button));
}

bool MapPanel::enterMap(const Rect& size, const Ref<Node>& here, const std::string& place) {
  killTweensOf(this);  // ends the fade of a map that was closed a moment ago
  // Ending a tween doesn't undo it, so the map could otherwise stay half faded.
  alpha = 1;
  glide_->area = size_ = size;
  // Frees a map that a tutorial locked on an earlier visit. A subclass may lock it again after
  // this call.
  glide_->locked = false;
  for (auto& cloud : map_->clouds()) {
    cloud->x = Random::number(size.x, size.right());
    cloud->y = Random::number(size.y, size.bottom());
  }
  auto& marker = *map_->mc_q;
  marker.visible = here != nullptr;
  if (here) marker.x = here->x, marker.y = here->y;
  // Without a town here the hidden marker keeps its last position, and the map is centred on that.
  glide_->centreOn({marker.x, marker.y});
  scope().eachFrame(on<&MapPanel::driftClouds>(this));
  closeOnBack();
  return enter(MenuLayout::MAP, place, buttons_);
}

void MapPanel::showTitle(const Value& country) {
  // title_ is emptied along with the disposal, so a country without a picture leaves no disposed
  // title for the next call.
  if (title_) std::exchange(title_, nullptr)->dispose();
  if (country["titleImg"].none()) return;
  title_ = make<NetBitImg>(country["titleImg"].text());
  title_->tappable(false);
  title_->moveTo(StageLocator::stageLeft() + country["titleImgSpaceLeft"].num(),
                 MainMenu::top() + country["titleImgSpaceTop"].num());
  addChild(title_);
}

void MapPanel::driftClouds() {
  for (auto& cloud : map_->clouds()) {
    cloud->x += WIND.x;
    cloud->y += WIND.y;
    Rect now = cloud->bounds(cloud->parent());
    // WIND is negative on both axes, so clouds leave only on the left and at the top. With edges
    // at 0 and 1000, a cloud from -101 to -1 moves by 1101 and re-enters from 1000.
    if (now.right() < size_.x) cloud->x += size_.right() - now.x;
    if (now.bottom() < size_.y) cloud->y += size_.bottom() - now.y;
  }
}

void MapPanel::travel(int city) {
  // A drag can end on a town's button, and that mustn't send the keeper there.
  if (glide_->dragging()) return;
  // The town panel gets no number from goTo(), so the town is chosen first.
  MasterCenter::getIns()->goCity(city);
  goTo(CityPanel::getIns(), Way::IN);
}

void MapPanel::closeHandler() {
  if (childrenTakeTaps) goBack();
}

void MapPanel::goBack() {
  if (Master->curCityId == 0) return goTo(StoreGroundPanel::getIns(), Way::IN);
  goTo(CityPanel::getIns(), Way::IN);
}
