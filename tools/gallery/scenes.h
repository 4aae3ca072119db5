#pragma once
// Scenes that ./play and tours can open by their names.
#include "game/tables/rows.h"

// `words` are a name and an optional detail, as in "story sys_guide_1". Both functions throw if the name or the detail
// is unknown.
void checkScene(const std::string& words);  // needs no window
void openScene(const std::string& words);
const std::string& sceneDetail();  // the words after the name of the open scene
// Each file in tools/gallery/ adds its scenes:
//   static const bool ranchKnown = addKeeperScene("ranch", [] { StoreGroundPanel::getIns()->popIn(); });
// A scene for which a keeper is logged in: the ready keeper `rich`, unless a tour has already logged in another one.
// `check` throws if the tables don't contain what the detail names.
bool addKeeperScene(const std::string& name, void (*open)(), void (*check)() = nullptr);
bool addScene(const std::string& name, void (*open)(), void (*check)() = nullptr);  // `open` starts everything it needs

// For `check`: these functions throw an error that lists the known names.
[[noreturn]] void refuseScene(const std::string& what, const Value::List& known);
void expectDetail(const Value::List& known);
template <class Row>
void expectRow(const Rows<Row>& table) {
  expectDetail(listOf(table, [](auto& one) { return one.first; }));
}
