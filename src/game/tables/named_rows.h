#pragma once
// Ids of table rows in the code. Each literal registers its id, and the packer checks that the row exists:
//   constexpr int BOMB = 9998012_monster;          passed("1001006"_task)
#include <algorithm>
#include <set>
#include <string>

struct NamedRows {
  template <size_t N>
  struct Text {
    consteval Text(const char (&text)[N]) { std::copy_n(text, N, chars); }
    char chars[N];
  };

  static std::set<std::pair<std::string, std::string>>& all() {  // pairs of table and id
    static std::set<std::pair<std::string, std::string>> rows;
    return rows;
  }
  template <Text Table, Text Id>
  static inline const bool entered = all().emplace(Table.chars, Id.chars).second;

  template <Text Table, Text Id>
  static constexpr const char* text() {
    return (void)&entered<Table, Id>, Id.chars;
  }
  template <Text Table, char... Digits>
  static constexpr int number() {
    int number = 0;
    for (auto digit = text<Table, Text<sizeof...(Digits) + 1>({Digits..., 0})>(); *digit; ++digit)
      number = number * 10 + *digit - '0';
    return number;
  }
};

// clang-format off
template <char... Digits> constexpr int operator""_monster() { return NamedRows::number<"monster_info", Digits...>(); }
template <char... Digits> constexpr int operator""_item() { return NamedRows::number<"item_info", Digits...>(); }
template <char... Digits> constexpr int operator""_room() { return NamedRows::number<"room_info", Digits...>(); }
template <NamedRows::Text Id> constexpr auto operator""_task() { return NamedRows::text<"task_info", Id>(); }
template <NamedRows::Text Id> constexpr auto operator""_stage() { return NamedRows::text<"stage_info", Id>(); }
template <NamedRows::Text Id> constexpr auto operator""_machine() { return NamedRows::text<"gacha_machine", Id>(); }
template <NamedRows::Text Id> constexpr auto operator""_pay() { return NamedRows::text<"pay_info", Id>(); }
// clang-format on
