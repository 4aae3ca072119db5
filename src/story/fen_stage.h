#pragma once
// The one display on which every story plays: layers of pictures, channels of sound, the dialogue box, and the scripter
// that drives them. Sends "complete" at a script's end, and whatever event a script names (VuEvent::FEN_EVENT).
#include <map>

#include "framework/display/vu_sprite.h"
#include "story/fen_script_vo.h"

class BaseEffect;
class FenDialog;
class FenImgLayer;
class FenScripter;
class FenSoundChannel;

class FenStage : public VuSprite {
 public:
  static constexpr double WIDTH = 720, HEIGHT = 1136;  // on which scripts place their pictures

  explicit FenStage(FenProjectVo project) : project(std::move(project)) {}
  const FenProjectVo project;
  Ref<FenDialog> dialog;

  void start(const Value::List& exps);
  void skip();          // ends the script at once, with "complete"
  void continuePlay();  // ends a wait for the program
  void gotoTag(const std::string& tag);
  void stop();   // without a word; the pictures stay
  void reset();  // as built
  void soundPause();
  void soundResume();

  Ref<FenImgLayer> getLayer(const std::string& name) const;  // none for an unknown name, as the next
  Ref<FenSoundChannel> getChannel(const std::string& name) const;

  // On a layer, or on the "dialog". One of each kind at a time, at most until the story's end.
  void startEffect(const std::string& kind, const std::string& layer, const Ref<BaseEffect>& effect);

 protected:
  void created() override;

 private:
  void addLayer(const Value& record);
  void onScriptComplete();
  std::map<std::string, Ref<FenImgLayer>> layers_;
  std::map<std::string, Ref<FenSoundChannel>> channels_;
  void endEffects();
  std::map<std::string, Ref<BaseEffect>> effects_;  // by kind and layer
  std::vector<Ref<Node>> order_;                    // of all layers and the dialogue, as built
  Ref<FenScripter> scripter_;
};
