// Setup, frame step, pause and end of the battlefield.
#include "battle/field/battle_ground.h"

#include "battle/field/cast_show.h"
#include "battle/field/floating_numbers.h"
#include "battle/field/ground_object.h"
#include "battle/script/base_battle_controller.h"
#include "battle/script/battle_area.h"
#include "battle/script/battle_trigger.h"
#include "battle/skills/base_skill.h"
#include "battle/unit/battle_mon.h"
#include "battle/unit/bullet_view.h"
#include "framework/device/key.h"
#include "framework/display/stage_driver.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/enter_frame_driver.h"
#include "framework/frames/bit_factory.h"
#include "framework/frames/ff.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/model/monster_vo.h"
#include "game/tables/table.h"
#include "monsters/attacks/base_attack.h"
#include "monsters/movement/base_move.h"
#include "runtime/core/random_source.h"
#include "ui/io/saver.h"

namespace {
constexpr int AREA_TICK = 125, CHEAT_KEY = 80;
}  // namespace

BattleGround::BattleGround() : BattleGround(drawSeed()) {}
BattleGround::BattleGround(uint64_t seed) : loop(make<InnerLoop>(seed)) {}
// Also ends the loop of a field that is dropped without dispose(). After dispose() this is a
// second call.
BattleGround::~BattleGround() { loop->end(); }

void BattleGround::created() {
  VuSprite::created();
  // Children are drawn in the order in which they are added: the background, then the layers from
  // bottom to top. Only the middle layer stays tappable, so what lies above the units doesn't
  // catch their taps.
  addChild(mc_bg);
  for (auto& layer : {containerBottom, container, containerTop}) addChild(layer);
  for (auto& layer : {containerBottom, containerTop}) layer->tappable(false);
  // Taps are off until battleStart() turns them on.
  tappable(false);
  numbers = make<FloatingNumbers>(containerTop, FloatingNumbers::JumpSize{});
  castShow_ = make<CastShow>(*this);
  if (GameMath::ModeTrace) {
    cheatKey_ = make<Key>(CHEAT_KEY);
    cheatKey_->addEventListener(KeyEvent::KEY_DOWN, on<&BattleGround::cheat>(this));
  }
}

void BattleGround::init(const Ref<BattleVo>& record) {
  InnerLoop::EnterLoop inside(loop);
  vo = record;
  quickSkill = Game::getIns()->setting->quickSkill;
  double apSpeed = vo->battleMode == BattleModeType::PVE ? Table::game_setting.pveApSpeedScale : 1;
  // The scale divides the waiting time, so a greater one gives points faster: with an apCD() of
  // 1000 and a scale of 2, the wait is 500. Outside PVE the scale is 1.
  apTime_ = Cooldowner(toInt(GameMath::apCD() / apSpeed));
  areaEffectTime_ = Cooldowner(AREA_TICK, true);
  battleTime = Cooldowner(toInt(vo->time * 1000.0));
  // The clock is started and held at once, so that the full time is left until battleStart()
  // resumes it.
  battleTime.activity();
  battleTime.pause();

  vo->fixMonTeamBeforeBuild();
  // All sides are in the list before the first unit is built, so a lookup through side() finds the
  // record's side instead of adding a new one.
  for (auto& team : vo->teams) sides_.push_back({team});
  for (auto& one : sides_) one.buildMonster(*this);
  buildGround();
  buildScript();
  auto saved = Saver::getAuto("autoSkill")["autoSkill"];
  setAutoSkill(saved.flag(true));
  prepareTimeMonster();
  loop->run();
}

void BattleGround::buildGround() {
  mc_bg->buildByType(vo->groundType);
  // Centres the page, not the whole picture: a stage height of 700 and a page height of 600 give a
  // y of 50. This needs the backdrop built first. On a rolling map, x is left as it is.
  y = (StageDriver::stageHeight() - page().height) / 2;
  if (!vo->rollmapMode()) x = (StageDriver::stageWidth() - page().width) / 2;

  for (auto& record : vo->battleFieldVo.mapObjects) addGroundObject(GroundObjectType::createGroundObjectByType(record));
  for (auto& record : vo->battleFieldVo.mapAreas)
    if (auto area = BattleAreaType::getByVo(record)) areas.push_back(area);
}

// A controller record for which the factory returns null is left out, just as buildGround() does
// with areas.
void BattleGround::buildScript() {
  for (auto& record : vo->controller)
    if (auto one = BattleControllerType::buildByObject(record, *this)) controllers.push_back(one);
  if (!vo->triggers.empty()) trigger = make<BattleTrigger>(*this);
}

