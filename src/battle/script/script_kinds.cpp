/*
 * Builds the lists of kinds for unit controllers, battle controllers, triggers and areas. Each
 * entry joins a type key to a label from lang() and a starting "para", mostly parsed from JSON
 * text. The functions keep no state: each call builds its list anew, so the labels are those that
 * lang() gives at that moment, and a caller may change its copy freely.
 */
#include "battle/script/script_kinds.h"

#include "battle/script/base_battle_controller.h"
#include "battle/script/base_mon_controller.h"
#include "battle/script/battle_area.h"
#include "battle/script/battle_trigger.h"
#include "ui/texts/lang.h"

// The JSON is parsed at run time, so the compiler doesn't notice a mistake in one of the raw
// strings below.
static Value paraOf(const char* json) { return Value::parse(json); }

// The last value of each entry is its sort. Fractions fit a kind between whole numbers without
// renumbering the others: "buffMovie" has 4.5 and so falls between "buffMon" with 4 and "hp" with
// 5. The entries are also written in ascending order of sort, so keep both in step when adding
// one. "lockTarget" builds its para with Value::object() because the hint in it goes through
// lang(), which a fixed JSON text can't do.
ScriptKinds MonControllerType::dic() {
  return {
      {"buff", lang("添加buff"), paraOf(R"({"interval": 5000, "buff": "", "movType": 1, "mid": -1})"), 0.5},
      {"none", lang("无"), paraOf("{}"), 1},
      {"monMaker", lang("魔物发生器"),
       paraOf(R"({"hp": null, "hpMax": null, "atk": null, "joinAction": null, "interval": 5000, "monType": 1001010,
                  "level": 1, "mode": 2, "name": "", "oscale": 0, "team": 2, "ai": 0, "ai_search": 2, "floatX": 0,
                  "floatY": 0, "speedX": 0, "speedY": 2, "flashColor": "#ffffff", "flashAmount": 0.7})"),
       2},
      {"showFace", lang("表情触发"), paraOf(R"({"delay": 1000, "face": 4, "when": "born/hurt", "chance": 1})"), 3},
      {"buffMon", lang("旧版buff"), paraOf(R"({"interval": 5000, "func": "buff_stun", "para": [1000], "mid": -1,
                  "mov": ["mov.BuffStun", "stun", 1000]})"),
       4},
      {"buffMovie", lang("添加光环动画"),
       paraOf(R"({"mov": "", "type": "none", "time": 300000, "scale": 1.2, "fps": 30, "position": 0, "floatX": 0,
                  "floatY": 0, "front": false, "preCheck": false})"),
       4.5},
      {"hp", lang("血量效果"), paraOf(R"({"interval": 5000, "hp": 100, "mid": -1})"), 5},
      {"hpArea", lang("范围生命光环"), paraOf(R"({"area": 120, "hp": 20, "interval": 5000})"), 6},
      {"deadBoom", lang("自爆BUFF"), paraOf(R"({"w": 200, "h": 100, "pow": 10, "atk": 30, "exceptTeam": -1})"), 7},
      {"hunluanBoom", lang("死亡混乱BUFF"),
       paraOf(R"({"time": 3000, "w": 250, "h": 140, "pow": 5, "atk": 5, "exceptTeam": -1})"), 8},
      {"skill", lang("轮流释放技能"),
       paraOf(R"({"startTime": 5000, "skill": [1, 2, 1, 1], "times": [5000, 5000, 5000, 5000]})"), 9},
      {"monSteps", lang("魔物路径器"),
       paraOf(R"({"startTime": 5000, "points": ["point_team1_fore1"], "times": [5000], "addSpd": 0.5,
                  "addSpdTime": 2000})"),
       10},
      {"statusMov", lang("改变状态动画"), paraOf(R"({"mov": "walk", "delay": 125})"), 13},
      {"lockTarget", lang("锁定目标"), Value::object({{"mid", lang("目标mid")}}), 14},
      {"fixHurt", lang("伤害修改"), paraOf(R"({"type": {"1001010": 1.1}, "element": {}})"), 15},
  };
}

// These entries give no sort, so each has the default 0 and only their place in the list orders
// them. The "monMaker" here isn't the one for units: it names a "point" on the field, where the
// other has the offsets "floatX" and "floatY". A key that both spawners should offer has to be
// added to both texts.
ScriptKinds BattleControllerType::dic() {
  return {
      {"base", lang("基础通用属性"),
       paraOf(R"({"activited": true, "beforeTime": 0, "afterTime": 0, "afterWave": 0, "afterWaveTeam": 2})")},
      {"none", lang("无"), paraOf("{}")},
      {"monMaker", lang("魔物发生器"),
       paraOf(R"({"deadBoom": null, "hpBuff": null, "hpBuffInternal": null, "isObject": null, "canMove": null,
                  "hp": null, "hpMax": null, "atk": null, "point": "point_team2_wait1", "joinAction": "none",
                  "interval": 5000, "monType": 1001010, "level": 1, "mode": 2, "name": "", "oscale": 0, "team": 2,
                  "ai": 0, "ai_search": 2, "speedX": 0, "speedY": 2, "flashColor": "#ffffff", "flashAmount": 0.7})")},
      {"monBuff", lang("魔物buff发生器"),
       paraOf(R"({"target": "10001", "targetMode": "mon/team/all", "randomTarget": 0, "randomChance": 1,
                  "interval": 5000, "buffFunction": "", "buffPara": []})")},
      {"buff", lang("施加魔物buff"),
       paraOf(R"({"target": "10001", "targetMode": "monId/team/all", "interval": 5000, "buff": "stun", "movType": 1,
                  "randomTarget": 0, "randomChance": 1})")},
  };
}

// The keys are constants of BattleTriggerType instead of literal texts, so the list follows if one
// of their values changes. EVENT needs Value::object() for the same reason as "lockTarget" above:
// its hint is translated. As with the battle controllers, each sort is 0.
ScriptKinds BattleTriggerType::dic() {
  return {
      {NONE, lang("无"), paraOf("{}")},
      {TIME, lang("时间触发"), paraOf(R"({"time": 5})")},
      {EVENT, lang("事件触发"), Value::object({{"event", lang("触发事件")}})},
      {MON_DEAD, lang("死亡触发"), paraOf(R"({"mid": 10000})")},
      {WAVE_START, lang("进入波次触发"), paraOf(R"({"team": 2, "wave": 2})")},
  };
}

// Each kind except "none" has its own "interval", from 50 for "block" to 1000 for "hp". The sort
// is 0 throughout, so the order written here is the one that counts.
ScriptKinds BattleAreaType::dic() {
  return {
      {"none", lang("无类型"), paraOf("{}")},
      {"hp", lang("生命值"), paraOf(R"({"interval": 1000, "realAtk": true, "hp": -10, "percentMode": false})")},
      {"movespd", lang("移动速度"), paraOf(R"({"interval": 500, "time": 500, "speed": 0.5, "percentMode": true})")},
      {"pow", lang("放射加速"), paraOf(R"({"interval": 250, "pow": 2, "fromX": 0, "fromY": 0})")},
      {"speed", lang("向量加速"), paraOf(R"({"interval": 250, "speedX": 2, "speedY": 2, "maxX": 100, "maxY": 100})")},
      {"powdef", lang("击退防御"), paraOf(R"({"interval": 500, "time": 500, "powdef": -5, "percentMode": false})")},
      {"block", lang("障碍物"), paraOf(R"({"interval": 50})")},  // only marked on the map; creates no area
  };
}
