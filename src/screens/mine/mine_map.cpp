/*
 * Builds the map from table rows and the keeper's history, from top to bottom. MineMap creates a
 * layer for each row and displays the open ones, and each of these creates its objects, leaving
 * out those that are cleared away. Spots and treasures turn a click into a SELECT that travels up
 * to the panel. A treasure then plays its own vanishing, asks for the reward and comes back if the
 * request fails.
 */
#include "screens/mine/mine_map.h"

#include "framework/device/mobi_event.h"
#include "framework/effects/tween_effects.h"
#include "framework/frames/ff.h"
#include "framework/frames/net_bit_img.h"
#include "framework/vu_event.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/stage_vo.h"
#include "game/tables/table.h"
#include "monsters/mon_view.h"
#include "runtime/core/lists.h"
#include "runtime/display/art.h"
#include "runtime/display/clip.h"
#include "runtime/display/shape.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
constexpr int VANISH_TIME = 300;  // ms
constexpr double NAME_ABOVE_FOOT = 410;
// Art classes that are left out if the installed art doesn't have them.
constexpr const char *NAME_BOARD = "ui.MineLayerUI", *BEDROCK = "ui.MineBedrock";
constexpr double OVERLAP = 1;  // px by which two layers overlap, so that scaling leaves no gap between them
}  // namespace

// ---- objects ---------------------------------------------------------------------------------------------------

void MineObject::created() {
  VuSprite::created();
  auto body = addChild(data["typeId"].text() == "monster" ? monster() : picture());
  // The scale goes to the body, so the object itself stays at 1. The effects of a treasure count
  // on that: they grow it to 2 and bring it back to 1.
  body->scaleX = data["scaleX"].num(1);
  body->scaleY = data["scaleY"].num(1);
  moveTo(data["x"].num(), data["y"].num());
  // Taps are meant for the object as a whole, so that it is the target of the event.
  childrenTakeTaps = false;
  if (isTreasure()) visible = isUnclaimed();
  // Plain scenery stops here and gets no name, touch effect or listener.
  if (!(takesTaps = isSpot() || isTreasure())) return;
  name = isSpot() ? "spot_" + stageId() : "treasure_" + data["rewardId"].text();
  VuLightButton::btnTouchLight().setDisplay(refTo(this));
  addEventListener(MobiEvent::CLICK(), on(this, [this] { dispatchEvent(VuEvent(UIEvent::SELECT, {}, true)); }));
}

Ref<Node> MineObject::monster() const {
  auto view = make<MonView>();
  view->vo = make<MonsterVo>(data["monType"].whole());
  view->vo->mode = data["monMode"].whole(MonsterVo::GROWN);
  view->buildView();
  // The body is scaled later by scaleY, so the height is divided by it beforehand. With monHeight
  // 60 and scaleY 2, the container moves up by 30, which is 60 on the map.
  view->container->y = -data["monHeight"].num() / data["scaleY"].num(1);
  return view;
}

Ref<Node> MineObject::picture() const {
  auto& row = Table::mine_info.objs[data["typeId"].text()];
  // The holder takes the scale and the picture keeps its offset inside it, so the offset is scaled
  // too.
  auto holder = make<Container>();
  auto img = make<NetBitImg>(row["img"].text());
  img->moveTo(row["floatX"].num(), row["floatY"].num());
  holder->addChild(img);
  return holder;
}

const Value& MineObject::treasure() const { return Table::loopStage_info["rewards"][data["rewardId"].text()]; }

// A treasure without a row in the table counts as claimed and stays hidden.
bool MineObject::isUnclaimed() const {
  return !treasure().none() && !holds(Master->activityHistory->stageRewardStatus, data["rewardId"].text());
}

void MineObject::getRewardHandler() {
  if (!StageCenter::getIns()->isStagePass(treasure()["stage"].text())) return Alert::showMsg(lang("宝物被看守着..."));
  // Taps are refused from here on, so the reward can't be requested twice during the animation.
  // The request is sent when the animation ends. Only putBack() allows taps again.
  takesTaps = false;
  make<FlashEffect>(VANISH_TIME)->startEffect(refTo(this));
  tween(refTo(this), VANISH_TIME / 1000.0, {To::scaleX(2), To::scaleY(2), To::alpha(0)},
        {.onComplete = on<&MineObject::claim>(this)});
}

