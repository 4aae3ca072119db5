// The version check and the download.
#include <algorithm>

#include "framework/device/browser.h"
#include "framework/frames/net_img.h"
#include "launcher/qel_loader_starter.h"
#include "launcher/qel_loader_ui.h"
#include "launcher/qel_update_center.h"
#include "runtime/core/log.h"
#include "runtime/system/http.h"
#include "runtime/time/tween.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
constexpr auto BROWN = "#aa6633", GREEN = "#006600", BACKDROP = "data/gc.jpg";
// What the player can tell the support, beside the codes of HttpLoader; they are curl's numbers too.
constexpr int WRONG_SIZE = 18, CANT_WRITE = 23;
}  // namespace

bool QELLoaderStarter::fetching() const { return http_ && http_->loading(); }

void QELLoaderStarter::checkVersion() {
  showChecking();
  try {
    QelUpdateCenter::getIns()->readRecords();
  } catch (const FileError& error) {
    return updateFailed(CANT_WRITE, error.what());
  }
  fetch(UpdateList::NAME, on<&QELLoaderStarter::listArrived>(this), on<&QELLoaderStarter::askToRetry>(this));
}

void QELLoaderStarter::fetch(const std::string& path, const Callback<Event&>& arrived, const Callback<Event&>& failed) {
  if (!http_) http_ = make<HttpLoader>();
  http_->removeListeners();
  http_->addEventListener(Event::COMPLETE, arrived);
  http_->addEventListener(Event::IO_ERROR, failed);
  http_->load({.url = QelUpdateCenter::updateServer + path});
}

void QELLoaderStarter::listArrived() {
  auto list = UpdateList::read(http_->data());
  if (!list) return askToRetry();
  list_ = std::move(*list);
  if (list_.minVer <= QelUpdateCenter::getIns()->buildVersion) return select();
  auto open = on<&QELLoaderStarter::openNewBuild>(this);
  ui_->modeYesNo(lang("提示"), list_.minVerDes, open, open);
}

void QELLoaderStarter::openNewBuild() {
  if (!list_.minVerUrl.empty()) Browser::gotoPage(list_.minVerUrl);
}

void QELLoaderStarter::select() {
  auto center = QelUpdateCenter::getIns();
  taken_ = list_.missing();
  try {
    if (center->leftHalfDone(taken_)) {
      center->reset();
      return startEdition();
    }
  } catch (const FileError& error) {
    return updateFailed(CANT_WRITE, error.what());
  }
  if (taken_.empty()) return startProgram();

  double total = 0;
  target_ = std::max(center->version, list_.lastVersion);
  for (auto& file : taken_) {
    total += file.size;
    target_ = std::max(target_, file.ver);  // or a file beyond the list's own version would be fetched for ever
  }
  auto step = "(v" + numberText(center->version) + "→v" + numberText(target_) + ")";
  ui_->modeYesNo(lang("检测到新的内容"),
                 lang("本次更新包") + Paster::font(step, BROWN, 18) + lang("大小：") +
                     Paster::font(Paster::byteTrans(total), BROWN) + lang("<br/><br/>是否立即更新？"),
                 on<&QELLoaderStarter::startDownload>(this), on<&QELLoaderStarter::quit>(this));
  if (!backdrop_) showBackdrop();
}

void QELLoaderStarter::showBackdrop() {
  backdrop_ = make<NetImg>(QelUpdateCenter::getStorageSrcIfExist(BACKDROP));
  backdrop_->moveTo(-40, -88);
  backdrop_->alpha = 0;
  loaderMain_->addChildAt(backdrop_, 0);
  tween(backdrop_, 4, {To::alpha(1)}, {.ease = Ease::linear, .delay = 1});
}

void QELLoaderStarter::startDownload() {
  ui_->modeWaiting(lang("更新中"), lang("正在检测更新文件..."));
  try {
    QelUpdateCenter::getIns()->beginUpdate(taken_, target_);
  } catch (const FileError& error) {
    return updateFailed(CANT_WRITE, error.what());
  }
  current_ = 0;
  nextFile();
}

void QELLoaderStarter::nextFile() {
  ui_->modeWaiting(lang("更新中"), fileCounter());
  fetch(taken_[current_].path(), on<&QELLoaderStarter::fileArrived>(this),
        on(this, [this](ErrorEvent& error) { updateFailed(error.code, error.text); }));
  http_->addEventListener(Event::PROGRESS, on<&QELLoaderStarter::showProgress>(this));
}

std::string QELLoaderStarter::fileCounter() const {
  return lang("正在更新文件：") + fraction(int64_t(current_) + 1, int64_t(taken_.size()));
}

void QELLoaderStarter::showProgress() {
  double loaded = http_->bytesLoaded(), total = http_->bytesTotal();
  int percent = total > 0 ? int(std::min(loaded / total, 1.0) * 100) : 0;
  ui_->modeWaiting(lang("更新中"),
                   fileCounter() + "<br/>" + Paster::font(std::to_string(percent) + "%", GREEN, 34, true) + "<br/>" +
                       Paster::font(Paster::byteTrans(loaded) + "/" + Paster::byteTrans(total), GREEN, 18));
}

void QELLoaderStarter::fileArrived() {
  auto center = QelUpdateCenter::getIns();
  auto& file = taken_[current_];
  // Nothing else gives away a reply without a length that broke off, or the page of a hotel's network.
  if (file.size > 0 && http_->bytesLoaded() != file.size)
    return updateFailed(WRONG_SIZE, file.src + " isn't as large as the list says");
  try {
    center->store(file, http_->data());
    if (++current_ < taken_.size()) return nextFile();
    center->finishUpdate(target_);
  } catch (const FileError& error) {
    return updateFailed(CANT_WRITE, error.what());
  }
  ui_->modeWaiting("", lang("更新完毕"));
  select();
}

void QELLoaderStarter::updateFailed(int code, const std::string& reason) {
  logLine("【update】", reason);
  auto text = lang("无法完成更新，请重新进入游戏。[") + std::to_string(code) + ":" + Event::IO_ERROR + "]";
  if (code == CANT_WRITE) text += "<br/>" + lang("请先清理出一些存储空间。");
  tellAndQuit(lang("错误"), text);
}
