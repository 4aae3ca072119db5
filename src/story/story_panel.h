#pragma once
// The popup through which the game plays every story, over any screen:
//   StoryPanel::getIns()->start("sys_guide_4", on<&StoreGroundPanel::guide>(this), {.history = false});
// onComplete is always called, also if the story is skipped or one of its files is missing.
//
// If start() is called while another story plays, for example by a screen that the story has opened, the new story
// waits and then plays on a panel of its own. If the other story is still fading in, the new one replaces it. The new
// story's onComplete then replaces that of the other story, unless the new one is empty.
#include "ui/popups/trel_pop_panel.h"

class VuButton;
class VuEvent;

struct FenLoreEventVo {  // a request of a script to the game
  std::string action;    // empty if the event isn't a request but, for example, an answer
  Value para;
  void ondata(const std::string& text);
};

struct StoryOptions {
  Ref<TRELPopPanel> openPanel = nullptr;  // a panel that closes when the story begins
  // false: no fades to black, and the last picture stays visible until the caller calls endOut().
  bool blackShow = true;
  bool skipBtn = true;
  bool history = true;                         // true: the story is recorded as seen
  Callback<const std::string&> answered = {};  // called for each event of the script: "true", "false", "buy", …
};

class StoryPanel : public TRELPopPanel {
 public:
  StoryPanel() : TRELPopPanel(0, 0) {}
  static auto getIns() { return Singleton::getInstanceOrCreate<StoryPanel>(); }

  // onComplete is never called before start() returns.
  void start(const std::string& script, const Callback<>& onComplete = {}, const StoryOptions& options = {});
  // Plays the story without fades to black, and closes the panel at its end.
  void startWithoutFades(const std::string& script, const Callback<>& onComplete, StoryOptions options = {});
  void endOut();       // closes and disposes the panel
  static void skip();  // ends the story at once, as if it had been read to its end
  // Ends the script's `wait program` in the next frame. The delay allows a listener to call this during the event that
  // precedes the wait.
  void continuePlay();

  static bool telling();  // true from the start of a story until its panel has closed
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
  // PLAYING begins with the loading of the story's files. The state never returns to an earlier one.
  enum { NEW, FADING_IN, PLAYING, OVER } state_ = NEW;
};
