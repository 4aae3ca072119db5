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
#include "game/centers/keeper_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/history_vo.h"
#include "game/model/img_center.h"
#include "game/model/master.h"
#include "runtime/core/lists.h"
#include "story/fen_img_layer.h"
#include "story/fen_lore.h"
#include "story/fen_stage.h"
#include "story/story_hooks.h"
#include "ui/controls/vu_button.h"
#include "ui/popups/alert.h"
#include "ui/popups/blacker.h"
#include "ui/popups/reusable_panels.h"
#include "ui/sound/sound_center.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
constexpr double FROM_CORNER = 15;
constexpr const char* AREA = "fs1";

const bool showBattleStoryHooked = showBattleStory.shownBy([](const std::string& script, const Callback<>& done) {
  StoryPanel::getIns()->startWithoutFades(script, done, {.history = false});
});

struct WaitingStories : KeeperCenter {  // stories that play when the current one has ended
  static auto getIns() { return getInstanceOrCreate<WaitingStories>(); }
  void next() {
    if (all.empty() || StoryPanel::telling()) return;  // the ended story's onComplete may have started another one
    auto [script, onComplete, options] = all.front();
    all.pop_front();
    StoryPanel::getIns()->start(script, onComplete, options);
  }
  std::deque<std::tuple<std::string, Callback<>, StoryOptions>> all;
};

StageLocator::Fix storyArea() { return under(StageLocator::SubFixVos(), AREA); }
}  // namespace

void FenLoreEventVo::ondata(const std::string& text) {
  if (auto start = text.find_first_not_of(" \t\r\n"); start == text.npos || text[start] != '{') return;
  auto request = Value::parse(text, "a story's event");
  action = request["action"].text();
  para = request["para"];
}

void StoryPanel::created() {
  TRELPopPanel::created();
  ReusablePanels::getIns()->add(refTo(this));  // disposes the panel if the keeper logs out before it is shown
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
  if (state_ > FADING_IN) return WaitingStories::getIns()->all.push_back({script, onComplete, options});
  bool known = FenLore::hasScript(script), otherFades = state_ == FADING_IN;
  state_ = FADING_IN;
  curScript_ = script;
  options_ = options;
  if (onComplete) onComplete_ = onComplete;
  btn_skip_->visible = options.skipBtn;
  if (options.openPanel) openPanel(options.openPanel);
  blackMask_->visible = !FenLore::getScriptPara(script)["transparent"].flag();
  if (known && options.blackShow && blackMask_->visible) return Blacker::getIns()->show(on<&StoryPanel::open>(this));
  if ((otherFades || !known) && Blacker::getIns()->showing) Blacker::getIns()->hide();
  if (known) return open();
  state_ = OVER;
  options_.history = false;
  Alert::yes(lang("错误"), lang("读取不存在的剧本：") + Paster::escape(script), on<&StoryPanel::finish>(this));
}

void StoryPanel::startWithoutFades(const std::string& script, const Callback<>& onComplete, StoryOptions options) {
  options.blackShow = false;
  auto end = [onComplete] {
    getIns()->endOut();
    onComplete();
  };
  // `end` belongs to FenLore, because this panel may be disposed by then.
  start(script, on(FenLore::getIns().get(), end), options);
}

void StoryPanel::open() {
  state_ = PLAYING;
  if (auto opener = openPanel(); opener && opener->showing()) opener->showOut();
  popIn();
  FenLore::getIns()->prepareScript(curScript_, on<&StoryPanel::play>(this), {}, on<&StoryPanel::unseen>(this));
}

