#pragma once
// Shows one type of equipment, with its attributes from the table:  make<LibEquipViewPanel>(type)->popIn();
#include "ui/popups/trel_pop_panel.h"

class LibEquipViewPanel : public TRELPopPanel {
 public:
  explicit LibEquipViewPanel(int equipType) : equipType_(equipType) {}

 private:
  void created() override;
  void init() override;
  int equipType_;
};
