/*
 * Assembles a monster from a shadow, a container with the body, a face and effect movies.
 * buildView() needs vo; it replaces the body, loads it and then calls onBuildMovComplete(), which
 * by default measures the container. That measure sets cacheHeight, from which the middle of the
 * body is worked out for placing movies, and imgComplete, without which no face appears.
 */
#include "monsters/mon_view.h"

#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/director.h"
#include "framework/frames/ff.h"
#include "game/model/monster_vo.h"
#include "game/tables/table.h"
#include "monsters/mon_mov.h"
#include "monsters/movement/base_move.h"
#include "runtime/time/tween.h"

namespace {
constexpr double FACE_LOWEST = -100, FACE_RISE = 70, FACE_FADE = 0.2;
}

MonView::MonView() : hitSpace(Table::setting.hitSpace) {}
MonView::~MonView() = default;

void MonView::created() {
  VuSprite::created();
  addChild(container);
}

void MonView::buildView() {
  if (!vo) throw std::logic_error("MonView: set vo before buildView");
  if (monMov) monMov->dispose();
  // The shadow is made once and kept through later builds; only the body is replaced.
  if (!shadow) shadow = FF::getBS("img.Shadow");
  curMode = vo->mode;
  monMov = make<MonMov>();
  buildMov(*monMov);
  addChildAt(shadow, 0);
  container->addChild(monMov);
  monMov->buildFrame();
  onBuildMovComplete();
}

void MonView::buildMov(MonMov& body) {
  body.addFrameByMon(MonMovFramesType::NORMAL, vo->skinShowType(), curMode);
  body.addFrameByMon(MonMovFramesType::WALK, vo->skinShowType(), curMode, "m");
}

void MonView::updateSize() {
  if (!shadow) return;
  // Undoes the previous scale first, so that a repeated call does not build on it. A container 60
  // wide over a shadow 80 wide gives 0.75; a wider container leaves the shadow at 1.
  shadow->setScale(1);
  shadowScale = container->width() < shadow->width() ? container->width() / shadow->width() : 1;
  shadow->setScale(shadowScale);
  cacheHeight = int(container->height());
  imgComplete = true;
}

void MonView::showFace(int facetype, int time) {
  if (!imgComplete) return;
  killFace();
  curface = facetype;
  face_ = make<NetBitImg>("data/img/face/face" + std::to_string(facetype) + ".png");
  // Up is negative, so min() picks the higher point, at least 100 above the feet. A walker 60 high
  // gets -100; a flyer 80 high whose container is at -150 gets -230.
  face_->moveTo(container->width() / 5,
                std::min((vo->isFlying() ? container->y : 0) - container->height(), FACE_LOWEST));
  face_->setScale(0.2);
  addChild(face_);
  faceLife_ = make<Sequence>();
  // The face grows and rises, waits, then fades. With a time of 2000 ms that takes 0.2 + 2 + 0.2 =
  // 2.4 s.
  faceLife_->then(face_, FACE_FADE, {To::scaleX(faceScale), To::scaleY(faceScale), To::y(-FACE_RISE * faceScale).by()})
      .wait(time / 1000.0)
      .then(face_, FACE_FADE, {To::alpha(0)}, {.onComplete = on<&MonView::showFaceComplete>(this)})
      .start();
}

void MonView::killFace() {
  // The sequence is killed before the face is disposed, so that it does not go on animating it.
  if (auto life = std::exchange(faceLife_, nullptr)) life->kill();
  if (auto face = std::exchange(face_, nullptr)) face->dispose();
  curface = 0;
}

Point MonView::placeOf(Movie::Place place) const {
  double middle = centerYSelf();
  // Without a body there is nothing to measure, so any place becomes the feet at 0,0.
  switch (monMov ? place : Movie::FEET) {
    case Movie::CENTER:
      return {0, middle};
    case Movie::ABOVE:
      return {0, -monMov->height()};
    case Movie::RIGHT:
      return {monMov->width() / 2, middle};
    case Movie::LEFT:
      return {-monMov->width() / 2, middle};
    case Movie::BELOW:
      return {0, middle + monMov->height() / 2};
    default:
      return {};
  }
}

Ref<BitMovieClip> MonView::addMovByClass(const std::string& mov, const Movie& look) {
  auto clip = FF::getBMC(mov, look.fps);
  clip->scaleX = look.scale.x;
  clip->scaleY = look.scale.y;
  clip->rotation = look.rotation;
  Point place = placeOf(look.at);
  clip->moveTo(place.x + look.offset.x, place.y + look.offset.y);
  clip->tappable(false);
  // UNDER means directly over the shadow and so behind the body; the newest such movie lies
  // beneath the earlier ones.
  addChildAt(clip, look.layer == Movie::UNDER ? childIndex(shadow.get()) + 1 : childCount());
  Director::playOnce(clip, {}, look.loop);
  return clip;
}

// The sign of the body's scaleX is its facing. The size must stay at 1 or more, because the cast
// cuts 0.8 down to 0.
int MonView::curFaceto() const { return monMov ? int(monMov->scaleX) : 1; }

bool MonView::hittestG(const MonView& obj) const {
  // The zone is half as deep as it is wide: with a hitSpace of 60, the feet must be less than 60
  // apart in x and 30 in y. Monsters in the air meet only others in the air.
  return std::abs(obj.x - x) < hitSpace && std::abs(obj.y - y) < hitSpace / 2 && &obj != this &&
         obj.flying() == flying();
}

void MonView::dispose() {
  killFace();
  if (leg) leg->dispose();
  VuSprite::dispose();
}
