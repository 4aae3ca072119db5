#pragma once
// The display on which all stories play: picture layers, sound channels, the dialogue box, and the scripter that runs
// the commands. Sends "complete" at the end of a script, and the events that scripts contain (VuEvent::FEN_EVENT).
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
  static constexpr double WIDTH = 720, HEIGHT = 1136;  // scripts position their pictures on a stage of this size

  explicit FenStage(FenProjectVo project) : project(std::move(project)) {}
  const FenProjectVo project;
  Ref<FenDialog> dialog;

  void start(const Value::List& exps);
  void skip();          // ends the script at once and sends "complete"
  void continuePlay();  // ends the script's command `wait program`
  void gotoTag(const std::string& tag);
  void stop();   // ends the script without "complete" and leaves the pictures visible
  void reset();  // restores the initial state
  void soundPause();
  void soundResume();

  // These return null if the name is unknown.
  Ref<FenImgLayer> getLayer(const std::string& name) const;
  Ref<FenSoundChannel> getChannel(const std::string& name) const;

  // Starts an effect on a layer, or on the dialogue box if `layer` is "dialog". It ends with the story at the latest,
  // or when another effect of the same kind starts on the same layer.
  void startEffect(const std::string& kind, const std::string& layer, const Ref<BaseEffect>& effect);

 protected:
  void created() override;

 private:
  void addLayer(const Value& record);
  void onScriptComplete();
  std::map<std::string, Ref<FenImgLayer>> layers_;
  std::map<std::string, Ref<FenSoundChannel>> channels_;
  void endEffects();
  std::map<std::string, Ref<BaseEffect>> effects_;  // the running effects by kind and layer
  std::vector<Ref<Node>> order_;                    // all layers and the dialogue box in their initial order
  Ref<FenScripter> scripter_;
};
