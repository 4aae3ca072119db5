#pragma once
// Draws of eggs: from a machine, paid with its tickets first, and the timed eggs, whose sets the server fixes and of
// which the keeper opens one.
#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class EggVo;

inline Hook<const std::string&> showGacha{"egg machine"};  // by its id; `done` comes when it closes

class GachaCenter : public KeeperCenter {
 public:
  static Ref<GachaCenter> getIns();

  using Eggs = std::vector<Ref<EggVo>>;
  // `done` gets the eggs in the order of their showing; the bag has records of its own. sliceEggs: one record an egg.
  void gacha(const std::string& id, int num, int tickets, const Callback<const Eggs&>& done,
             const Value& traceInfo = {}, bool sliceEggs = true, const Refused& refused = {});

  void timeEggGacha(const Callback<const Value&>& done, const Refused& refused = {});  // {id, result, selected}
  void timeEggBuy(int64_t id, const Callback<>& done, const Refused& refused = {});
  int getTimeEggItemNum() const;
  int getTimeEggLeftGacha() const;
  Value getSelectedTimeEggItem() const;  // none while no set has been opened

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
