#pragma once
// Expeditions: teams of three walk to an area for a fixed time and bring something back. For the chosen team it shows
// the camp, the way with its growing log, or the homecoming.
#include "framework/drivers/jumper.h"
#include "ui/popups/trel_pop_panel.h"

class ExploreLoopBg;
class ExploreStoryVo;
class ExploreTeamVo;
class RewardResultVo;
class TextScroller;
struct ExplorePanelUI;

class ExplorePanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<ExplorePanel>(); }
  // group: whose areas are offered, such as "normal" or "mine1"; empty: as the last time.
  void show(const std::string& group = {}, const Callback<>& closed = {});

 private:
  void created() override;
  void init() override;
  void reset() override;
  void update();
  void showTeams();
  void selectTeam();
  void updateByCurTeam();
  void showArea();
  void showNothing(const std::string& title, const std::string& des = {});
  void showLog();
  void showItems(const Value& rows, bool counted);
  void turnItemPage();
  void tick();
  void askForTeam();
  void addTeam();
  void teamAdded();
  void startExplore();
  void started();
  void teamBackHandler();
  void callBack();
  void finishExplore();
  void finished(const Ref<RewardResultVo>& reward, const Value& monExp);
  void showExp(const Value& monExp);

  Ref<ExplorePanelUI> ui_;
  Ref<ExploreLoopBg> loopbg_;
  Ref<TextScroller> scroller_;
  Ref<ExploreTeamVo> curSelectTeam_;  // none while the keeper has none
  Ref<ExploreStoryVo> story_;         // of a team that has set out
  int preTag_ = 0;                    // its first line that isn't shown yet
  Jumper storyJump_{3};               // the log grows every fourth second at most
  std::string team_ = "normal";
};
