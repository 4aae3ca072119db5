#pragma once
// A random event without a story, with a picture and a short text:
//   make<RanEventImgPanel>()->startShow(event, false, yes);
#include "ui/popups/trel_pop_panel.h"

class RandomEventVo;
struct RanEventImgPanelUI;

class RanEventImgPanel : public TRELPopPanel {
 public:
  // Opens the panel. If `closeMode` is false, the player can only accept.
  void startShow(const RandomEventVo& event, bool closeMode = true, const Callback<>& onYes = {},
                 const Callback<>& onNo = {});

 protected:
  void created() override;
  void init() override;
  void closeHandler() override;
  void markMiniGame(bool follows);

 private:
  void yes();
  Ref<RanEventImgPanelUI> ui_;
  Callback<> onYes_, onNo_;
};
