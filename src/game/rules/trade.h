#pragma once
// What is sold, and when.
#include "game/rules/rule.h"
#include "game/tables/adventure_rows.h"

class GachaVo;
struct PayRow;

// Goods for real money, by their row or id.
bool onOffer(const PayRow& good);                       // on its day of the year, and to young keepers
bool belowLimits(const std::string& id, int more = 0);  // of all time and of the day, with so many that were paid for
void countPurchase(const std::string& id);

struct Exchange {  // so many times by a row of the exchange table
  std::string id;
  int num = 1;
  int64_t piece = 0;      // of the bag, that was chosen for it
  int timesMade() const;  // as far as that counts against its limit
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};

struct PlayRound {  // in the game room
  const MiniGameRow& game;
  const char* refusal() const;
  Cost price() const { return {.items = {{game.coinType, game.coin}}}; }
};

struct DrawEggs {  // some of them for tickets
  const GachaVo& machine;
  int num, tickets;
  const char* refusal() const;
  Cost price() const;
};

// The timed eggs: sets that were drawn, of which the keeper opens one.
bool eggSetsOpen();    // and none has been opened
Value openedEggSet();  // none while no set has been opened
