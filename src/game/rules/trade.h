#pragma once
// Rules for purchases, exchanges, draws and rounds of mini-games.
#include "game/rules/rule.h"
#include "game/tables/adventure_rows.h"

class GachaVo;
struct PayRow;

// The next three functions are for goods that are sold for real money.
bool onOffer(const PayRow& good);  // false if the good isn't sold today, or if the keeper's account is too old for it
// Returns true if neither the total nor the daily limit of purchases is reached. `more` is the number of purchases that
// are paid but not counted yet.
bool belowLimits(const std::string& id, int more = 0);
void countPurchase(const std::string& id);

struct Exchange {  // makes the exchange `id` of exchange_info `num` times
  std::string id;
  int num = 1;
  int64_t piece = 0;      // id of the bag entry that the player has chosen
  int timesMade() const;  // number of exchanges that count toward the limit
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};

struct PlayRound {  // a round of a mini-game in the game room
  const MiniGameRow& game;
  const char* refusal() const;
  Cost price() const { return {.items = {{game.coinType, game.coin}}}; }
};

struct DrawEggs {  // `num` draws, of which `tickets` are paid with tickets
  const GachaVo& machine;
  int num, tickets;
  const char* refusal() const;
  Cost price() const;
};

// The timed eggs: the server draws several sets, and the keeper opens one of them.
bool eggSetsOpen();    // true until their time ends or the keeper has opened a set
Value openedEggSet();  // null if no set has been opened