void BattleGround::loadMovies() {
  // A reference to the member, so the assignment below replaces the whole queue. The order
  // matters, because loadNextMovie() stops caching once the memory limit is passed: the common
  // movies come first, then those of each unit in turn.
  auto& all = moviesToLoad_;
  all = {"mov.DeadBoom", "mov.skill1", CastShow::movie(quickSkill)};
  for (auto& unit : units_) {
    for (auto& name : unit->monVo->attack->movies()) all.push_back(name);
    for (auto skill : unit->skills()) {
      if (skill->lv > 1) all.push_back(CastShow::levelMovie(skill->lv));
      for (auto name : skill->movies()) all.push_back(name);
    }
  }
  EnterFrameDriver::getIns()->regist(on<&BattleGround::loadNextMovie>(this));
}

// Draws at most one movie, because all of them in the same frame would cause a visible stutter.
void BattleGround::loadNextMovie() {
  constexpr size_t MOST = 48 << 20;  // bytes; on a tablet, the movies of a large battle would take far more
  // Entries that need no drawing are passed over in the same frame, until one is drawn or the
  // queue is empty. The entry is removed in the loop's last part, so `name` stays valid throughout
  // the body, and `continue` removes it too.
  for (bool drawn = false; !drawn && !moviesToLoad_.empty(); moviesToLoad_.pop_front()) {
    auto& name = moviesToLoad_.front();
    // The limit is checked before a movie is loaded, so the last one may exceed it: at 47 MB, a
    // movie of 5 MB is still taken and makes 52. After that, the rest of the queue is dropped in
    // one go.
    if (movies_.contains(name) || sizeOfMovies_ > MOST) continue;
    // Must be asked before getFC(), to learn whether the movie still has to be made in this frame.
    drawn = !BitFactory::hasBitFrameCollector(name);
    auto movie = movies_[name] = FF::getFC(name);
    // Frames in a row that share a picture count once: A, A, B adds A and B. A null movie adds
    // nothing, but stays in the map and isn't requested again.
    for (int i = 0; movie && i < movie->length(); ++i)
      if (auto& picture = movie->get(i)->bitmapData; i == 0 || picture != movie->get(i - 1)->bitmapData)
        sizeOfMovies_ += picture->memory();
  }
  if (moviesToLoad_.empty()) EnterFrameDriver::getIns()->remove(on<&BattleGround::loadNextMovie>(this));
}

void BattleGround::battleStart(const Callback<>& onComplete) {
  InnerLoop::EnterLoop inside(loop);
  tappable(true);
  battleIsStart = true;
  onComplete_ = onComplete;
  for (auto mon : Mons(monsters)) {
    mon->startController();
    if (!mon->vo->isFlying()) continue;
    mon->status(BattleMon::WALKING);
    mon->leg->start();
  }
  battleTime.resume();
  // updatePaused() does nothing while the state is unchanged, so a pause from before the start
  // must be applied again to the units that were set going above.
  if (paused) setUnitsPaused(true);
  EnterFrameDriver::getIns()->regist(on<&BattleGround::step>(this));
  Caller::delayCall(on<&BattleGround::secondHandler>(this), 1000, 0);
  // The first call comes at once, so that the HUD doesn't wait a second for its time.
  secondHandler();
}

// If a cast or a story pauses the field during a step, the remaining units skip that step, so that no attack begins on
// a paused field.
void BattleGround::step() {
  if (paused) return;
  // Once the time is up, nothing moves any more, and each further step only checks for the end.
  if (battleTime.leftTime() <= 0) return checkGameOver();
  for (auto& one : controllers) one->step();
  if (areaEffectTime_.cooldown()) stepAreas();
  // Action points are looked at only on the steps that also sort, so a point may come slightly
  // after its cooldown has ended.
  if (sortJump_.jump()) {
    if (apTime_.cooldown()) addAp();
    sortContainer();
  }
  stepUnits();
  for (auto& bullet : bullets) bullet->step();
  // Bullets only mark themselves during their step. Erasing them inside the loop above would break
  // its iteration.
  std::erase_if(bullets, [](auto& bullet) { return bullet->remove; });
  // Until this line is reached, battlePauseHandler() refuses to pause after a cast. A step that
  // returns early leaves the flag set.
  someSkillUsedInTheStep = false;
}

void BattleGround::stepAreas() {
  areaEffectTime_.activity();
  // Works on copies of both lists, so that an effect may add or remove areas and units during the
  // loop.
  for (auto& area : std::vector(areas)) {
    if (!area->cd()) continue;
    area->activitycd();
    for (auto mon : Mons(monsters)) area->autoMon(*mon);
  }
  if (trigger) trigger->step();
}

void BattleGround::stepUnits() {
  for (auto mon : Mons(monsters)) {
    if (paused) return;
    if (!mon->dead()) mon->aiStep();
    // Asked a second time, because a unit may die during its own aiStep() and must not hit anyone
    // afterwards.
    if (mon->dead()) continue;
    for (auto other : monsters)
      if (mon->hittestG(*other)) mon->hitSomeOne(*other);
  }
}

