#include "framework/frames/net_bit_img.h"

#include <deque>

#include "framework/drivers/oncer.h"
#include "framework/frames/bit_factory.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/system/file.h"
#include "runtime/system/loader.h"
#include "runtime/time/loop.h"

// loadNow() only reads the size of a picture. This service reads the pixels of one such picture per frame, so that most
// are ready when the pictures are first shown.
struct OpenedPictures : Singleton {
  std::deque<Weak<Bitmap>> unread;
  void created() override {
    Singleton::created();
    Loop::at(Loop::LOADS).add(on<&OpenedPictures::readNext>(this));
  }
  void readNext() {
    for (bool read = false; !read && !unread.empty(); unread.pop_front())
      if (auto picture = unread.front().lock(); picture && !picture->lastUsed()) read = picture->pixels() != nullptr;
  }
};

// Also returns false if the path is invalid.
static bool isDownloaded(const std::string& file) {
  try {
    return File::resolve(file).downloaded();
  } catch (const FileError&) {
    return false;
  }
}

NetBitImg::NetBitImg(std::string src, double w, double h, bool errorTip, bool smooth, int cryptoModeFlag)
    : NetImg(std::move(src), w, h, errorTip, cryptoModeFlag), smooth(smooth) {
  faultMark_ = "NetBitImgError";
}

void NetBitImg::init() {
  loader_ = make<ContentLoader>();  // loads the picture, but isn't added to the display tree
  if (!src_.empty()) load(src_);
}

void NetBitImg::load(const std::string& path) {
  delayed_ = false;
  src_ = path;
  loader_->close();
  if (BitFactory::hasBitmapData(src_))
    showShared();
  else
    startLoader();
}

void NetBitImg::loadDelay(const std::string& path) {
  if (!BitFactory::hasBitmapData(path)) return load(path);
  src_ = path;
  loader_->close();
  delayed_ = true;
  Oncer::lastRun(on<&NetBitImg::loadDelayed>(this));
}

void NetBitImg::loadNow(const std::string& path) {
  if (!BitFactory::hasBitmapData(path)) {
    auto file = fileOf(path);
    auto read = isDownloaded(file) ? reader(file, cryptoMode) : nullptr;
    auto picture = !read ? nullptr : cryptoMode ? read() : openPicture(globalImgCryptoGetBytes(file), path, read);
    if (picture) {
      BitFactory::mappingBitmapData(path, picture, read);
      Singleton::getInstanceOrCreate<OpenedPictures>()->unread.push_back(picture);
    }
  }
  load(path);  // waits for a file that isn't downloaded yet, and shows the error mark if the file can't be read
}

void NetBitImg::loadDelayed() {
  if (delayed_) load(src_);  // if `delayed_` is false, another path was requested meanwhile
}

void NetBitImg::completeHandler() {
  listen(false);
  auto content = std::dynamic_pointer_cast<BitmapView>(loader_->content());
  if (content && !BitFactory::hasBitmapData(src_))
    BitFactory::mappingBitmapData(src_, content->bitmap, reader(file_, cryptoMode));
  loader_->unload();
  showShared();
}

void NetBitImg::showShared() {
  clearFault();
  if (shown_) removeChild(shown_);
  shown_ = BitFactory::createBitmap(src_, "auto", smooth);
  addChild(shown_);
  show();
}

void NetBitImg::errorHandler(ErrorEvent& error) {
  unload();
  NetImg::errorHandler(error);
}

Ref<Node> NetBitImg::picture() const { return shown_; }

void NetBitImg::unload() {
  NetImg::unload();
  if (auto old = std::exchange(shown_, nullptr)) removeChild(old);
}

void NetBitImg::unloadMapping() { BitFactory::removeBitmapDataMapping(src_); }
