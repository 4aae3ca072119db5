/*
 * Keeps, for each table id, the paths of the texts that players read, and hands those texts one by
 * one to a callback. eachTableText() picks the entry for the id and lets eachAt() expand its paths
 * over the table. The callback gets the text itself rather than a copy, so it can collect the text
 * or replace it in place, and a replacement is seen wherever the same table data is shared. A text
 * whose path isn't listed here never reaches the callback.
 */
#include "game/tables/table_texts.h"

#include "game/tables/value_path.h"

namespace {
struct Texts {
  const char* table;
  // The list doesn't own its strings. That works here because ALL_TEXTS is a constant at namespace
  // scope, so the arrays behind it live as long as the program.
  std::initializer_list<const char*> paths;
};
// A path must match the nesting of its table: "datas.*.*.name" reaches names two levels below
// "datas", and "*.name" starts at the top of the table. A path ends in "*" where the entries are
// texts themselves, and "**" serves where texts lie at differing depths.
const Texts ALL_TEXTS[] = {
    {"setting",
     {"firstName.*", "lastName.*", "materialDic.*", "groundType.*.des", "groundObject.*.des", "defaultField.*.des"}},
    {"game_setting",
     {"cityInfo.*.name", "cityInfo.*.des", "cityInfo.*.alchemy", "cityInfo.*.bar", "cityInfo.*.market",
      "cityInfo.*.xiehui", "cityInfo.*.wild"}},
    {"monster_info", {"datas.*.name", "datas.*.shortName", "datas.*.des"}},
    {"monster_skill", {"datas.*.*.name", "datas.*.*.des"}},
    {"monster_setting", {"element.*.name", "group.*.name", "move.*.name", "attack.*.name"}},
    {"team_info", {"teamMonTypesDes.*.name"}},
    {"stage_info",
     {"datas.*.name", "datas.*.tagname", "datas.*.des", "datas.*.level.*.battle.teams.*.name",
      "datas.*.level.*.battle.teams.*.mons.*.nicname", "datas.*.level.*.battle.controller.*.para.name"}},
    {"area_info", {"areaInfo.*.name", "areaInfo.*.des"}},
    {"item_info", {"datas.*.name", "datas.*.des", "datas.*.from"}},
    {"room_info", {"datas.*.name"}},
    {"task_info",
     {"datas.*.name", "datas.*.des", "datas.*.des2", "datas.*.startStep.name", "datas.*.startStep.des",
      "datas.*.steps.*.name", "datas.*.steps.*.des", "datas.*.steps.*.battle.teams.*.name",
      "datas.*.steps.*.battle.teams.*.mons.*.nicname"}},
    {"achi_info", {"datas.*.name", "datas.*.des"}},
    {"diary_info", {"cgs.*.des", "storys.*.name"}},
    {"activity_info", {"events.*.name", "gzxb.roomName", "gzxb.roomDes"}},
    {"gacha_machine", {"datas.*.name", "datas.*.des"}},
    {"npc_info", {"datas.*.name", "datas.*.des"}},
    {"event_info", {"farmEvents.*.des", "stageEvents.*.des", "monEvents.*.des"}},
    {"entangle_info", {"entangleSkill.*.name", "entangleSkill.*.des"}},
    {"explore_info", {"areas.*.name", "areas.*.des", "areas.*.enemys.*", "areas.*.items.*"}},
    {"explore_text", {"datas.*.*.ld.*", "datas.*.*.mb.*"}},
    {"pay_info", {"datas.*.name"}},
    {"mine_info", {"mines.*.name", "mines.*.des", "mines.*.layers.*.name"}},
    {"build_info", {"*.name"}},
    {"avatar_info", {"datas.*.des"}},
    {"pve_info",
     {"pveArea.*.areaName", "rankInfo.*.name", "areaBattle.*.*.battleField.des", "areaBattle.*.*.teams.*.name"}},
    {"shop_info", {"keShopList.*.name", "mustBeMoneyShopList.*.name", "moneyShopList.*.name", "removeShopList.*.name"}},
    {"pve_bot", {"datas.*.teamData.name"}},
    {"boss_info",
     {"boss.*.des", "boss.*.name", "boss.*.notice", "boss.*.preNotice", "boss.*.closeMsg", "boss.*.pointMsg",
      "boss.*.pointName", "boss.*.overMsg", "boss.*.damageMsg", "boss.*.finishTitle", "boss.*.finishContent",
      "boss.*.battle.*.battle.teams.*.name"}},
    {"skin_info", {"skins.*.name", "skins.*.des", "skins.*.from", "skins.*.author"}},
    {"mini_game", {"miniGameCfg.*.name"}},
    {"brickData", {"paraName.*", "tips.*", "skill.*.name", "skill.*.des"}},
    {"brickMon", {"monster.*.des", "stageTips.*.*.text"}},
    {"house_rules", {"world.name", "notice.text", "letters.**.title", "letters.**.content", "rivals.names.*"}},
};
}  // namespace

// Visits texts in the order of the paths, not in the order of the table: all names come before all
// descriptions if the paths say so. An id without an entry, or a null table, leads to no calls.
void eachTableText(const std::string& id, const Value& table, const std::function<void(Value& text)>& visit) {
  for (auto& texts : ALL_TEXTS)
    if (id == texts.table)
      for (auto path : texts.paths)
        eachAt(table, path, [&](Value& text, const std::string&) {
          // A path can also end at a number, list or map, depending on the row. Those are passed
          // over, so the callback may rely on getting a text.
          if (text.kind() == Value::TEXT) visit(text);
        });
}
