#pragma once
// The story engine: one stage, on which one prepared script plays at a time. Screens play stories through StoryPanel.
// They use this class only for the variables in texts and for the events of the stage.
//   FenLore::para("itemName", item->name());       the text {gn.itemName} shows this value
// The engine starts at the first call of getIns(), which needs the resources of "secondload". docs/stories.md explains
// how to write a story.
#include "game/model/game_sound.h"
#include "runtime/core/callback.h"
#include "story/fen_script_vo.h"

class FenStage;

class FenLore : public Singleton {
 public:
  static Ref<FenLore> getIns() { return getInstanceOrCreate<FenLore>(); }

  static bool hasScript(const std::string& name);
  // Returns {transparent, stopBgm}; empty if the script is unknown.
  static Value getScriptPara(const std::string& name);

  static Value para(const std::string& name);
  static void para(const std::string& name, const Value& value);

  static double volume();  // volume of all sounds in stories: 0 if the player has switched off the music, else 1
  std::string sound_click = GameSound::effect_clickFen;  // plays when the player continues the story

  Ref<FenStage> stage;
  Ref<FenScriptVo> script;  // the script that is being prepared or played

  // Loads the script and all files that it uses. If everything is already loaded, onComplete is called before this
  // returns.
  void prepareScript(const std::string& name, const Callback<>& onComplete, const Callback<>& onProgress = {},
                     const Callback<>& onFailure = {});
  void startScript();  // throws if the preparation hasn't ended

 protected:
  void created() override;

 private:
  void startUp();
};
