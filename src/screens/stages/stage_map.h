#pragma once
// The map of a city's wild or of one area, dragged with a finger. It is a drawing "ui.WildStage" + key, or the picture
// that area_info names, with an icon for each child "stage_ID" and "area_ID" and for what the tables place on it. A tap
// on an icon sends one of the four events, with the icon's record as data.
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
  const std::string area;  // the map's key: for a city's whole map its id

  void update();
  void updateBoss();
  Ref<StageIconUI> getStageIcon(const std::string& stageId) const;  // none when it isn't on this map
  // Brings where a quest waits, else the newest open stage, out from under the menu's bars and the signboard, which
  // reaches down to there.
  void showNews(double top);
  void draglock(bool locked);  // by the tutorial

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
