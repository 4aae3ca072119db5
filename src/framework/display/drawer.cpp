/*
 * Resizes display objects to fit or cover a box, and draws texts and pictures into new bitmaps.
 * Both box functions share scaleBy(), which keeps the proportions. The black picture is kept in a
 * singleton, so its users share one object until createBlackRect() replaces it.
 */
#include "framework/display/drawer.h"

#include "runtime/core/log.h"
#include "runtime/text/text_field.h"

namespace {
struct BlackRect : Singleton {
  Ref<BitmapView> shown;
};

void scaleBy(const Ref<Node>& target, double factor) {
  // Both sizes are read before either is set, so that a change of the width can't influence the
  // new height.
  double width = target->width() * factor, height = target->height() * factor;
  target->width(width);
  target->height(height);
}
}  // namespace

Ref<BitmapView> Drawer::getBlackRect() {
  auto shared = Singleton::getInstanceOrCreate<BlackRect>();
  return shared->shown ? shared->shown : createBlackRect();
}

Ref<BitmapView> Drawer::createBlackRect() {
  auto& shown = Singleton::getInstanceOrCreate<BlackRect>()->shown;
  shown = make<BitmapView>(make<Bitmap>(16, 16, false, 0xFF000000));
  return shown;
}

void Drawer::scaleInBox(const Ref<Node>& target, double width, double height) {
  if (target->width() > width) scaleBy(target, width / target->width());
  // Checks the size left by the first step. 200 × 100 in a box of 100 × 40 becomes 100 × 50, then
  // 80 × 40.
  if (target->height() > height) scaleBy(target, height / target->height());
}

void Drawer::scaleOutBox(const Ref<Node>& target, double width, double height) {
  // An empty target would lead to a division by zero below.
  if (target->width() <= 0 || target->height() <= 0) return;
  noteLine("[scaleOutBox]", target->width(), target->height());
  // A target that is narrower in proportion than the box is fitted to the width and overlaps in
  // height: 100 × 100 for a box of 200 × 100 becomes 200 × 200.
  bool flat = target->width() / target->height() <= width / height;
  scaleBy(target, flat ? width / target->width() : height / target->height());
  noteLine("[scaleOutBox] →", target->width(), target->height());
}

Ref<Bitmap> Drawer::createTinyImg(const Ref<Bitmap>& target, int w, int h) {
  auto tiny = make<Bitmap>(w, h, false, 0xFFFFFFFF);
  double width = target->width(), height = target->height(), scale = 1;
  if (width > w && height > h) scale = height / width > double(w) / h ? w / width : h / height;
  // The offsets centre the picture. At scale 1, 300 × 50 in 100 × 100 is moved by -100 and 25: the
  // sides are cropped, and white stays above and below.
  tiny->draw(make<BitmapView>(target, "auto", true),
             {scale, 0, 0, scale, (w - width * scale) / 2, (h - height * scale) / 2}, true);
  return tiny;
}

Ref<BitmapView> Drawer::drawTextField(const Ref<TextField>& textField) {
  int mx = 0, my = 0;
  for (auto& filter : textField->filters()) {
    if (auto glow = std::get_if<Glow>(&filter)) {
      if (glow->blurX > mx) mx = int(glow->blurX - 1);
      if (glow->blurY > my) my = int(glow->blurY - 1);
    } else if (auto shadow = std::get_if<DropShadow>(&filter)) {
      // The factor makes this longer than the distance itself, so there is enough space whatever
      // the shadow's direction. Distance 4 and blur 4 give a margin of 9.
      double away = shadow->distance * std::sqrt(2);
      if (shadow->blurX + away > mx) mx = int(shadow->blurX + away);
      if (shadow->blurY + away > my) my = int(shadow->blurY + away);
    }
  }
  // The margin is needed on both sides, hence twice. The text itself starts at (mx, my) in the
  // result.
  auto bitmap = make<Bitmap>(int(textField->width() + 2 * mx), int(textField->height() + 2 * my), true, 0);
  bitmap->draw(textField, {1, 0, 0, 1, double(mx), double(my)});
  return make<BitmapView>(bitmap);
}

Drawer::Cut Drawer::cutAlpha(const Ref<Bitmap>& bmd) {
  Rect seen = bmd->visibleRect();
  // With nothing to cut, or nothing visible, the result is the given bitmap itself and not a copy.
  if (seen.empty() || (seen.width == bmd->width() && seen.height == bmd->height())) return {bmd, {}};
  double density = bmd->density();
  // The visible area is multiplied by the density to get real pixels: a width of 10.5 at density 2
  // needs 21.
  auto pixels =
      std::make_shared<Pixels>(int(std::lround(seen.width * density)), int(std::lround(seen.height * density)));
  auto cut = make<Bitmap>(pixels, density);
  cut->copy(*bmd, seen, {});
  return {cut, {seen.x, seen.y}};
}

Drawer::Raw Drawer::bit2arr(const Ref<Bitmap>& bm) { return {bm->width(), bm->height(), bm->bytes()}; }

Ref<Bitmap> Drawer::arr2bit(const Raw& arr) {
  if (arr.width == 0 && arr.height == 0) return make<Bitmap>(1, 1, true, 0xFFFFFFFF);
  auto bitmap = make<Bitmap>(arr.width, arr.height, true, 0);
  bitmap->setBytes(arr.pixels);
  return bitmap;
}
