/*
 * Lists the keeper's quests with their progress and opens the selected one in TaskViewPanel. The
 * rows come from TaskCenter through rows(): init() sets them when the panel opens, and update()
 * refreshes them when a quest or one of the keeper's numbers changes. A tap anywhere on a row
 * sends its selection to select().
 */
#include "screens/quests/task_panel.h"

#include "framework/device/mobi_event.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/pos_center.h"
#include "game/model/cp.h"
#include "game/model/game_sound.h"
#include "game/model/img_center.h"
#include "game/model/qel_event.h"
#include "game/model/task_vo.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "screens/quests/task_view_panel.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/controls/vu_switch.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/figures.h"
#include "ui/texts/paster.h"

struct TaskPanelUI : UIComponent {
  TaskPanelUI() : UIComponent("ui.TaskPanelUI") {}
  Ref<VuLightSwitch> switch_tab;
  Ref<VuSliderList> list_task;
  Ref<VuLightButton> btn_close;
  FIELDS(UIComponent, switch_tab, list_task, btn_close)
};

namespace {
constexpr double TIP_MIDDLE = 73;  // y of the middle of the tip, which has one or two lines

struct TaskSliderItem : VuSliderListItem {
  TaskSliderItem() : VuSliderListItem("ui.TaskSliderItemUI") {}
  Ref<TextField> text_title, text_tip;
  Ref<Clip> mc_icon;  // one frame per kind of quest
  Ref<Node> mc_finish;
  FIELDS(VuSliderListItem, text_title, text_tip, mc_icon, mc_finish)

  void onSkinComplete() override {
    VuLightButton::lightAndClick(refTo(this));
    addEventListener(MobiEvent::CLICK(), on<&TaskSliderItem::sendSelect>(this));
  }

  void onData(const Value& row) override {
    auto task = row.as<TaskVo>();
    mc_finish->visible = task->canFinish();
    mc_icon->gotoAndStop(task->type());
    text_tip->htmlText(task->tip());
    // Centres the tip vertically, and must follow the new text because the height depends on it.
    // At a scale of 1, a tip 40 high starts at 53 and one 80 high at 33.
    text_tip->y = TIP_MIDDLE - text_tip->textHeight() * text_tip->scaleY / 2;
    auto title = CP::taskTitle(task->name());
    // A quest without a step, or with a step that has no countable goal, keeps its plain title.
    // With 2 of 3 the count is orange, with 3 of 3 it is green.
    if (auto goal = task->stepVo ? task->stepVo->statusProcess() : std::nullopt)
      title +=
          Paster::font(" (" + fraction(goal->have, goal->need) + ")", goal->have == goal->need ? "#cbf45a" : "#ffa765");
    text_title->htmlText(title);
  }
};

Value rows() { return listOf(TaskCenter::getIns()->getTaskListData()); }
}  // namespace

void TaskPanel::created() {
  PagePanel::created();
  buffMode = false;
  addFullScreenSkin(ui_ = make<TaskPanelUI>());
  ui_->switch_tab->selectFlag(1);
  // Indexes start at 0, so this turns off the second tab. No listener is added to the switch, as
  // the list has just one source.
  ui_->switch_tab->buttons[1]->usable(false);
  ui_->list_task->setList<TaskSliderItem>(14, false, 112);
  ui_->list_task->onSelect(on<&TaskPanel::select>(this));
}

void TaskPanel::init() {
  PagePanel::init();
  whileShown(QELEvent::TASK_CHANGE, on<&TaskPanel::update>(this));
  whileShown(QELEvent::ROLE_NUM_CHANGE, on<&TaskPanel::update>(this));  // some quests require a level
  PosCenter::activity("store");
  ui_->list_task->setDatas(rows());
  // The tutorial starts last, when the list already has its rows.
  Tutorial::guide(*this);
}

void TaskPanel::update() { ui_->list_task->refresh(rows(), true); }

void TaskPanel::select() { TaskViewPanel::getIns()->view(ui_->list_task->curSelectedItemData().as<TaskVo>()); }
