#pragma once
// A monster's body: one still picture a pose, of which one shows, and what the monster wears, moved to its place in
// each pose. It is drawn facing left with its feet on 0,0; a scaleX of -1 turns it to the right.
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
  std::string tag;  // stage and picture tag, such as "2m": the pose's key in the tables
};

// One worn piece.
class EquipView : public VuSprite {
 public:
  explicit EquipView(int typeId) : typeId(typeId) {}
  const int typeId;
  const Value& tablePosition() const;
  void buildView();
};

class MonMov : public VuSprite {
 public:
  // Cards and icons show the pictures as they are. The scales of fighters and farms, and where bullets leave a body,
  // are meant for figures that are larger by this.
  static constexpr double FIGURE_SCALE = 1.64;

  int status = -1;  // MonMovStatus
  bool builded = false;
  int walkDelay = 500;  // ms

  // A pose that the tables don't have is left out, and shows as NORMAL.
  void addFrameByMon(const std::string& name, int type, int mode, const std::string& tag = "");
  void addFrame(const std::string& name, const std::string& imgsrc, int floatX, int floatY, const std::string& tag);
  void addEquips(const std::vector<int>& equipTypes, const Value& ornamentPosition, bool autoLoad = false);
  void updateEquips(const std::vector<int>& equipTypes);
  // Reads the pictures of what was added, at once: the rules of a fight go by the size of a body.
  void buildFrame();
  bool buildOver() const { return builded; }

  void statusNormal();
  void statusBeforeAtk();
  void statusAttack(int resetTime = 0, bool skillFrameFirst = false);  // NORMAL again after so many ms
  void statusWalk(int delay = 350);                                    // WALK and NORMAL in turn
  void gotoFrame(const std::string& name);
  const Ref<MonMovFrame>& currentFrame() const { return current_; }
  const std::vector<Ref<EquipView>>& ornaments() const { return ornaments_; }

  void pause();  // holds the switch that is waiting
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
