/*
 * Adds up the expected number of items per type over all draws of a reward, sharing each draw
 * among its choices by weight.
 */
#include "balancing/yields.h"

#include "ui/texts/paster.h"

std::map<int, double> itemsOf(const Value& reward) {
  std::map<int, double> items;
  for (auto& draw : reward["rewards"].list()) {
    bool eggs = draw["items"].none();
    auto& choices = draw[eggs ? "monsters" : "items"].list();
    double weights = 0;
    for (auto& choice : choices) weights += choice["value"].num();
    double draws = draw[eggs ? "num" : "item_num"].num(1) * draw[eggs ? "chance" : "item_chance"].num(1);
    for (auto& choice : choices) {
      Value name = Paster::split(choice["name"].text());  // item type, minimum, maximum
      // Example: 2 draws, weight 1 of 4, 1 to 3 items: 2 * 1 / 4 * 2 = 1.
      items[name[0].whole()] += draws * choice["value"].num() / weights * (name[1].num(1) + name[2].num(1)) / 2;
    }
  }
  return items;
}
