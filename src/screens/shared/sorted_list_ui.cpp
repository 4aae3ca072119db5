/*
 * Sorts copies of a list by a key and the direction button, leaving the caller's rows as they
 * were. A new direction or key is passed on through changed().
 */
#include "screens/shared/sorted_list_ui.h"

#include "game/model/monster_vo.h"
#include "runtime/text/text_field.h"

FIELDS_OF(SortedListUI, UIComponent, btn_close, btn_sortDirect, switch_sort, text_info)

void SortedListUI::onSkinComplete() {
  btn_sortDirect->onClick(on<&SortedListUI::switchDirection>(this));
  for (auto& keys : keySwitches()) keys->onSelect(on<&SortedListUI::changed>(this));
}

void SortedListUI::onSort(const Callback<>& sortAgain) { sortAgain_ = sortAgain; }

void SortedListUI::switchDirection() {
  btn_sortDirect->switchSelectStatus();
  changed();
}

Value::List SortedListUI::sorted(const Value& rows, const std::function<double(const Value& row)>& key) const {
  auto result = rows.list();
  // Descending order negates the key instead of reversing the result, so with the stable sort
  // equal rows keep their given order in both directions.
  double direction = btn_sortDirect->selected() ? 1 : -1;
  std::ranges::stable_sort(result, {}, [&](const Value& row) { return direction * key(row); });
  return result;
}

Value::List SortedListUI::sortedMonsters(const Value& rows) const {
  // The values match the flags of switch_sort, and any flag not tested below sorts by level. Each
  // row must hold a MonsterVo.
  enum Button { LEVEL = 1, STAR, QUALITY, FEEL };
  return sorted(rows, [key = switch_sort->flag()](const Value& row) -> double {
    auto mon = row.as<MonsterVo>();
    return key == STAR ? mon->star() : key == QUALITY ? mon->qualityNum : key == FEEL ? mon->feel : mon->level;
  });
}
