#pragma once
// Settings of the user interface and the services. Start-up may change them before the first use; readers take them
// when they need them.
#include <string>

#include "framework/device/platform.h"

struct SysSetting {
  static inline std::string platform = Platform::WEB;
  static inline std::string lang = "chs";
  static inline std::string configFileSrc = "config.xml", langFileSrc = "lang.xml";
  static inline int maxRetry = 3;                // of one resource, after its first failure
  static inline int maxSoundChannel = 50000;     // sounds of one name at once, less one; from 50000 on there is no cap
  static inline double alphaPopPanelTime = 0.3;  // seconds of a popup's fade
  static inline bool buttonUseHandCursor = false;
  static inline bool buttonUseTouchEvent = false;    // buttons listen to touches instead of the mouse
  static inline bool imgContainerAlphaMode = false;  // image containers fade new images in
  static inline int imgContainerAlphaTime = 500;     // ms
  static inline double popMaskAlpha = 0.4;           // of the dim mask under the top popup
  static inline double screenDelay = 350;            // ms between the starts of two toasts
  // Art classes of what the framework shows by itself.
  static inline std::string base9GridName = "skin.TipBackground", baseWaitingPanel = "skin.WaitingPanelUI",
                            baseYesNoPanel = "skin.YesNoPanelUI", baseYesPanel = "skin.YesPanelUI",
                            baseTextTipUIName = "skin.TextTipUI", baseScreenMsg = "skin.ScreenMsgUI",
                            trelWaitingPanel = "skin.TRELWaitingPanelUI";
};
