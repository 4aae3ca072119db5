#include "story/story_panel.h"

#include "battle/field/battle_ground.h"
#include "framework/display/drawer.h"
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/activity_driver.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/scope.h"
#include "framework/vu_event.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/history_vo.h"
#include "game/model/img_center.h"
#include "runtime/core/lists.h"
#include "story/fen_img_layer.h"
#include "story/fen_lore.h"
#include "story/fen_stage.h"
#include "story/story_hooks.h"
#include "ui/controls/vu_button.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
constexpr double FROM_CORNER = 15;
constexpr const char* AREA = "fs1";

const bool showBattleStoryHooked = showBattleStory.shownBy([](const std::string& script, const Callback<>& done) {
  StoryPanel::getIns()->startInPlace(script, done, {.history = false});
});

StageLocator::Fix storyArea() { return under(StageLocator::SubFixVos(), AREA); }
}  // namespace

void FenLoreEventVo::ondata(const std::string& text) {
  if (!text.starts_with('{')) return;
  auto request = Value::parse(text, "a story's event");
  action = request["action"].text();
  para = request["para"];
}

void StoryPanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  blackMask_ = Drawer::createBlackRect();
  blackMask_->width(StageDriver::fixStageWidth());
  blackMask_->height(StageDriver::fixStageHeight());
  addChild(blackMask_);
  StageLocator::setSide(blackMask_, StageLocator::LEFT, StageLocator::TOP);
  btn_skip_ = make<VuButton>("ui.FenLoreSkipBtn");
  btn_skip_->name = "btn_skip";
  btn_skip_->sound_click = GameSound::effect_click1;
  btn_skip_->onClick(on<&StoryPanel::skip>());
}

void StoryPanel::start(const std::string& script, const Callback<>& onComplete, const StoryOptions& options) {
  leaveStage();
  autoShow_ = options.blackShow;
  history_ = options.history;
  curScript_ = script;
  btn_skip_->visible = options.skipBtn;
  if (onComplete) onComplete_ = onComplete;
  if (options.openPanel) openPanel(options.openPanel);
  if (!FenLore::hasScript(script)) {
    Alert::yes(lang("错误"), lang("读取不存在的剧本：") + Paster::escape(script));
    history_ = false;
    return Caller::delayCall(on<&StoryPanel::finish>(this), 1);
  }
  transparent_ = FenLore::getScriptPara(script)["transparent"].flag();
  if (autoShow_ && !transparent_)
    Blacker::getIns()->show(on<&StoryPanel::open>(this));
  else
    open();
}

void StoryPanel::startInPlace(const std::string& script, const Callback<>& onComplete, StoryOptions options) {
  options.blackShow = false;
  start(script, on<&StoryPanel::endOutBefore>(this, onComplete), options);
}

void StoryPanel::endOutBefore(const Callback<>& then) {
  endOut();
  then();
}

void StoryPanel::open() {
  if (auto opener = openPanel(); opener && opener->showing()) opener->showOut();
  blackMask_->visible = !transparent_;
  if (!showing()) popIn();
  if (Master) {
    FenLore::para("myName", Master->name);
    FenLore::para("farmName", Master->farmName);
  }
  FenLore::getIns()->prepareScript(curScript_, on<&StoryPanel::play>(this), {}, on<&StoryPanel::completed>(this));
}

