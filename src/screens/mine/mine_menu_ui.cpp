/*
 * Fills one menu with the start button, tool, cost and possible rewards of the tapped spot, then
 * places it beside that spot. The same menu serves all spots, so update() sets each part again,
 * including those that must be hidden. It stays visible until the panel calls hide().
 */
#include "screens/mine/mine_menu_ui.h"

#include "framework/display/stage_locator.h"
#include "game/model/item_vo.h"
#include "game/model/reward_vo.h"
#include "game/model/stage_vo.h"
#include "runtime/text/text_field.h"
#include "screens/mine/mine_map.h"
#include "screens/shared/things/thing.h"
#include "screens/stages/one_needed.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_img_container.h"
#include "ui/hints/tip_center.h"

FIELDS_OF(MineMenuUI, UIComponent, list_drop, container_item, text_item, text_ti)

namespace {
constexpr double ROOM_ABOVE = 300;  // px; if there is more space above a spot, the menu shows above it, otherwise below
constexpr double BUTTON_GAP = 4;

void showIn(const Ref<VuImgContainer>& box, const Thing& thing) {
  box->loadNetBitImg(thing.picture);
  TipCenter::registTextTip(box, thing.name, TipDirectionType::MOBI_UP);
}
}  // namespace

struct MineDropListItem : VuListItem {
  Ref<VuImgContainer> container_img;
  FIELDS(VuListItem, container_img)
  void onSkinComplete() override { container_img->setSize(65, 65); }
  void onData(const Value& item) override { showIn(container_img, describe(item)); }
};

void MineMenuUI::onSkinComplete() {
  // The order matters, because a spot's btnType is the position of its button, counted from 1.
  // MineHostPanel adds its click handler to these buttons, so they must be bound before its
  // addScenery() runs.
  startButtons = bindNumbered<VuLightButton>("btn_start");
  list_drop->itemClass<MineDropListItem>();
  container_item->setSize(40, 40);
  hide();
}

void MineMenuUI::update(const MineObject& spot) {
  int kind = spot.data["btnType"].whole();
  // A missing or unknown kind falls back to the first button. With three buttons, both 0 and 4
  // become 1.
  if (kind < 1 || kind > int(startButtons.size())) kind = 1;
  for (int number = 0; auto& button : startButtons) button->visible = ++number == kind;
  loadItemType(spot.data["needItem"].whole());
  auto stage = make<StageVo>(spot.stageId());
  text_ti->text("×" + std::to_string(stage->getCost(1)));
  list_drop->setDatas(listOf(stage->getRewardVo(1)->getAllRewardList()));
  visible = true;
  standBy(spot);
}

void MineMenuUI::loadItemType(int type) {
  // Type 0 means that no tool is needed, and the picture and its text are both hidden.
  if (!(container_item->visible = text_item->visible = type != 0)) return;
  Thing tool = describe(itemOfType(type));
  showIn(container_item, tool);
  text_item->htmlText(oneNeeded(!tool.lacking()));
}

void MineMenuUI::standBy(const MineObject& spot) {
  double at = spot.bounds(parent()).y, top = StageLocator::stageTop(), away = height() + BUTTON_GAP;
  // The menu is centred on the spot and then kept within the stage. If it is 300 wide and the spot
  // is at 50, it would start at -100, so with a left edge at 0 it starts at 0.
  x = std::clamp(parent()->toLocal(spot.toStage({})).x - width() / 2, StageLocator::stageLeft(),
                 StageLocator::stageRight() - width());
  y = std::clamp(at - top > ROOM_ABOVE ? at - away : at + away, top, StageLocator::stageBottom() - height());
}
