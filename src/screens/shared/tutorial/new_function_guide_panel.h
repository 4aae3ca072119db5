#pragma once
// Explains a place with a picture when it opens for the first time. The player can close it after three seconds.
//   if (barIsOpen && NewFunctionGuidePanel::showOnce(GSub::OPEN_BAR, "bar")) return;
#include "game/model/guide_ids.h"
#include "ui/popups/trel_pop_panel.h"

struct NewFunctionGuidePanelUI;

class NewFunctionGuidePanel : public TRELPopPanel {
 public:
  // Shows the picture only once for each `record` of the keeper's tutorial, and returns true if it shows it now.
  // `feature` is the name of the picture: bar, market, shop, explore, mine, mineExplore, xiehui, pve, build, alchemy.
  static bool showOnce(const std::string& record, const std::string& feature, const Callback<>& closed = {});

  NewFunctionGuidePanel(std::string feature, Callback<> closed)
      : feature_(std::move(feature)), onClosed_(std::move(closed)) {}

 private:
  void created() override;
  void init() override;
  void showOutEnd() override;
  void ready();
  std::string feature_;
  Callback<> onClosed_;
  Ref<NewFunctionGuidePanelUI> ui_;
};
