/*
 * Shows the commissions of the current town as a list, with the time left until midnight and the
 * number used so far. Each row builds a task from its type id alone and opens it in TaskViewPanel
 * when tapped. The list is read again on every LOOP_TASK_UPDATE, and other code can ask for the
 * same redraw through the hook updateLoopTaskBoard.
 */
#include "screens/quests/loop_task_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/drivers/scope.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/model/game_sound.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/model/reward_vo.h"
#include "game/model/task_vo.h"
#include "runtime/text/text_field.h"
#include "screens/quests/task_view_panel.h"
#include "screens/shared/countdown.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/figures.h"
#include "ui/texts/paster.h"

static const bool updateLoopTaskBoardHooked = updateLoopTaskBoard.shownBy([](const Callback<>& done) {
  // Asking for the instance directly would create the panel just to update it. If there is none
  // yet, `done` is still called, so the caller can continue.
  if (Singleton::hasIns<LoopTaskPanel>()) LoopTaskPanel::getIns()->update();
  done();
});

class LoopTaskListItem : public VuListItem {  // data: the type of a commission
 public:
  Ref<VuImgContainer> container_img;
  Ref<TextField> text_name, text_des, text_money, text_ke;
  Ref<Clip> mc_level, mc_levelBg;
  FIELDS(VuListItem, container_img, text_name, text_des, text_money, text_ke, mc_level, mc_levelBg)

  void onSkinComplete() override {
    text_des->wraps(true);  // breaks a long text into several lines; otherwise it would only be drawn smaller
    // The picture gets the size of the area that the skin reserves for it, so the area has to be
    // measured before setSize().
    Rect box = container_img->skin()->bounds(container_img.get());
    container_img->setSize(box.width, box.height);
    container_img->sideModeH = container_img->sideModeV = 2;
    VuLightButton::btnTouchLight().setDisplay(refTo(this));
    addEventListener(MobiEvent::CLICK(), on(this, [this] { TaskViewPanel::getIns()->view(offer_); }));
  }

  void onData(const Value& type) override {
    constexpr const char* namecolor[] = {"#5f982c", "#2d82c4", "#b13dad"};
    // Each row makes a new task when its data changes. The click listener reads `offer_` at the
    // moment of the tap, so it opens the commission that the row shows then.
    offer_ = make<TaskVo>();
    offer_->typeId = type.text();
    // Three colours and frames exist, so other levels are limited to them: level 5 is drawn as 3,
    // and 0 as 1. Frames count from 1, but the colours from 0, hence the subtraction below.
    int level = std::clamp(offer_->taskLevel(), 1, 3);
    auto reward = offer_->reward();
    text_name->htmlText(Paster::font(offer_->name(), namecolor[level - 1], {}, true));
    text_des->text(offer_->shortDes());
    text_money->text(std::to_string(reward->money));
    text_ke->text(std::to_string(reward->ke));
    mc_level->gotoAndStop(level);
    mc_levelBg->gotoAndStop(level);
    container_img->loadNetBitImg(offer_->getNpcCharaImgSrc(), true, true, 0);
  }

 private:
  Ref<TaskVo> offer_;
};

struct LoopTaskPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close;
  Ref<VuDataList> list_list;
  Ref<TextField> text_lefttime, text_loopTaskNum;
  FIELDS(UIComponent, btn_close, list_list, text_lefttime, text_loopTaskNum)
};

void LoopTaskPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<LoopTaskPanelUI>("ui.LoopTaskPanelUI"));
  ui_->list_list->itemClass<LoopTaskListItem>();
}

void LoopTaskPanel::init() {
  asPopup();
  whileShown(QELEvent::LOOP_TASK_UPDATE, on<&LoopTaskPanel::update>(this));
  scope().eachSecond(on<&LoopTaskPanel::tick>(this));
  // Runs before update(), so the check for the daily reset comes before the list is read. It also
  // fills the countdown without waiting for the first second.
  tick();
  update();
}

void LoopTaskPanel::tick() {
  ui_->text_lefttime->text(countdownToMidnight());
  // Repeated each second, so a panel that is open at midnight also triggers the reset.
  TaskCenter::getIns()->autoCheckResetLoopTask();
}

void LoopTaskPanel::update() {
  auto& history = *Master->history;
  ui_->text_loopTaskNum->text(fraction(history.loopTaskNum, GameMath::loopTaskMaxNum()));
  // The offers are stored per town, while the count above applies to all towns together.
  ui_->list_list->setDatas(listOf(history.loopTask[Master->curCityId]));
}
