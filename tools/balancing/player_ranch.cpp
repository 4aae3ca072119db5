// What the player does between battles.
#include "balancing/player.h"
#include "balancing/yields.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/bag_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/team_vo.h"
#include "game/rules/growth.h"
#include "game/rules/places.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/monster_row.h"
#include "game/tables/quest_rows.h"
#include "game/tables/trade_rows.h"
#include "server/rules/estate.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
constexpr int PURSES[] = {10001, 10002, 10003, 10012}, TICKET = 20008, FIRST_TICKET = 20006, SNACK = 10004,
              POTION = 10007;
constexpr int SAVINGS = 3000;  // gold that isn't spent on luxuries
// Size of an expedition, and also the number of spares that feedSpares() leaves alone.
constexpr size_t TRAVELLERS = 3;

int held(int itemType) { return BagCenter::getIns()->getNum(itemType); }

// Returns how good a monster is or will soon be. Stars count more than levels, which a new monster quickly gains.
int promise(const Ref<MonsterVo>& mon) { return mon->table().hideLib ? -1 : mon->star() * 5 + mon->level / 2; }

// Returns 4 for an advantage, -4 for a disadvantage and 0 if there is neither or both. With 2
// stars and level 10, a monster's promise is 15. An advantage makes it 19, which beats 3 stars at
// level 6 (18).
int edge(const MonsterVo& mon, int against) {
  constexpr int WORTH = 4;
  auto beats = [](int one, int other) { return Table::monster_setting.element[one]["counter"].whole() == other; };
  return against ? WORTH * (beats(mon.element(), against) - beats(against, mon.element())) : 0;
}

std::vector<Ref<MonsterVo>> adultsBestFirst() {
  auto adults = Master->monsters;
  std::erase_if(adults, [](auto& mon) { return mon->process != MonsterProcess::IN_ROOM; });
  std::ranges::stable_sort(adults, std::greater(), promise);
  return adults;
}

double growthOf(const MonsterVo& mon) {  // sum of the four growth values, each as a share of its maximum
  double sum = 0;
  for (auto& attribute : GROWTH_ATTRIBUTES) sum += mon.*attribute.growth / (mon.table().*attribute.most);
  return sum;
}

// Keeps the order of adultsBestFirst(), on which feedSpares() relies when it skips the first few.
std::vector<Ref<MonsterVo>> sparesBestFirst() {
  auto spares = adultsBestFirst();
  std::erase_if(spares, [](auto& mon) { return mon->inteam(); });
  return spares;
}
}  // namespace

// The result is ordered by promise, not by position in the team.
std::vector<Ref<MonsterVo>> Player::team(const std::string& name) const {
  auto members = adultsBestFirst();
  auto& places = teamNamed(*keeper_, name).monsters;
  std::erase_if(members, [&](auto& mon) { return std::ranges::count(places, mon->id) == 0; });
  return members;
}

std::string Player::teamText() const {
  std::string text;
  for (auto& mon : team()) text += " " + std::to_string(mon->star()) + "*" + std::to_string(mon->level);
  return text;
}

bool Player::use(int itemType) {
  auto& items = Master->bag->items;
  auto found = std::ranges::find(items, itemType, &ItemVo::type);
  return found != items.end() && !request("itemService/itemUse", {{"itemId", (*found)->id}, {"num", 1}}).none();
}

void Player::collectGifts() {
  request("dailyGiftService/dailyGiftSign");
  request("dailyCheckService/dailyCheck");
  request("weekActivityService/getWeekActivityReward");
  for (auto& mail : request("mailService/mailQuery")["datas"].list())
    request("mailService/mailGetReward", {{"mailId", mail["id"]}});
  for (auto& [id, row] : Table::achi_info) request("historyService/hisAchiComplete", {{"achiTypeId", id}});
}

// The order matters. Hatched monsters must be in rooms before the team is formed, and the team
// must stand before explore() and feedSpares() pick from those outside it. Forged pieces can be
// worn at once. Potential is raised after feeding, which may bring a monster to its maximum level.
// Luxuries come last and get the gold that is left.
void Player::tendRanch() {
  request("masterService/masterCheckTiAdd");
  request("masterService/masterLevelUpdate");
  for (int purse : PURSES) use(purse);
  hatch();
  formTeam(TEAM);
  explore();
  forge();
  equip();
  feedSpares();
  for (auto& mon : team())
    if (mon->level == mon->maxLevel()) raisePotential(*mon);
  spend();
}

