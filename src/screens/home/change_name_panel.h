#pragma once
// Renames the keeper, which uses one of the bag's rename items:  make<ChangeNamePanel>()->popIn();
#include "screens/shared/keepers/name_panel.h"

class ChangeNamePanel : public NamePanel {
 private:
  void init() override;
  void take(const std::string& name) override;
  void answered(bool changed);
};
