/*
 * Draws the cells of the expedition screen. The team and area cells take their model object as the
 * list's data and report a tap with sendSelect. The member card isn't a list item: its owner gives
 * it a monster with setMon and then has to call update, which draws the level, the requirement and
 * the experience for an area. update and autoCheck both measure the monster against needLevel.
 */
#include "screens/explore/explore_cells.h"

#include "framework/device/mobi_event.h"
#include "framework/frames/net_bit_img.h"
#include "game/centers/session/time_center.h"
#include "game/model/cp.h"
#include "game/model/explore_area_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/monster_vo.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/shared/countdown.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

FIELDS_OF(ExploreTeamListItem, VuListItem, text_time, mc_select, mc_light, mc_bar)
FIELDS_OF(AreaSliderListItem, VuSliderListItem, text_ti, text_time, container_img, container_select)
FIELDS_OF(ExploreMemberCard, UIComponent, text_level, text_minLevel, mc_empty, container_img)

void ExploreTeamListItem::onSkinComplete() {
  addEventListener(MobiEvent::CLICK(), on<&ExploreTeamListItem::sendSelect>(this));
}

void ExploreTeamListItem::onData(const Value& row) {
  auto team = row.as<ExploreTeamVo>();
  mc_bar->visible = !team->idle();
  mc_light->visible = team->finished();
  // The order matters: an idle team has no end time to show, and the countdown is only for a team
  // still on its way.
  text_time->text(team->idle() ? lang("待配置") : team->finished() ? lang("探索完毕") : countdownTo(team->endTime));
  if (team->idle()) return;
  // The cast avoids an integer division, and the max avoids a division by zero. With 600 of 2400
  // seconds left, this is 0.25 and the bar is filled to 0.75. Past the end time it turns negative,
  // and the clamp holds the bar at 1.
  double left = double(team->endTime - TimeCenter::timestamp()) / std::max(team->allTime(), 1);
  mc_bar->scaleX = std::clamp(1 - left, 0.0, 1.0);
}

void ExploreTeamListItem::selected(bool on) {
  VuListItem::selected(on);
  mc_select->visible = on;
}

void AreaSliderListItem::onSkinComplete() {
  container_img->setSize(258, 170);
  // The frame is 8 wider and 6 higher than the picture, so that it can show around the edge.
  container_select->setSize(266, 176);
  container_select->loadNetBitImg("data/img/common/explor_map_select.png", true, true, 0);
  addEventListener(MobiEvent::CLICK(), on<&AreaSliderListItem::sendSelect>(this));
}

void AreaSliderListItem::onData(const Value& row) {
  auto area = row.as<ExploreAreaVo>();
  text_ti->text(std::to_string(area->costTi()));
  // Turns seconds into hours with two decimals: 5400 gives 150 and then 1.5, and 1000 gives 28 and
  // then 0.28.
  double hours = std::round(area->costTime() / 36.0) / 100;
  text_time->htmlText(area->exploreing() ? CP::gold(lang("探索中")) : numberText(hours) + lang("小时"));
  container_img->loadNetBitImg(area->getIcon(), true, true, 0);
  container_img->alpha = area->exploreing() ? 0.5 : 1;
}

void AreaSliderListItem::selected(bool on) {
  VuListItem::selected(on);
  container_select->visible = on;
}

void ExploreMemberCard::onSkinComplete() {
  VuLightButton::btnTouchLight().setDisplay(refTo(this));
  // Remembers the line's place in the skin, because update moves the line while the card is empty.
  secondLine_ = text_minLevel->y;
}

void ExploreMemberCard::setMon(const Ref<MonsterVo>& mon) {
  monvo = mon;
  mc_empty->visible = !mon;
  // Comes before the test for null, so that an emptied place loses its old picture too.
  container_img->removeChildren();
  if (!mon) return;
  auto img = make<NetBitImg>(mon->getCurImg());
  img->moveTo(mon->getCurFix()["x"].num(), mon->getCurFix()["y"].num());
  container_img->addChild(img);
  // With from set, the tween starts at alpha 0 and ends at the present value, so the picture fades
  // in.
  tween(img, 0.5, {To::alpha(0)}, {.from = true});
}

void ExploreMemberCard::update(const ExploreAreaVo& area, const MonsterVo* leader) {
  // An empty card never fits, so it shows the required level. If 10 is needed, a monster of level
  // 12 shows its experience, and one of level 8 shows a red level and a pale picture.
  bool fits = monvo && monvo->level >= needLevel(area);
  auto level = monvo ? "Lv:" + std::to_string(monvo->level) : "";
  text_level->htmlText(fits ? level : Paster::font(level, "#ff3333"));
  text_minLevel->text(fits ? lang("可获经验:") + std::to_string(addExp(area, leader))
                           : lang("要求等级:") + std::to_string(needLevel(area)));
  // If no monster is chosen, text_minLevel is the only line of the card, so the line is centred.
  text_minLevel->y = monvo ? secondLine_ : (text_level->y + secondLine_) / 2;
  container_img->alpha = fits ? 1 : 0.5;
}

// The area has one required level per place, so position must be set before this is called.
int ExploreMemberCard::needLevel(const ExploreAreaVo& area) const { return area.level()[position].whole(); }

// Stricter than the look of the card: a monster that is already in a team is refused even if its
// level is high enough.
bool ExploreMemberCard::autoCheck(const ExploreAreaVo& area) const {
  return monvo && monvo->level >= needLevel(area) && !monvo->inExploreTeam;
}

int ExploreMemberCard::addExp(const ExploreAreaVo& area, const MonsterVo* leader) const {
  // Passes on how far the member is below the leader: 30 and 22 give 8. The leader's own card
  // gives 0. monvo must not be null here; update calls this only if the monster fits.
  return area.monExp(leader ? leader->level - monvo->level : 0);
}
