#include "monsters/farm/stack_ground_mon.h"

#include "framework/display/locator.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/stack_view.h"
#include "monsters/growth_movie.h"
#include "monsters/mon_mov.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "ui/sound/sound_center.h"

void StackGroundMon::buildView() {
  oscale = isEnviroment ? 0.55 : 0.85;  // so that the nests stay in sight
  GroundMon::buildView();
  visible = vo->mode > MonsterVo::EGG;
}

void StackGroundMon::rebuildView(bool show) {
  visible = vo->mode > MonsterVo::EGG;
  GroundMon::rebuildView(show);
  if (!show) return;
  monMov->visible = false;  // the movie shows what it was
  auto movie = GrowthMovie::of(*vo);
  movie->scaleY = MonMov::FIGURE_SCALE * oscale;
  movie->scaleX = monMov->scaleX < 0 ? -movie->scaleY : movie->scaleY;
  movie->y = container->y;
  tween(movie, LANDING, {To::y(0)});
  if (vo->preMode == MonsterVo::EGG) {
    movie->addEventListener(GrowthMovie::CRACK,
                            on(this, [] { SoundCenter::getIns()->play(GameSound::soundName("egg_crack")); }));
    movie->addEventListener(GrowthMovie::OUT, on<&StackGroundMon::greet>(this));
  }
  addChildAt(movie, childIndex(container.get()));  // not inside, where its rays would count as the body's size
}

void StackGroundMon::greet() {
  GameSound::playMonVoice(vo->type, "born", false, true);
  SoundCenter::getIns()->play(GameSound::soundName("hatch"));
}

void StackGroundMon::endMorph() {
  constexpr double FIRST_STEPS = 60;
  GroundMon::endMorph();
  // Toward the player: the other way its nest would hide it at once.
  if (!groundArea.paused() && activity && vo->mode == MonsterVo::YOUNG)
    walkTo({x, std::min(y + FIRST_STEPS, groundArea.area.bottom())});
}

void StackGroundMon::modeChangeHandler(const Ref<MonsterVo>& grown) {
  if (grown == vo && vo->preMode == MonsterVo::EGG) {
    if (!inStage()) GameSound::playMonVoice(vo->type, "born", false, true);
    if (auto slot = groundArea.getStackByMid(vo->id)) moveTo(slot->x, slot->y + 1);  // before its nest, not behind
    Locator::setInRect(refTo(this), groundArea.area);
  }
  GroundMon::modeChangeHandler(grown);
}
