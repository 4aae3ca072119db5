/*
 * Parses a reply, rebuilds it from the inside out with random changes, and writes it as JSON
 * again. All choices draw on one generator, so the seed and the order of the draws decide the
 * result: an additional draw changes everything after it.
 */
#include "server/reply_variants.h"

#include <algorithm>
#include <random>
#include <set>

#include "runtime/core/value.h"

namespace {
class ReplyVariant {
 public:
  explicit ReplyVariant(uint64_t seed) : luck_(seed) {}

  Value of(const Value& value) {
    switch (value.kind()) {
      case Value::WHOLE:
      case Value::REAL:
        // Half of the numbers become texts.
        return oneIn(2) ? value : value.text();
      case Value::LIST: {
        Value::List all;
        for (auto& one : value.list()) all.push_back(of(one));
        return all;
      }
      case Value::MAP:
        return of(*value.map());
      default:
        return value;
    }
  }

 private:
  bool oneIn(unsigned many) { return luck_() % many == 0; }

  static bool empty(const Value& value) {
    if (value.kind() == Value::LIST) return value.list().empty();
    // The fallback 1 keeps a text that isn't a number from counting as 0.
    return value.kind() == Value::MAP ? value.map()->size() == 0 : value.text().empty() || value.num(1) == 0;
  }
  // True for a map of rows by id: an additional member would count as another row.
  static bool isCollection(const Value::Map& map) {
    return std::ranges::any_of(map.rows(), [](auto& member) { return std::isdigit(member.first[0]); });
  }

  Value of(const Value::Map& map) {
    static const std::set<std::string> REPEATABLE{"servers", "masterInfos"};
    static const std::set<std::string> OWNERS{"monsterId", "stackId", "globalAtk"};
    bool collection = isCollection(map);
    std::vector<std::pair<std::string, Value>> members;
    for (auto& [name, value] : map.rows()) {
      // An empty member stays, becomes null or disappears, with a chance of one third each.
      // `resCode` and rows of a collection are exempt.
      if (!collection && name != "resCode" && empty(value) && !oneIn(3)) {
        if (oneIn(2)) members.emplace_back(name, Value());
        continue;
      }
      auto& member = members.emplace_back(name, of(value));
      if (!REPEATABLE.contains(name)) continue;
      // Works on a copy, since inserting a list into itself would invalidate the iterators. Both
      // halves contain the same variants.
      auto twice = member.second.list();
      twice.insert(twice.end(), member.second.list().begin(), member.second.list().end());
      member.second = twice;
    }
    // An empty map stays empty.
    if (!collection && !members.empty()) {
      members.emplace_back("serverNote", int64_t(luck_() % 1000));
      // Looks in the original map, so an `id` that was dropped above isn't replaced by an invented
      // one.
      if (!map.find("id") && std::ranges::any_of(OWNERS, [&](auto& owner) { return map.find(owner); }))
        members.emplace_back("id", int64_t(900000 + luck_() % 1000));
    }
    std::ranges::shuffle(members, luck_);
    auto all = Value::object({});
    for (auto& [name, value] : members) all.set(name, value);
    return all;
  }

  std::mt19937_64 luck_;
};
}  // namespace

std::string variantOf(const std::string& reply, uint64_t seed) {
  return ReplyVariant(seed).of(Value::parse(reply, "reply")).json();
}
