#pragma once
// A keeper on the server. The data is held in the game's own records, so that the game's rules can check requests.
// load() reads the records from the database. enter() makes them the game's `Master`. save() finds out which records
// have changed and writes those.
//
// Functions that take the id of a monster, item or the like refuse the request if the keeper has none with this id.
#include <list>
#include <set>
#include <unordered_map>

#include "game/model/item_vo.h"
#include "game/model/master_vo.h"
#include "game/model/monster_vo.h"
#include "game/rules/rule.h"
#include "server/refusal.h"
#include "server/store/database.h"
#include "server/store/server_data.h"

class Keeper {
 public:
  static std::unique_ptr<Keeper> load(Database& database, int id);  // an empty keeper if none is stored
  void enter();
  void save();

  int id() const { return id_; }
  MasterVo* operator->() const { return master_.get(); }
  MasterVo& operator*() const { return *master_; }
  int newId() const { return int(database_.newId()); }

  // Refuses the request if the rule doesn't allow the operation or if the keeper can't pay. Otherwise charges the price
  // and applies the rule.
  template <class R>
  auto perform(const R& rule) {
    refuseFor(whyNot(rule));
    charge(priceOf(rule));
    return apply(rule);
  }
  void pay(const Cost& cost);

  MonsterVo& monster(int64_t id) const;
  Ref<ItemVo> item(int64_t id) const;  // a Ref, because an operation may remove the item from the bag
  StackVo& stack(int64_t id) const;
  AlchemyStackVo& station(int64_t id) const;
  ExploreTeamVo& expedition(int64_t id) const;
  RoomVo& room(int64_t id) const;
  MonsterVo& add(Ref<MonsterVo> mon);  // both add() functions assign a new id
  ItemVo& add(Ref<ItemVo> item);

  ServerData& serverData(const std::string& kind, const std::string& key = {});  // creates a blank one if there is none
  ServerData& newServerData(const std::string& kind);               // gets a new id as `key` and as member "id"
  std::vector<ServerData*> allServerData(const std::string& kind);  // oldest first, without blank ones
  // Data that is cleared when a new day or week begins.
  ServerData& today(const std::string& kind, const std::string& key = {});
  ServerData& thisWeek(const std::string& kind, const std::string& key = {});

  // `period`: number of the day or week, or 0 for scores that are never reset.
  void postScore(const std::string& board, int period, int64_t score);

 private:
  using Place = std::pair<std::string, std::string>;  // kind and key
  Keeper(Database& database, int id);
  bool read(const Place& place, const Value& row);  // true if the row belongs into smallRows_
  bool saveSmallRows();
  void saveStanding();
  template <class Record, class Stored, class State>
  void saveChanges(const char* kind, const std::vector<Ref<Record>>& records,
                   std::unordered_map<int64_t, Stored>& stored, const State& stateOf);
  void write(const Place& place, const std::string& data);
  void erase(const Place& place);
  ServerData& during(int period, const std::string& kind, const std::string& key);

  Database& database_;
  int id_;
  Ref<MasterVo> master_;
  std::list<ServerData> serverData_;
  std::map<Place, std::string> smallRows_;  // stored rows of the small collections, as JSON
  // Stored state of monsters and bag entries. There may be hundreds, so only changed ones are converted to rows.
  std::unordered_map<int64_t, MonsterState> storedMonsters_;
  struct StoredItem {
    int num;
    bool worn;
    bool operator==(const StoredItem&) const = default;
  };
  std::unordered_map<int64_t, StoredItem> storedItems_;
};
