#pragma once
// The form for gift codes. Create a new instance for each showing.
#include "ui/popups/trel_pop_panel.h"

struct GiftCodePanelUI;

class GiftCodePanel : public TRELPopPanel {
 private:
  void created() override;
  void init() override;
  void confirm();
  void clear();
  Ref<GiftCodePanelUI> ui_;
  double restingY_ = 0;
};