void MineObject::claim() {
  StageCenter::getIns()->getStageOnceReward(data["rewardId"].text(), on<&MineObject::taken>(this),
                                            on<&MineObject::putBack>(this));
}

void MineObject::putBack() {
  takesTaps = true;
  tween(refTo(this), VANISH_TIME / 1000.0, {To::scaleX(1), To::scaleY(1), To::alpha(1)});
}

// ---- layers ----------------------------------------------------------------------------------------------------

struct MineLayerUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<TextField> text_layerName;
  FIELDS(UIComponent, text_layerName)
};

// A layer without a stage in its row is open from the start.
bool MineLayer::unlock() const {
  auto stage = table_["stage"].text();
  return stage.empty() || Master->history->unlockStage.contains(stage);
}

const Value& MineLayer::backdrop() const { return Table::mine_info.layerBg[table_["bg"].text()]; }

// An object disappears only if its row asks for it, its stage is passed and nextStageIsAllUnlock()
// is true for that stage. A passed stage alone isn't enough.
static bool clearedAway(const Value& object) {
  auto stage = object["stageId"].text();
  return object["passHide"].flag() && Master->history->passStage.contains(stage) &&
         make<StageVo>(stage)->nextStageIsAllUnlock();
}

// Called only for open layers, so stageObjects stays empty in a closed one. Without a backdrop row
// the layer shows a message and gets no objects.
void MineLayer::buildView() {
  if (backdrop().none()) return Alert::showMsg("can't find mineLayerBg:" + table_["bg"].text());
  addChild(make<NetBitImg>(backdrop()["img"].text()))->y = backdrop()["floatY"].num();
  auto& rows = table_["objs"].list();
  for (auto row = rows.rbegin(); row != rows.rend(); ++row) {  // the first object of the table is drawn on top
    if (clearedAway(*row)) continue;
    auto object = make<MineObject>(*row);
    addChild(object);
    if (object->isSpot()) stageObjects.push_back(object);
  }
  if (!Art::has(NAME_BOARD)) return;
  auto board = make<MineLayerUI>(NAME_BOARD);
  board->text_layerName->text(table_["name"].text());
  board->moveTo(4, layerHeight() - NAME_ABOVE_FOOT);
  addChild(board);
}

// ---- the whole map ---------------------------------------------------------------------------------------------

const Value& MineMap::table(const std::string& mineType) { return Table::mine_info.mines[mineType]; }

void MineMap::created() {
  VuSprite::created();
  Ref<MineLayer> lowest;
  for (auto& row : table(mineType)["layers"].list()) {
    auto layer = layers.emplace_back(make<MineLayer>(row));
    // A closed layer takes no space. An open layer after it moves up to the last open one.
    if (!layer->unlock()) continue;
    layer->buildView();
    // Each layer starts 1 px above the lower edge of the one before, and depth stays at the lower
    // edge of the last one. Heights of 500 and 400 give y = -1 and depth 499, then y = 498 and
    // depth 898.
    addChild(lowest = layer)->y = depth - OVERLAP;
    depth += layer->layerHeight() - OVERLAP;
  }
  if (lowest && Art::has(BEDROCK)) addBedrock(*lowest);
}

// Fills the rest of the screen below the open layers, in the colour at the lower edge of the last one.
void MineMap::addBedrock(const MineLayer& lowest) {
  auto shade = FF::getMC(BEDROCK);
  // The frame is chosen before the shade is measured, because the filled area below takes its
  // bounds. One closed layer is enough for "closed".
  shade->gotoAndStop(std::ranges::all_of(layers, [](auto& layer) { return layer->unlock(); }) ? "solid" : "closed");
  auto earth = make<Shape>();
  earth->fillRect(shade->bounds(shade.get()), uint32_t(Paster::parseColor(lowest.backdrop()["below"].text())));
  earth->y = shade->y = depth - OVERLAP;
  // Both go in at the bottom, the shade first. The earth therefore ends up behind the shade, and
  // both are behind the layers.
  addChildAt(shade, 0);
  addChildAt(earth, 0);
}
