/*
 * Carries out a script's commands in order. step() runs them in a loop until exp() returns WAIT;
 * then the end of a speech, a tap, a timer, a chosen answer or continuePlay() leads to stepEnd(),
 * which moves on. If a command ends while step() is still running it, stepEnd() only sets ended_
 * and the loop continues. run() starts at expFlag_, so reset() has to set this back to 0 between
 * scripts.
 */
#include "story/fen_scripter.h"

#include <set>

#include "framework/effects/shake_effect.h"
#include "framework/effects/tween_effects.h"
#include "framework/vu_event.h"
#include "runtime/core/log.h"
#include "story/fen_dialog.h"
#include "story/fen_img_layer.h"
#include "story/fen_sound_channel.h"
#include "story/fen_stage.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/para_center.h"
#include "ui/texts/paster.h"

namespace {
constexpr int BGM_CONTINUE = 1, BGM_PAUSE = 2;
}

void FenScripter::run(const Value::List& exps, const Callback<>& onComplete) {
  exps_ = exps;
  onComplete_ = onComplete;
  stage_.dialog->addEventListener(Event::COMPLETE, on<&FenScripter::stepEnd>(this));
  step();
}

void FenScripter::step() {
  std::set<size_t> jumps;  // the jumps since the last wait, to detect endless loops
  stepping_ = true;
  for (; stepping_ && expFlag_ < exps_.size(); ++expFlag_) {
    Value command = exps_[expFlag_];  // a copy, because the listener of an event may start another script
    auto key = command["key"].text();
    if (key == "end") break;
    // Nothing waits between two passes of the same jump, so it would repeat without end. With a
    // tag at 0 and a jump to it at 1, the second arrival at 1 ends the script.
    if (key == "jump" && !jumps.insert(expFlag_).second) {
      logLine("【story】 it would jump for ever between the same lines, and ends at tag",
              command["para"]["tag"].text());
      break;
    }
    ended_ = false;
    // A speech can end within exp(), for instance an empty one. Waiting for its end would then
    // last for ever.
    if (exp(key, command["para"]) == WAIT && !ended_) stepping_ = false;
    // Also reached if stop() was called during the command; then neither the position nor
    // onComplete_ may be touched.
    if (!stepping_) return;
  }
  stepping_ = false;
  // Emptied before the call, because the callback may start another script with its own
  // onComplete.
  std::exchange(onComplete_, {})();
}

void FenScripter::stepEnd() {
  stage_.dialog->ui->hideClick();
  ended_ = true;
  if (stepping_) return;
  // step() returned without advancing, so expFlag_ is still at the command that waited, or at the
  // tag chosen in picked().
  ++expFlag_;
  step();
}

void FenScripter::continuePlay() {
  // Acts only during a wait of type "program", and once per wait, so extra calls don't skip
  // commands.
  if (std::exchange(forProgram_, false)) stepEnd();
}

// Sets the position to the tag itself; the caller's advance then steps past it. If a tag occurs
// twice, the last one counts. An unknown tag leaves the position alone, so the script goes on with
// the next command.
void FenScripter::gotoTag(const std::string& tag) {
  for (size_t i = 0; i < exps_.size(); ++i)
    if (exps_[i]["key"].text() == "tag" && exps_[i]["para"]["tag"].text() == tag) expFlag_ = i;
}

void FenScripter::stop() {
  // Makes a step() that is still running return without calling onComplete_.
  stepping_ = forProgram_ = false;
  stage_.dialog->removeEventListener(Event::COMPLETE, on<&FenScripter::stepEnd>(this));
  tap_->cancel();
  timers_->end();
}

void FenScripter::reset() {
  expFlag_ = 0;
  exps_.clear();
}

FenScripter::Flow FenScripter::exp(const std::string& key, const Value& para) {
  if (key == "wait") return wait(para);
  if (key == "option") return option(para["options"]);
  if (key == "text") {
    stage_.dialog->runPara(para);
    return WAIT;
  }
  if (key == "jump") {
    gotoTag(para["tag"].text());
  } else if (key == "event") {
    stage_.dispatchEvent(VuEvent(para["event"].text(), para["eventData"]));
  } else if (key == "para") {
    for (auto& one : para["paras"].list()) ParaCenter::setValue(one["key"].text(), one["value"], false);
  } else if (key == "localBgm") {
    if (para["val"].whole() == BGM_CONTINUE) SoundCenter::getIns()->bgmContinue();
    if (para["val"].whole() == BGM_PAUSE) SoundCenter::getIns()->bgmPause();
  } else {
    // Both functions compare the key themselves, so one that neither knows starts nothing.
    layerExp(key, para);
    soundExp(key, para);
  }
  return GO_ON;
}

void FenScripter::layerExp(const std::string& key, const Value& para) {
  auto name = para["layer"].text();
  if (key == "flash")
    stage_.startEffect(key, name, make<FlashEffect>(para["time"].num(), Paster::parseColor(para["color"].text())));
  if (key == "shake")
    stage_.startEffect(key, name, make<ShakeEffect>(para["x"].num(), para["y"].num(), para["d"].num()));
  auto layer = stage_.getLayer(name);
  if (!layer) return;
  if (key == "setLayer") layer->setImg(para);
  if (key == "moveLayer") layer->moveImg(para);
  if (key == "top") layer->parent()->addChild(layer);
}

void FenScripter::soundExp(const std::string& key, const Value& para) {
  auto channel = stage_.getChannel(para["channel"].text());
  if (!channel) return;
  if (key == "playSound" && !para["snd"].none()) channel->play(para);
  if (key == "stopSound") channel->stop();
  if (key == "setSoundVolume") channel->setVolume(para);
}

FenScripter::Flow FenScripter::option(const Value& options) {
  // Without answers nothing could be picked, and the story would never go on.
  if (options.list().empty()) return GO_ON;
  stage_.dialog->ask(options.list(), on<&FenScripter::picked>(this));
  return WAIT;
}

void FenScripter::picked() {
  // Must come before stepEnd(), which advances from this position and runs the next commands.
  gotoTag(stage_.dialog->ui->ui_option->selectTag);
  stepEnd();
}

FenScripter::Flow FenScripter::wait(const Value& para) {
  auto type = para["type"].text();
  if (type == "program") {
    forProgram_ = true;
  } else if (type == "click") {
    stage_.dialog->ui->showClick();
    tap_->await(ReaderTap::SPACE, on<&FenScripter::stepEnd>(this));
  } else if (int ms = para["time"].whole(); ms > 0) {
    timers_->after(ms, on<&FenScripter::stepEnd>(this));
  } else {
    // A missing time or one of 0 doesn't wait: no timer is set that could call stepEnd().
    return GO_ON;
  }
  return WAIT;
}
