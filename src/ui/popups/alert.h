#pragma once
// Messages to the player: dialogs, and toasts that rise and disappear.
#include "runtime/core/callback.h"

class BitMovieClip;
class YesNoPanel;

class Alert {
 public:
  Alert() = delete;
  static inline int alertScreenMsgTime = 1600;  // ms for which a toast rises
  // If true, dialogs use one shared panel per kind, and yes() and yesno() return null.
  static inline bool TRELMode = false;

  // The title is plain text. The content may contain markup.
  static Ref<YesNoPanel> yes(const std::string& title, const std::string& content, const Callback<>& onYes = {},
                             const std::string& yesText = "确定");
  // With `callBackFirst`, the callback runs before the dialog closes, otherwise in the next frame.
  static Ref<YesNoPanel> yesno(const std::string& title, const std::string& content, const Callback<>& onYes = {},
                               const Callback<>& onNo = {}, const std::string& yesText = "确定",
                               const std::string& noText = "取消", bool callBackFirst = true);

  static void showMsg(const std::string& content = "", int time = -1);
  static void pauseMsg();  // delays new toasts, for example during battles
  static void resumeMsg();

  // Creates a bitmap clip from an art class, which plays once and then disappears. The caller adds it to its parent.
  static Ref<BitMovieClip> showOnceBMC(const std::string& mc, double x, double y, int fps = 0);
};