void Player::hatch() {
  for (auto& stack : Master->stacks)
    if (!stack->isEmpty()) request("stackService/stackSpeedUp", {{"monsterId", stack->monsterId}, {"num", 1}});
  request("stackService/stackCheckProcess");
  for (auto& stack : Master->stacks) {
    for (auto& room : Master->rooms)
      if (!stack->isEmpty() && room->curEmptyNum() > 0) {
        auto move = Value::object({{"roomId", room->id}, {"monsterId", Value::List{stack->monsterId}}});
        request("stackService/stackTransferMonster", {{"datas", Value::List{move}}});
      }
    auto eggs = Master->bag->items;
    std::erase_if(eggs, [](auto& item) { return item->itemType() != ItemType::TYPE_EGG; });
    if (!stack->isEmpty() || eggs.empty()) continue;
    // Species that the keeper doesn't have yet come first, then stars: an egg of a new species
    // with 1 star beats a known one with 3.
    auto rarest = std::ranges::max(
        eggs, {}, [](auto& egg) { return std::pair(!MonsterVo(egg->type).unlock(), MonsterVo::getStar(egg->type)); });
    auto egg = Value::object({{"stackId", stack->id}, {"itemId", rarest->id}});
    request("stackService/stackAddMonster", {{"eggs", Value::List{egg}}});
  }
}

void Player::formTeam(const std::string& name, int against) {
  auto adults = adultsBestFirst();
  std::ranges::stable_sort(adults, std::greater(), [&](auto& mon) { return promise(mon) + edge(*mon, against); });
  // All positions are cleared first, so that former members can be placed anew in the order of
  // their rank.
  int places = int(teamNamed(*keeper_, name).monsters.size()), place = 0;
  for (int at = 0; at < places; ++at)
    request("monsterService/monsterWithdrawBattleTeam", {{"battleTeamName", name}, {"position", at}});
  // `place` advances only if the server accepts the monster, so after a refusal the next one is
  // tried at the same position. Monsters with hideLib have a promise of -1 and are left out.
  for (auto& mon : adults)
    if (promise(mon) > 0)
      place += !request("monsterService/monsterPlaceBattleTeam",
                        {{"battleTeamName", name}, {"position", place}, {"monsterId", mon->id}})
                    .none();
}

// Feeds surplus monsters to the team. The best few are kept for expeditions and as future members. A monster is fed to
// a member of its own species, whose breakthrough rises, or else to the member with the least experience.
void Player::feedSpares() {
  auto spares = sparesBestFirst(), members = team();
  for (size_t at = TRAVELLERS; at < spares.size(); ++at) {
    auto& food = spares[at];
    // false sorts before true, so a member of the same species wins even if it has more experience
    // than the others.
    auto eater = std::ranges::min(members, {}, [&](auto& mon) { return std::pair(mon->type != food->type, mon->exp); });
    // The exchange has to come before the feeding, which uses up the spare monster.
    if (eater->type == food->type && growthOf(*eater) < growthOf(*food))
      request("monsterService/monsterExchange", {{"monsterIdA", eater->id}, {"monsterIdB", food->id}});
    request("monsterService/monsterIntensify", {{"targetId", eater->id}, {"foods", Value::List{food->id}}});
  }
}

void Player::raisePotential(MonsterVo& mon) {
  if (BreakThrough{mon}.price().items.empty()) return;
  auto raiseOne = [&](const GrowthAttribute& attribute) {
    return !request("monsterService/monsterPotentialUpgrade", {{"monId", mon.id}, {"monsterAttr", attribute.name}})
                .none();
  };
  // The price for the first attribute stands for all four.
  auto stone = RaisePotential{mon, GROWTH_ATTRIBUTES[0]}.price().items[0];
  // any_of stops at the first raise that succeeds, so stones are obtained again before each one.
  // The loop ends when the server refuses all four attributes.
  do obtain(stone.typeId, stone.num);
  while (std::ranges::any_of(GROWTH_ATTRIBUTES, raiseOne));
  bool ready = true;
  // &= doesn't stop at the first failure, so obtain() runs for each item and enters all missing
  // ones in lacking_.
  for (auto& need : BreakThrough{mon}.price().items) ready &= obtain(need.typeId, need.num);
  if (ready) request("monsterService/monsterPotentialLevelUpgrade", {{"monId", mon.id}});
}

