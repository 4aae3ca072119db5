#pragma once
// Expeditions: teams of three monsters go to an area for a fixed time and bring back rewards. For the chosen team, the
// panel shows the camp, or the journey with its growing log, or the return.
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
  // `group` selects the areas that are offered, such as "normal" or "mine1". If empty, the previous group is kept.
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
  Ref<ExploreTeamVo> curSelectTeam_;  // null if the keeper has no team
  Ref<ExploreStoryVo> story_;         // the log of a team that has set out
  int preTag_ = 0;                    // number of lines of the log that are shown
  Jumper storyJump_{3};               // the log grows at most every fourth second
  std::string team_ = "normal";
};
