#pragma once
// Starting points by name, for ./play and for tours.
#include "game/tables/rows.h"

void checkScene(const std::string& words);  // throws what openScene would, before there is a window
void openScene(const std::string& words);   // throws when there is none of that name, or nothing of that detail
const std::string& sceneDetail();           // what stood behind the name and a blank: ./play story sys_guide_1
// In a file of tools/gallery/:
//   static const bool ranchKnown = addKeeperScene("ranch", [] { StoreGroundPanel::getIns()->popIn(); });
// In a running game: that of the ready keeper `rich`, unless a tour has named another. `check` sees whether the tables
// have what the detail names.
bool addKeeperScene(const std::string& name, void (*open)(), void (*check)() = nullptr);
bool addScene(const std::string& name, void (*open)(), void (*check)() = nullptr);  // starts what it needs by itself

// For checks: they throw, and tell what there is.
[[noreturn]] void refuseScene(const std::string& what, const Value::List& known);
void expectDetail(const Value::List& known);
template <class Row>
void expectRow(const Rows<Row>& table) {
  expectDetail(listOf(table, [](auto& one) { return one.first; }));
}
