#include "runtime/system/loader.h"

#include "runtime/display/art.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/system/file.h"
#include "runtime/system/http.h"
#include "runtime/time/loop.h"

// Loads whose data is available immediately. They complete in the next frame, or in this one if a load that has just
// completed started them: so lists of small files take few frames. This is a service, so that all loads are released
// when the program ends.
struct NextLoads : Singleton {
  static Ref<NextLoads> getIns() { return getInstanceOrCreate<NextLoads>(); }
  // Limits the files that are read in one frame, in bytes. Each file counts as its size plus FILE.
  static constexpr double FILE = 4096, FRAME = 64 * FILE;

  Callbacks<> waiting;
  std::vector<Weak<Dispatcher>> followed;
  double done = 0;
  ~NextLoads() override {  // breaks cycles: a running load and the object that follows it refer to each other
    for (auto& weak : std::exchange(followed, {}))
      if (auto load = weak.lock()) load->removeListeners();
  }
  void run() {
    done = 0;
    do waiting();
    while (waiting.size() && done < FRAME);
  }
  void created() override {
    Singleton::created();
    Loop::at(Loop::LOADS).add(on<&NextLoads::run>(this));
  }
};

// Calls `Method` for all events of a load. The load keeps `by` alive until it ends or is closed; then its listeners are
// removed.
template <auto Method, class T>
static void follow(Dispatcher& load, T* by) {
  for (auto type : {Event::PROGRESS, Event::COMPLETE, Event::IO_ERROR})
    load.addEventListener(type, on<Method>(by).kept());
  auto& all = NextLoads::getIns()->followed;
  std::erase_if(all, [](auto& one) { return one.expired(); });
  all.push_back(refTo(&load));
}
static void sendOn(Event& event, Dispatcher& from) {
  if (auto error = dynamic_cast<ErrorEvent*>(&event))
    from.dispatchEvent(ErrorEvent(*error));
  else
    from.dispatchEvent(event.type);
}

void Fetcher::load(const std::string& pathOrAddress) {
  close();
  path_ = pathOrAddress;
  data_.clear();
  if (!path_.starts_with("http://") && !path_.starts_with("https://")) {
    NextLoads::getIns()->waiting.add(on<&Fetcher::read>(this).kept());
    return;
  }
  http_ = make<HttpLoader>();
  follow<&Fetcher::pass>(*http_, this);
  http_->load({.url = path_});
}

void Fetcher::close() {
  auto self = refTo(this);
  NextLoads::getIns()->waiting.remove(on<&Fetcher::read>(this));
  if (auto http = std::exchange(http_, nullptr)) {
    http->close();
    http->removeListeners();
  }
}

const std::string& Fetcher::data() const { return http_ ? http_->data() : data_; }
double Fetcher::bytesTotal() const { return http_ ? http_->bytesTotal() : double(data_.size()); }

void Fetcher::pass(Event& event) {
  auto self = refTo(this);
  if (event.type != Event::PROGRESS) http_->removeListeners();
  sendOn(event, *this);
}

void Fetcher::read() {
  auto self = refTo(this);
  auto loads = NextLoads::getIns();
  loads->waiting.remove(on<&Fetcher::read>(this));
  loads->done += NextLoads::FILE;
  try {
    auto file = File::resolve(path_);
    if (!file.downloaded()) return void(loads->waiting.add(on<&Fetcher::read>(this).kept()));
    data_ = file.read();
    loads->done += double(data_.size());
  } catch (const FileError& error) {
    dispatchEvent(ErrorEvent(Event::IO_ERROR, error.what(), error.kind));
    return;
  }
  dispatchEvent(Event::COMPLETE);
}

void ContentLoader::load(const std::string& pathOrAddress) {
  close();
  name_ = pathOrAddress;
  fetcher_ = make<Fetcher>();
  follow<&ContentLoader::pass>(*fetcher_, this);
  fetcher_->load(pathOrAddress);
}

void ContentLoader::loadBytes(const std::string& bytes, const std::string& name) {
  close();
  name_ = name;
  bytes_ = bytes;
  NextLoads::getIns()->waiting.add(on<&ContentLoader::takeBytes>(this).kept());
}

void ContentLoader::close() {
  auto self = refTo(this);
  NextLoads::getIns()->waiting.remove(on<&ContentLoader::takeBytes>(this));
  if (auto fetcher = std::exchange(fetcher_, nullptr)) {
    fetcher->close();
    fetcher->removeListeners();
  }
  loaded_ = total_ = 0;
}

void ContentLoader::unload() {
  close();
  if (auto old = std::exchange(content_, nullptr)) removeChild(old);
}

void ContentLoader::pass(Event& event) {
  auto self = refTo(this);
  loaded_ = fetcher_->bytesLoaded();
  total_ = fetcher_->bytesTotal();
  if (event.type == Event::PROGRESS) return void(dispatchEvent(Event::PROGRESS));
  auto fetcher = std::exchange(fetcher_, nullptr);
  fetcher->removeListeners();
  if (event.type == Event::COMPLETE)
    take(fetcher->data());
  else
    sendOn(event, *this);
}

void ContentLoader::takeBytes() {
  auto self = refTo(this);
  auto loads = NextLoads::getIns();
  loads->waiting.remove(on<&ContentLoader::takeBytes>(this));
  loaded_ = total_ = double(bytes_.size());
  loads->done += NextLoads::FILE + total_;
  take(std::exchange(bytes_, {}));
}

void ContentLoader::take(const std::string& bytes) {
  if (auto old = std::exchange(content_, nullptr)) removeChild(old);
  if (bytes.starts_with("RIFF") || bytes.starts_with("\x89PNG") || bytes.starts_with("\xFF\xD8")) {
    if (auto picture = decodePicture(bytes, name_)) content_ = make<BitmapView>(picture, "auto", true);
  } else {
    auto path = name_.substr(0, name_.find_first_of("?#"));
    auto package = path.substr(path.find_last_of('/') + 1);
    package.resize(std::min(package.find('.'), package.size()));
    if (Art::load(package, bytes)) content_ = Art::root(package);
  }
  if (content_) {
    addChild(content_);
    dispatchEvent(Event::COMPLETE);
  } else
    dispatchEvent(ErrorEvent(Event::IO_ERROR, publicAddress(name_) + ": neither a picture nor an art package"));
}
