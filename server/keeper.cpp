/*
 * Loads a keeper's rows into the game's records, and later writes back what differs from the
 * stored state. Each sort of data has its own way to detect changes: small rows are compared as
 * JSON, monsters and bag entries by a compact state, and ServerData reports its changes itself. A
 * request calls enter(), changes the records and then calls save(). The caller opens the
 * transaction, so that a refused request leaves the database as it was; the records in memory may
 * then differ from it, and the keeper must be loaded again.
 */
#include "server/keeper.h"

#include <algorithm>
#include <unordered_set>

#include "game/model/alchemy_stack_vo.h"
#include "game/model/bag_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/mail_vo.h"
#include "game/model/rank_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "game/model/team_vo.h"
#include "runtime/core/lists.h"
#include "server/rules/future.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
constexpr auto SINGLE = "single";  // kind of the rows that MasterRows reads and writes
// Maps the old names of rows of this kind to their current names. Databases of earlier versions contain the old names.
const std::map<std::string, std::string> RENAMED{{"second", "data2"},
                                                 {"activity", "activityHistory"},
                                                 {"pay", "payInfo"},
                                                 {"eventTimers", "masterEventTimer"},
                                                 {"events", "masterCurrentEvent"}};

// Calls visit(kind, records) for each collection of the keeper that has only a few records.
template <class Visit>
void eachCollection(MasterVo& master, const Visit& visit) {
  // These names are stored in the database. If one were changed, read() would no longer recognize
  // the old rows and would take them for server data.
  visit("stack", master.stacks);
  visit("station", master.alchemyStacks);
  visit("expedition", master.exploreTeams);
  visit("room", master.rooms);
  visit("team", master.teams);
  visit("task", master.tasks);
  visit("mail", master.mailBox->mails);
}
template <class Record>
Value keyOf(const Record& record) {
  return record.id;
}
// Teams are stored by name, so renaming one writes a new row, and saveSmallRows() erases the old
// one.
Value keyOf(const TeamVo& team) { return team.teamName; }

// Returns the record with this id, or refuses the request with the text `otherwise`.
template <class Record>
Ref<Record> withId(const std::vector<Ref<Record>>& all, int64_t id, const char* otherwise) {
  auto one = firstWith(all, id, &Record::id);
  require(one != nullptr, otherwise);
  return one;
}
}  // namespace

Keeper::Keeper(Database& database, int id) : database_(database), id_(id), master_(make<MasterVo>()) {
  master_->id = id;
}

// Reads all rows in one pass, but collects the single ones first, because MasterRows takes them
// together. The rowid order keeps records in the order in which they were first stored.
std::unique_ptr<Keeper> Keeper::load(Database& database, int id) {
  std::unique_ptr<Keeper> keeper(new Keeper(database, id));
  MasterVo::current = keeper->master_;
  auto singles = Value::object({});
  database.each("SELECT kind, key, data FROM records WHERE keeper = ? ORDER BY rowid", {id}, [&](auto& columns) {
    Place place{columns[0].text(), columns[1].text()};
    auto row = Value::parse(columns[2].text(), place.first);
    if (!row.map()) throw std::runtime_error("A stored " + place.first + " can't be read");
    if (place.first == SINGLE)
      singles.set(RENAMED.contains(place.second) ? RENAMED.at(place.second) : place.second, row);
    else if (!keeper->read(place, row))
      return;
    // Keeps the place as stored, even for a renamed row. A row "second" is read as "data2", so the
    // next save() writes "data2" and erases "second", which is left over.
    keeper->smallRows_[place] = columns[2].text();
  });
  MasterRows(*keeper->master_).read(singles);
  for (auto& mon : keeper->master_->monsters) {
    // Summed before the state is copied, so that the sums themselves don't count as a change.
    sumBonuses(*mon);
    keeper->storedMonsters_[mon->id] = *mon;
  }
  for (auto& item : keeper->master_->bag->items) keeper->storedItems_[item->id] = {item->num, item->worn()};
  // The corrections follow the copies of the stored state, so that the next save() notices what
  // they change in the compared data.
  clampFutureDates(*keeper);
  forgetOldEggSets(*keeper);
  findQuestSteps(*keeper);
  // Raises the experience to the minimum for the keeper's level, because newer tables may require more than before.
  keeper->master_->exp = std::max(keeper->master_->exp, Table::farm_level[keeper->master_->level]);
  return keeper;
}

