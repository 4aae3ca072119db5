#pragma once
// The numbered stories of a chapter or of a bond. A tap on a story that the player has already seen plays it again.
//   DiaryStoryListPanel::getIns()->show(title, DiaryCenter::getIns()->getTaskAllStory(typeId));
#include "game/centers/quests/diary_center.h"
#include "ui/popups/trel_pop_panel.h"

struct DiaryStoryListUI;

class DiaryStoryListPanel : public TRELPopPanel {
 public:
  static Ref<DiaryStoryListPanel> getIns() { return Singleton::getInstanceOrCreate<DiaryStoryListPanel>(); }
  void show(const std::string& name, const std::vector<DiaryCenter::Story>& stories);

 private:
  void created() override;
  void init() override;
  void replay();
  Ref<DiaryStoryListUI> ui_;
};
