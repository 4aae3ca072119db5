#pragma once
// The story engine: one stage, on which one prepared script plays at a time. Screens don't drive it themselves but call
// StoryPanel; they come here for the variables that texts name, and for the events of the stage.
//   FenLore::para("itemName", item->name());       a text shows it as {gn.itemName}
// It starts when it is first asked for, which needs the resources of "secondload". docs/stories.md tells how to write
// one.
#include "game/model/game_sound.h"
#include "runtime/core/callback.h"
#include "story/fen_script_vo.h"

class FenStage;

class FenLore : public Singleton {
 public:
  static Ref<FenLore> getIns() { return getInstanceOrCreate<FenLore>(); }

  static bool hasScript(const std::string& name);
  static Value getScriptPara(const std::string& name);  // "transparent", "stopBgm"; none for an unknown script

  static Value para(const std::string& name);
  static void para(const std::string& name, const Value& value);

  static double volume();  // of all that a story plays: it follows the player's switch for music
  std::string sound_click = GameSound::effect_clickFen;  // when the reader goes on

  Ref<FenStage> stage;
  Ref<FenScriptVo> script;  // that is being prepared or played

  // Loads the script and all that it names, inside the call where everything is there already.
  void prepareScript(const std::string& name, const Callback<>& onComplete, const Callback<>& onProgress = {},
                     const Callback<>& onFailure = {});
  void startScript();  // throws before the preparation has ended

 protected:
  void created() override;

 private:
  void startUp();
};
