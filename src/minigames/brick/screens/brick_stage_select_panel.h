#pragma once
// The stages of the chosen chapter with their points. A tap on an unlocked stage starts the match.
#include "minigames/brick/screens/brick_list_screen.h"

class BrickStageSelectPanel : public BrickListScreen {
 public:
  static auto getInstance() { return Singleton::getInstanceOrCreate<BrickStageSelectPanel>(); }
  BrickStageSelectPanel() : BrickListScreen("ui.BrickLevelColUI") {}
  void init() override;

 protected:
  void created() override;
  void choose(const Value& stage) override;
  void closeHandler() override;
};
