// What the player does once a day or rarely, apart from stages and quests.
#include "autoplay/table_battles.h"
#include "balancing/player.h"
#include "game/centers/adventure/battle_center.h"
#include "game/centers/goods/alchemy_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/bag_vo.h"
#include "game/model/battle/battle_vo.h"
#include "game/model/boss_vo.h"
#include "game/model/equip_vo.h"
#include "game/tables/quest_rows.h"
#include "server/service.h"

namespace {
// Names both the arena and the team that fights there, so formTeam(), reportOf() and the requests
// must all use it.
constexpr auto ARENA = "pve_llts";
constexpr size_t PIECES = 4;  // number of materials that a forging station needs

bool canDeliver(int commission) {
  // Judges by the first step alone. If it asks for 5 of an item and the bag holds 4, the
  // commission is declined. Goals other than items and monsters are accepted unseen.
  auto& goal = Table::task_info[commission].steps.get(0);
  auto& wanted = goal.statusValue;
  return goal.statusType != "getMonster" &&
         (goal.statusType != "getItem" || BagCenter::getIns()->getNum(wanted["type"].whole()) >= wanted["num"].whole());
}
}  // namespace

void Player::takeCommissions() {
  request("taskService/taskLoopFlush");
  // A copy, so that accepting a commission can't change the list during the loop.
  auto onOffer = Master->history->loopTask;
  for (int city = 5; city > 0; --city)
    if (Master->history->unlockCity.contains(city))
      for (int type : onOffer[city])
        if (canDeliver(type)) request("taskService/taskLoopReceive", {{"city", city}, {"taskTypeId", type}});
}

void Player::fightInArena() {
  if (!Master->history->openPve()) return;
  formTeam(ARENA);
  // Only a refused startPVE ends this loop, so the server sets the number of fights. Losses are
  // reported as well as wins.
  for (;;) {
    if (request("pveService/startPVE", {{"pveAreaName", ARENA}}).none()) break;
    auto outcome = fightOut(matchWithBot(ARENA));
    request("pveService/finishPVE",
            {{"pveAreaName", ARENA}, {"battleDataReq", reportOf(outcome.won, outcome.records, ARENA)}});
  }
}

void Player::huntBosses() {
  for (auto& row : request("worldBossService/queryCurrentBoss")["bossInfo"].list())
    while (Master->history->unlockCity.contains(Table::boss_info[row["bossId"]].position["area"].whole())) {
      // The same boss is hunted again until the server refuses.
      auto hunt = request("worldBossService/startHuntBoss", {{"bossId", row["bossId"]}});
      if (hunt.none()) break;
      BossVo boss;
      boss.setData(hunt["bossInfo"]);
      auto battle = BattleCenter::assemble(boss.getCurBattle());
      battle->battleMode = BattleModeType::BOSS;
      // Only the records matter here: the hunt is reported as won whatever the outcome, and the
      // damage counts, capped at the boss's maximum.
      auto records = fightOut(battle).records;
      request("worldBossService/finishHuntBoss",
              {{"bossId", boss.bossId},
               {"damage", std::min<double>(records.bossPoint, boss.table().maxDamage)},
               {"battleDataReq", reportOf(true, records)}});
    }
}

// Forges equipment from the best materials of which the player has many. The others are kept, because quests may need
// them.
void Player::forge() {
  if (!Master->history->openAlchemy()) return;
  for (auto& station : Master->alchemyStacks) {
    int id = station->id;
    request("alchemyStackService/alchemyComplete", {{"alchemyStackId", id}});
    // Copied anew for each station, because the previous one may have used materials. Forging
    // takes one of each kind, so a kind of which there were 10 drops to 9 and is kept from then
    // on.
    auto items = Master->bag->items;
    std::erase_if(items, [](auto& item) { return item->itemType() != ItemType::TYPE_MATERIAL || item->num < 10; });
    std::ranges::stable_sort(items, std::greater(), [](auto& item) { return ItemVo::getQuality(item->type); });
    if (items.size() < PIECES) continue;
    std::vector<int> types;
    Value::List materials;
    for (size_t at = 0; at < PIECES; ++at) {
      types.push_back(items[at]->type);
      materials.push_back(Value::object({{"itemId", items[at]->id}, {"num", 1}}));
    }
    // The price depends on the level of the formula that these four types make. It is compared
    // with the keeper's money before anything is requested.
    auto& price = GameMath::alchemyFormulaCost()[AlchemyCenter::getIns()->getFormulaLevel(types)]["cost"];
    if (AlchemyCenter::getIns()->checkAlchemyFormula(types) && Master->money >= price.whole())
      request("alchemyStackService/alchemyStart", {{"alChemyStackId", id}, {"materialDic", materials}});
  }
}

// Gives the best pieces to the best monsters.
void Player::equip() {
  std::vector<Ref<EquipVo>> pieces;
  for (auto& item : Master->bag->items)
    if (auto piece = std::dynamic_pointer_cast<EquipVo>(item)) pieces.push_back(piece);
  auto worth = [](auto& piece) { return ItemVo::getQuality(piece->type); };
  std::ranges::stable_sort(pieces, std::greater(), worth);
  for (auto& mon : team())
    for (int part = 1; part <= MonsterVo::EQUIP_SLOTS; ++part) {
      // team() lists the best monsters first, so they choose first. The search is repeated for
      // each slot and passes over pieces in use.
      auto best = std::ranges::find_if(pieces, [&](auto& piece) { return !piece->isUsed && piece->part() == part; });
      auto worn = std::dynamic_pointer_cast<EquipVo>(BagCenter::getIns()->getById(mon->equip(part)));
      // Only a strictly better piece replaces the worn one, so pieces of equal quality aren't
      // swapped in every pass.
      if (best != pieces.end() && (!worn || worth(worn) < worth(*best)))
        request("itemService/itemEquipUsed", {{"monsterId", mon->id}, {"itemId", (*best)->id}});
    }
}
