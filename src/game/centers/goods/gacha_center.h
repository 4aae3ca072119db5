#pragma once
// Draws eggs from the egg machines, and the timed eggs of events: the server draws several sets of them, and the keeper
// opens one set.
#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class EggVo;

// Opens the screen of an egg machine. The argument is the machine's id.
inline Hook<const std::string&> showGacha{"egg machine"};

class GachaCenter : public KeeperCenter {
 public:
  static Ref<GachaCenter> getIns();

  using Eggs = std::vector<Ref<EggVo>>;
  // `done` gets the eggs in random order, as records that are only for display. With sliceEggs, each egg has its own
  // record. Otherwise, eggs of the same type can share a record.
  void gacha(const std::string& id, int num, int tickets, const Callback<const Eggs&>& done,
             const Value& traceInfo = {}, bool sliceEggs = true, const Refused& refused = {});

  // Draws a set of timed eggs. `done` gets the set as {id, result, selected}.
  void timeEggGacha(const Callback<const Value&>& done, const Refused& refused = {});
  void timeEggBuy(int64_t id, const Callback<>& done, const Refused& refused = {});
  int getTimeEggItemNum() const;
  int getTimeEggLeftGacha() const;
  Value getSelectedTimeEggItem() const;  // null until a set is opened

 private:
  struct Draw {
    std::string machine;
    int num, tickets;
    bool sliceEggs;
  };
  void drawn(const Draw& draw, const Callback<const Eggs&>& done, const Value& rows, int getMoney,
             const Value& getItem);
  void setDrawn(const Callback<const Value&>& done, const Value& reply);
  void setOpened(int64_t id, const Callback<>& done, const Value& reply);
};
