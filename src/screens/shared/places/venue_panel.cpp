/*
 * Fits a town screen to the visible stage and links it to the town's shared signboard.
 * addScenery() runs once and keeps the bottom bar and the fact that there is a back button, and
 * enter() reads both later, so it has to come after. The signboard belongs to the skin of
 * CityPanel: signboard() takes it from wherever it hangs, and both title() functions write into
 * that same board.
 */
#include "screens/shared/places/venue_panel.h"

#include "framework/display/drawer.h"
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "framework/frames/net_bit_img.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/session/city_center.h"
#include "game/model/stage_vo.h"
#include "runtime/time/tween.h"
#include "screens/city/city_panel.h"
#include "screens/city/city_panel_ui.h"
#include "screens/shared/menu/main_menu.h"
#include "story/story_panel.h"
#include "ui/controls/vu_button.h"
#include "ui/texts/paster.h"

FIELDS_OF(CityPanelTopUI, UIComponent, text_name, text_des)

namespace {
constexpr double TITLE_BELOW_TOP = 125;
}

void CityPanelTopUI::onSkinComplete() {
  tappable(false);
  text_name->scaleMode = true;
}

Ref<CityVo> VenuePanel::city() { return CityCenter::getIns()->curCity(); }
std::string VenuePanel::place(const std::string& venue) { return "city" + std::to_string(city()->cid) + venue; }

void VenuePanel::addScenery(const Ref<Node>& skin, const Ref<Node>& bottomBar, const Ref<VuButton>& back) {
  scenery->addChild(skin);
  keepToBottom(bottomBar_ = bottomBar);
  if (!back) return;
  leadsBack_ = true;
  back->x += StageLocator::stageLeft();
  back->onClick(on<&VenuePanel::goBack>(this));
}

void VenuePanel::keepToBottom(const Ref<Node>& node) {
  // The shift is added to the present y. If the visible stage ends at 1000 and stageHeight() is
  // 960, the node moves down by 40, and a second call would move it by another 40.
  if (node) node->y += StageLocator::stageBottom() - StageDriver::stageHeight();
}

void VenuePanel::keepToCorner(const Ref<Node>& node) {
  keepToBottom(node);
  // With stageLeft() at -30 the node moves 30 to the right. This takes the visible stage to reach
  // equally far beyond the design on both sides.
  node->x -= StageLocator::stageLeft();
}

void VenuePanel::background(const std::string& src, double fade) {
  // A place that opens again with the same picture keeps it, without a new load or fade.
  if (bgimg_ && bgimg_->src() == src) return;
  if (bgimg_) bgimg_->dispose();
  bgimg_ = make<NetBitImg>();
  backdrop_->addChild(bgimg_);
  // Index 0 puts the picture behind the skin, which addScenery() has already added.
  scenery->addChildAt(backdrop_, 0);
  bgimg_->addEventListener(Event::COMPLETE, on<&VenuePanel::fitBackground>(this, fade));
  bgimg_->load(src);
}

void VenuePanel::fitBackground(double fade) {
  if (!bgimg_->loaded()) return;
  Drawer::scaleOutBox(bgimg_, StageDriver::fixStageWidth(), StageDriver::fixStageHeight());
  // A picture 700 wide on a stage of 640 gets x = -30, so both sides lose the same amount.
  bgimg_->moveTo((StageDriver::stageWidth() - bgimg_->width()) / 2,
                 (StageDriver::stageHeight() - bgimg_->height()) / 2);
  // With `from`, the tween starts at alpha 0 and ends at the picture's present alpha.
  if (fade > 0) tween(bgimg_, fade, {To::alpha(0)}, {.from = true});
}

CityPanelTopUI& VenuePanel::signboard() {
  auto board = CityPanel::getIns()->ui->ui_top;
  // The signboard hangs from the top bar, which covers the upper ends of its cords.
  board->moveTo(StageLocator::stageLeft(), MainMenu::top() + TITLE_BELOW_TOP);
  board->alpha = 1;  // the fade of another place may still be running
  // A board that already hangs here isn't added again, so it keeps its place among the children.
  if (board->parent() != this) addChild(board);
  return *board;
}

void VenuePanel::title(const std::string& name, const std::string& des) {
  auto& board = signboard();
  board.text_name->text(name);
  board.text_des->text(des);
}

void VenuePanel::title(const StageVo& stage) {
  auto& board = signboard();
  board.text_name->htmlText(stage.name() + " " + Paster::font(stage.tagname(), "", 18));
  board.text_des->text(stage.des());
}

bool VenuePanel::enter(MenuLayout layout, const std::string& place, std::vector<Ref<Node>> above) {
  if (bottomBar_) above.insert(above.begin(), bottomBar_);
  if (leadsBack_) closeOnBack();
  return HubPanel::enter(layout, place, above);
}

void VenuePanel::closeHandler() {
  // While the children take no taps, a request to close is ignored as well.
  if (childrenTakeTaps) goBack();
}
void VenuePanel::goBack() { goTo(CityPanel::getIns()); }

void VenuePanel::purchaseTalk(const std::string& story, const std::string& gachaId) {
  StoryPanel::getIns()->startWithoutFades(story, {},
                                          {.skipBtn = false, .answered = on<&VenuePanel::answered>(this, gachaId)});
}

void VenuePanel::answered(const std::string& gachaId, const std::string& answer) {
  // The story goes on through the callback given to showGacha(). Any other answer needs no action
  // here.
  if (answer == "buy") showGacha(gachaId, on<&StoryPanel::continuePlay>(StoryPanel::getIns().get()));
}
