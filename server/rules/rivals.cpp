#include "server/rules/rivals.h"

#include "game/model/rank_vo.h"
#include "server/service.h"

const std::vector<Rival>& Rival::all() {
  static const auto rivals = [] {
    auto &firstNames = Table::setting.firstName.list(), &lastNames = Table::setting.lastName.list();
    auto& rules = houseRule("rivals");
    std::vector<Rival> made;
    size_t count = size_t(rules["count"].whole());
    for (size_t i = 0; i < count; ++i) {
      double strength = std::pow(1 - double(i) / double(count), 1.6);
      size_t first = i % firstNames.size(), last = (i * 7 + i / firstNames.size()) % lastNames.size();
      made.push_back({.name = firstNames[first].text() + lastNames[last].text(),
                      .level = int(std::ceil(rules["best"][RankType::LEVEL].num() * strength)),
                      .avatar = int(i * 7 % 5) + 1,
                      .strength = strength});
    }
    return made;
  }();
  return rivals;
}
