#pragma once
// QELEvent: broadcasts about changes of the keeper's data, and events that views send up the display tree.
#include "framework/channel.h"
#include "framework/vu_event.h"

class BaseSkill;
class BossVo;
class ItemVo;
class MonsterVo;
class RoomVo;
class StackVo;

class QELEvent : public VuEvent {
 public:
  static constexpr Channel<> ROLE_NUM_CHANGE{"roleNumChange"};  // experience, level or a currency has changed
  static constexpr Channel<Ref<MonsterVo>> MONSTER_NUM_CHANGE{"monsterNumChange"};
  static constexpr Channel<Ref<MonsterVo>> MONSTER_SKIN_CHANGE{"monskinchan"};
  // The monster's name or bond has changed.
  static constexpr Channel<Ref<MonsterVo>> MONSTER_INFO_CHANGE{"monsterInfoChange"};
  static constexpr Channel<Ref<MonsterVo>> MONSTER_MODE_CHANGE{"monsterCheck"};  // the monster has grown
  // The text is the reason why the monster left its slot: "drop", "moveroom", "task" or "sell". If a monster is handed
  // in for a quest, the event is sent twice: with "task", then with "sell".
  static constexpr Channel<Ref<MonsterVo>, std::string> MONSTER_REMOVE_STACK{"monsterRemoveStack"};
  static constexpr Channel<Ref<MonsterVo>> MONSTER_REMOVE{"monsterRemove"};  // sold from a room
  static constexpr Channel<Ref<MonsterVo>> MONSTER_ADD_STACK{"monsterAddStack"};
  static constexpr Channel<int64_t> MONSTER_ADD_FIGHTSTACK{"monaddfs"};         // id of a monster that joined a team
  static constexpr Channel<int64_t> MONSTER_REMOVE_TEAM{"mmonsterRemoveTeam"};  // id of a monster that left a team
  static constexpr Channel<> MONSTER_ADD_ROOM{"monsteraddroom"};
  static constexpr Channel<Ref<MonsterVo>> MONSTER_CHANGE_ROOM{"monsterChangeRoom"};
  // Arguments: the monster, the equipment slot, and true if the change is visible on the monster.
  static constexpr Channel<Ref<MonsterVo>, int, bool> MONSTER_EQUIP_CHANGE{"monsterequipchange"};
  static constexpr Channel<Ref<MonsterVo>, int> MONSTER_FACE{"monsterface"};
  static constexpr Channel<Ref<StackVo>> STACK_ADD{"stackAdd"};
  static constexpr Channel<> TIP_INFO_CHECK{"tipInfoCheck"};
  static constexpr Channel<> TASK_CHANGE{"taskChange"};
  static constexpr Channel<Ref<ItemVo>> ITEM_NUM_CHANGE{"itemNumChange"};  // null if several items changed
  static constexpr Channel<std::string, int> STAGE_UPDATE{"passStage"};    // arguments: stage and level
  static constexpr Channel<Ref<RoomVo>> ROOM_ADD{"roomAdd"};
  static constexpr Channel<Ref<RoomVo>> ROOM_EDIT{"roomEdit"};
  static constexpr Channel<> ROOM_NUM_CHANGE{"roomnumchange"};
  static constexpr Channel<> ACHI_NUM_CHANGE{"achinumCHange"};
  static constexpr Channel<> LOOP_TASK_UPDATE{"looptaskupdate"};
  static constexpr Channel<> RANDOM_EVENT_CHANGE{"raneventchange"};
  static constexpr Channel<> MAIL_UPDATE{"mailUpdate"};
  static constexpr Channel<> EXPLORE_TEAM_CHANGE{"exploreTeamChange"};
  static constexpr Channel<> VIP_STATUS_CHANGE{"vipStatusChange"};
  static constexpr Channel<> DAY_CHANGE{"dcg"};
  static constexpr Channel<> BOSS_LIST_UPDATE{"bslupdt"};
  static constexpr Channel<Ref<BossVo>> BOSS_HP_UPDATE{"bshpupdt"};  // null if the boss is no longer in the list
  static constexpr Channel<> BOSS_STATUS_UPDATE{"bsstssupdt"};

  // Events that views send up the display tree. The comments describe their data.
  using VuEvent::VuEvent;
  static constexpr const char* TALK = "talk";      // the tapped quest, random event or PositionNPC
  static constexpr const char* REMOVE = "remove";  // sent by a farm monster whose view should be removed
  static constexpr const char* STACK_DRAG = "stackDrag";
  static constexpr const char* STACK_DRAG_OVER = "stackDragOver";  // {speedX, speedY}
  static constexpr const char* BULLET_HIT = "bullethit";           // {target}
  static constexpr const char* VIEW_MON = "viewMonster";           // the monster id
};

// Events that battle units send, and one broadcast.
class BattleEvent : public VuEvent {
 public:
  using VuEvent::VuEvent;

  static constexpr const char* MONSTER_DEAD = "monsterDead";
  static constexpr const char* MONSTER_CONTROL = "monsterControl";  // the player drags the monster
  static constexpr const char* MONSTER_SELECT = "monsterSelect";    // the player has tapped the monster
  static constexpr const char* MONSTER_BE_HURT = "monsterBeHurt";   // data: {damage}
  static constexpr Channel<Ref<BaseSkill>> MONSTER_SKILL{"monsterSkill"};
};
