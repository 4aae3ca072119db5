/*
 * Lists the eggs of the bag in the chosen order and hands the selected one to a callback.
 * modeSingle stores the callbacks before the panel opens, fill rebuilds the list on opening and
 * after a change of order, and choosing or closing uses the callbacks up.
 */
#include "screens/farm/egg_select_panel.h"

#include "game/centers/session/game.h"
#include "game/model/bag_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/img_center.h"
#include "monsters/farm/farm_hooks.h"
#include "screens/farm/stack_ground_panel.h"
#include "screens/shared/things/thing_cells.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/controls/vu_switch.h"

namespace {
// fill compares these values with the flag of the switch, so they must follow the order of its
// buttons.
enum Order { AS_IN_BAG, BY_STAR, BY_TIME };  // the buttons of switch_sort

const bool pickEggHooked = pickEgg.shownBy([](const Callback<const Ref<EggVo>&>& picked, const Callback<>& done) {
  auto panel = EggSelectPanel::getIns();
  panel->modeSingle(picked, done);
  // The panel is already open if two nests were tapped at once. The egg then goes to the second nest.
  if (!panel->showing()) panel->popIn();
});
}  // namespace

struct EggSelectPanelUI : UIComponent {
  EggSelectPanelUI() : UIComponent("ui.EggSelectPanelUI") {}
  Ref<VuSliderList> list_egg;
  Ref<VuLightSwitch> switch_sort;
  Ref<VuLightButton> btn_sortDirect, btn_close;  // btn_sortDirect is selected if the order is ascending
  Ref<Node> mc_kxcw, text_num, btn_yes;          // always hidden; the art has them for choosing several eggs
  FIELDS(UIComponent, list_egg, switch_sort, btn_sortDirect, btn_close, rare(mc_kxcw), rare(text_num), rare(btn_yes))

  void onSkinComplete() override {
    list_egg->setList<EggSelectSliderListItem>(16, false, 165, 4, 146);
    for (auto& part : {mc_kxcw, text_num, btn_yes})
      if (part) part->visible = false;
  }
};

void EggSelectPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<EggSelectPanelUI>());
  ui_->list_egg->onSelect(on<&EggSelectPanel::choose>(this));
  ui_->switch_sort->addEventListener(UIEvent::CHANGE, on<&EggSelectPanel::fill>(this));
  ui_->btn_sortDirect->onClick(on<&EggSelectPanel::switchDirection>(this));
}

void EggSelectPanel::modeSingle(const Callback<const Ref<EggVo>&>& picked, const Callback<>& closed) {
  picked_ = picked;
  onClosed_ = closed;
}

void EggSelectPanel::init() {
  closeOnBack();
  dim();
  fill();
  Tutorial::guide(*this);
  ImgCenter::addFsMask(*this);
}

void EggSelectPanel::fill() {
  auto eggs = Master->bag->getEggArr();
  int order = ui_->switch_sort->flag(), direction = ui_->btn_sortDirect->selected() ? 1 : -1;
  // A direction of -1 negates the key, which gives descending order: stars 3 and 5 become -3 and
  // -5, so 5 comes first. Equal eggs keep the order of the bag, because the sort is stable.
  if (order != AS_IN_BAG)
    std::ranges::stable_sort(
        eggs, {}, [&](auto& egg) { return direction * (order == BY_STAR ? egg->star() : egg->timeTotal()); });
  ui_->list_egg->setDatas(listOf(eggs));
}

void EggSelectPanel::switchDirection() {
  ui_->btn_sortDirect->switchSelectStatus();
  fill();
}

void EggSelectPanel::choose() {
  // The callback is taken out before it runs, so the same request can't receive a second egg.
  std::exchange(picked_, {})(ui_->list_egg->curSelectedItemData().as<EggVo>());
  closeHandler();
  StackGroundPanel::getIns()->guide();
}

void EggSelectPanel::closeHandler() {
  showOut();
  // This also runs when no egg was chosen. Emptying onClosed_ before the call means that a new
  // callback stored during it through modeSingle isn't lost.
  std::exchange(onClosed_, {})();
}
