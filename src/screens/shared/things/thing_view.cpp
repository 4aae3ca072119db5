/*
 * Fills the plate, picture and count of a thing into nodes that the art supplies. fitView() first
 * gives the boxes their drawn sizes; paint() then reads these widths to choose the pictures, so it
 * has to run later. The other count methods overwrite the text that paint() wrote.
 */
#include "screens/shared/things/thing_view.h"

#include "game/model/cp.h"
#include "game/model/img_center.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/texts/lang.h"

namespace {
constexpr double LARGE_FROM = 100;  // width in px from which a plate uses the large picture
constexpr double RIM = 9;           // margin of the picture in px, if the art makes it as large as the plate
}  // namespace

void ThingView::fitView(const Ref<Node>& lit) {
  for (auto& box : {container_bg, container_item}) {
    Rect drawn = box->skin()->bounds(box.get());
    box->setSize(drawn.width, drawn.height);
  }
  container_item->tappable(false);
  VuLightButton::btnTouchLight().setDisplay(lit ? lit : container_bg);
  if (text_num) text_num->scaleMode = true;
}

void ThingView::paint(const Thing& thing) {
  double plate = container_bg->width();
  container_bg->loadNetBitImg(
      ImgCenter::getItemBgImgByRank(std::clamp(thing.rank, 1, 5), plate < LARGE_FROM ? "M" : "L"));
  // Compares the widths as scaled. With a plate of 70 px at scale 1 the limit is 61: a picture box
  // of 60 px already lies inside the rim and gets margin 1, one of 70 px gets RIM.
  bool inset = container_item->width() * container_item->scaleX < plate * container_bg->scaleX - RIM;
  if (thing.picture.empty())
    container_item->reset();
  else
    container_item->loadNetBitImg(thing.picture, true, true, inset ? 1 : RIM);
  showCount(thing.countText());
}

void ThingView::showCount(const std::string& markup) {
  if (text_num) text_num->htmlText(markup);
}

void ThingView::showNeed(const Thing& thing) {
  auto count = std::to_string(thing.count);
  showCount(thing.lacking() ? CP::itemNeedRed(count) : count);
}

std::string ThingView::needTip(const Thing& thing, const std::string& source) {
  return thing.name + "<br/>" + lang("拥有:") + std::to_string(thing.owned()) + "<br/>" + CP::item(source);
}
