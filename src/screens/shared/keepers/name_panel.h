#pragma once
// The form that asks for a name, the keeper's or a monster's.
#include "ui/popups/trel_pop_panel.h"

struct MonsterNamePanelUI;

class NamePanel : public TRELPopPanel {
 public:
  static constexpr int LONGEST_NAME = 8;
  static bool allows(const std::string& name);  // else it tells the player what a name must not hold

 protected:
  void created() override;
  virtual void take(const std::string& name) = 0;  // an allowed one, which may be empty

 private:
  void confirm();
  Ref<MonsterNamePanelUI> ui_;
};
