/*
 * Draws a monster's large card from a monster record or from a library entry. Both ways end in
 * put(), which replaces the picture and keeps it in `img`; grown monsters and library entries pass
 * through frame() first, which loads the border and turns on the mask. The birth and growth
 * effects work on `img` and the loaded parts, so a monster must have been shown before they are
 * played.
 */
#include "screens/shared/monsters/mon_card_big_view_ui.h"

#include "framework/effects/shake_effect.h"
#include "framework/effects/tween_effects.h"
#include "framework/frames/net_bit_img.h"
#include "game/model/img_center.h"
#include "game/model/lib_vo.h"
#include "game/model/monster_vo.h"
#include "monsters/farm/stack_ground_mon.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "ui/controls/vu_img_container.h"
#include "ui/texts/paster.h"

FIELDS_OF(MonCardBigViewUI, UIComponent, container_back, container_front, container_element, container_mon, mc_mask)
FIELDS_OF(MonCardBigUI, UIComponent, ui_card, text_level, mc_inteam, mc_explore)

namespace {
constexpr int NEUTRAL_RANK = -1;
// The factors of 0 remove the picture's own colours, and the offsets give every part the same dark
// tone, RGB 68, 54, 38.
constexpr ColourTransform SILHOUETTE{.r = 0, .g = 0, .b = 0, .rOff = 0x44, .gOff = 0x36, .bOff = 0x26};
}  // namespace

void MonCardBigViewUI::onSkinComplete() {
  container_back->setSize(170, 202);
  container_front->setSize(188, 221);
  container_element->setSize(48, 50);
  elementY_ = container_element->y;
  mc_mask->visible = false;
}

void MonCardBigViewUI::onDataTypeMon(const Ref<MonsterVo>& monster) {
  mon = monster;
  if (mon->mode >= MonsterVo::GROWN) {
    frame(*mon, mon->quality);
    auto& fix = mon->getCardFix();
    return put(ImgCenter::getMonFullCardImg(mon->skinShowType(), mon->getEquipTypes()), fix["x"].num(), fix["y"].num());
  }
  // Undoes what frame() did, because the same card may have shown a grown monster before.
  container_mon->mask(nullptr);
  mc_mask->visible = false;
  for (auto& box : {container_back, container_front, container_element}) box->reset();
  Rect window = mc_mask->bounds(container_mon->parent());
  auto& fix = mon->getCurFix();
  // Centres the young monster in the mask's window and then applies its own correction, of which
  // only half counts vertically. With a window at x = 10 of width 150 and a correction of 6, x is
  // 10 + 75 + 6 = 91.
  put(make<NetBitImg>(mon->getCurImg()), window.x + window.width / 2 + fix["x"].num(),
      window.y + window.height / 2 + fix["y"].num() / 2);
}

void MonCardBigViewUI::onDataTypeLib(const LibTypeVo& entry) {
  MonsterVo species(entry.monType);
  // The temporary record is made grown before its frame, correction and picture are requested,
  // since the library shows species as adults.
  species.setLocalMode(MonsterVo::GROWN);
  frame(species, NEUTRAL_RANK);
  auto& fix = species.getCardFix();
  put(ImgCenter::getMonFullCardImg(species.type, {}), fix["x"].num(), fix["y"].num());
  if (entry.unlock()) return;
  // For a locked species the element is removed again, as it would give away a part of the answer.
  container_element->reset();
  img->colour(SILHOUETTE);
}

void MonCardBigViewUI::updateMonView() {
  if (mon) onDataTypeMon(mon);
}

void MonCardBigViewUI::frame(const MonsterVo& monster, int rank) {
  mc_mask->visible = true;
  container_mon->mask(mc_mask);
  container_back->loadNetBitImg(ImgCenter::getMonCardBack(rank), true, false);
  container_front->loadNetBitImg(ImgCenter::getMonCardFront(monster.star(), rank), true, false);
  container_element->loadNetBitImg(ImgCenter::getMonElement(monster.element()), true, false);
  container_front->y = monster.star() <= 2 ? 2 : 0;
}

void MonCardBigViewUI::put(const Ref<Node>& picture, double x, double y) {
  container_mon->removeChildren();
  container_mon->addChild(img = picture);
  container_mon->x = x;
  container_mon->y = y;
}

Ref<Clip> MonCardBigViewUI::showBirth(const Ref<MonsterVo>& grown, const Callback<>& seen) {
  // The point of the feet is in the card's own coordinates, and matrix() converts it to those of
  // the card's parent. An unrotated card at (100, 50) with scale 0.5 gives (147, 132.5), and the
  // light gets the scale 0.35.
  constexpr Point FEET{94, 165};
  auto light = StackGroundMon::showBirth(grown, img, *this, matrix() * FEET, 0.7 * scaleX, seen);
  // Hides the stars of the effect, because the card has its own.
  if (auto stars = light ? light->childByName("mc_stars") : nullptr) stars->visible = false;
  return light;
}

void MonCardBigViewUI::showGrowUp() {
  constexpr double SLIDE = 20;
  for (auto& part : std::initializer_list<Ref<Node>>{container_front, container_element, container_mon})
    make<LightingEffect>(900)->startEffect(part);
  // Starts from the stored position and not from the current one, so repeated calls during the
  // movement don't push the element further down.
  container_element->y = elementY_ + SLIDE;
  tween(container_element, 0.9, {To::y(elementY_)});
}

void MonCardBigViewUI::showBorn() {
  make<ShakeEffect>(10, 0, 0.8)->startEffect(img);
  // With `from`, the tween starts at the bright exposure and returns to the normal one, so the
  // picture flashes and then settles.
  tween(img, 0.5, {To::exposure(2)}, {.ease = Ease::cubicOut, .from = true});
}

void MonCardBigUI::onData(const Ref<MonsterVo>& mon) {
  ui_card->onDataTypeMon(mon);
  text_level->htmlText(Paster::font("LV:", "", 22) + std::to_string(mon->level));
  mc_inteam->visible = mon->inteam();
  mc_explore->visible = false;
}

// Only "LV:" and the breakthrough part get the small size; the level number keeps the text field's
// own format.
std::string levelText(const MonsterVo& mon, bool bold) {
  constexpr int SMALL = 22;
  auto text = Paster::font("LV:", "", SMALL) + std::to_string(mon.level);
  return mon.tplevel > 0 ? text + Paster::font("+" + std::to_string(mon.tplevel), "#ffe07a", SMALL, bold) : text;
}
