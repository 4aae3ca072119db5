#pragma once
// The diary. It has chapters whose stories can be played again, and an album of the pictures that the player has seen.
// The screen that opens it has to close first, and opens again when the diary closes:
//   DiaryPanel::getIns()->popInWith(home);
#include "screens/shared/places/page_panel.h"

struct DiaryPanelUI;

class DiaryPanel : public PagePanel {
 public:
  static Ref<DiaryPanel> getIns() { return Singleton::getInstanceOrCreate<DiaryPanel>(); }
  enum Mode { PICTURES = 1, CHAPTERS };
  void modeChange(Mode mode);

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void openChapter();
  void openPictures();
  Ref<DiaryPanelUI> ui_;
};
