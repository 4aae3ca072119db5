#pragma once
// Shows what the keeper has received, page by page, and on each page one reward after the other. When it closes, it
// checks for a level-up and then calls the callback:
//   RewardShowPanel::showByVo(*reward, on<&MailPanel::claimed>(this));
#include "game/model/reward_vo.h"
#include "ui/popups/trel_pop_panel.h"

class RewardResultVo;
struct RewardShowPanelUI;

class RewardShowPanel : public TRELPopPanel {
 public:
  static Ref<RewardShowPanel> getIns() { return Singleton::getInstanceOrCreate<RewardShowPanel>(); }
  // If the panel is already open, it starts again with the new rewards. When it closes, it calls the callback of the
  // earlier call first, and then the new one. If `title` is empty, the usual title is shown.
  static void show(const RewardList& rewards, const Callback<>& onComplete = {}, bool checkLevelUp = true,
                   const std::string& title = {});
  static void showByVo(const RewardResultVo& reward, const Callback<>& onComplete = {}, bool checkLevelUp = true);

  Callback<> onComplete;  // may be replaced while the panel is open

 private:
  void created() override;
  void init() override;
  void closeHandler() override;  // turns to the next page, or closes the panel after the last page
  void showPage(int page);
  void reveal(size_t cell);
  void tapped(Event& tap);
  void complete();
  Ref<RewardShowPanelUI> ui_;
  std::vector<Callback<>> earlier_;
  bool checkLevelUp_ = false;
};
