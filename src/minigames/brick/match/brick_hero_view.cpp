/*
 * Moves the hero's plank along the bottom and counts the cooldown of the skill. Each caught()
 * lowers the counter by one, and startSkill() works only at zero and then sets the full count
 * again. All these changes go through cd(int), which keeps the counter and the display in step.
 */
#include "minigames/brick/match/brick_hero_view.h"

#include "framework/drivers/caller.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "minigames/brick/match/brick_ground.h"
#include "minigames/brick/match/brick_ground_ui.h"
#include "minigames/brick/match/brick_skills.h"

namespace {
// The hero's drawing. mc_area marks the plank.
struct HeroUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<Node> mc_area;
  FIELDS(UIComponent, mc_area)

  Rect getArea() const { return mc_area->outline(this); }
};
}  // namespace

BrickHeroView::BrickHeroView(BrickGround& ground, Ref<BrickHeroVo> hero)
    : BrickActor(ground, {}, {0, BrickGround::HEIGHT - 80}), vo(std::move(hero)), baseSpeed_(vo->all_spd()) {}

void BrickHeroView::created() {
  BrickActor::created();
  auto figure = make<HeroUI>("hero.Type" + std::to_string(vo->type));
  addChild(figure);
  // Only the area of the plank counts for collisions and for the limits in step(). It must be
  // known before x is centred.
  hitrect = rect = figure->getArea();
  x = (BrickGround::WIDTH - rect.width) / 2;
  updateRect();

  buffs = make<BrickBuffs>(ground);
  skill_ = BrickBaseSkill::getSkill(vo->skill(), *this);
  addChild(readyMark_ = FF::getBMC("hero.skillReady" + std::to_string(vo->type), 30));
  readyMark_->moveTo(rect.x + rect.width / 2, rect.y + rect.height / 2 - 10);
  // A match begins with the full cooldown. This must come after readyMark_ is created, because
  // cd() hides it.
  cd(skill_->cd);
  Caller::delayCall(on<&BrickHeroView::secondHandler>(this), 1000, 0);
}

void BrickHeroView::step(int direction) {
  // With a plank 140 px wide, x stays between 0 and 500.
  x = std::clamp(x + direction * speed(), 0.0, BrickGround::WIDTH - rect.width);
  updateRect();
}

void BrickHeroView::caught() { cd(std::max(cd_ - 1, 0)); }

bool BrickHeroView::startSkill() {
  if (cd_ > 0) return false;
  skill_->start();
  cd(skill_->cd);
  return true;
}

void BrickHeroView::cd(int catches) {
  cd_ = catches;
  ground.ui->updateCd(cd_);
  // At zero the mark isn't shown at once, but by the next call of secondHandler().
  if (cd_ == 0) return;
  readyMark_->visible = false;
  readyMark_->stop();
}

void BrickHeroView::secondHandler() {
  if (cd_ > 0) return;
  readyMark_->visible = true;
  readyMark_->rotation = Random::integer(0, 360);
  readyMark_->gotoAndPlay(1);
}
