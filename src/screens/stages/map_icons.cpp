/*
 * Draws the icons of a wild map and keeps them in step with progress. MapIcon supplies the shared
 * steps: taking over a drawn placeholder, visibility, quest mark and picture. A setter stores the
 * icon's data, subscribes to events where needed and calls update(), which settles visibility
 * first and does the rest only for a visible icon. For stages and areas, a matching STAGE_UPDATE
 * event adds a flash and another update().
 */
#include "screens/stages/map_icons.h"

#include "framework/effects/tween_effects.h"
#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/boss_vo.h"
#include "game/model/condition_vo.h"
#include "game/model/game_math.h"
#include "game/model/qel_event.h"
#include "game/model/stage_vo.h"
#include "runtime/text/text_field.h"
#include "screens/stages/area_vo.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_loop_mc.h"

FIELDS_OF(MapIcon, UIComponent, mc_task, container_img)
FIELDS_OF(StageIconUI, MapIcon, mc_star, mc_icon, text_name)

void MapIcon::onSkinComplete() { VuLightButton::btnTouchLight().setDisplay(refTo(this)); }

// The icon takes over the matrix of drawn, which is then reset because drawn now lies inside the
// icon. Otherwise the transformation would count twice: an offset of 40 would become 80.
void MapIcon::replace(const Ref<Node>& drawn) {
  skin(drawn);
  matrix(drawn->matrix());
  drawn->matrix({});
}

bool MapIcon::showIf(bool open) {
  alpha = open ? 1 : 0.6;
  return visible = open || GameMath::ModeTrace;
}

void MapIcon::markQuestAt(const std::string& place) {
  mc_task->visible = TaskCenter::getIns()->hasTaskByPosition(place);
}

void MapIcon::showPicture(const std::string& src, Point offset, double scale, bool shadow) {
  // A repeated update() keeps the loaded image. Offset, scale and shadow are therefore applied
  // only together with a new src.
  if (spIcon_ && spIcon_->src() == src) return;
  container_img->removeChildren();
  // Added first, so that it lies behind the picture.
  if (shadow) container_img->addChild(FF::getBS("img.Shadow"));
  container_img->addChild(spIcon_ = make<NetBitImg>(src));
  spIcon_->moveTo(offset.x, offset.y);
  container_img->scaleX = container_img->scaleY = scale;
}

void MapIcon::showPicture(const Value& position, bool shadow) {
  moveTo(position["x"].num(), position["y"].num());
  showPicture(position["img"].text(), {position["imgFloatX"].num(), position["imgFloatY"].num()},
              position["imgScale"].num(1), shadow);
}

void MapIcon::lightUpWith(const std::string& stageId) {
  QELEvent::STAGE_UPDATE.subscribe(on<&MapIcon::stageChanged>(this, stageId));
}

void MapIcon::stageChanged(const std::string& stageId, const std::string& changed, int) {
  if (changed != stageId) return;
  make<FlashEffect>(800)->startEffect(refTo(this));
  update();
}

void StageIconUI::setStageVo(const Ref<StageVo>& stage) {
  vo = stage;
  lightUpWith(vo->id);
  QELEvent::DAY_CHANGE.subscribe(on<&StageIconUI::update>(this));
  update();
}

void StageIconUI::update() {
  if (!(visible = vo->getShow())) return;
  // Frames count from 1, so 0 stars show frame 1 and 3 stars show frame 4.
  mc_star->gotoAndStop(vo->getStar() + 1);
  mc_star->visible = !vo->posmode();
  mc_icon->gotoAndStop(vo->posmode() ? 2 : 1);
  mc_icon->visible = !vo->hasSpIcon();
  text_name->text(vo->tagname());
  markQuestAt(vo->place());
  if (vo->hasSpIcon())
    showPicture(vo->spIconImg(), {double(vo->spIconFloatX()), double(vo->spIconFloatY())}, vo->spIconScale(), true);
}

void AreaIconUI::setAreaVo(const Ref<AreaVo>& area) {
  vo = area;
  lightUpWith(vo->openStage());
  update();
}

void AreaIconUI::update() {
  if (showIf(vo->isOpen())) markQuestAt("city" + std::to_string(vo->city()) + "_wild_" + vo->area);
}

void AreaPositionIconUI::setPosData(const Value& place) {
  posData = place;
  QELEvent::DAY_CHANGE.subscribe(on<&AreaPositionIconUI::update>(this));
  update();
}

void AreaPositionIconUI::update() {
  bool open = ConditionVo(posData["condition"]).check();
  // A place that leads to an area needs that area's opening stage unlocked, besides its own
  // condition. An area without such a stage adds no demand.
  if (posData["action"].text() == AreaPositionAction::AREA) {
    auto stage = AreaVo(posData["actionPara"]["area"].text()).openStage();
    open = open && (stage.empty() || StageCenter::getIns()->isStageUnlock(stage));
  }
  if (!showIf(open)) return;
  markQuestAt(posData["posId"].text());
  showPicture(posData["position"], false);
}

// Subscribes to no event, so later changes show only when update() is called again.
void BossIconUI::setBossVo(const Ref<BossVo>& boss) {
  vo = boss;
  update();
}

void BossIconUI::update() {
  if (!(visible = vo->isShow())) return;
  markQuestAt("boss_" + vo->bossId);
  showPicture(vo->position(), true);
}
