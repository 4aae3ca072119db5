/*
 * Makes the rivals from the house rules once and calculates their points without chance, so that
 * repeated calls give the same results.
 */
#include "server/rules/rivals.h"

#include "game/model/rank_vo.h"
#include "runtime/core/codec.h"
#include "server/service.h"

const std::vector<Rival>& Rival::all() {
  static const auto rivals = [] {
    auto& rules = houseRule("rivals");
    auto& names = rules["names"].list();
    std::vector<Rival> made;
    for (size_t i = 0; i < names.size(); ++i) {
      // With 10 names, the first has strength 1 and the sixth 0.5^1.6, about 0.33.
      double strength = std::pow(1 - double(i) / double(names.size()), 1.6);
      Rival one{.name = names[i].text(), .level = 0, .avatar = int(i * 7 % 5) + 1, .strength = strength};
      // Set last, because points() reads the name and the strength.
      one.level = int(std::ceil(one.points(RankType::LEVEL, rules["best"][RankType::LEVEL].num())));
      made.push_back(one);
    }
    return made;
  }();
  return rivals;
}

double Rival::points(const std::string& board, double best) const {
  constexpr double LEAST = 0.75;  // a rival's strength is multiplied by this on its worst board
  // Four hex digits of the hash become a number from 0 to 1, fixed for this board and name.
  double liking = double(std::stoul(md5(board + "." + name).substr(0, 4), nullptr, 16)) / 0xFFFF;
  return best * strength * std::lerp(LEAST, 1, liking);
}
