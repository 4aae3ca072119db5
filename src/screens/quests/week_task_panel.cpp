/*
 * Shows the goals and the reward of the current week among four, and lets the player claim the
 * reward. ask() requests the progress, and update() then draws the screen from
 * Master->activityHistory and the tables. claim() leads to update() when it succeeds and to ask()
 * when it fails. The goals stay hidden until the first answer, and a change of day asks again.
 */
#include "screens/quests/week_task_panel.h"

#include "framework/drivers/scope.h"
#include "game/bridge/analytics.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/model/reward_vo.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "screens/shared/things/thing_cells.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/hints/tip_center.h"
#include "ui/popups/alert.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
// Milliseconds to wait after midnight, because the client's clock may be up to a second ahead of the server's clock.
constexpr int SERVER_MIDNIGHT = 1100;

const Value& weekOf(const std::string& key) { return Table::activity_info.weekActivity[key]; }

int countOf(const std::string& kind) { return under(Master->activityHistory->weekTaskStatus, kind).whole(); }
// Progress equal to the target is enough: 5 of 5 is reached, 4 of 5 is not.
bool reached(const Value& goal) { return countOf(goal["name"].text()) >= goal["num"].whole(); }
}  // namespace

// Looks up the sentence for the kind and puts the number into it as coloured markup: "pve" with 3
// gives the sentence for challenges with a highlighted 3.
std::string WeekTaskType::getDes(const std::string& kind, int num) {
  const std::map<std::string, std::string> dic = {{"loopTaskFinish", lang("完成 {num} 次协会委托。")},
                                                  {"feedStar1", lang("培育1星魔物 {num} 只。")},
                                                  {"feedStar2", lang("培育2星魔物 {num} 只。")},
                                                  {"feedStar3", lang("培育3星魔物 {num} 只。")},
                                                  {"feedStar4", lang("培育4星魔物 {num} 只。")},
                                                  {"feedStar5", lang("培育5星魔物 {num} 只。")},
                                                  {"pve", lang("参与 {num} 次挑战赛。")},
                                                  {"gachaKe", lang("在蛋库处进行氪金抽蛋 {num} 次。")},
                                                  {"gachaBar", lang("在蛋库进行金币抽蛋 {num} 次。")},
                                                  {"gachaMarket", lang("在市场购买魔物蛋 {num} 次。")},
                                                  {"miniGame", lang("在游乐之星进行 {num} 次小游戏。")},
                                                  {"sellMonMoney", lang("通过派遣魔物累计赚取 {num} 金币。")},
                                                  {"entangleMon", lang("期间尝试与 {num} 只魔物建立羁绊。")},
                                                  {"stageLevel3", lang("完全探索任意地区 {num} 次。")},
                                                  {"stageLevel2", lang("深入探索任意地区 {num} 次。")},
                                                  {"stageLevel1", lang("初步探索任意地区 {num} 次。")},
                                                  {"alchemy", lang("通过炼金打造装备 {num} 个。")},
                                                  {"explore", lang("组建魔物探索队探索任意地区 {num} 次。")}};
  if (auto text = dic.find(kind); text != dic.end())
    return Paster::replace(text->second, "{num}", Paster::font(std::to_string(num), "#66ffff", {}, true));
  // The kind is escaped because it becomes part of the alert's text.
  Alert::yes(lang("错误"), lang("不存在的类型[{0}]", Paster::escape(kind)));
  return {};
}

struct WeekTaskListItem : VuListItem {  // data: {name, num}
  Ref<VuBitTextField> text_name;
  Ref<TextField> text_process;
  FIELDS(VuListItem, text_name, text_process)

  void onData(const Value& goal) override {
    text_name->scaleMode = true;
    text_name->htmlText(WeekTaskType::getDes(goal["name"].text(), goal["num"].whole()));
    text_process->htmlText(reached(goal) ? Paster::font(lang("(完成)"), "#66ee00")
                                         : "(" + fraction(countOf(goal["name"].text()), goal["num"].whole()) + ")");
  }
};

struct WeekTaskBoxUI : UIComponent {
  Ref<TextField> text_week;
  Ref<Node> mc_select, mc_over;
  Ref<Clip> mc_box;
  FIELDS(UIComponent, text_week, mc_select, mc_over, mc_box)