void StoryPanel::play() {
  if (!showing()) return;  // the panel was closed while the files were loading
  if (options_.blackShow && Blacker::getIns()->showing) Blacker::getIns()->hide();
  auto stage = FenLore::getIns()->stage;
  addChild(stage);
  fitStage();
  addChild(btn_skip_);
  StageLocator::setSide(btn_skip_, StageLocator::RIGHT, StageLocator::TOP, FROM_CORNER, FROM_CORNER, storyArea());
  ImgCenter::addFsMask(*this, AREA);
  stage->addEventListener(Event::COMPLETE, on<&StoryPanel::completed>(this));
  stage->addEventListener(VuEvent::FEN_EVENT, on<&StoryPanel::storyEvent>(this));
  ActivityDriver::getIns()->regist(on<&FenStage::soundResume>(stage.get()), on<&FenStage::soundPause>(stage.get()));
  stage->reset();  // otherwise the last picture of the previous story would be visible for a frame
  // Start in the next frame: the first command may be an event, and the caller hasn't been able to add a listener yet.
  scope().after(0, on<&FenLore::startScript>(FenLore::getIns().get()));
}

// Scales the stage so that it covers the story area. The stage is cut off at the sides or at the top, but never at the
// bottom, where the text is.
void StoryPanel::fitStage() {
  auto& stage = *FenLore::getIns()->stage;
  auto& area = StageLocator::area(storyArea());
  stage.setScale(std::max(area.fixWidth / stage.WIDTH, area.fixHeight / stage.HEIGHT));
  stage.moveTo((StageDriver::stageWidth() - stage.WIDTH * stage.scaleX) / 2,
               (StageDriver::stageHeight() + area.fixHeight) / 2 - stage.HEIGHT * stage.scaleY);
  auto ground = stage.getLayer("bg");
  if (!ground) return;
  // Centres the ground picture and enlarges it to the height of the screen, beyond the story area.
  ground->y = (stage.HEIGHT - area.fixHeight / stage.scaleY) / 2;
  ground->reach = StageLocator::area().fixHeight / area.fixHeight;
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
  options_.answered(event.data.text());
}

void StoryPanel::continuePlay() {
  if (state_ == PLAYING) scope().after(0, on<&FenStage::continuePlay>(FenLore::getIns()->stage.get()));
}

void StoryPanel::skip() { FenLore::getIns()->stage->skip(); }

void StoryPanel::unseen() {
  options_.history = false;
  scope().after(0, on<&StoryPanel::completed>(this));
}

void StoryPanel::completed() {
  leaveStage();
  if (options_.blackShow && blackMask_->visible && !Blacker::getIns()->showing)
    Blacker::getIns()->show(on<&StoryPanel::finish>(this));
  else
    finish();
}

void StoryPanel::finish() {
  auto done = std::exchange(onComplete_, {});
  if (options_.blackShow) endOut();
  SoundCenter::getIns()->bgmContinue();
  if (options_.history && Master) Master->history->passStory.insert(curScript_);
  done();
}

void StoryPanel::endOut() {
  auto self = refTo(this);
  auto opener = openPanel();
  showOutAndRemove();
  if (opener && opener->showing()) opener->showOut();
  if (options_.blackShow && Blacker::getIns()->showing) Blacker::getIns()->hide();
  Caller::delayCall(on<&WaitingStories::next>(WaitingStories::getIns().get()), 1);
}

bool StoryPanel::telling() {
  if (!Singleton::hasIns<StoryPanel>()) return false;
  auto panel = getIns();  // a story that is still FADING_IN is cancelled if another panel removes the black cover
  return panel->state_ == FADING_IN ? Blacker::getIns()->showing : panel->state_ != NEW;
}

void StoryPanel::leaveStage() {
  if (state_ != PLAYING) return;
  state_ = OVER;
  btn_skip_->onClick(on<&StoryPanel::skip>(), true);  // the tap that has ended the story may also reach the button
  auto stage = FenLore::getIns()->stage;
  scope().end();
  stage->stop();
  stage->removeEventListener(Event::COMPLETE, on<&StoryPanel::completed>(this));
  stage->removeEventListener(VuEvent::FEN_EVENT, on<&StoryPanel::storyEvent>(this));
  ActivityDriver::getIns()->remove(on<&FenStage::soundResume>(stage.get()), on<&FenStage::soundPause>(stage.get()));
}

void StoryPanel::dispose() {
  leaveStage();
  // Removes the story's stage and the bars at the screen's edges first. Other code still uses them, and dispose() would
  // dispose of all children.
  removeChildren();
  TRELPopPanel::dispose();
}