bool Keeper::read(const Place& place, const Value& row) {
  auto& kind = place.first;
  bool few = false;
  // Called for each collection with its own record type; only the one whose kind matches takes the
  // row.
  eachCollection(*master_, [&]<class Record>(const char* ofKind, std::vector<Ref<Record>>& all) {
    if (kind != ofKind) return;
    all.push_back(ofRow<Record>(row));
    few = true;
  });
  if (few) return true;
  if (kind == "monster")
    master_->monsters.push_back(ofRow<MonsterVo>(row));
  else if (kind == "item")
    master_->bag->items.push_back(ItemVo::ofRow(row));
  else
    serverData_.emplace_back(kind, place.second, row);
  return false;
}

void Keeper::enter() {
  MasterVo::current = master_;
  // today() empties the purchases when a new day begins. If "any" is missing, the game's own daily
  // counts must start again too.
  if (today("purchases")["any"].none()) master_->history->payTypeDayCount.clear();
}

void Keeper::save() {
  // Comes first, so that the steps below also save what it changes.
  noteQuestSteps(*this);
  if (saveSmallRows()) saveStanding();
  saveChanges("monster", master_->monsters, storedMonsters_, [](auto& mon) -> const MonsterState& { return mon; });
  saveChanges("item", master_->bag->items, storedItems_, [](auto& item) { return StoredItem{item.num, item.worn()}; });
  for (auto& one : serverData_)
    if (one.takeChange()) one.blank() ? erase({one.kind, one.key}) : write({one.kind, one.key}, one.data().json());
  // Looking up server data creates blank entries; they are dropped here, so references to them end
  // with save().
  serverData_.remove_if([](const ServerData& one) { return one.blank(); });
}

template <class Record, class Stored, class State>
void Keeper::saveChanges(const char* kind, const std::vector<Ref<Record>>& records,
                         std::unordered_map<int64_t, Stored>& stored, const State& stateOf) {
  for (auto& record : records) {
    // A new id is inserted with its current state and written at once; a known one is written only
    // if its state differs.
    auto [at, fresh] = stored.try_emplace(record->id, stateOf(*record));
    if (!fresh && at->second == stateOf(*record)) continue;
    at->second = stateOf(*record);
    write({kind, std::to_string(record->id)}, rowOf(*record).json());
  }
  // By now `stored` contains every held id, so equal sizes mean that nothing was removed. With 5
  // stored records, one removed and one added, it has 6 entries against 5 records, and the search
  // below erases the missing one.
  if (stored.size() == records.size()) return;
  std::unordered_set<int64_t> held;
  for (auto& record : records) held.insert(record->id);
  std::erase_if(stored, [&](auto& one) {
    if (held.contains(one.first)) return false;
    erase({kind, std::to_string(one.first)});
    return true;
  });
}

// Saves the small rows that have changed, and returns true if there are any. All small rows are compared with the
// stored ones, because there are only a few.
bool Keeper::saveSmallRows() {
  auto stored = std::exchange(smallRows_, {});
  bool changed = false;
  auto keep = [&](const char* kind, const Value& key, const Value& row) {
    Place place{kind, key.text()};
    auto& data = smallRows_[place] = row.json();
    // Takes the row out of `stored`, so that only rows without a record remain there for the loop
    // that erases them.
    if (auto before = stored.extract(place); before && before.mapped() == data) return;
    write(place, data);
    changed = true;
  };
  auto singles = rowOf(MasterRows(*master_));
  for (auto& [name, row] : singles.map()->rows()) keep(SINGLE, name, row);
  eachCollection(*master_, [&](const char* kind, auto& all) {
    for (auto& record : all) keep(kind, keyOf(*record), rowOf(*record));
  });
  for (auto& [place, data] : stored) erase(place);
  return changed;
}