  void show(const Value& week, int weeksAhead) {
    mc_box->gotoAndStop(week["boxImg"].whole());
    // weeksAhead is the box's week minus the current one. In week 2, box 1 gets -1 and shrinks to
    // 0.9, box 2 gets 0 and grows to 1.05, and box 3 gets 1 and keeps its full size.
    mc_box->scaleX = mc_box->scaleY = weeksAhead < 0 ? 0.9 : weeksAhead == 0 ? 1.05 : 1;
    mc_select->visible = weeksAhead == 0;
    mc_over->visible = weeksAhead < 0;
    // show() runs again after each answer, so the old tip goes first. The current week needs no
    // tip, because list_reward shows its reward.
    TipCenter::remove(refTo(this));
    if (weeksAhead != 0) TipCenter::registTextTip(refTo(this), make<RewardVo>(week["reward"])->toDesString("<br/>"));
    visible = true;
  }
};

struct WeekTaskPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_close, btn_getReward;
  Ref<VuDataList> list_task;
  Ref<VuSliderList> list_reward;
  Ref<Node> mc_finish;
  FIELDS(UIComponent, btn_close, btn_getReward, list_task, list_reward, mc_finish)
  std::vector<Ref<WeekTaskBoxUI>> boxes;

  void onSkinComplete() override {
    boxes = bindNumbered<WeekTaskBoxUI>("box_");
    // boxes[0] is the first week. at() throws if the skin has fewer boxes than there are names.
    for (size_t i = 0; auto& name : {lang("第一周"), lang("第二周"), lang("第三周"), lang("第四周")})
      boxes.at(i++)->text_week->text(name);
    list_task->itemClass<WeekTaskListItem>();
    list_reward->setList<ItemSliderListItemMiddle>(8, true, 72);
  }
};

void WeekTaskPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<WeekTaskPanelUI>("ui.WeekTaskPanelUI"));
  ui_->btn_getReward->onClick(on<&WeekTaskPanel::claim>(this));
}

void WeekTaskPanel::init() {
  asPopup();
  // The new day's data is requested only after the wait, so that the server has passed midnight
  // too.
  whileShown(QELEvent::DAY_CHANGE, on(this, [this] { scope().after(SERVER_MIDNIGHT, on<&WeekTaskPanel::ask>(this)); }));
  // These parts stay hidden until update() knows their state.
  ui_->btn_getReward->visible = ui_->mc_finish->visible = false;
  for (auto& box : ui_->boxes) box->visible = false;
  ui_->list_task->reset();
  ask();
}

void WeekTaskPanel::ask() {
  ActiCenter::getIns()->weekTaskInfo(on<&WeekTaskPanel::update>(this), on<&WeekTaskPanel::closeHandler>(this));
}

void WeekTaskPanel::update() {
  auto current = Table::game_config["weekActivityTask"].text();
  auto& week = weekOf(current);
  // A week without a map of tasks cannot be drawn, so the panel reports it and closes before it
  // changes anything on the screen.
  if (!week["tasks"].map()) {
    Alert::showMsg("ERROR:null exception");
    return closeHandler();
  }
  showWeeks(current);
  // Turns each entry of the map into the object that WeekTaskListItem reads: an entry "pve" with 3
  // becomes {name: "pve", num: 3}.
  auto goals = listOf(week["tasks"].map()->rows(), [](auto& task) {
    return Value::object({{"name", task.first}, {"num", task.second}});
  });
  // Small targets come first, and equal ones keep the order they had.
  std::ranges::stable_sort(goals, {}, [](const Value& goal) { return goal["num"].num(); });
  ui_->list_task->setDatas(goals);
  // The presence of the key alone means that the reward was claimed, whatever its value. The mark
  // and the button are never visible together.
  ui_->mc_finish->visible = Master->activityHistory->weekTaskStatus.contains("getReward");
  ui_->btn_getReward->visible = !ui_->mc_finish->visible;
  // The button stays visible while goals are open, but it can be used only when all are reached.
  ui_->btn_getReward->usable(std::ranges::all_of(goals, reached));
  ui_->list_reward->setDatas(listOf(make<RewardVo>(week["reward"])->getRewardShowArray()));
}

void WeekTaskPanel::showWeeks(const std::string& current) {
  // The key must end in the week's single digit: "week3" gives '3' - '0' = 3.
  int now = current.back() - '0';
  for (int number = 1; number <= int(ui_->boxes.size()); ++number)
    ui_->boxes[number - 1]->show(weekOf("week" + std::to_string(number)), number - now);
}

void WeekTaskPanel::claim() {
  // A refusal asks for the progress again, so the screen returns to the state that the server
  // reports.
  ActiCenter::getIns()->weekTaskFinish(on<&WeekTaskPanel::update>(this), on<&WeekTaskPanel::ask>(this));
  Analytics::activity("weeklytask_complete");
}
