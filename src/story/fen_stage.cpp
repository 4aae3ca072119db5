#include "story/fen_stage.h"

#include <algorithm>

#include "framework/effects/base_effect.h"
#include "runtime/core/lists.h"
#include "runtime/core/log.h"
#include "story/fen_dialog.h"
#include "story/fen_img_layer.h"
#include "story/fen_scripter.h"
#include "story/fen_sound_channel.h"
#include "ui/texts/paster.h"

void FenStage::created() {
  VuSprite::created();
  scripter_ = make<FenScripter>(*this);
  for (auto& record : project.init["imgLayer"].list()) addLayer(record);
  for (auto& record : project.init["soundChannel"].list()) channels_[record["name"].text()] = make<FenSoundChannel>();
  dialog = make<FenDialog>();
  addChild(dialog);
  if (dialog->ui->ui_option) addChild(dialog->ui->ui_option);
  if (auto figures = getLayer("_charas"); figures && dialog->ui->mc_charabg)
    figures->addChildAt(dialog->ui->mc_charabg, 0);
}

void FenStage::addLayer(const Value& record) {
  auto layer = make<FenImgLayer>();
  layer->name = record["name"].text();
  for (auto& held : Paster::split(record["container"].text())) {
    if (auto inner = getLayer(held.text()))
      layer->addChild(inner);
    else
      logLine("【story】 the layer", layer->name, "holds", held.text(), "which isn't listed before it");
  }
  layers_[layer->name] = layer;
  addChild(layer);
}

void FenStage::start(const Value::List& exps) {
  reset();
  scripter_->run(exps, on<&FenStage::onScriptComplete>(this));
}

void FenStage::onScriptComplete() {
  stop();
  dispatchEvent(Event::COMPLETE);
}

void FenStage::skip() { onScriptComplete(); }
void FenStage::continuePlay() { scripter_->continuePlay(); }
void FenStage::gotoTag(const std::string& tag) { scripter_->gotoTag(tag); }

void FenStage::stop() {
  dialog->stop();
  scripter_->stop();
  for (auto& [target, effect] : std::exchange(shakes_, {})) effect->stopEffect();
  for (auto& [name, layer] : layers_) layer->stop();
  for (auto& [name, channel] : channels_) channel->stop();
}

void FenStage::reset() {
  dialog->reset();
  scripter_->reset();
  for (auto& [name, layer] : layers_) layer->reset();
}

void FenStage::soundPause() {
  for (auto& [name, channel] : channels_) channel->pause();
}
void FenStage::soundResume() {
  for (auto& [name, channel] : channels_) channel->resume();
}

Ref<FenImgLayer> FenStage::getLayer(const std::string& name) const { return under(layers_, name); }
Ref<FenSoundChannel> FenStage::getChannel(const std::string& name) const { return under(channels_, name); }

bool FenStage::seen(const Value& speech) const {
  if (auto figure = getLayer(speech["layer"].text()); figure && figure->shows()) return true;
  // A story without pictures is told by who keeps the place below it. The keeper and the monsters, whose names are
  // variables, don't stand there.
  return std::ranges::none_of(layers_, [](auto& layer) { return layer.second->shows(); }) &&
         !speech["charaName"].text().starts_with('{');
}

void FenStage::shake(const Ref<Node>& target, const Ref<BaseEffect>& effect) {
  endShake(target);
  shakes_[target] = effect;
  effect->startEffect(target);
}
void FenStage::endShake(const Ref<Node>& target) {
  if (auto running = shakes_.extract(target)) running.mapped()->stopEffect();
}
