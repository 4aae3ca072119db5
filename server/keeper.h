#pragma once
// A keeper as the server holds one: the very records of the game, so that the game's own rules judge them, read from
// the database's rows and written back to them. After enter() it is the game's `Master`.
//
// Whatever looks something up by an id from outside refuses when the keeper has no such thing. What has changed in the
// records, save() finds out.
#include <list>
#include <set>
#include <unordered_map>

#include "game/model/item_vo.h"
#include "game/model/master_vo.h"
#include "game/model/monster_vo.h"
#include "game/rules/rule.h"
#include "server/refusal.h"
#include "server/store/database.h"
#include "server/store/sheet.h"

class Keeper {
 public:
  static std::unique_ptr<Keeper> load(Database& database, int id);  // without rows: an empty one
  void enter();
  void save();

  int id() const { return id_; }
  MasterVo* operator->() const { return master_.get(); }
  MasterVo& operator*() const { return *master_; }
  int newId() const { return int(database_.newId()); }

  // Refuses what the rule refuses and what can't be paid; else charges and applies it.
  template <class R>
  auto perform(const R& rule) {
    refuseFor(whyNot(rule));
    charge(priceOf(rule));
    return apply(rule);
  }
  void pay(const Cost& cost);

  MonsterVo& monster(int64_t id) const;
  Ref<ItemVo> item(int64_t id) const;  // may be used up while it is looked at
  StackVo& stack(int64_t id) const;
  AlchemyStackVo& station(int64_t id) const;
  ExploreTeamVo& expedition(int64_t id) const;
  RoomVo& room(int64_t id) const;
  MonsterVo& add(Ref<MonsterVo> mon);  // these two give the id
  ItemVo& add(Ref<ItemVo> item);

  Sheet& sheet(const std::string& kind, const std::string& key = {});  // blank when there is none
  Sheet& newSheet(const std::string& kind);                            // with its `id`
  std::vector<Sheet*> sheets(const std::string& kind);                 // the oldest first
  // Blank again on another day, in another week.
  Sheet& today(const std::string& kind, const std::string& key = {});
  Sheet& thisWeek(const std::string& kind, const std::string& key = {});

  void postScore(const std::string& board, int period, int64_t score);  // period: a day, a week, or 0 for good

 private:
  using Place = std::pair<std::string, std::string>;  // kind and key
  Keeper(Database& database, int id);
  bool read(const Place& place, const Value& row);  // whether it is one of few: see smallRows_
  bool saveSmallRows();
  void saveStanding();
  template <class Record, class Stored, class State>
  void saveChanges(const char* kind, const std::vector<Ref<Record>>& records,
                   std::unordered_map<int64_t, Stored>& stored, const State& stateOf);
  void write(const Place& place, const std::string& data);
  void erase(const Place& place);
  Sheet& during(int period, const std::string& kind, const std::string& key);

  Database& database_;
  int id_;
  Ref<MasterVo> master_;
  std::list<Sheet> sheets_;
  std::map<Place, std::string> smallRows_;  // as they are stored
  // Monsters and bag entries are many: they are compared with what they were, and only those that differ become rows.
  std::unordered_map<int64_t, MonsterState> storedMonsters_;
  struct StoredItem {
    int num;
    bool worn;
    bool operator==(const StoredItem&) const = default;
  };
  std::unordered_map<int64_t, StoredItem> storedItems_;
};