// The cooldown restarts even if all teams are full, so points aren't saved up. A team at 3 of 5
// goes to 4, and one at 5 of 5 stays there.
void BattleGround::addAp() {
  apTime_.activity();
  for (auto& team : vo->teams)
    if (team->ap < team->apMax) ++team->ap;
  notifyHud(&BattleHud::updateApInfo);
}

void BattleGround::secondHandler() {
  prepareTimeMonster();
  if (trigger) trigger->checkTimeTrigger();
  notifyHud(&BattleHud::updateTime);
}

// Only records the wish. updatePaused() weighs it against the other reasons for holding the field,
// so resume() can't end a story's pause.
void BattleGround::pause() {
  pauseRequested_ = true;
  updatePaused();
}

void BattleGround::resume() {
  pauseRequested_ = false;
  updatePaused();
}

bool BattleGround::battlePauseHandler() {
  if (someSkillUsedInTheStep || !battleIsStart || paused) return false;
  pause();
  return true;
}

void BattleGround::updatePaused() {
  InnerLoop::EnterLoop inside(loop);
  // One reason is enough to hold the field, and it runs again only when the last one is gone. If
  // the player pauses during a story, the end of the story leaves the field paused.
  bool held = pauseRequested_ || stop || !stories_.empty() || curControlMon || castShow_->running();
  // Stores the new state and leaves if it is the old one, so units are told once for each change,
  // however many reasons come and go.
  if (std::exchange(paused, held) == held) return;
  loop->resting = held;
  setUnitsPaused(held);
  // Catches up at once on waiting units, time triggers and the HUD's time, instead of at the next
  // call of the timer.
  if (!held && battleIsStart) secondHandler();
}

void BattleGround::setUnitsPaused(bool on) {
  auto set = [on](auto& one) { on ? one.pause() : one.resume(); };
  for (auto mon : Mons(monsters)) set(*mon);
  for (auto& one : sides_)
    for (auto fallen : Mons(one.deadMons))
      // Includes dead units, because some skills continue after their caster's death.
      for (auto skill : fallen->skills()) set(*skill);
}

void BattleGround::storyStart(const std::string& script) {
  if (winner() != 0) return;  // the battle is decided, even if the result isn't announced yet
  stories_.push_back(script);
  // A story that arrives while another is playing only joins the queue, and storyEnd() starts it
  // later.
  if (stories_.size() == 1) playNextStory();
}

void BattleGround::playNextStory() {
  updatePaused();
  // A copy, because storyEnd() removes the entry from the list. Without a screen, storyEnd() runs during the call
  // below.
  auto script = stories_.front();
  showBattleStory(script, on<&BattleGround::storyEnd>(this));
}

void BattleGround::storyEnd() {
  // A story may end after the battle has stopped. Then no further story is played.
  if (stop) return;
  InnerLoop::EnterLoop inside(loop);
  stories_.pop_front();
  // The list isn't empty, so the field stays paused between two stories.
  if (!stories_.empty()) return playNextStory();
  checkGameOver();  // must come before updatePaused(), so that a battle that is over doesn't resume
  updatePaused();
}

void BattleGround::battleStop() {
  // Must be set before updatePaused(), which then holds the field for good. Clearing curControlMon
  // drops an open order without payment.
  stop = true;
  tappable(false);
  curControlMon = nullptr;
  Caller::stopCall(on<&BattleGround::processWave>(this));
  Caller::stopCall(on<&BattleGround::secondHandler>(this));
  updatePaused();
  for (auto mon : Mons(monsters)) mon->battleDispose();
  notifyHud(&BattleHud::battleStopped);
}

void BattleGround::cheat() {
  InnerLoop::EnterLoop inside(loop);
  for (auto mon : findMonsByTeam(BattleTeamVo::ENEMY))
    mon->beHurt(DamageType::CHEAT, nullptr, 200, {.isCrit = true, .pow = 6, .origin = Point{0, 600}});
}

void BattleGround::dispose() {
  // Cleared first, so that news sent while the field is taken down no longer reaches a HUD.
  hud = nullptr;
  // Set directly instead of through updatePaused(), so the units aren't told, and a late step()
  // returns at once.
  stop = paused = true;
  if (auto key = std::exchange(cheatKey_, nullptr)) key->dispose();
  castShow_->dispose();
  if (parent()) mc_bg->gc();  // hidden battles keep the pixels, because hundreds of them run in a row
  {
    // The layers are disposed inside the loop, and the block closes before loop->end(), so that
    // the loop isn't ended while it is entered.
    InnerLoop::EnterLoop inside(loop);
    for (auto& layer : {containerBottom, container, containerTop}) layer->dispose();
  }
  loop->end();
  VuSprite::dispose();
}
