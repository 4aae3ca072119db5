#pragma once
// What the program says to the player: dialogs, and toasts that rise and go.
#include "runtime/core/callback.h"

class BitMovieClip;
class YesNoPanel;

class Alert {
 public:
  Alert() = delete;
  static inline int alertScreenMsgTime = 1600;  // ms of a toast's rise
  static inline bool TRELMode = false;          // dialogs use one shared panel a kind; these return none then

  // The title is plain text, the content may have markup.
  static Ref<YesNoPanel> yes(const std::string& title, const std::string& content, const Callback<>& onYes = {},
                             const std::string& yesText = "确定");
  // callBackFirst: the callback runs before the dialog closes, else in the next frame.
  static Ref<YesNoPanel> yesno(const std::string& title, const std::string& content, const Callback<>& onYes = {},
                               const Callback<>& onNo = {}, const std::string& yesText = "确定",
                               const std::string& noText = "取消", bool callBackFirst = true);

  static void showMsg(const std::string& content = "", int time = -1);
  static void pauseMsg();  // toasts wait, during battles for instance
  static void resumeMsg();

  // An art class as a bitmap clip that plays once and ends. The caller adds it where it belongs.
  static Ref<BitMovieClip> showOnceBMC(const std::string& mc, double x, double y, int fps = 0);
};