// Tries to get items by exchange. If there aren't enough, adds their type to lacking_, and also the items that the
// exchange requires.
bool Player::obtain(int itemType, int num) {
  if (held(itemType) >= num) return true;
  lacking_.insert(itemType);
  for (auto& [id, offer] : Table::exchange_info) {
    auto& need = offer.need["items"][0];
    if (!itemsOf(offer.reward).contains(itemType)) continue;
    auto affords = [&] { return held(need["typeId"].whole()) >= need["num"].whole(); };
    if (!affords()) lacking_.insert(need["typeId"].whole());
    // Exchanges one at a time and counts again, so no more is traded than needed: with 3 held and
    // 5 required, two exchanges of one item each suffice. The break prevents an endless loop if
    // the server refuses.
    while (affords() && held(itemType) < num)
      if (request("itemService/itemExchange", {{"exchangeId", id}, {"exchangeNum", 1}}).none()) break;
  }
  return held(itemType) >= num;
}

void Player::spend() {
  auto draw = [&](const std::string& machine, int tickets) {
    request("gachaService/gachaGetEggs", {{"id", machine}, {"num", 1}, {"voucherNum", tickets}});
  };
  auto buy = [&](int type) { request("shopService/shopItemBuy", {{"shopId", type}, {"num", 1}, {"shopType", 1}}); };
  int furthest = 1;
  for (int city : Master->history->unlockCity) furthest = std::max(furthest, city);
  auto town = std::to_string(furthest);
  if (held(FIRST_TICKET)) draw("task1", 1);
  for (int position = 0; position < maxSlots(); ++position)
    request("stackService/stackOpen", {{"openType", StackOpenType::GOLD}, {"position", position}});
  request("roomService/roomCreateByMoney");
  if (!Master->history->passTask.contains("1001008")) {  // after this quest, the town's bar and shop are open
    // Until then, an egg is drawn only if the bag has none, to keep the stacks supplied.
    if (std::ranges::none_of(Master->bag->items, [](auto& item) { return item->itemType() == ItemType::TYPE_EGG; }))
      draw("sc_city1", 0);
    return;
  }
  draw("ke", 0);
  // Tickets are used before the savings are checked, so a poor player draws with them too.
  if (held(TICKET)) draw("bar_city" + town, 1);
  if (Master->money < SAVINGS) return;
  buy(SNACK);
  if (held(POTION))
    for (auto& mon : team()) request("monsterService/monsterQualification", {{"monId", mon->id}});
  if (std::ranges::count(Master->bag->items, ItemType::TYPE_EGG, &ItemVo::itemType) == 0) draw("bar_city" + town, 0);
}

void Player::explore() {
  int id = Master->exploreTeams.front()->id;
  request("exploreService/finish", {{"exploreTeamId", id}});
  auto spares = sparesBestFirst();
  // Also protects resize(), which would otherwise fill up the list with null references.
  if (spares.size() < TRAVELLERS) return;
  std::ranges::stable_sort(spares, std::greater(), &MonsterVo::level);
  spares.resize(TRAVELLERS);
  // Tries the highest area first. The levels are compared in pairs, strongest monster first: if an
  // area requires 12, 10 and 8, a group with 13, 10 and 7 fails at the third. An area may list at
  // most three levels.
  for (int area = int(Table::explore_info.size()); area > 0; --area)
    if (auto& levels = Table::explore_info[area].level.list();
        std::equal(levels.begin(), levels.end(), spares.begin(),
                   [](auto& least, auto& mon) { return mon->level >= least.whole(); }))
      request("exploreService/start",
              {{"exploreTeamId", id}, {"area", area}, {"monsters", listOf(spares, &MonsterVo::id)}});
}
