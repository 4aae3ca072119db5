/*
 * Shows pictures one after another, with a tap between them. `flag` is the index of the next
 * picture: prepare() loads it into buffloader while the old one stays visible in loader, loaded()
 * swaps them and waits for a tap, and tapped() calls prepare() again.
 */
#include "ui/popups/cg_shower.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_driver.h"
#include "framework/frames/net_bit_img.h"
#include "ui/sound/sound_center.h"

void CGShower::init(std::vector<std::string> paths, const Callback<>& callback) {
  imgArr = std::move(paths);
  onComplete = callback;
  flag = 0;
  prepare();
}

void CGShower::prepare() {
  // An empty path ends the show too, even if others follow it.
  if (flag >= int(imgArr.size()) || imgArr[size_t(flag)].empty()) return end();
  buffloader = make<NetBitImg>();
  buffloader->addEventListener(Event::COMPLETE, on<&CGShower::loaded>(this));
  buffloader->loadDelay(imgArr[size_t(flag)]);
}

void CGShower::loaded() {
  // Listens only once the picture is there, so taps during loading skip nothing.
  StageDriver::stage()->addEventListener(MobiEvent::CLICK(), on<&CGShower::tapped>(this));
  if (auto old = std::exchange(loader, std::exchange(buffloader, nullptr))) old->dispose();
  // Centred, because some pictures are wider than the stage.
  loader->x = (StageDriver::stageWidth() - loader->width()) / 2;
  addChild(loader);
  ++flag;
}

void CGShower::tapped() {
  if (!clickSound.empty()) SoundCenter::getIns()->play(clickSound);
  StageDriver::stage()->removeEventListener(MobiEvent::CLICK(), on<&CGShower::tapped>(this));
  prepare();
}

void CGShower::end() {
  if (auto old = std::exchange(loader, nullptr)) old->dispose();
  StageDriver::stage()->removeEventListener(MobiEvent::CLICK(), on<&CGShower::tapped>(this));
  // Emptied before the call, so the callback may start a new list with init().
  std::exchange(onComplete, {})();
}

void CGShower::disposeHandler() { dispose(); }

void CGShower::dispose() {
  StageDriver::stage()->removeEventListener(MobiEvent::CLICK(), on<&CGShower::tapped>(this));
  if (auto loading = std::exchange(buffloader, nullptr)) loading->dispose();
  VuSprite::dispose();
}
