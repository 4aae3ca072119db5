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
  explicit FenStage(FenProjectVo project) : project(std::move(project)) {}
  const FenProjectVo project;
  Ref<FenDialog> dialog;

  void start(const Value::List& exps);
  void skip();          // ends the script at once, with "complete"
  void continuePlay();  // ends a wait for the program
  void gotoTag(const std::string& tag);
  void stop();  // without a word; the pictures stay
  void reset();
  void soundPause();
  void soundResume();

  Ref<FenImgLayer> getLayer(const std::string& name) const;  // none for an unknown name, as the next
  Ref<FenSoundChannel> getChannel(const std::string& name) const;
  bool seen(const Value& speech) const;  // who speaks: a figure, or somebody on the screen below

  // A shake takes its last offset back at every beat, so it must end before something else places its target.
  void shake(const Ref<Node>& target, const Ref<BaseEffect>& effect);
  void endShake(const Ref<Node>& target);

 protected:
  void created() override;

 private:
  void addLayer(const Value& record);
  void onScriptComplete();
  std::map<std::string, Ref<FenImgLayer>> layers_;
  std::map<std::string, Ref<FenSoundChannel>> channels_;
  std::map<Ref<Node>, Ref<BaseEffect>> shakes_;
  Ref<FenScripter> scripter_;
};
