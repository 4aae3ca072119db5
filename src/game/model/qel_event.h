#pragma once
// What the game announces on GlobalBroadcast when the keeper's record changes, and a few events that views send up the
// tree. Listeners go by the type, and read `data` only where a line below names a payload.
#include "framework/vu_event.h"

class QELEvent : public VuEvent {
 public:
  using VuEvent::VuEvent;

  static constexpr const char* ROLE_NUM_CHANGE = "roleNumChange";            // experience, level or a currency
  static constexpr const char* MONSTER_NUM_CHANGE = "monsterNumChange";      // {mon}
  static constexpr const char* MONSTER_SKIN_CHANGE = "monskinchan";          // {mon}
  static constexpr const char* MONSTER_INFO_CHANGE = "monsterInfoChange";    // {mon}
  static constexpr const char* MONSTER_MODE_CHANGE = "monsterCheck";         // the monster itself
  static constexpr const char* MONSTER_REMOVE_STACK = "monsterRemoveStack";  // {mon, type: why}
  static constexpr const char* MONSTER_REMOVE = "monsterRemove";             // {mon, type "sell"}
  static constexpr const char* MONSTER_ADD_STACK = "monsterAddStack";        // the monster
  static constexpr const char* MONSTER_ADD_FIGHTSTACK = "monaddfs";          // {mid}
  static constexpr const char* MONSTER_REMOVE_TEAM = "mmonsterRemoveTeam";   // {mid}
  static constexpr const char* MONSTER_ADD_ROOM = "monsteraddroom";
  static constexpr const char* MONSTER_CHANGE_ROOM = "monsterChangeRoom";    // {mon}
  static constexpr const char* MONSTER_EQUIP_CHANGE = "monsterequipchange";  // {mon, part, ornamentChange}
  static constexpr const char* STACK_ADD = "stackAdd";                       // the slot
  static constexpr const char* TIP_INFO_CHECK = "tipInfoCheck";
  static constexpr const char* TASK_CHANGE = "taskChange";
  static constexpr const char* TALK = "talk";  // what was tapped: a quest, an event or a PositionNPC
  static constexpr const char* ITEM_NUM_CHANGE = "itemNumChange";  // the item, or nothing when many changed
  static constexpr const char* STAGE_UPDATE = "passStage";         // {stageid, level}
  static constexpr const char* REMOVE = "remove";                  // a farm monster asks to be taken away
  static constexpr const char* ROOM_ADD = "roomAdd";               // the room
  static constexpr const char* STACK_DRAG = "stackDrag";
  static constexpr const char* STACK_DRAG_OVER = "stackDragOver";  // {speedX, speedY}
  static constexpr const char* ROOM_NUM_CHANGE = "roomnumchange";
  static constexpr const char* MONSTER_FACE = "monsterface";  // {mon, face}
  static constexpr const char* ACHI_NUM_CHANGE = "achinumCHange";
  static constexpr const char* LOOP_TASK_UPDATE = "looptaskupdate";
  static constexpr const char* RANDOM_EVENT_CHANGE = "raneventchange";
  static constexpr const char* BULLET_HIT = "bullethit";  // {target}
  static constexpr const char* VIEW_MON = "viewMonster";  // the monster id
  static constexpr const char* MAIL_UPDATE = "mailUpdate";
  static constexpr const char* ROOM_EDIT = "roomEdit";  // {room}
  static constexpr const char* EXPLORE_TEAM_CHANGE = "exploreTeamChange";
  static constexpr const char* VIP_STATUS_CHANGE = "vipStatusChange";
  static constexpr const char* DAY_CHANGE = "dcg";
  static constexpr const char* BOSS_LIST_UPDATE = "bslupdt";
  static constexpr const char* BOSS_HP_UPDATE = "bshpupdt";  // the boss, or nothing
  static constexpr const char* BOSS_STATUS_UPDATE = "bsstssupdt";
};

// Between fighting units, skills and the battle field. Units send them on themselves, all but the last.
class BattleEvent : public VuEvent {
 public:
  using VuEvent::VuEvent;

  static constexpr const char* MONSTER_DEAD = "monsterDead";
  static constexpr const char* MONSTER_CONTROL = "monsterControl";  // dragged by the player
  static constexpr const char* MONSTER_SELECT = "monsterSelect";    // tapped
  static constexpr const char* MONSTER_BE_HURT = "monsterBeHurt";   // {damage}
  static constexpr const char* MONSTER_SKILL = "monsterSkill";      // the skill; on the bus
};
