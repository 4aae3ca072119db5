#pragma once
// A monster on screen: its body over a shadow, emotion bubbles and effect movies. Its x and y are the point where its
// feet stand, and only its owner changes them. Walking and attacking animate the `container` inside the view. Fighters
// and farm monsters derive from this class.
//   view->vo = monster;  view->buildView();
//   view->leg = MoveType::getMove(id);  view->leg->init(view->container, view->oscale);  view->leg->startWithAction();
#include "framework/display/vu_sprite.h"
#include "monsters/movie.h"

class BaseMove;
class BitMovieClip;
class BitSprite;
class MonMov;
class MonsterVo;
class NetBitImg;
class Sequence;

class MonView : public VuSprite {
 public:
  static constexpr int FACE_TIME = 2000;  // how long a face is shown by default, ms

  MonView();
  ~MonView() override;

  Ref<MonsterVo> vo;
  Ref<MonMov> monMov;
  Ref<VuSprite> container = make<VuSprite>();  // holds the body; its y is negative while the monster is in the air
  Ref<BitSprite> shadow;
  Ref<BaseMove> leg;  // how the monster moves; the owner chooses, starts and pauses it
  double shadowScale = 1, oscale = 1, faceScale = 0.9;
  double hitSpace;       // two monsters collide below this distance
  int cacheHeight = -1;  // height of the container when the body was built; -1 before that
  int curMode = 0, curface = 0;
  bool imgComplete = false;

  // Creates the body, replacing the previous one. Calls onBuildMovComplete() before it returns.
  virtual void buildView();
  virtual void buildMov(MonMov& body);  // adds the poses to the new body
  virtual void onBuildMovComplete() { updateSize(); }
  virtual void updateSize();

  virtual void showFace(int facetype, int time = FACE_TIME);  // facetype: a Face. Does nothing before the body is built
  virtual void showFaceComplete() { killFace(); }
  virtual void killFace();

  // Plays a movie on the monster. Throws if the art class is missing.
  Ref<BitMovieClip> addMovByClass(const std::string& mov, const Movie& look = {});
  Point placeOf(Movie::Place place) const;  // returns a point relative to the monster's feet

  virtual int curFaceto() const;  // 1: the monster faces left; -1: right
  virtual bool flying() const { return container->y < -40; }
  virtual bool hittestG(const MonView& obj) const;

  double containerX() const { return x + container->x; }
  double containerY() const { return y + container->y; }
  double centerX() const { return x; }
  double centerXSelf() const { return 0; }
  double centerY() const { return y + centerYSelf(); }
  // cacheHeight already includes the scale, so the scale is applied twice here. The positions of bullets and movies are
  // tuned to this value, so don't correct it.
  double centerYSelf() const { return container->y - cacheHeight * oscale / 2; }

  // BaseMove calls these two functions to adapt to the place where the monster lives.
  virtual bool onFarm() const { return false; }
  virtual void shakeGround(double /*y*/, double /*damping*/) {}

  void dispose() override;  // also disposes `leg`

 protected:
  void created() override;

 private:
  Ref<NetBitImg> face_;
  Ref<Sequence> faceLife_;
};
