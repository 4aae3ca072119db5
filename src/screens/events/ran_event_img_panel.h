#pragma once
// A random event without a story: a picture and a few words.  make<RanEventImgPanel>()->startShow(event, false, yes);
#include "ui/popups/trel_pop_panel.h"

class RandomEventVo;
struct RanEventImgPanelUI;

class RanEventImgPanel : public TRELPopPanel {
 public:
  // Opens it. Without `closeMode` the only way out is yes.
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
