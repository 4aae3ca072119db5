#pragma once
// The list of chapters. After choosing one, the player chooses a hero.
#include "minigames/brick/screens/brick_list_screen.h"

class BrickChapterSelectPanel : public BrickListScreen {
 public:
  static auto getInstance() { return Singleton::getInstanceOrCreate<BrickChapterSelectPanel>(); }
  BrickChapterSelectPanel() : BrickListScreen("ui.BrickScoreStageSelect") {}
  void init() override;

 protected:
  void created() override;
  void choose(const Value& chapter) override;
  void closeHandler() override;
};
