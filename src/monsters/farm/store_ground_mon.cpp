#include "monsters/farm/store_ground_mon.h"

#include <algorithm>

#include "framework/drivers/caller.h"
#include "game/model/face.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "monsters/farm/ground_area.h"
#include "monsters/mon_mov.h"
#include "runtime/core/random_source.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_bit_text_field.h"

namespace {
constexpr double PALE = 0.3, PALING = (1 - PALE) / 12;  // the lowest alpha, and its change per frame
constexpr int SETTLED = 70;  // ms after a broadcast until the monster's record contains all announced changes
}  // namespace

FIELDS_OF(GroundMonInfoUI, UIComponent, text_level, text_name, bar_exp, mc_shooter, mc_inteam, mc_entangle)

void GroundMonInfoUI::onSkinComplete() {
  tappable(false);
  text_name->scaleMode = true;
}

void GroundMonInfoUI::show(const MonsterVo& mon) {
  text_level->text(std::to_string(mon.level));
  text_name->text(mon.name());
  bar_exp->setValue(mon.showExp(), mon.showExpNext(), 0, false);
  mc_shooter->gotoAndStop(mon.isShooter() ? 1 : 2);
  mc_inteam->visible = mon.inteam();
  mc_entangle->visible = mon.entangle;
}

StoreGroundMon::StoreGroundMon(Ref<MonsterVo> monster, GroundArea& area) : GroundMon(std::move(monster), area) {
  oscale = 0.8;
}

void StoreGroundMon::created() {
  GroundMon::created();
  for (auto change : {QELEvent::MONSTER_NUM_CHANGE, QELEvent::MONSTER_INFO_CHANGE})
    subscriptions_.add(change, on<&StoreGroundMon::changeHandler>(this));
  for (auto change : {QELEvent::MONSTER_ADD_FIGHTSTACK, QELEvent::MONSTER_REMOVE_TEAM})
    subscriptions_.add(change, on<&StoreGroundMon::teamChanged>(this));
  subscriptions_.add(QELEvent::MONSTER_SKIN_CHANGE, on<&StoreGroundMon::monsterSkinChangeHandler>(this));
}

void StoreGroundMon::onBuildMovComplete() {
  GroundMon::onBuildMovComplete();
  addChild(ui);
  updateUI();
}

void StoreGroundMon::updateInfo() {
  ui->visible = showInfo;
  updateUI();  // needed here, because no event announces the experience from a battle
  updateUIPosition();
}

void StoreGroundMon::step() {
  if (faceJump_.jump() && vo->canGift() && uniform() < 0.4) showFace(Face::GIFT);
  GroundMon::step();
  updateUIPosition();
  // While the menu is open over a monster, all others are pale.
  bool pale = !selecting && std::ranges::any_of(groundArea.monsters, &GroundMon::selecting);
  alpha = std::clamp(pale ? PALE : 1, alpha - PALING, alpha + PALING);
}

// The ranch may be paused by another panel before the menu closes, so a pale monster becomes opaque here.
void StoreGroundMon::pause() {
  GroundMon::pause();
  tween(refTo(this), 0.2, {To::alpha(1)});
}

// Keeps the plate at the same size wherever the monster stands, so that it stays readable at the back.
void StoreGroundMon::updateUIPosition() {
  ui->y = container->y - cacheHeight - 20;
  if (scaleX > 0) ui->setScale(0.9 / scaleX);
}

void StoreGroundMon::changeHandler(const Ref<MonsterVo>& mon) { teamChanged(mon->id); }

void StoreGroundMon::teamChanged(int64_t id) {
  if (id == vo->id) Caller::delayCall(on<&StoreGroundMon::updateUI>(this), SETTLED);
}

void StoreGroundMon::monsterSkinChangeHandler(const Ref<MonsterVo>& mon) {
  if (mon->id == vo->id) rebuildView(false);
}

void StoreGroundMon::dispose() {
  Caller::stopCall(on<&StoreGroundMon::updateUI>(this));
  GroundMon::dispose();
}
