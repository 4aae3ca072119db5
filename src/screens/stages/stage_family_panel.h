#pragma once
// Some groups of stages, called families, have a hub: a drawn place with event buttons. Its back button leads to the
// family's part of the wild. The hubs only differ in their drawing and in that destination.
//   if (auto hub = StageFamilyPanel::of(stage)) goTo(hub);
#include "screens/shared/places/venue_panel.h"

class StageVo;
struct StageFamilyPanelUI;

class StageFamilyPanel : public VenuePanel {
 public:
  // Returns the hub of this stage, ready to open, or null if the stage belongs to no family.
  static Ref<StageFamilyPanel> of(const Ref<StageVo>& stage);
  Ref<StageVo> curstage;

 protected:
  StageFamilyPanel(const char* art, int city, const char* area) : art_(art), area_(area), city_(city) {}
  void created() override;
  void init() override;
  void goBack() override { toWild(area_, false); }
  void toWild(const std::string& area, bool transArea);
  Ref<StageFamilyPanelUI> ui_;

 private:
  void cityHandler() { VenuePanel::goBack(); }
  const char *art_, *area_;
  int city_;
};

class StageLnpPanel : public StageFamilyPanel {
 public:
  StageLnpPanel() : StageFamilyPanel("ui.StageLnpPanelUI", 2, "2b") {}
  static auto getIns() { return Singleton::getInstanceOrCreate<StageLnpPanel>(); }
};

class StageLnp2Panel : public StageFamilyPanel {
 public:
  StageLnp2Panel() : StageFamilyPanel("ui.StageLnp2PanelUI", 2, "2n") {}
  static auto getIns() { return Singleton::getInstanceOrCreate<StageLnp2Panel>(); }
};

class StageJRPanel : public StageFamilyPanel {
 public:
  StageJRPanel() : StageFamilyPanel("ui.StageJRPanelUI", 2, "2c") {}
  static auto getIns() { return Singleton::getInstanceOrCreate<StageJRPanel>(); }
};

// The keeper's hideout, with doors to three areas. Its texts and buttons come from activity_info, so it can also be
// opened without a stage.
class StageGzxbPanel : public StageFamilyPanel {
 public:
  StageGzxbPanel() : StageFamilyPanel("ui.StageGzxbPanelUI", 1, "") {}
  static auto getIns() { return Singleton::getInstanceOrCreate<StageGzxbPanel>(); }

 private:
  void created() override;
  void init() override;
};
