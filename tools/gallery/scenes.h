#pragma once
// Starting points by name, for ./play and for tours.
#include <string>

void openScene(const std::string& name);  // throws when there is none of that name
const std::string& sceneDetail();         // what stood behind the name and a blank: ./play story sys_guide_1
// In a file of tools/gallery/:
//   static const bool ranchKnown = addKeeperScene("ranch", [] { StoreGroundPanel::getIns()->popIn(); });
// In a running game: that of the ready keeper `rich`, unless a tour has named another.
bool addKeeperScene(const std::string& name, void (*open)());
bool addScene(const std::string& name, void (*open)());  // starts what it needs by itself
