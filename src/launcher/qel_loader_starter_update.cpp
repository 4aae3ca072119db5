// Part of QELLoaderStarter: checks the version and downloads the update.
#include <algorithm>
#include <cstring>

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
constexpr size_t LARGEST_FILE = 1 << 30, MOST_TRIES = 5;

HttpRequest requestFor(const std::string& path) {
  return {.url = QelUpdateCenter::updateServer + pathInAddress(path),
          .headers = {{"Cache-Control", "no-cache"}},  // proxies may have an older version of the file
          .limit = LARGEST_FILE};
}

// Returns true if the reply is a web page instead of the file, such as the login page of a hotel's network. The content
// type can't be used for this: such pages may have none, and some servers send every file as a page. So the text is
// searched for typical tags if it begins with "<".
bool isPage(std::string_view text, const std::string& src) {
  // BLANKS includes the byte order mark.
  constexpr std::string_view BLANKS = " \t\r\n\xEF\xBB\xBF", NAME_ENDS = " \t\r\n/>";
  if (src.find(".htm") != src.npos) return false;
  auto skip = [&](size_t count) { text.remove_prefix(std::min(count, text.size())); };
  auto any = [&](auto... tags) {
    auto begins = [&](std::string_view tag) {
      return text.size() > tag.size() + 1 && strncasecmp(text.data() + 1, tag.data(), tag.size()) == 0 &&
             NAME_ENDS.find(text[tag.size() + 1]) != text.npos;
    };
    return (begins(tags) || ...);
  };
  bool xml = src.ends_with(".xml");  // XML files may contain HTML tags, so only their first tag is checked
  for (skip(text.find_first_not_of(BLANKS)); text.starts_with('<'); skip(text.find('<', 1))) {
    if (text.starts_with("<!--"))
      skip(text.find("-->"));
    else if (any("!doctype html", "html", "head", "meta", "script") || (!xml && any("body", "form")))
      return true;
    else if (xml && !text.starts_with("<?"))
      return false;
  }
  return false;
}
}  // namespace

bool QELLoaderStarter::fetching() const { return http_ && http_->loading(); }

void QELLoaderStarter::checkVersion() try {
  QelUpdateCenter::getIns()->discardOutdated();
  QelUpdateCenter::getIns()->readRecords();
  http_ = make<HttpLoader>();
  http_->addEventListener(Event::COMPLETE, on<&QELLoaderStarter::listArrived>(this));
  http_->addEventListener(Event::IO_ERROR, on<&QELLoaderStarter::askToRetry>(this));
  http_->load(requestFor(UpdateList::NAME));
} catch (const FileError& error) {
  updateFailed(CANT_WRITE, error.what());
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

void QELLoaderStarter::select() try {
  auto center = QelUpdateCenter::getIns();
  taken_ = list_.missing();
  if (center->leftHalfDone(taken_)) {
    center->reset();
    return startEdition();
  }
  if (taken_.empty()) return startProgram();

  double total = 0;
  target_ = std::max(center->version, list_.lastVersion);
  for (auto& file : taken_) {
    total += file.size;
    // The recorded version must not be lower than that of any file. Otherwise, this file would be downloaded again at
    // each start.
    target_ = std::max(target_, file.ver);
  }
  auto step = "(v" + numberText(center->version) + "→v" + numberText(target_) + ")";
  ui_->modeYesNo(lang("检测到新的内容"),
                 lang("本次更新包") + Paster::font(step, BROWN, 18) + lang("大小：") +
                     Paster::font(Paster::byteTrans(total), BROWN) + lang("<br/><br/>是否立即更新？"),
                 on<&QELLoaderStarter::startDownload>(this), on<&QELLoaderStarter::quit>(this));
  if (!backdrop_) showBackdrop();
} catch (const FileError& error) {
  updateFailed(CANT_WRITE, error.what());
}

void QELLoaderStarter::showBackdrop() {
  backdrop_ = make<NetImg>(QelUpdateCenter::getStorageSrcIfExist(BACKDROP));
  backdrop_->moveTo(-40, -88);
  backdrop_->alpha = 0;
  loaderMain_->addChildAt(backdrop_, 0);
  tween(backdrop_, 4, {To::alpha(1)}, {.ease = Ease::linear, .delay = 1});
}

void QELLoaderStarter::startDownload() try {
  ui_->modeWaiting(lang("更新中"), lang("正在检测更新文件..."));
  QelUpdateCenter::getIns()->beginUpdate(taken_, target_);
  current_ = 0;
  http_ = make<HttpLoader>();
  http_->addEventListener(Event::PROGRESS, on<&QELLoaderStarter::showProgress>(this));
  http_->addEventListener(Event::COMPLETE, on<&QELLoaderStarter::fileArrived>(this));
  http_->addEventListener(Event::IO_ERROR, on<&QELLoaderStarter::fileFailed>(this));
  nextFile();
} catch (const FileError& error) {
  updateFailed(CANT_WRITE, error.what());
}

void QELLoaderStarter::nextFile() {
  auto center = QelUpdateCenter::getIns();
  for (; current_ < taken_.size() && center->holds(taken_[current_]); ++current_) center->use(taken_[current_]);
  if (current_ < taken_.size()) {
    ui_->modeWaiting(lang("更新中"), fileCounter());
    return http_->load(requestFor(taken_[current_].path()));
  }
  center->finishUpdate();
  ui_->modeWaiting("", lang("更新完毕"));
  checkVersion();  // a newer version may have been published meanwhile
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

void QELLoaderStarter::fileArrived() try {
  auto& file = taken_[current_];
  auto& bytes = http_->data();
  double size = double(bytes.size()), listed = file.lastSize;  // some lists contain wrong sizes, or none
  bool whole = size > 0 && size == (listed > 0 ? listed : http_->bytesTotal());
  bool foreign = size != listed && (size == 0 || isPage(bytes, file.src));
  bool again = std::exchange(lastSize_, size) == size;
  if (foreign || !(whole || again))
    return void(http_->dispatchEvent(ErrorEvent(Event::IO_ERROR, file.path(), NOT_WHOLE)));
  QelUpdateCenter::getIns()->store(file, bytes);
  tries_ = 0, lastSize_ = -1;
  nextFile();
} catch (const FileError& error) {
  updateFailed(CANT_WRITE, error.what());
}

void QELLoaderStarter::fileFailed(ErrorEvent& error) {
  if (++tries_ == MOST_TRIES) return updateFailed(error.code, error.text);
  scope_->after(int(tries_ - 1) * 1000, on<&QELLoaderStarter::nextFile>(this));
}

void QELLoaderStarter::updateFailed(int code, const std::string& reason) {
  logLine("【update】", reason);
  auto text = lang("无法完成更新，请重新进入游戏。[") + std::to_string(code) + ":" + Event::IO_ERROR + "]";
  if (code == CANT_WRITE) text += "<br/>" + lang("请先清理出一些存储空间。");
  tellAndQuit(lang("错误"), text);
}
