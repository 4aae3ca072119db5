/*
 * Draws one level of a bond and handles clicks on its quest and its skill slot. Both the pictures
 * and the click handlers depend on reached(), fondEnough() and passed(), which are worked out anew
 * from the monster and the player's history. Raising the level or choosing a skill goes through
 * EntangleCenter and ends with CHANGED, upon which the owner has to call updateByMonster() again.
 * That method must also have run before the first click, since it sets the monster.
 */
#include "screens/growth/entangle_road_ui.h"

#include "framework/device/mobi_event.h"
#include "framework/effects/tween_effects.h"
#include "game/centers/adventure/effect_center.h"
#include "game/centers/farm/entangle_center.h"
#include "game/centers/quests/diary_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "screens/diary/diary_story_list_panel.h"
#include "screens/growth/entangle_skill_select_panel.h"
#include "screens/quests/task_view_panel.h"
#include "screens/shared/places/task_start_panel.h"
#include "story/fen_lore.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

struct EntangleSkillUI : UIComponent {
  Ref<VuImgContainer> container_skill;
  Ref<Node> mc_add, mc_lock, mc_unlock;
  FIELDS(UIComponent, container_skill, mc_add, mc_lock, mc_unlock)

  void onSkinComplete() override { container_skill->setSize(70, 70); }

  // Exactly one of the four pictures is visible: the skill, the plus for an empty slot, the sign
  // that the level can be raised, or the lock.
  void onData(bool open, const std::string& skillType, bool canLevelUp) {
    container_skill->visible = open && !skillType.empty();
    mc_add->visible = open && skillType.empty();
    mc_unlock->visible = !open && canLevelUp;
    mc_lock->visible = !open && !canLevelUp;
    if (container_skill->visible) container_skill->loadNetBitImg(ImgCenter::getEntangleSkillIcon(skillType));
  }
};

FIELDS_OF(EntangleRoadUI, UIComponent, mc_pointFeel, mc_pointTask, mc_task, ui_skill)

void EntangleRoadUI::onSkinComplete() {
  VuLightButton::btnTouchLight().setDisplay(mc_task);
  VuLightButton::btnTouchLight().setDisplay(ui_skill);
  mc_task->addEventListener(MobiEvent::CLICK(), on<&EntangleRoadUI::questHandler>(this));
  ui_skill->addEventListener(MobiEvent::CLICK(), on<&EntangleRoadUI::slotHandler>(this));
}

// Levels count from 1 and the table lists from 0, so level 1 reads entry 0. The same holds in
// fondEnough().
std::string EntangleRoadUI::quest() const { return vo_->entangleTask()[level - 1L].text(); }
bool EntangleRoadUI::reached() const { return vo_->entangleLevel >= level; }
bool EntangleRoadUI::fondEnough() const { return vo_->feel >= Table::entangle_info.haoganMax[level - 1L].whole(); }

// The record belongs to the player and is looked up by quest.
bool EntangleRoadUI::passed() const { return under(Master->history->passTask, quest()); }

void EntangleRoadUI::updateByMonster(const Ref<MonsterVo>& mon) {
  constexpr int SEALED = 1, WAITING = 2, LIVED = 3;
  vo_ = mon;
  // A reached level counts as done even if its quest isn't in the history.
  bool done = reached() || passed();
  // The null check allows for a skin without this point. A reached level keeps it lit even if the
  // affection is now below the threshold.
  if (mc_pointFeel) mc_pointFeel->gotoAndStop(reached() || fondEnough() ? 2 : 1);
  mc_pointTask->gotoAndStop(done ? 2 : 1);
  mc_task->gotoAndStop(done ? LIVED : fondEnough() ? WAITING : SEALED);
  ui_skill->onData(reached(), under(mon->entangleSkill, level), fondEnough() && passed());
}

// Tells the player when the quest has no row in the table, and returns true so that the caller
// stops.
bool EntangleRoadUI::refusedAsUnwritten() const {
  bool unwritten = !Table::task_info.has(quest());
  if (unwritten) Alert::showMsg(lang("暂未开放的羁绊"));
  return unwritten;
}

void EntangleRoadUI::questHandler() {
  // The order matters: a click on a sealed quest is ignored silently, without the message of
  // refusedAsUnwritten().
  if (!(reached() || passed() || fondEnough()) || refusedAsUnwritten()) return;
  // A finished quest is replayed as a story. Otherwise an accepted one is viewed and a new one is
  // started.
  if (passed())
    return DiaryStoryListPanel::getIns()->show(lang("{0}的羁绊回放", vo_->name()),
                                               DiaryCenter::getIns()->getTaskAllStory(quest()));
  auto task = TaskCenter::getIns()->getLocalTaskByTypeId(quest());
  if (!task) return Alert::showMsg(lang("请先解锁上一级羁绊。"));
  if (task->recieved) return TaskViewPanel::getIns()->view(task);
  // Set before start(), so that the name is in place when the quest begins.
  FenLore::para("monName", vo_->shortName());
  TaskStartPanel::getIns()->start(task, nullptr, true);
}

void EntangleRoadUI::slotHandler() {
  // A reached level with an empty slot lets the player choose, and a level whose quest is finished
  // is raised. Otherwise, as for a slot that is already filled, the list opens without a callback,
  // just to be read.
  if (reached() && !vo_->entangleSkill.contains(level))
    make<EntangleSkillSelectPanel>()->startSelect(*vo_, level, on<&EntangleRoadUI::choose>(this));
  else if (!reached() && passed())
    EntangleCenter::getIns()->entangleLevelUp(vo_->id, on<&EntangleRoadUI::raised>(this));
  else if (!refusedAsUnwritten())
    make<EntangleSkillSelectPanel>()->startSelect(*vo_, level);
}

void EntangleRoadUI::choose(const std::string& skill) {
  EntangleCenter::getIns()->setEntangleSkill(vo_->id, skill, level, on<&EntangleRoadUI::chosen>(this));
}

void EntangleRoadUI::chosen() {
  make<FlashEffect>(900)->startEffect(ui_skill);
  dispatchEvent(CHANGED);
}

void EntangleRoadUI::raised() {
  // The effect takes stage coordinates, so the point within the slot is converted first.
  Point middle = ui_skill->toStage({41, 41});
  EffectCenter::open_effect(middle.x, middle.y);
  dispatchEvent(CHANGED);
}