// Saves what other players see of the keeper.
void Keeper::saveStanding() {
  database_.run("UPDATE keepers SET level = ?, avatar = ?, updated = ? WHERE id = ?",
                {master_->level, master_->avatar, ServerClock::ms(), id_});
  postScore(RankType::LEVEL, 0, master_->level);
  postScore(RankType::STAGE_STAR, 0, master_->history->countStars());
  postScore(RankType::MON_LIB, 0, speciesKnown());
}

// The new score replaces the old one even if it is lower. An equal score changes no row.
void Keeper::postScore(const std::string& board, int period, int64_t score) {
  database_.run("INSERT INTO scores VALUES(?, ?, ?, ?4) ON CONFLICT DO UPDATE SET score = ?4 WHERE score != ?4",
                {board, period, id_, score});
}

// Updating keeps the rowid, and so the record's position at the next load().
void Keeper::write(const Place& place, const std::string& data) {
  database_.run("INSERT INTO records VALUES(?, ?, ?, ?4) ON CONFLICT DO UPDATE SET data = ?4 WHERE data != ?4",
                {id_, place.first, place.second, data});
}

void Keeper::erase(const Place& place) {
  database_.run("DELETE FROM records WHERE keeper = ? AND kind = ? AND key = ?", {id_, place.first, place.second});
}

// Refuses before anything is charged, so a keeper never pays part of a price.
void Keeper::pay(const Cost& cost) {
  refuseFor(lackOf(cost));
  charge(cost);
}

MonsterVo& Keeper::monster(int64_t id) const { return *withId(master_->monsters, id, "没有这只魔物。"); }
Ref<ItemVo> Keeper::item(int64_t id) const { return withId(master_->bag->items, id, "必要道具不足！"); }
AlchemyStackVo& Keeper::station(int64_t id) const { return *withId(master_->alchemyStacks, id, Request::MALFORMED); }
ExploreTeamVo& Keeper::expedition(int64_t id) const { return *withId(master_->exploreTeams, id, Request::MALFORMED); }
StackVo& Keeper::stack(int64_t id) const { return *withId(master_->stacks, id, "没有这个窝。"); }
RoomVo& Keeper::room(int64_t id) const { return *withId(master_->rooms, id, "没有这个房间。"); }

// The reference points to the record, not into the vector, so it stays valid when more monsters
// are added.
MonsterVo& Keeper::add(Ref<MonsterVo> mon) {
  mon->id = newId();
  return *master_->monsters.emplace_back(mon);
}

ItemVo& Keeper::add(Ref<ItemVo> item) {
  item->id = newId();
  master_->bag->add(item);
  return *item;
}

// The entries are in a list, so references to them survive the creation of others.
ServerData& Keeper::serverData(const std::string& kind, const std::string& key) {
  auto at = std::ranges::find_if(serverData_, [&](auto& one) { return one.kind == kind && one.key == key; });
  return at == serverData_.end() ? serverData_.emplace_back(kind, key) : *at;
}

ServerData& Keeper::newServerData(const std::string& kind) {
  int id = newId();
  auto& fresh = serverData(kind, std::to_string(id));
  fresh.set("id", id);
  return fresh;
}

// Leaves out entries that were only looked up and never filled.
std::vector<ServerData*> Keeper::allServerData(const std::string& kind) {
  std::vector<ServerData*> all;
  for (auto& one : serverData_)
    if (one.kind == kind && !one.blank()) all.push_back(&one);
  return all;
}

// The entry carries the number of its period. Data stamped 100 is cleared at the first access in
// period 101 and stamped 101.
ServerData& Keeper::during(int period, const std::string& kind, const std::string& key) {
  auto& found = serverData(kind, key);
  if (found["period"].whole() != period) {
    found.clear();
    found.set("period", period);
  }
  return found;
}

ServerData& Keeper::today(const std::string& kind, const std::string& key) {
  return during(ServerClock::today(), kind, key);
}
// Days and weeks share the member "period", so a kind and key must be used with only one of the
// two functions; otherwise each would clear the other's data.
ServerData& Keeper::thisWeek(const std::string& kind, const std::string& key) {
  return during(ServerClock::week(), kind, key);
}
