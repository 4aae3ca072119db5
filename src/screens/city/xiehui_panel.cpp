/*
 * Prepares the association's branch for the current town and opens its commissions, growth
 * exchange and arena. init() sets the clerk's frame and shows the buttons that the town and the
 * keeper's history allow; guide() follows if enter() succeeds. The arena has two gates: hasArena()
 * decides on entry whether its button is there, and pveHandler() checks the hours at the tap.
 */
#include "screens/city/xiehui_panel.h"

#include "game/centers/session/game.h"
#include "game/model/city_vo.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/qel_center.h"
#include "game/rules/adventures.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"
#include "screens/arena/pve_panel.h"
#include "screens/growth/growth_switch_panel.h"
#include "screens/quests/loop_task_panel.h"
#include "screens/shared/tutorial/new_function_guide_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

struct XiehuiBottomUI : UIComponent {
  Ref<VuLightButton> btn_loopTask, btn_growthSwitch, btn_pve, btn_city;
  FIELDS(UIComponent, btn_loopTask, btn_growthSwitch, btn_pve, btn_city)
};

struct XiehuiPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Clip> mc_host;  // with one frame for each town's clerk
  Ref<XiehuiBottomUI> ui_bottom;
  FIELDS(UIComponent, mc_host, ui_bottom)
};

namespace {
// One channel needs isOpenPve before anything else counts. If the table has no list of towns, the
// arena is in every town, whatever the history says. With a list, the town's flag must be set, and
// the history must have opened the arena unless trace mode is on.
bool hasArena(int city) {
  if (QelCenter::channel == QelCenter::CHANNEL_HALVERN && !Table::setting.isOpenPve) return false;
  auto& cities = Table::pve_info.pveCityOpen;
  return cities.none() || (cities[city].flag() && (GameMath::ModeTrace || Master->history->openPve()));
}
}  // namespace

void XiehuiPanel::created() {
  VenuePanel::created();
  ui_ = make<XiehuiPanelUI>("ui.XiehuiPanelUI");
  auto& bottom = *ui_->ui_bottom;
  addScenery(ui_, ui_->ui_bottom, bottom.btn_city);
  keepToBottom(ui_->mc_host);
  bottom.btn_loopTask->onClick(on(this, [] { LoopTaskPanel::getIns()->popIn(); }));
  bottom.btn_growthSwitch->onClick(on<&XiehuiPanel::switchHandler>(this));
  bottom.btn_pve->onClick(on<&XiehuiPanel::pveHandler>(this));
}

void XiehuiPanel::init() {
  background(city()->xiehuiBgImg());
  title(city()->name() + lang("协会"), city()->xiehuiDes());
  ui_->mc_host->gotoAndStop(city()->cid);
  auto& bottom = *ui_->ui_bottom;
  bottom.btn_pve->visible = hasArena(city()->cid);
  // The two tools share one condition, so they appear together.
  bottom.btn_loopTask->visible = bottom.btn_growthSwitch->visible =
      GameMath::ModeTrace || Master->history->openXiehuiTool();
  if (enter(MenuLayout::MARKET, place("_xiehui"))) guide();
}

void XiehuiPanel::guide() {
  // A tutorial step that is under way comes first; an introduction on top of it would get in its
  // way.
  if (!Tutorial::guide(*this).empty()) return;
  // The return leaves the arena's introduction for a later call, so that the two don't appear
  // together.
  if (Master->history->openXiehuiTool() && NewFunctionGuidePanel::showOnce(GSub::OPEN_XIEHUI, "xiehui")) return;
  // Town 1 is left out even if the history has opened the arena.
  if (Master->history->openPve() && city()->cid > 1) NewFunctionGuidePanel::showOnce(GSub::OPEN_PVE, "pve");
}

void XiehuiPanel::switchHandler() { GrowthSwitchPanel::getIns()->popIn(); }

void XiehuiPanel::pveHandler() {
  // Tested at the tap and not in init(), since the arena can close while this panel is open.
  if (!arenaClosed()) return goTo(PVEPanel::getIns());
  // The closing time comes first, because the text gives the hours of rest: closing at 23:00 and
  // opening at 07:00 reads "23:00~07:00".
  Alert::yes(lang("休息中"), lang("门口写着——驯养师挑战赛休息时间：") + Table::pve_info.pveCloseTime + "~" +
                                 Table::pve_info.pveOpenTime + lang("，请稍后再来吧。"));
}
