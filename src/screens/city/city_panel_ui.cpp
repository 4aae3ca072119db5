/*
 * Shows on the town's skin which houses are open and how the town looks. Towns differ by the frame
 * of shared clips, while a country can replace whole pictures of the association and the square.
 * Those replacements live in two extra containers, which onSkinComplete() must attach before
 * showCountry() is used.
 */
#include "screens/city/city_panel_ui.h"

#include "framework/frames/net_bit_img.h"
#include "game/centers/goods/alchemy_center.h"
#include "game/centers/session/game.h"
#include "game/model/city_vo.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "runtime/display/clip.h"

FIELDS_OF(CityMiddleUI, UIComponent, btn_globalMap, btn_bar, btn_market, btn_xiehui, btn_shop, mc_taskTip_globalMap,
          mc_taskTip_bar, mc_taskTip_market, mc_taskTip_xiehui, mc_taskTip_shop, mc_tipAlch, mc_cityMap)
FIELDS_OF(CityBottomUI, UIComponent, btn_wild, btn_farm, btn_weekTask, mc_taskTip_wild, mc_taskTip_farm, btn_event,
          btn_event2)
FIELDS_OF(CityPanelUI, UIComponent, ui_mid, ui_bottom, ui_top)

namespace {
constexpr double CLOSED_ALPHA = 0.3;

void open(VuButton& house, bool isOpen) {
  house.enabled(isOpen || GameMath::ModeTrace);
  // Follows enabled() rather than isOpen, so that houses opened by ModeTrace look open too.
  house.alpha = house.enabled() ? 1 : CLOSED_ALPHA;
}

// Shows the picture in `own` instead of the holder's other children. If `src` is empty, shows the other children.
void showOwnPicture(Container& holder, Container& own, const std::string& src, double x, double y) {
  // With a picture, only `own` is visible; with an empty `src`, everything except `own` is.
  for (auto& child : holder.children()) child->visible = src.empty() != (child.get() == &own);
  // Removes the previous country's picture, which would otherwise remain beneath the new one.
  own.removeChildren();
  own.x = x;
  own.y = y;
  if (!src.empty()) own.addChild(make<NetBitImg>(src));
}
}  // namespace

void CityMiddleUI::onSkinComplete() {
  btn_xiehui->addChild(ownHall_);
  if (mc_cityMap) mc_cityMap->addChild(ownSquare_);
}

void CityMiddleUI::updateFunction() {
  open(*btn_bar, Master->history->openBar());
  open(*btn_market, Master->history->openMarket());
  open(*btn_shop, Master->history->openShop());
  if (mc_tipAlch) mc_tipAlch->visible = AlchemyCenter::getIns()->hasFinish();
}

void CityMiddleUI::showTown(int cid) {
  eachBelow([cid](auto& node) {
    // Nodes that have this name but aren't clips are skipped.
    if (auto clip = node->name == "mc_town" ? dynamic_cast<Clip*>(node.get()) : nullptr) clip->gotoAndStop(cid);
  });
}

void CityMiddleUI::showCountry(const CityVo& city) {
  showOwnPicture(*btn_xiehui, *ownHall_, city.xiehuiImg(), city.xiehuiImgFloatX(), city.xiehuiImgFloatY());
  if (mc_cityMap)
    showOwnPicture(*mc_cityMap, *ownSquare_, city.cityShadowImg(), city.cityShadowImgFloatX(),
                   city.cityShadowImgFloatY());
}