void StoryPanel::play() {
  if (!showing()) return;  // closed from outside while it loaded
  if (autoShow_ && Blacker::getIns()->showing) Blacker::getIns()->hide();
  auto stage = FenLore::getIns()->stage;
  addChild(stage);
  fitStage();
  addChild(btn_skip_);
  StageLocator::setSide(btn_skip_, StageLocator::RIGHT, StageLocator::TOP, FROM_CORNER, FROM_CORNER, storyArea());
  if (transparent_)
    stage->y =
        StageLocator::stageBottom() - stage->project.stageHeight * stage->scaleY;  // over the bar of the screen below
  ImgCenter::addFsMask(*this, AREA);
  // Without a picture of its own, it is those on the screen below who speak.
  auto& exps = FenLore::getIns()->script->exps;
  if (std::ranges::all_of(exps, [](auto& exp) { return exp["para"]["img"].none(); })) dim(0);
  playing_ = true;
  if (transparent_) storyHidesTalkers(true);
  stage->addEventListener(Event::COMPLETE, on<&StoryPanel::completed>(this));
  stage->addEventListener(VuEvent::FEN_EVENT, on<&StoryPanel::storyEvent>(this));
  ActivityDriver::getIns()->regist(on<&FenStage::soundResume>(stage.get()), on<&FenStage::soundPause>(stage.get()));
  stage->reset();  // or the last story's picture would show for a frame
  // Its first command may be an event, and the caller hasn't had the chance to listen yet.
  scope().after(0, on<&FenLore::startScript>(FenLore::getIns().get()));
}

// The stage covers the area. What is too much goes at the sides or at the top, never where the words are.
void StoryPanel::fitStage() {
  auto& stage = *FenLore::getIns()->stage;
  auto& area = StageLocator::area(storyArea());
  double width = stage.project.stageWidht, height = stage.project.stageHeight;
  stage.setScale(std::max(area.fixWidth / width, area.fixHeight / height));
  stage.moveTo((StageDriver::stageWidth() - width * stage.scaleX) / 2,
               (StageDriver::stageHeight() + area.fixHeight) / 2 - height * stage.scaleY);
  // The ground goes on to the ends of the screen, where no words are.
  if (auto ground = stage.getLayer("bg")) ground->reach = StageLocator::area().fixHeight / area.fixHeight;
}

void StoryPanel::storyEvent(VuEvent& event) {
  FenLoreEventVo request;
  request.ondata(event.data.text());
  Callback<> closed = on<&StoryPanel::continuePlay>(this);
  if (request.action == "gacha") showGacha(request.para["id"].text(), closed);
  if (request.action == "exchange") storyOpensExchange(request.para["team"].text(), closed);
  if (request.action == "shop") storyOpensShop(request.para["team"].text(), closed);
  if (request.action == "shengqi") storyOpensEquipExchange(closed);
  if (request.action == "receiveTask") TaskCenter::getIns()->receiveTask(request.para["taskId"].text());
  dispatchEvent(VuEvent(VuEvent::FEN_EVENT, event.data));
}

void StoryPanel::continuePlay() {
  if (playing_) scope().after(0, on<&FenStage::continuePlay>(FenLore::getIns()->stage.get()));
}

void StoryPanel::skip() { FenLore::getIns()->stage->skip(); }

void StoryPanel::completed() {
  leaveStage();
  if (autoShow_ && !transparent_ && !Blacker::getIns()->showing)
    Blacker::getIns()->show(on<&StoryPanel::finish>(this));
  else
    finish();
}

void StoryPanel::finish() {
  auto done = std::exchange(onComplete_, {});
  if (autoShow_) endOut();
  if (!SoundCenter::getIns()->bgmIsPlaying()) SoundCenter::getIns()->bgmContinue();
  if (history_ && Master) Master->history->passStory.insert(curScript_);
  done();
}

void StoryPanel::endOut() {
  auto self = refTo(this);
  auto opener = openPanel();
  showOutAndRemove();
  if (opener && opener->showing()) opener->showOut();
  if (autoShow_ && Blacker::getIns()->showing) Blacker::getIns()->hide();
}

void StoryPanel::leaveStage() {
  if (!std::exchange(playing_, false)) return;
  if (transparent_) storyHidesTalkers(false);
  auto stage = FenLore::getIns()->stage;
  scope().end();
  stage->stop();
  stage->removeEventListener(Event::COMPLETE, on<&StoryPanel::completed>(this));
  stage->removeEventListener(VuEvent::FEN_EVENT, on<&StoryPanel::storyEvent>(this));
  ActivityDriver::getIns()->remove(on<&FenStage::soundResume>(stage.get()), on<&FenStage::soundPause>(stage.get()));
}

void StoryPanel::dispose() {
  leaveStage();
  removeChildren();  // the stage and the bars of tall screens are only lent
  TRELPopPanel::dispose();
}
