#include "monsters/farm/stack_ground_mon.h"

#include "framework/display/locator.h"
#include "framework/frames/director.h"
#include "framework/frames/ff.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/stack_view.h"
#include "runtime/display/clip.h"
#include "runtime/display/stage.h"
#include "runtime/time/tween.h"
#include "ui/popups/pop_center.h"
#include "ui/sound/sound_center.h"

static constexpr double HESITATION = 0.5, BIRTH_TIME = 2.5;

void StackGroundMon::buildMov(MonMov& body) {
  if (!imgComplete && vo->recModeChange && vo->mode == MonsterVo::GROWN) {
    curMode = vo->preMode;
    toNest();
  }
  visible = curMode > MonsterVo::EGG;
  GroundMon::buildMov(body);
}

void StackGroundMon::rebuildView(bool show) {
  auto top = PopCenter::getIns()->topPanel();
  selecting = vo->mode == MonsterVo::GROWN && vo->preMode != MonsterVo::GROWN;  // it stands still for its birth
  if (selecting && (!inStage() || (top && !top->contains(this)))) return toNest();
  if (selecting && !activity) return;
  GroundMon::rebuildView(show);
  if (!selecting) return;
  showBirth(*vo, groundArea, {x, y});
  tween(refTo(this), BIRTH_TIME, {}, {.onComplete = on(this, [this] { selecting = false; })});
}

void StackGroundMon::step() {
  if (activity && curMode != vo->mode) rebuildView(true);
  GroundMon::step();
}

void StackGroundMon::modeChangeHandler(const Ref<MonsterVo>& grown) {
  if (grown == vo && vo->preMode == MonsterVo::EGG) {
    GameSound::playMonVoice(vo->type, "born", false, true);
    toNest();
  }
  if (grown == vo && vo->mode == MonsterVo::GROWN && inStage()) {  // a level that this may bring its keeper shows first
    stop();
    tween(refTo(this), HESITATION, {}, {.onComplete = on<&GroundMon::resume>(this)});
  }
  GroundMon::modeChangeHandler(grown);
}

void StackGroundMon::toNest() {
  if (auto slot = groundArea.getStackByMid(vo->id)) moveTo(slot->x, slot->y + 1);  // before it, not behind
  Locator::setInRect(refTo(this), groundArea.area);
}

void StackGroundMon::showBirth(MonsterVo& mon, const Node& layer, Point feet, double scale) {
  constexpr double STAR = 62, BUTTONS = 90, BUTTONS_DOWN = 780;  // px: one wide, and what the screen's sides hold
  constexpr int FANFARE_FROM = 4, CHANNEL = 52;                  // ten births at once are one feast
  mon.preMode = mon.mode;
  if (mon.star() >= FANFARE_FROM) SoundCenter::getIns()->play(GameSound::soundName("birth"), 1, 0, CHANNEL);
  int depth = layer.parent()->childIndex(&layer) + 1;
  for (auto art : {"ui.Birth", "ui.BirthSky"}) {
    auto light = FF::getMC(art);
    if (!light) continue;
    light->gotoAndStop(mon.star());
    light->matrix({scale, 0, 0, scale, feet.x, feet.y});
    light->tappable(false);
    layer.parent()->addChildAt(light, depth--);
    auto end = on(light.get(), [ended = light.get()] { Director::removeMovie(refTo(ended)); });
    light->addEventListener(Event::REMOVED_FROM_STAGE, end);  // or it would shine on over the next card
    tween(light, 2 * BIRTH_TIME, {}, {.onComplete = end});    // it has faded by then, also at 30 frames a second
    Rect seen = Stage::getIns()->seen();
    Point at = light->toStage({});
    auto stars = light->childByName("mc_stars");
    if (!stars || !seen.contains(at)) continue;
    seen = seen.grown(-STAR * light->currentFrame() / 2 - (at.y < seen.y + BUTTONS_DOWN ? BUTTONS : 0));
    stars->x = light->toLocal({std::clamp(at.x, seen.x, seen.right()), 0}).x;
  }
}
