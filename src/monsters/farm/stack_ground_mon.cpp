#include "monsters/farm/stack_ground_mon.h"

#include "framework/display/locator.h"
#include "game/model/game_sound.h"
#include "game/model/monster_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/stack_view.h"

void StackGroundMon::buildView() {
  GroundMon::buildView();
  visible = vo->mode > MonsterVo::EGG;
  if (vo->recModeChange) toNest();  // which shows its birth at the next look
}

void StackGroundMon::rebuildView(bool show) {
  visible = vo->mode > MonsterVo::EGG;
  GroundMon::rebuildView(show);
}

void StackGroundMon::modeChangeHandler(const Ref<MonsterVo>& grown) {
  if (grown == vo && vo->preMode == MonsterVo::EGG) {
    GameSound::playMonVoice(vo->type, "born", false, true);
    toNest();
  }
  GroundMon::modeChangeHandler(grown);
}

void StackGroundMon::toNest() {
  if (auto slot = groundArea.getStackByMid(vo->id)) moveTo(slot->x, slot->y + 1);  // before it, not behind
  Locator::setInRect(refTo(this), groundArea.area);
}
