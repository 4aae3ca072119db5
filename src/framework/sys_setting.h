#pragma once
// Settings of the user interface and the services. They can be changed at start-up, before their first use. Other code
// reads them each time it needs them.
#include <string>

#include "framework/device/platform.h"

struct SysSetting {
  static inline std::string platform = Platform::WEB;
  static inline std::string lang = "chs";
  static inline std::string configFileSrc = "config.xml", langFileSrc = "lang.xml";
  static inline int maxRetry = 3;  // retries for a resource after its first failure
  // Number of sounds with the same name that can play at once, minus 1. 50000 or more: no limit.
  static inline int maxSoundChannel = 50000;
  static inline double alphaPopPanelTime = 0.3;  // duration of a popup's fade, in seconds
  static inline bool buttonUseHandCursor = false;
  static inline bool buttonUseTouchEvent = false;    // buttons listen to touch events instead of mouse events
  static inline bool imgContainerAlphaMode = false;  // image containers fade in new images
  static inline int imgContainerAlphaTime = 500;     // ms
  static inline double popMaskAlpha = 0.4;           // opacity of the dark mask below the top popup
  static inline double screenDelay = 350;            // ms between the starts of two toasts
  // Art classes that the framework itself shows.
  static inline std::string base9GridName = "skin.TipBackground", baseWaitingPanel = "skin.WaitingPanelUI",
                            baseYesNoPanel = "skin.YesNoPanelUI", baseYesPanel = "skin.YesPanelUI",
                            baseTextTipUIName = "skin.TextTipUI", baseScreenMsg = "skin.ScreenMsgUI",
                            trelWaitingPanel = "skin.TRELWaitingPanelUI";
};
