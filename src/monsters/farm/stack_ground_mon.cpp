#include "monsters/farm/stack_ground_mon.h"

#include "framework/display/locator.h"
#include "framework/frames/director.h"
#include "framework/frames/ff.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/stack_view.h"
#include "monsters/mon_mov.h"
#include "runtime/display/clip.h"
#include "runtime/display/stage.h"
#include "runtime/system/application.h"
#include "runtime/time/tween.h"
#include "ui/popups/pop_center.h"
#include "ui/sound/sound_center.h"

static bool looksAt(const Container* place, Point feet) {
  auto top = PopCenter::getIns()->topPanel();
  return place && place->stage() && (!top || top->contains(place)) &&
         Stage::getIns()->safeArea.contains(place->toStage(feet));  // the window is black outside of `safeArea`
}

void StackGroundMon::buildView() {
  auto now = std::exchange(vo, vo->lastSeen());
  GroundMon::buildView();
  vo = now;
  visible = curMode > MonsterVo::EGG;
}

void StackGroundMon::step() {
  constexpr double FIRST_STEPS = 60;  // px; closer to its nest, the nest's balloons would hide the monster's face
  auto slot = groundArea.getStackByMid(vo->id);
  if (slot && curMode == MonsterVo::EGG && vo->mode != MonsterVo::EGG) {
    moveTo(slot->x, slot->y + 1);  // one pixel lower, so that the monster is drawn in front of its slot
    Locator::setInRect(refTo(this), groundArea.area);
  }
  if (vo->unseen && activity && !light_.lock()) light_ = showBirth(vo, monMov, groundArea, {x, y});
  selecting = light_.lock() != nullptr;  // the monster stands still while the light of its birth plays
  if (curMode != vo->mode - vo->unseen) {
    visible = vo->mode > MonsterVo::EGG;
    rebuildView(selecting);
    if (slot) slot->update();
    GameSound::playMonVoice(vo->type, vo->mode == MonsterVo::GROWN ? "growUp" : "born", false, true);
  }
  // Moves the monster back if others have pushed it out of the area. The player would never see its birth there.
  if (vo->unseen && !selecting) Locator::setInRect(refTo(this), groundArea.area);
  bool stillThere = slot && visible && x == slot->x && y == slot->y + 1;
  if (stillThere && activity && !selecting && !target) walkTo({x, y + FIRST_STEPS});
  GroundMon::step();
}

void StackGroundMon::stop() {
  if (carried_ || leaving_) Director::removeMovie(light_.lock());  // the light of its birth leaves with the monster
  GroundMon::stop();
}

Ref<Clip> StackGroundMon::showBirth(const Ref<MonsterVo>& mon, const Ref<Node>& body, const Node& layer, Point feet,
                                    double scale, const Callback<>& seen) {
  constexpr int BURST = 44, END = 150;  // counted in frames, because the clock jumps while a phone sleeps
  // In px: the width of a star, the width of the buttons at the screen's sides, and how far down the buttons reach.
  constexpr double STAR = 62, BUTTONS = 90, BUTTONS_DOWN = 780;
  // Frames of the drawings: one for each number of stars, and one for hatching.
  constexpr int MOST_STARS = 5, HATCHING = 6;
  // Monsters with this many stars or more get a fanfare. All fanfares share one sound channel, so that only one plays
  // at a time.
  constexpr int FANFARE_FROM = 4, CHANNEL = 52;
  if (!looksAt(layer.parent(), feet)) return nullptr;
  bool grown = mon->mode == MonsterVo::GROWN;
  auto light = FF::getMC("ui.Birth"), sky = FF::getMC("ui.BirthSky");
  if (!light || !sky) return mon->unseen = 0, seen(), nullptr;  // an art package is broken: skip the animation
  int depth = layer.parent()->childIndex(&layer) + 1;
  for (auto& art : {light, sky}) {
    art->gotoAndStop(grown ? std::min(mon->star(), MOST_STARS) : HATCHING);
    art->matrix({scale, 0, 0, scale, feet.x, feet.y});
    art->tappable(false);
    layer.parent()->addChildAt(art, depth--);
  }
  if (auto shells = light->childByName("mc_shells")) shells->visible = mon->lastSeen()->mode == MonsterVo::EGG;
  auto whitening = tween(body, 0.7, {To::exposure(2)});
  Ref<VuSound> fanfare;
  if (grown && mon->star() >= FANFARE_FROM)
    fanfare = SoundCenter::getIns()->play(GameSound::soundName("birth"), 1, 0, CHANNEL);

  auto self = light.get();
  auto frame = std::make_shared<int>(0);
  auto gone = on(self, [=] {
    for (auto& art : {sky, refTo(self)}) Director::removeMovie(art);
    if (*frame >= BURST) return;
    whitening->kill();  // otherwise this tween could still begin, and turn the body white again
    tween(body, 0, {To::noColour()});
    if (fanfare) fanfare->stop();
  });
  auto shine = on(self, [=, mode = mon->mode] {
    bool unwatched = *frame < BURST && !looksAt(self->parent(), {self->x, self->y});
    if (unwatched || mon->mode != mode || *frame == END) return Director::removeMovie(refTo(self));
    if (++*frame != BURST) return;
    if (auto stars = self->childByName("mc_stars")) {
      Rect in = Stage::getIns()->safeArea;
      Point at = self->toStage({});
      in = in.grown(-STAR * self->currentFrame() / 2 - (at.y < in.y + BUTTONS_DOWN ? BUTTONS : 0));
      stars->x = self->toLocal({std::clamp(at.x, in.x, in.right()), 0}).x;
    }
    mon->unseen = 0;
    seen();
  });
  light->addEventListener(Event::ENTER_FRAME, shine);
  light->addEventListener(Event::REMOVED_FROM_STAGE, gone);
  Application::getIns()->addEventListener(Event::DEACTIVATE, on(self, [self] { Director::removeMovie(refTo(self)); }));
  return light;
}
