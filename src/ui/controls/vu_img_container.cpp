/*
 * Shows one picture at a time. A ready node goes through fillImg() or loadImg() to put(). For a
 * path, fill() or load() keeps the loader in pending_ until its COMPLETE event calls filled() or
 * loaded(), which put the picture in the box. Their callers run reset() first, which drops the old
 * picture and a load in progress.
 */
#include "ui/controls/vu_img_container.h"

#include "framework/display/drawer.h"
#include "framework/effects/tween_effects.h"
#include "framework/frames/net_bit_img.h"
#include "framework/sys_setting.h"

void VuImgContainer::onSkinComplete() { wait(false); }

void VuImgContainer::wait(bool on) {
  if (!mc_waiting) return;
  mc_waiting->visible = on;
  on ? mc_waiting->play() : mc_waiting->stop();
}

void VuImgContainer::setSize(double w, double h) {
  autoViewSize = false;
  width(w);
  height(h);
}

void VuImgContainer::reset() {
  wait(false);
  // pending_ is emptied before the loader is disposed, so a COMPLETE event sent meanwhile finds
  // nothing to show.
  if (auto loading = std::exchange(pending_, nullptr)) loading->dispose();
  if (auto old = std::exchange(shown_, nullptr)) removeChild(old);
  UIComponent::reset();
}

void VuImgContainer::dispose() {
  if (auto loading = std::exchange(pending_, nullptr)) loading->dispose();
  UIComponent::dispose();
}

std::string VuImgContainer::imgSrc() const { return pending_ ? pending_->src() : ""; }

void VuImgContainer::put(const Ref<Node>& img, bool fades) {
  shown_ = img;
  if (fades && (alphaMode || SysSetting::imgContainerAlphaMode)) {
    img->alpha = 0;
    make<AlphaEffect>(SysSetting::imgContainerAlphaTime, 1)->startEffect(img);
  }
  addChild(img);
}

// ---- pictures that are stretched to the box --------------------------------------------------------------------

void VuImgContainer::fillImg(const Ref<Node>& img, double padding) {
  reset();
  if (!img) return;
  // In a box 100 wide, a padding of 5 gives a width of 90 and moves the picture right by 5.
  img->width(width() - 2 * padding);
  img->height(height() - 2 * padding);
  img->x += padding;
  img->y += padding;
  put(img, true);
}

void VuImgContainer::fillNetImg(const std::string& src, double padding, bool errorTip) {
  reset();
  fill(make<NetImg>("", width() - 2 * padding, height() - 2 * padding, errorTip, cryptoMode), src);
}

void VuImgContainer::fillNetBitImg(const std::string& src, double padding, bool errorTip, bool smooth) {
  reset();
  fill(make<NetBitImg>("", width() - 2 * padding, height() - 2 * padding, errorTip, smooth, cryptoMode), src);
}

void VuImgContainer::fill(const Ref<NetImg>& loader, const std::string& src) {
  wait(true);
  pending_ = loader;
  // Puts the loader in the box while it still loads. This call mustn't reset, because reset()
  // would dispose the loader just stored in pending_.
  loadImg(loader, true, true, 0, false);
  // Must come before load(), which may complete at once.
  loader->addEventListener(Event::COMPLETE, on<&VuImgContainer::filled>(this));
  loader->load(src);
}

void VuImgContainer::filled() {
  auto loader = std::exchange(pending_, nullptr);
  if (!loader) return;
  loader->removeEventListener(Event::COMPLETE, on<&VuImgContainer::filled>(this));
  wait(false);
  // The second put() for this loader, now with the fade.
  put(loader, true);
}

// ---- pictures that keep their proportions ----------------------------------------------------------------------

void VuImgContainer::loadImg(const Ref<Node>& img, bool center, bool keepInContainer, double padding, bool autoReset) {
  if (autoReset) reset();
  if (!img) return;
  double wide = width(), high = height();
  // Scaling comes first, because centring uses the scaled size: in a box 200 wide, a picture
  // scaled to a width of 98 gets x = 51.
  if (keepInContainer) Drawer::scaleInBox(img, wide - 2 * padding, high - 2 * padding);
  if (center) {
    img->x = (wide - img->width()) / 2;
    img->y = (high - img->height()) / 2;
  }
  // The side modes override the centring and ignore the padding.
  if (sideModeH != 0) img->x = sideModeH == 1 ? 0 : wide - img->width();
  if (sideModeV != 0) img->y = sideModeV == 1 ? 0 : high - img->height();
  // pending_ is still set when fill() calls this, so the fade waits for filled().
  put(img, !pending_);
}

void VuImgContainer::loadNetImg(const std::string& src, bool center, bool keepInContainer, double padding,
                                bool errorTip) {
  reset();
  load(make<NetImg>("", 0, 0, errorTip, cryptoMode), src, {center, keepInContainer, padding});
}

void VuImgContainer::loadNetBitImg(const std::string& src, bool center, bool keepInContainer, double padding,
                                   bool errorTip, bool smooth) {
  reset();
  load(make<NetBitImg>("", 0, 0, errorTip, smooth, cryptoMode), src, {center, keepInContainer, padding});
}

void VuImgContainer::load(const Ref<NetImg>& loader, const std::string& src, Placement placement) {
  wait(true);
  pending_ = loader;
  // Unlike fill(), this adds nothing to the box yet; loaded() needs these values later, to place
  // the picture by the size it has then.
  placement_ = placement;
  loader->addEventListener(Event::COMPLETE, on<&VuImgContainer::loaded>(this));
  loader->load(src);
}

void VuImgContainer::loaded() {
  auto loader = std::exchange(pending_, nullptr);
  if (!loader) return;
  loader->removeEventListener(Event::COMPLETE, on<&VuImgContainer::loaded>(this));
  wait(false);
  loadImg(loader, placement_.center, placement_.keepInContainer, placement_.padding, false);
}
