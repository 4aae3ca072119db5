/*
 * Loads one picture through a ContentLoader and passes the outcome on to its own listeners. load()
 * leads to startLoader(), which resolves the path, attaches the listeners and starts the loader;
 * then completeHandler() or errorHandler() ends the attempt. Both send COMPLETE, so only loaded()
 * tells them apart. Subclasses change the course by overriding init(), completeHandler() and
 * picture(), while show() applies the forced size to whatever picture() returns.
 */
#include "framework/frames/net_img.h"

#include "runtime/core/log.h"
#include "runtime/pixels/bitmap.h"
#include "runtime/system/file.h"
#include "runtime/system/http.h"
#include "runtime/system/loader.h"
#include "runtime/text/text_field.h"

std::function<std::string(const std::string&)> NetImg::globalImgCryptoGetBytes = NetImg::defaultGetBytes;
std::function<std::string(std::string)> NetImg::globalImgCryptoDecodeBytes = NetImg::defaultDecodeBytes;

std::string NetImg::defaultGetBytes(const std::string& src) {
  try {
    return File::resolve(src).read();
  } catch (const FileError&) {
    return {};
  }
}

std::string NetImg::defaultDecodeBytes(std::string data) {
  // The picture starts inside the data, and its overwritten first and last bytes are put back
  // before the front is cut off. SHORTEST is 24 + 8 + 12, so in the smallest accepted file the PNG
  // start (bytes 24 to 31) and end (32 to 43) just don't overlap.
  constexpr size_t MARK = 24, LAST = 12, SHORTEST = 44;
  if (data.size() < SHORTEST) return {};
  auto put = [&](size_t at, std::string_view bytes) { data.replace(at, bytes.size(), bytes); };
  auto mark = std::string_view(data).substr(MARK, 2);
  if (mark == HIDDEN_PNG) {
    put(MARK, "\x89PNG\r\n\x1A\n");
    // The explicit length is needed because the text begins with zero bytes, at which a plain
    // literal would end.
    put(data.size() - LAST, std::string_view("\0\0\0\0IEND\xAE\x42\x60\x82", 12));
    return data.substr(MARK);
  }
  if (mark != HIDDEN_JPEG) return {};
  constexpr size_t BEGIN = 30;
  put(BEGIN, "\xFF\xD8");
  put(data.size() - LAST, "\xFF\xD9");
  return data.substr(BEGIN);
}

std::function<Ref<Bitmap>()> NetImg::reader(const std::string& file, bool hidden) {
  if (file.find("://") != file.npos) return {};
  // Captures copies, so the function can outlive the image that asked for it. The hooks are looked
  // up at each call, not when the reader is made.
  return [file, hidden]() -> Ref<Bitmap> {
    auto bytes = globalImgCryptoGetBytes(file);
    if (hidden && !bytes.empty()) bytes = globalImgCryptoDecodeBytes(std::move(bytes));
    return bytes.empty() ? nullptr : decodePicture(bytes, file);
  };
}

NetImg::NetImg(std::string src, double w, double h, bool errorTip, int cryptoModeFlag)
    : cryptoMode(cryptoModeFlag == -1 ? globalImgCryptoMode : cryptoModeFlag == 1),
      src_(std::move(src)),
      forcedWidth_(w),
      forcedHeight_(h),
      errorTip_(errorTip) {}

void NetImg::created() {
  VuSprite::created();
  // Called here and not in the constructor, where a virtual call wouldn't reach the init() of a
  // subclass.
  init();
}

void NetImg::init() {
  loader_ = make<ContentLoader>();
  addChild(loader_);
  if (!src_.empty()) load(src_);
}

void NetImg::load(const std::string& path) {
  src_ = path;
  startLoader();
}

void NetImg::src(const std::string& path) {
  unload();
  load(path);
}

void NetImg::clearFault() {
  if (auto old = std::exchange(errorText_, nullptr)) removeChild(old);
}

std::string NetImg::fileOf(const std::string& path) {
  auto file = translate ? translate(path) : path;
  return globalImgSrcHack ? globalImgSrcHack(file) : file;
}

void NetImg::startLoader() {
  loaded_ = false;
  clearFault();
  file_ = fileOf(src_);
  // Attached before loading starts, so that no event of the loader is missed.
  listen(true);
  // Stays empty if the mode is off or the hook returns nothing; the loader then gets the path as
  // for an ordinary picture.
  auto hidden = cryptoMode ? globalImgCryptoGetBytes(file_) : std::string();
  if (hidden.empty())
    loader_->load(file_);
  else
    loader_->loadBytes(globalImgCryptoDecodeBytes(std::move(hidden)), file_);
}

void NetImg::listen(bool wanted) {
  auto each = [&](const char* type, const Dispatcher::Listener& listener) {
    if (wanted)
      loader_->addEventListener(type, listener);
    else
      loader_->removeEventListener(type, listener);
  };
  // There is no loader before init(), yet removeAllEventListener() may already be called.
  if (!loader_) return;
  each(Event::PROGRESS, on<&NetImg::progressed>(this));
  each(Event::COMPLETE, on<&NetImg::completeHandler>(this));
  each(Event::IO_ERROR, on<&NetImg::errorHandler>(this));
}

void NetImg::progressed() { dispatchEvent(Event::PROGRESS); }

void NetImg::completeHandler() {
  listen(false);
  show();
}

Ref<Node> NetImg::picture() const { return loader_ && loader_->content() ? loader_ : nullptr; }

void NetImg::show() {
  loaded_ = true;
  if (auto shown = picture()) {
    // Undoes an earlier forced size first. After reset(50, 80) and then reset(100, 0), the height
    // is back at the picture's own and only the width is forced.
    shown->scaleX = shown->scaleY = 1;
    if (forcedWidth_ != 0) shown->width(forcedWidth_);
    if (forcedHeight_ != 0) shown->height(forcedHeight_);
  }
  dispatchEvent(Event::COMPLETE);
}

void NetImg::reset(double w, double h) {
  forcedWidth_ = w;
  forcedHeight_ = h;
  // Without a picture the new size is just stored, and the next show() applies it.
  if (picture()) show();
}

void NetImg::errorHandler(ErrorEvent& error) {
  logLine("[" + faultMark_ + "][" + error.type + "]" + publicAddress(src_));
  if (errorTip_) {
    constexpr uint32_t RED = 0xFF0000;
    constexpr double SIDE = 50;
    errorText_ = make<TextField>();
    errorText_->text("×");
    errorText_->textColour(RED);
    errorText_->border = true;
    errorText_->borderColour = RED;
    // Each side without a forced size falls back to SIDE: a forced 200 × 0 gives a mark of 200 ×
    // 50.
    errorText_->width(forcedWidth_ != 0 ? forcedWidth_ : SIDE);
    errorText_->height(forcedHeight_ != 0 ? forcedHeight_ : SIDE);
    addChild(errorText_);
  }
  dispatchEvent(Event::COMPLETE);
}

void NetImg::unload() {
  loaded_ = false;
  if (loader_) loader_->unload();
}

// A forced size is reported even before the picture is there, so a layout can rely on it early.
double NetImg::width() const { return forcedWidth_ != 0 ? forcedWidth_ : VuSprite::width(); }
double NetImg::height() const { return forcedHeight_ != 0 ? forcedHeight_ : VuSprite::height(); }

void NetImg::removeAllEventListener() {
  // Also cuts the link to the loader: a load in progress no longer reports here until
  // startLoader() attaches the listeners again.
  listen(false);
  VuSprite::removeAllEventListener();
}

void NetImg::dispose() {
  unload();
  VuSprite::dispose();
}
