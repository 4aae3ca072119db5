/*
 * Lists the stages of a special place and starts the selected one. update() fills the screen from
 * the row of curstage, both at the opening and after a battle. Each cell works out from its own
 * entry whether the stage is open and what it costs. Taps are told apart by curSelectSpStageData_,
 * while preSelect_ carries the choice over a battle, so the two are set and emptied at different
 * moments.
 */
#include "screens/stages/stage_sp_panel.h"

#include "game/model/cost_vo.h"
#include "game/model/item_vo.h"
#include "game/model/qel_event.h"
#include "game/model/stage_vo.h"
#include "game/tables/adventure_rows.h"
#include "runtime/text/text_field.h"
#include "screens/shared/things/thing.h"
#include "screens/stages/one_needed.h"
#include "screens/stages/place_bar_ui.h"
#include "screens/stages/stage_panel_ui.h"
#include "screens/stages/stage_start_panel.h"
#include "screens/stages/wild_panel.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/hints/tip_center.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
constexpr int STAGES_IN_VIEW = 3;
constexpr double STAGE_SPACE = 198;

Ref<StageVo> stageOf(const Value& entry) { return make<StageVo>(entry["stageId"].text()); }
}  // namespace

struct StageSpSliderListItem : VuSliderListItem {
  StageSpSliderListItem() : VuSliderListItem("ui.StageSpSliderListItemUI") {}
  Ref<VuImgContainer> container_img, container_item;
  Ref<Node> mc_cost;
  Ref<TextField> text_item;
  Ref<VuLightButton> btn_s;
  FIELDS(VuSliderListItem, container_img, container_item, mc_cost, text_item, btn_s)

  void onSkinComplete() override {
    container_img->setSize(176, 286);
    container_item->setSize(40, 40);
    btn_s->onClick(on<&StageSpSliderListItem::sendSelect>(this));
  }

  // Can run again on a cell that is already filled, as redrawCosts() does, so it sets the button,
  // the light and the cost for both outcomes instead of relying on a fresh cell.
  void onData(const Value& entry) override {
    container_img->loadNetBitImg(entry["img"].text(), true, true, 0);
    auto stage = stageOf(entry);
    bool open = stage->getUnlock();
    btn_s->enabled(open);
    auto& light = VuLightButton::btnTouchLight();
    open ? light.setDisplay(refTo(this)) : light.removeDisplay(refTo(this));
    // A closed stage is treated like one without a cost item, so its cost stays hidden.
    auto item = open ? stage->costItem() : nullptr;
    mc_cost->visible = text_item->visible = container_item->visible = item != nullptr;
    if (!item) return;
    container_item->loadNetBitImg(item->imgSrc());
    text_item->htmlText(oneNeeded(stage->canPay()));
    auto source = Paster::font(itemOfType(item->typeId)->from(), "", 16);
    TipCenter::registTextTip(container_item, item->name() + "<br/>" + source, TipDirectionType::MOBI_UP);
  }

  using VuSliderListItem::selected;
  void selected(bool on) override {
    VuSliderListItem::selected(on);
    btn_s->selected(on);
  }
};

struct StageSpCenterUI : UIComponent {
  Ref<VuSliderList> list_stages;
  FIELDS(UIComponent, list_stages)
};

struct StageSpPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<StageSpCenterUI> ui_center;
  Ref<StagePanelBottomUI> ui_bottom;
  Ref<PlaceBarUI> ui_bottom2;
  FIELDS(UIComponent, ui_center, ui_bottom, ui_bottom2)
};

void StageSpPanel::created() {
  VenuePanel::created();
  ui_ = make<StageSpPanelUI>("ui.StageSpPanelUI");
  addScenery(ui_, ui_->ui_bottom2, ui_->ui_bottom2->btn_close);
  auto& bar = *ui_->ui_bottom;
  keepToBottom(ui_->ui_bottom);
  for (auto& node : std::vector<Ref<Node>>{bar.btn_zhanzheng, bar.mc_tipTeam}) keepToCorner(node);
  auto& list = *ui_->ui_center->list_stages;
  list.setList<StageSpSliderListItem>(STAGES_IN_VIEW, true, STAGE_SPACE);
  list.onSelect(on<&StageSpPanel::selectStageHandler>(this));
  bar.btn_start->onClick(on<&StageSpPanel::start>(this));
  bar.btn_zhanzheng->onClick(on<&StageSpPanel::zhanzhengHandler>(this));
}

void StageSpPanel::init() {
  // Forgets the last tap, but leaves preSelect_ for update() to use.
  curSelectSpStageData_ = {};
  update();
  auto& bar = *ui_->ui_bottom;
  if (!enter(MenuLayout::STAGE_SP, curstage->place(), {ui_->ui_bottom, bar.btn_zhanzheng, bar.mc_tipTeam})) return;
  whileShown(QELEvent::ITEM_NUM_CHANGE, on<&StageSpPanel::redrawCosts>(this));
}

void StageSpPanel::update() {
  title(*curstage);
  background(curstage->cgimg());
  auto& row = curstage->spData();
  ui_->ui_bottom2->show(row.btn["btn1"], row.btn["btn2"]);
  auto& stages = row.stages;
  // Without stages, the place offers just the two buttons of its own bar. The return below also
  // keeps stages[0] from being read in an empty list.
  ui_->ui_center->visible = !stages.list().empty();
  ui_->ui_bottom->open(!stages.list().empty());
  if (stages.list().empty()) return;
  auto& list = *ui_->ui_center->list_stages;
  list.setDatas(stages);
  list.selectByData(preSelect_);
  // Nothing matched preSelect_, for instance on a first visit. The first entry is selected and
  // counts as tapped once, so one more tap starts it.
  if (list.curSelectedNum() == 0) list.selectByData(curSelectSpStageData_ = stages[0]);
  showDetails(list.curSelectedItemData());
}

void StageSpPanel::redrawCosts() {
  // Refills the cells in place. Unlike update(), this doesn't set the list's data or its selection
  // again.
  for (auto& cell : ui_->ui_center->list_stages->items) cell->onData(cell->data());
}

void StageSpPanel::showDetails(const Value& entry) { ui_->ui_bottom->show(*stageOf(entry), 1); }

// A tap on A differs from the empty entry and shows A's details. A tap on B then does the same for
// B, and a second tap on B matches and starts it. The remembered entry is emptied before start(),
// so if that refuses, the next tap on B shows the details again.
void StageSpPanel::selectStageHandler() {
  auto entry = ui_->ui_center->list_stages->curSelectedItemData();
  if (entry != curSelectSpStageData_) return showDetails(curSelectSpStageData_ = entry);
  preSelect_ = std::exchange(curSelectSpStageData_, {});
  start();
}

// Also serves the start button. It reads the selection of the list, because curSelectSpStageData_
// is already empty when a second tap leads here.
void StageSpPanel::start() {
  auto entry = ui_->ui_center->list_stages->curSelectedItemData();
  auto stage = stageOf(entry);
  if (!stage->canPay()) return Alert::showMsg(lang("缺少必要道具！"));
  if (!StageStartPanel::checkStage(*stage)) return;
  preSelect_ = entry;
  StageStartPanel::getIns()->start(stage, 1, refTo(this), on<&StageSpPanel::update>(this));
}

void StageSpPanel::goBack() {
  // The panel is a single shared object, so the entry would otherwise still be remembered when
  // another place opens.
  preSelect_ = {};
  goTo(WildPanel::getIns());
}
