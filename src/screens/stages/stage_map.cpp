/*
 * Turns a row of the area table into a map of tappable icons. Stages of the table join the ground
 * under the same kind of names that a drawing uses, so that one pass can make icons of both.
 * Places and bosses follow. Each icon goes through add(), which gives it the tap handler and puts
 * it on the list that update() and scrollToNextPlace() read. Dragging is set up last, from the
 * size of the land without its icons.
 */
#include "screens/stages/stage_map.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "framework/vu_event.h"
#include "game/centers/adventure/boss_center.h"
#include "game/centers/session/game.h"
#include "game/model/boss_vo.h"
#include "game/model/game_sound.h"
#include "game/model/stage_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/display/shape.h"
#include "screens/shared/places/drag_glide.h"
#include "screens/stages/area_vo.h"
#include "screens/stages/map_icons.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/sound/sound_center.h"

// Names link the drawing, the table and the icons: created() names the flag of stage 0115
// "stage_0115", and bindIcons() cuts the prefix off to get the id back.
static constexpr std::string_view STAGE = "stage_", AREA = "area_";
// How far an icon with its marks extends from its position, in px: ICON_ABOVE upwards, ICON_BESIDE downwards.
static constexpr double ICON_ABOVE = 105, ICON_BESIDE = 45;
// Px kept free at the lower edge of the stage. Unlike the extent of an icon, it isn't scaled with
// the map.
static constexpr double BOTTOM_BAR = 110;

// StageMap(2) gets the key "2", while StageMap(2, "2b") keeps "2b".
StageMap::StageMap(int city, const std::string& area) : city(city), area(area.empty() ? std::to_string(city) : area) {}

void StageMap::created() {
  VuSprite::created();
  auto& row = Table::area_info["areaMap"][area];
  addChild(ground_ = buildGround(row));
  Rect land = ground_->bounds(ground_.get());  // measured before icons extend beyond its edges
  for (auto& entry : row["stages"].list()) {
    auto flag = FF::getMC("ui.StageFlagUI");
    flag->name = std::string(STAGE) + entry["stageId"].text();
    flag->x = entry["x"].num();
    flag->y = entry["y"].num();
    // The table's position wins. If the drawn child stayed, the stage would get two icons.
    if (auto drawn = ground_->childByName(flag->name)) ground_->removeChild(drawn);
    ground_->addChild(flag);
  }
  bindIcons();
  for (auto& place : row["positions"].list()) {
    auto icon = make<AreaPositionIconUI>();
    icon->setPosData(place);
    ground_->addChild(icon)->name = place["posId"].text();
    add(icon, POSITION_CLICK, place);
  }
  updateBoss();

  StageLocator::setfullWithNoFix(ground_);
  // The drag area is in this sprite's coordinates, so it is computed after the ground has been
  // fitted. Land from x = -5, 800 wide, on a ground at x = 10 with scale 2, gives an area from x =
  // 0, 1600 wide.
  Point corner = ground_->matrix() * Point{land.x, land.y};
  glide_ = make<DragGlide>(refTo(this));
  glide_->area = Rect{corner.x, corner.y, land.width * ground_->scaleX, land.height * ground_->scaleY};
  glide_->loose = true;
  glide_->keepInView();
}

Ref<Container> StageMap::buildGround(const Value& row) const {
  auto picture = row["img"].text();
  Ref<Container> ground;
  // A picture in the row rules out the drawing. With neither, the ground holds an empty image and
  // the marks of closed stages.
  if (picture.empty()) ground = FF::getMC("ui.WildStage" + area);
  if (ground) return ground;
  ground = make<Container>();
  auto image = make<NetBitImg>();
  ground->addChild(image);
  // Loads immediately, because the size limits how far the map can be dragged.
  if (!picture.empty()) image->loadNow(picture);
  for (auto& entry : row["stages"].list()) {
    auto stone = ground->addChild(FF::getMC("map.Shut"));  // marks a closed stage; the icon of an open stage covers it
    stone->x = entry["x"].num();
    stone->y = entry["y"].num();
  }
  return ground;
}

void StageMap::bindIcons() {
  // Walks a copy, because replacing a child can change the list of children.
  for (auto& child : std::vector(ground_->children())) {
    auto name = child->name;
    if (name.starts_with(STAGE)) {
      auto icon = make<StageIconUI>();
      icon->replace(child);
      icon->setStageVo(make<StageVo>(name.substr(STAGE.size())));
      stageicons_.push_back(icon);
      add(icon, STAGE_CLICK, icon->vo);
    } else if (name.starts_with(AREA)) {
      auto icon = make<AreaIconUI>();
      icon->replace(child);
      icon->setAreaVo(make<AreaVo>(name.substr(AREA.size())));
      add(icon, AREA_CLICK, icon->vo);
    }
  }
}

void StageMap::add(const Ref<MapIcon>& icon, const char* event, const Value& record) {
  icons_.push_back(icon);
  icon->addEventListener(MobiEvent::CLICK(), on<&StageMap::tapped>(this, event, record));
}

void StageMap::tapped(const char* event, const Value& record) {
  // The release at the end of a drag can land on an icon and mustn't count as a tap.
  if (glide_->dragging()) return;
  SoundCenter::getIns()->play(GameSound::effect_click1);
  dispatchEvent(VuEvent(event, record));
}

void StageMap::update() {
  for (auto& icon : icons_) icon->update();
}

// The server's list of bosses changes from day to day, so their icons are created again.
void StageMap::updateBoss() {
  for (auto& icon : std::exchange(bossicons_, {})) {
    // Otherwise update() would still reach the disposed icon.
    std::erase(icons_, icon);
    icon->dispose();
  }
  for (auto& boss : BossCenter::getIns()->bossData) {
    if (boss->position()["area"].text() != area) continue;
    auto icon = make<BossIconUI>();
    icon->setBossVo(boss);
    ground_->addChild(icon)->name = "boss_" + boss->bossId;
    bossicons_.push_back(icon);
    add(icon, BOSS_CLICK, boss);
  }
}

Ref<StageIconUI> StageMap::getStageIcon(const std::string& stageId) const {
  return firstWith(stageicons_, stageId, [](auto& icon) { return icon->vo->id; });
}

void StageMap::draglock(bool locked) { glide_->locked = locked; }

void StageMap::scrollToNextPlace(double top) {
  // Bosses come last in icons_, so a quest at a stage or place is found before one at a boss.
  Ref<MapIcon> icon = firstWith(icons_, true, [](auto& icon) { return icon->visible && icon->mc_task->visible; });
  if (!icon) icon = firstWith(stageicons_, true, &Node::visible);  // maps list the newest stage first
  if (!icon) return;
  double at = icon->toStage({}).y, scale = ground_->scaleY;
  double there =
      std::clamp(at, top + ICON_ABOVE * scale, StageLocator::stageBottom() - BOTTOM_BAR - ICON_BESIDE * scale);
  Point middle{(StageLocator::stageLeft() + StageLocator::stageRight()) / 2,
               (StageLocator::stageTop() + StageLocator::stageBottom()) / 2};
  // With scale 1, top = 200 and a stage bottom of 960, an icon between 305 and 805 stays put. One
  // at 900 belongs at 805, so the point 95 px below the middle is to be centred, which lifts the
  // map by 95 px.
  if (there != at) glide_->centreOn(toLocal({middle.x, middle.y + at - there}));
}
