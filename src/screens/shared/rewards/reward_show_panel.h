#pragma once
// Shows what the keeper has received, a page at a time and piece by piece. Closing looks for a level-up, and then the
// caller goes on:  RewardShowPanel::showByVo(*reward, on<&MailPanel::claimed>(this));
#include "game/model/reward_vo.h"
#include "ui/popups/trel_pop_panel.h"

class RewardResultVo;
struct RewardShowPanelUI;

class RewardShowPanel : public TRELPopPanel {
 public:
  static Ref<RewardShowPanel> getIns() { return Singleton::getInstanceOrCreate<RewardShowPanel>(); }
  // While one is showing it begins anew with these; both callers go on when it closes, the earlier first.
  // Its title says that all this is the keeper's now, unless another is given.
  static void show(const RewardList& rewards, const Callback<>& onComplete = {}, bool checkLevelUp = true,
                   const std::string& title = {});
  static void showByVo(const RewardResultVo& reward, const Callback<>& onComplete = {}, bool checkLevelUp = true);

  Callback<> onComplete;  // may be replaced while it shows

 private:
  void created() override;
  void init() override;
  void closeHandler() override;  // the next page, or the end
  void showPage(int page);
  void reveal(size_t cell);
  void tapped(Event& tap);
  void complete();
  Ref<RewardShowPanelUI> ui_;
  std::vector<Callback<>> earlier_;
  bool checkLevelUp_ = false;
};
