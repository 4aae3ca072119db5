#pragma once
// The diary: chapters whose stories can be played again, and an album of the pictures that have been seen. Its opener
// closes first, and comes back afterwards:  DiaryPanel::getIns()->popInWith(home);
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
