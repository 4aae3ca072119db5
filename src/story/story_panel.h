#pragma once
// The popup through which the game plays every story, over any screen:
//   StoryPanel::getIns()->start("sys_guide_4", on<&StoreGroundPanel::guide>(this), {.history = false});
// A story always comes to its end and calls back, also when it is skipped or one of its files is missing.
//
// One that begins while another plays, as by a screen that this one opened, follows it, on a panel of its own. One that
// begins while another still fades in takes its place, and its callback, if it has one, that of the other.
#include "ui/popups/trel_pop_panel.h"

class VuButton;
class VuEvent;

struct FenLoreEventVo {  // what a script asks of the game
  std::string action;    // empty for what is no request, such as an answer
  Value para;
  void ondata(const std::string& text);
};

struct StoryOptions {
  Ref<TRELPopPanel> openPanel = nullptr;  // closes when the story begins
  bool blackShow = true;  // false: no fades to black, and the last picture stays until the caller's endOut()
  bool skipBtn = true;
  bool history = true;                         // it counts as seen
  Callback<const std::string&> answered = {};  // "true", "false", "buy", and all else that the script tells
};

class StoryPanel : public TRELPopPanel {
 public:
  StoryPanel() : TRELPopPanel(0, 0) {}
  static auto getIns() { return Singleton::getInstanceOrCreate<StoryPanel>(); }

  // Never calls back inside the call.
  void start(const std::string& script, const Callback<>& onComplete = {}, const StoryOptions& options = {});
  // Without fades to black, and it closes by itself.
  void startInPlace(const std::string& script, const Callback<>& onComplete, StoryOptions options = {});
  void endOut();       // closes for good
  static void skip();  // the story ends at once, through its normal end
  // Ends the script's `wait program` in the next frame: whoever hears an event may call it at once or much later.
  void continuePlay();

  static bool telling();  // from a story's start until its panel has closed
  const std::string& curScript() const { return curScript_; }
  void dispose() override;

 protected:
  void created() override;

 private:
  void open();
  void play();
  void fitStage();
  void storyEvent(VuEvent& event);
  void completed();
  void unseen();
  void finish();
  void leaveStage();

  Ref<VuButton> btn_skip_;
  Ref<Node> blackMask_;
  std::string curScript_;
  Callback<> onComplete_;
  StoryOptions options_;
  enum { NEW, FADING_IN, PLAYING, OVER } state_ = NEW;  // what loads plays already; it never goes back
};
