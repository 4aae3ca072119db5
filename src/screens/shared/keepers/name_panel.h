#pragma once
// The base of the forms in which the player enters a name for the keeper or for a monster.
#include "ui/popups/trel_pop_panel.h"

struct MonsterNamePanelUI;

class NamePanel : public TRELPopPanel {
 public:
  static constexpr int LONGEST_NAME = 8;
  static bool allows(const std::string& name);  // shows a message and returns false if the name isn't allowed

 protected:
  void created() override;
  virtual void take(const std::string& name) = 0;  // called with an allowed name, which may be empty

 private:
  void confirm();
  Ref<MonsterNamePanelUI> ui_;
};
