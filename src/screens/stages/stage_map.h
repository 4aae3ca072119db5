#pragma once
// The map of a town's wild or of one of its areas, which the player can drag. It shows the drawing "ui.WildStage" +
// key, or the picture that area_info names. The children "stage_ID" and "area_ID" of the drawing become icons. The
// tables add others. A tap on an icon sends one of the events declared below, with the icon's record as data.
#include "framework/display/vu_sprite.h"

class DragGlide;
class MapIcon;
struct BossIconUI;
struct StageIconUI;

class StageMap : public VuSprite {
 public:
  static constexpr const char *STAGE_CLICK = "stageClick", *AREA_CLICK = "areaClick", *BOSS_CLICK = "bossClick",
                              *POSITION_CLICK = "posClick";

  explicit StageMap(int city, const std::string& area = {});
  const int city;
  const std::string area;  // the key of the map; for a town's whole map, the town's id

  void update();
  void updateBoss();
  Ref<StageIconUI> getStageIcon(const std::string& stageId) const;  // null if it isn't on this map
  // Scrolls to the place where a quest waits, or else to the newest open stage, if the menu's bars or the signboard
  // hide it. `top` is the lower edge of the signboard.
  void scrollToNextPlace(double top);
  void draglock(bool locked);  // for the tutorial: the map can't be dragged

 private:
  void created() override;
  Ref<Container> buildGround(const Value& row) const;
  void bindIcons();
  void add(const Ref<MapIcon>& icon, const char* event, const Value& record);
  void tapped(const char* event, const Value& record);
  Ref<Container> ground_;
  Ref<DragGlide> glide_;
  std::vector<Ref<MapIcon>> icons_;
  std::vector<Ref<StageIconUI>> stageicons_;
  std::vector<Ref<BossIconUI>> bossicons_;
};
