#pragma once
// A monster's body: one still picture per pose, of which one is visible, and the equipment that the monster wears,
// moved to its place in each pose. The body is drawn facing left with its feet at 0,0. A scaleX of -1 turns it to the
// right.
#include <map>

#include "framework/frames/net_bit_img.h"

class Motion;

struct MonMovFramesType {
  static constexpr const char *NORMAL = "1", *ATTACK = "2", *WALK = "3", *BEFOREATK = "4", *SKILL = "5";
};

struct MonMovStatus {
  static constexpr int NORMAL = 1, ATTACK = 2, MOVE = 3, BEFOREATK = 4, SKILL = 5;
};

// The picture of one pose.
class MonMovFrame : public NetBitImg {
 public:
  std::string frameSrc;
  std::string tag;  // the pose's key in the tables: the monster's stage and the picture's tag, such as "2m"
};

// One piece of equipment on a body.
class EquipView : public VuSprite {
 public:
  explicit EquipView(int typeId) : typeId(typeId) {}
  const int typeId;
  const Value& tablePosition() const;
  void buildView();
};

class MonMov : public VuSprite {
 public:
  // Cards and icons show the pictures in their packed size. On farms and in battles the body is enlarged by this
  // factor: the scales of fighters and farm monsters, and the points where bullets start, are tuned to the enlarged
  // size.
  static constexpr double FIGURE_SCALE = 1.64;

  int status = -1;  // a value of MonMovStatus
  bool builded = false;
  int walkDelay = 500;  // ms

  // A pose that is missing in the tables is skipped; the monster then shows its NORMAL pose instead.
  void addFrameByMon(const std::string& name, int type, int mode, const std::string& tag = "");
  void addFrame(const std::string& name, const std::string& imgsrc, int floatX, int floatY, const std::string& tag);
  void addEquips(const std::vector<int>& equipTypes, const Value& ornamentPosition, bool autoLoad = false);
  void updateEquips(const std::vector<int>& equipTypes);
  // Loads the pictures of all poses and equipment before it returns, because battles need the size of the body.
  void buildFrame();
  bool buildOver() const { return builded; }

  void statusNormal();
  void statusBeforeAtk();
  void statusAttack(int resetTime = 0, bool skillFrameFirst = false);  // returns to NORMAL after resetTime ms
  void statusWalk(int delay = 350);                                    // alternates WALK and NORMAL every delay ms
  void gotoFrame(const std::string& name);
  const Ref<MonMovFrame>& currentFrame() const { return current_; }
  const std::vector<Ref<EquipView>>& ornaments() const { return ornaments_; }

  void pause();  // also delays a pending change of pose
  void resume();
  void dispose() override;

 protected:
  void created() override;

 private:
  void enter(int newStatus, const char* frame);
  void ornamentGotoFrame();

  Ref<Motion> switch_;
  Ref<VuSprite> figure_ = make<VuSprite>(), holder_ = make<VuSprite>();
  std::map<std::string, Ref<MonMovFrame>> frames_;
  Ref<MonMovFrame> current_;
  std::vector<Ref<EquipView>> ornaments_;
  Value ornamentFix_;
};
