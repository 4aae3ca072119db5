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
#include "runtime/system/application.h"
#include "ui/popups/pop_center.h"
#include "ui/sound/sound_center.h"

static bool looksAt(const Node& place) {
  auto top = PopCenter::getIns()->topPanel();
  return place.stage() && (!top || top->contains(&place));
}

void StackGroundMon::buildView() {
  auto now = std::exchange(vo, vo->lastSeen());
  GroundMon::buildView();
  vo = now;
  visible = curMode > MonsterVo::EGG;
}

void StackGroundMon::step() {
  constexpr double FIRST_STEPS = 60;  // px, or the balloons of its nest would hang before its face
  auto slot = groundArea.getStackByMid(vo->id);
  if (slot && curMode == MonsterVo::EGG && vo->mode != MonsterVo::EGG) {
    moveTo(slot->x, slot->y + 1);  // before it, not behind
    Locator::setInRect(refTo(this), groundArea.area);
  }
  if (vo->unseen && !activity) Director::removeMovie(light_.lock());  // it is carried elsewhere
  if (vo->unseen && activity && !light_.lock()) light_ = showBirth(vo, groundArea, {x, y});
  selecting = light_.lock() != nullptr;  // it stands still in it
  if (curMode != vo->mode - vo->unseen) {
    rebuildView();
    if (slot) slot->update();
    GameSound::playMonVoice(vo->type, vo->mode == MonsterVo::GROWN ? "growUp" : "born", false, true);
  }
  bool stillThere = slot && visible && x == slot->x && y == slot->y + 1;
  if (stillThere && activity && !selecting && !target) walkTo({x, y + FIRST_STEPS});
  GroundMon::step();
}

Ref<Clip> StackGroundMon::showBirth(const Ref<MonsterVo>& mon, const Node& layer, Point feet, double scale,
                                    const Callback<>& seen) {
  constexpr double STAR = 62, BUTTONS = 90, BUTTONS_DOWN = 780;  // px: one wide, and what the screen's sides hold
  constexpr int MOST_STARS = 5, HATCHING = 6;                    // frames of the drawings
  constexpr int FANFARE_FROM = 4, CHANNEL = 52;                  // ten births at once are one feast
  if (!looksAt(layer)) return nullptr;
  bool grown = mon->mode == MonsterVo::GROWN;
  auto light = FF::getMC("ui.Birth"), sky = FF::getMC("ui.BirthSky");
  if (!light || !sky) return mon->unseen = 0, seen(), nullptr;  // a package is broken: it is seen without them
  int depth = layer.parent()->childIndex(&layer) + 1;
  for (auto& art : {light, sky}) {
    art->gotoAndStop(grown ? std::min(mon->star(), MOST_STARS) : HATCHING);
    art->matrix({scale, 0, 0, scale, feet.x, feet.y});
    art->tappable(false);
    layer.parent()->addChildAt(art, depth--);
  }
  if (auto shells = light->childByName("mc_shells")) shells->visible = mon->lastSeen()->mode == MonsterVo::EGG;
  Ref<VuSound> fanfare;
  if (grown && mon->star() >= FANFARE_FROM)
    fanfare = SoundCenter::getIns()->play(GameSound::soundName("birth"), 1, 0, CHANNEL);

  auto self = light.get();
  auto out = on(self, [self] { Director::removeMovie(refTo(self)); });
  auto untimely = [self, mon, mode = mon->mode] { return mon->mode != mode || (mon->unseen && !looksAt(*self)); };
  auto look = on(self, [self, untimely] {
    if (untimely()) Director::removeMovie(refTo(self));
  });
  auto burst = on(self, [mon, seen, untimely] {
    if (mon->unseen && !untimely()) mon->unseen = 0, seen();
  });
  auto gone = on(self, [self, sky, mon, fanfare] {
    if (fanfare && mon->unseen) fanfare->stop();
    for (auto& art : {sky, refTo(self)}) Director::removeMovie(art);
  });
  light->addEventListener("burst", burst, true);          // told by the drawing, as is its end: clocks jump
  light->addEventListener(Event::COMPLETE, burst, true);  // of a drawing that tells nothing else
  light->addEventListener(Event::COMPLETE, out, true);
  light->addEventListener(Event::ENTER_FRAME, look);
  light->addEventListener(Event::REMOVED_FROM_STAGE, gone);
  Application::getIns()->addEventListener(Event::DEACTIVATE, out);

  Rect in = Stage::getIns()->seen();
  Point at = light->toStage({});
  if (auto stars = light->childByName("mc_stars"); stars && in.contains(at)) {
    in = in.grown(-STAR * light->currentFrame() / 2 - (at.y < in.y + BUTTONS_DOWN ? BUTTONS : 0));
    stars->x = light->toLocal({std::clamp(at.x, in.x, in.right()), 0}).x;
  }
  return light;
}
