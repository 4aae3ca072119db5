#pragma once
// The keeper gives a monster a name of its own; an empty one gives it back that of its species. Made anew each time.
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
