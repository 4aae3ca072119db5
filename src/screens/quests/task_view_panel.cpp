/*
 * Shows one quest in a popup, where the player can accept or complete it. view() chooses the
 * record and opens the popup, init() fills it from curvo, and the buttons send requests to
 * TaskCenter, whose callbacks refresh or close it. curvo must be set before the popup opens,
 * because init() reads it at once.
 */
#include "screens/quests/task_view_panel.h"

#include "game/bridge/analytics.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/model/reward_vo.h"
#include "game/model/task_vo.h"
#include "game/rules/quests.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/monster/monster_view_panel_ui.h"
#include "screens/shared/rewards/reward_ui.h"
#include "screens/shared/things/item_card_ui.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct TaskViewUI : UIComponent {
  TaskViewUI() : UIComponent("ui.TaskViewUI") {}
  Ref<TextField> text_title, text_des, text_tip;
  Ref<Clip> mc_icon;  // one frame per kind of quest
  Ref<Node> mc_finish;
  Ref<VuLightButton> btn_finish, btn_close, btn_get;
  Ref<RewardUI> ui_reward;
  Ref<ItemCardUI> ui_needItem;
  FIELDS(UIComponent, text_title, text_des, text_tip, mc_icon, mc_finish, btn_finish, btn_close, btn_get, ui_reward,
         ui_needItem)
};

void TaskViewPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<TaskViewUI>());
  ui_->btn_get->onClick(on<&TaskViewPanel::accept>(this));
  ui_->btn_finish->onClick(on<&TaskViewPanel::finish>(this));
  ui_->ui_needItem->modeNeed = true;
}

void TaskViewPanel::view(const Ref<TaskVo>& task) {
  // A record the keeper already has for this typeId replaces the one passed in, so the buttons and
  // the tip follow its state.
  auto held = TaskCenter::getIns()->getLocalTaskByTypeId(task->typeId);
  curvo = held ? held : task;
  popIn();
}

void TaskViewPanel::init() {
  asPopup();
  // Only a commission closes when the commissions are renewed; other kinds of quest stay open.
  if (curvo->type() == TaskType::LOOP_TASK) whileShown(QELEvent::LOOP_TASK_UPDATE, on<&TaskViewPanel::renewed>(this));
  update();
  teach();
}

void TaskViewPanel::update() {
  bool done = curvo->canFinish(), held = curvo->isget();
  ui_->mc_icon->gotoAndStop(curvo->type());
  ui_->text_title->text(curvo->name());
  ui_->text_des->htmlText(curvo->des());
  // A quest that can be completed shows no tip, a held one shows its own, and an offered one says
  // that it is not accepted yet.
  ui_->text_tip->htmlText(done ? "" : held ? curvo->tip() : lang("尚未接受任务"));
  ui_->btn_finish->visible = ui_->mc_finish->visible = done;
  ui_->btn_get->visible = !held;
  ui_->ui_reward->ondata(*curvo->reward());

  auto& step = curvo->stepVo;
  // There may be no current step, and statusValue() is read as an item only when the step asks for
  // one.
  ui_->ui_needItem->visible = step && step->statusType() == TaskStatusType::GET_ITEM;
  if (ui_->ui_needItem->visible)
    ui_->ui_needItem->onItemByType(step->statusValue()["type"].whole(), step->statusValue()["num"].whole());
}

void TaskViewPanel::teach() {
  if (Tutorial::guide(*this) != GMain::finishTaskB3) return;
  Analytics::attribute("tutorial");
  Analytics::telmark("finish_tutorial");
}

void TaskViewPanel::renewed() {
  closeHandler();
  Alert::showMsg(lang("委托刷新了"));
}

void TaskViewPanel::accept() {
  // A refused commission ends here, so it is neither requested nor counted in the analytics.
  if (auto why = whyNot(TakeCommission{Master->curCityId, Value(curvo->typeId).whole()}))
    return Alert::showMsg(lang(why));
  TaskCenter::getIns()->getLoopTask(curvo->typeId, Master->curCityId, on<&TaskViewPanel::accepted>(this));
  Analytics::activity("dailytask_receive");
}

void TaskViewPanel::accepted(const Ref<TaskVo>& task) {
  // The board is refreshed even if the popup has closed in the meantime, but then curvo is left
  // alone.
  updateLoopTaskBoard();
  if (!showing()) return;
  curvo = task;
  update();
}

void TaskViewPanel::finish() {
  Callback<> revealed;
  // The monster's type is bound to the callback now, because reset() may clear curvo before
  // showBond() runs. For other kinds, revealed stays empty.
  if (curvo->type() == TaskType::ENTANGLE_TASK)
    revealed = on<&TaskViewPanel::showBond>(this, TaskVo::entangleMonType(curvo->typeId));
  TaskCenter::getIns()->finishTask(curvo->id, curvo->typeId, on<&TaskViewPanel::closeHandler>(this), {}, revealed);
  Analytics::activity("complete_task");
}

// Shows the monster whose bond has grown, and lets the button for the bond flash.
void TaskViewPanel::showBond(int monType) {
  auto mon = MonsterCenter::getIns()->getEntangleMonByType(monType);
  if (!mon) return;
  MonsterViewPanel::show(mon);
  MonsterViewPanel::getIns()->flashBondButton();
}
