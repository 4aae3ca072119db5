#pragma once
// A monster on screen: its body over a shadow, emotion bubbles and effect movies. It stands on its x and y and never
// moves itself; its legs and its blows move only the `container` inside it. Fighters and farm monsters derive from it.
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
  static constexpr int FACE_TIME = 2000;  // ms

  MonView();
  ~MonView() override;

  Ref<MonsterVo> vo;
  Ref<MonMov> monMov;
  Ref<VuSprite> container = make<VuSprite>();  // holds the body; its y is the lift, negative in the air
  Ref<BitSprite> shadow;
  Ref<BaseMove> leg;  // chosen, started and paused by the owner
  double shadowScale = 1, oscale = 1, faceScale = 0.9;
  double hitSpace;       // the distance at which two bump
  int cacheHeight = -1;  // of the container when the body was built; -1 before
  int curMode = 0, curface = 0;
  bool imgComplete = false;

  // Makes the body anew; onBuildMovComplete comes inside this call.
  virtual void buildView();
  virtual void buildMov(MonMov& body);  // adds its poses
  virtual void onBuildMovComplete() { updateSize(); }
  virtual void updateSize();

  virtual void showFace(int facetype, int time = FACE_TIME);  // a Face; nothing before the body is built
  virtual void showFaceComplete() { killFace(); }
  virtual void killFace();

  Ref<BitMovieClip> addMovByClass(const std::string& mov, const Movie& look = {});  // throws when there is no such art
  Point placeOf(Movie::Place place) const;                                          // seen from the feet

  virtual int curFaceto() const;  // 1: it faces left; -1: right
  virtual bool flying() const { return container->y < -40; }
  virtual bool hittestG(const MonView& obj) const;

  double containerX() const { return x + container->x; }
  double containerY() const { return y + container->y; }
  double centerX() const { return x; }
  double centerXSelf() const { return 0; }
  double centerY() const { return y + centerYSelf(); }
  // The scale counts twice here, as cacheHeight has it already; bullets and movies are tuned to that.
  double centerYSelf() const { return container->y - cacheHeight * oscale / 2; }

  // What the legs ask of the place where it lives.
  virtual bool onFarm() const { return false; }
  virtual void shakeGround(double /*y*/, double /*damping*/) {}

  void dispose() override;  // its legs too

 protected:
  void created() override;

 private:
  Ref<NetBitImg> face_;
  Ref<Sequence> faceLife_;
};
