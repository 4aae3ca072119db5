#include "monsters/farm/stack_ground_mon.h"

#include "framework/display/locator.h"
#include "framework/vu_event.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/stack_view.h"
#include "ui/sound/sound_center.h"

void StackGroundMon::buildView() {
  oscale = isEnviroment ? 0.55 : 0.85;  // so that the nests stay in sight
  GroundMon::buildView();
  visible = vo->mode > MonsterVo::EGG;
}

void StackGroundMon::rebuildView(bool show) {
  visible = vo->mode > MonsterVo::EGG;
  GroundMon::rebuildView(show);
}

void StackGroundMon::modeChangeHandler(VuEvent& event) {
  auto ground = groundArea();
  if (event.data.as<MonsterVo>() == vo && vo->preMode == MonsterVo::EGG && ground) {
    GameSound::playMonVoice(vo->type, "born", false, true);
    if (inStage()) SoundCenter::getIns()->play(GameSound::soundName("hatch"));
    if (auto slot = ground->getStackByMid(vo->id)) moveTo(slot->x, slot->y + 1);  // before its nest, not behind
    Locator::setInRect(refTo(this), ground->area);
  }
  GroundMon::modeChangeHandler(event);
}
