#pragma once
// The picture that explains a place when it opens for the first time. It stays three seconds at least.
//   if (barIsOpen && NewFunctionGuidePanel::showOnce(GSub::OPEN_BAR, "bar")) return;
#include "game/model/guide_ids.h"
#include "ui/popups/trel_pop_panel.h"

struct NewFunctionGuidePanelUI;

class NewFunctionGuidePanel : public TRELPopPanel {
 public:
  // Unless the keeper's tutorial has that record already; whether it shows. `feature` names the picture: bar, market,
  // shop, explore, mine, mineExplore, xiehui, pve, build, alchemy.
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
