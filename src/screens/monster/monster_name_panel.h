#pragma once
// Lets the player name a monster. An empty name restores that of the species. Create a new instance for each use.
#include "screens/shared/keepers/name_panel.h"

class MonsterVo;

class MonsterNamePanel : public NamePanel {
 public:
  MonsterNamePanel(Ref<MonsterVo> mon, Callback<> renamed) : mon_(std::move(mon)), renamed_(std::move(renamed)) {}

 private:
  void take(const std::string& name) override;
  void changed(const std::string& name);
  Ref<MonsterVo> mon_;
  Callback<> renamed_;
};
