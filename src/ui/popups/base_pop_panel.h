#pragma once
// A panel that stays in the middle of the stage, whatever the window's size.
#include "ui/popups/base_panel.h"

class BasePopPanel : public BasePanel {
 public:
  void dispose() override;

 protected:
  void created() override;
  // Called while the base class is created, so before the panel's own created(), and at every resize.
  virtual void stageResizeAndKeepInCenter();
};
