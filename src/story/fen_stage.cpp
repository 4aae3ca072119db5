/*
 * Builds the display once from the project's records, then hands each script to the scripter to
 * play on it. The scripter's completion and a skip take the same path: everything is stopped, then
 * the completion event goes out. The initial stacking is remembered, because scripts share these
 * layers and the next one must find them in their first order.
 */
#include "story/fen_stage.h"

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
  addChild(dialog->ui->ui_option);
  if (auto figures = getLayer("_charas")) figures->content->addChildAt(dialog->ui->mc_charabg, 0);
  order_ = children();
  for (auto& [name, layer] : layers_)
    order_.insert(order_.end(), layer->content->children().begin(), layer->content->children().end());
}

void FenStage::addLayer(const Value& record) {
  auto layer = make<FenImgLayer>();
  layer->name = record["name"].text();
  // An inner layer already sits on the stage, and addChild() moves it into this one. A record can
  // therefore only hold layers listed before it.
  for (auto& held : Paster::split(record["container"].text())) {
    if (auto inner = getLayer(held.text()))
      layer->content->addChild(inner);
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
  // Stops before the event is sent, so that a story started by a listener isn't stopped again.
  stop();
  dispatchEvent(Event::COMPLETE);
}

void FenStage::skip() { onScriptComplete(); }
void FenStage::continuePlay() { scripter_->continuePlay(); }
void FenStage::gotoTag(const std::string& tag) { scripter_->gotoTag(tag); }

void FenStage::stop() {
  dialog->stop();
  scripter_->stop();
  endEffects();
  for (auto& [name, layer] : layers_) layer->stop();
  for (auto& [name, channel] : channels_) channel->stop();
}

void FenStage::reset() {
  endEffects();
  dialog->reset();
  scripter_->reset();
  for (auto& [name, layer] : layers_) layer->reset();
  // Each node goes to the top of its current parent in turn: with A, B, C saved, an order of C, A,
  // B becomes A, B, C again.
  for (auto& node : order_) node->parent()->addChild(node);
}

void FenStage::soundPause() {
  for (auto& [name, channel] : channels_) channel->pause();
}
void FenStage::soundResume() {
  for (auto& [name, channel] : channels_) channel->resume();
}

Ref<FenImgLayer> FenStage::getLayer(const std::string& name) const { return under(layers_, name); }
Ref<FenSoundChannel> FenStage::getChannel(const std::string& name) const { return under(channels_, name); }

void FenStage::startEffect(const std::string& kind, const std::string& layer, const Ref<BaseEffect>& effect) {
  Ref<Node> target = layer == "dialog" ? Ref<Node>(dialog) : getLayer(layer);
  if (!target) return;
  // The key joins kind and layer, so effects of different kinds can run on one layer.
  auto& running = effects_[kind + " " + layer];
  if (running) running->stopEffect();
  running = effect;
  effect->startEffect(target);
}
void FenStage::endEffects() {
  // The member is emptied first, so an effect whose end starts another one can't disturb this
  // loop.
  for (auto& [name, effect] : std::exchange(effects_, {})) effect->stopEffect();
}
