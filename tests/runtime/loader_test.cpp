/*
 * Loads files, pictures and art packages from local storage, from a loopback server and from
 * memory, and checks that the outcome arrives later as an event and never during the call. The
 * loaders write their complete and error events into one shared log, and waiting runs until that
 * log has an entry and then empties it. The last test feeds damaged packages straight to Art, to
 * see that bad data is refused or drawn incompletely without a crash.
 */
#include "runtime/system/loader.h"

#include "runtime/core/codec.h"
#include "runtime/display/art.h"
#include "runtime/display/art_class.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/system/file.h"
#include "support/damage.h"
#include "support/headless.h"
#include "support/loopback_server.h"

namespace {
struct Log : Object {
  std::string heard;
  void add(Event& event) { heard += event.type + " "; }
};

class Loaders : public Headless {
 protected:
  template <class T>
  Ref<T> listened() {
    auto loader = make<T>();
    for (auto type : {Event::COMPLETE, Event::IO_ERROR}) loader->addEventListener(type, on<&Log::add>(log.get()));
    return loader;
  }
  // Returns everything heard so far, so a comparison with "complete " also fails if a second event
  // came along with the first.
  std::string wait() {
    waitUntil([&] { return !log->heard.empty(); });
    return std::exchange(log->heard, {});
  }
  Ref<Log> log = make<Log>();
  LoopbackServer server;
};
}  // namespace

TEST_F(Loaders, FetchLocalFilesAndUrls) {
  File::resolve("storage:/a.txt").write("file");
  server.on("/a.txt", {"net"});
  auto fetcher = listened<Fetcher>();
  for (auto [from, content] :
       {std::pair<std::string, std::string>{"storage:/a.txt", "file"}, {server.url("/a.txt"), "net"}}) {
    fetcher->load(from);
    // Nothing may be sent before load returns, or callers that add their listeners afterwards
    // would miss it.
    EXPECT_EQ(log->heard, "");
    EXPECT_EQ(wait(), "complete ");
    EXPECT_EQ(fetcher->data(), content);
    EXPECT_EQ(fetcher->bytesTotal(), double(content.size()));
  }
  // A missing file, a path that climbs out of its folder and an unsupported scheme all end in an
  // error event.
  for (std::string bad : {"storage:/missing", "../../../etc/passwd", "ftp://127.0.0.1/x"}) {
    fetcher->load(bad);
    EXPECT_EQ(wait(), "ioError ") << bad;
  }
  fetcher->load(server.url("/a.txt"));
  // A closed load must not report anything, so the one event heard next belongs to the loader
  // below, which has to stay alive by itself until it is done.
  fetcher->close();
  listened<Fetcher>()->load("storage:/a.txt");  // no other reference to this loader exists
  EXPECT_EQ(wait(), "complete ");
  Weak<Fetcher> gone = fetcher;
  fetcher = nullptr;
  EXPECT_TRUE(gone.expired());
}

TEST_F(Loaders, LoadPicturesAndArtPackages) {
  auto loader = listened<ContentLoader>();
  for (auto& picture : {encodePng(Bitmap(3, 2)), encodeWebp(Bitmap(3, 2))}) {
    File::resolve("storage:/ui/face.jpg").write(picture);  // the format is read from the content, not from the name
    loader->load("storage:/ui/face.jpg");
    EXPECT_EQ(wait(), "complete ");
    EXPECT_EQ(loader->width(), 3);
    EXPECT_TRUE(std::dynamic_pointer_cast<BitmapView>(loader->content()));
  }

  auto art = std::make_shared<ArtClass>();
  art->name = "test.Thing";
  // The package's name comes from the path without its folder and without what follows the first
  // dot: "ui/things.v2?x" becomes "things", the name that unload uses below.
  loader->loadBytes(packArt({{art->name, art}}), "ui/things.v2?x");
  EXPECT_EQ(log->heard, "");
  EXPECT_EQ(wait(), "complete ");
  EXPECT_EQ(loader->childCount(), 1);
  EXPECT_TRUE(Art::has("test.Thing"));
  Art::unload("things");
  EXPECT_FALSE(Art::has("test.Thing"));

  loader->loadBytes("\x89PNG damaged", "bad.png");
  EXPECT_EQ(wait(), "ioError ");
  loader->unload();
  EXPECT_EQ(loader->childCount(), 0);
}

TEST_F(Loaders, ManySmallFilesLoadWithinAFewFrames) {
  struct Chain : Object {
    Ref<Fetcher> fetcher = make<Fetcher>();
    int left = 200;
    void next() {
      // The test is made before the decrement, so 200 calls load a file and the call after the
      // last completion leaves -1. A negative value therefore means that all loads have finished.
      if (left--) fetcher->load("storage:/a.txt");
    }
  };
  File::resolve("storage:/a.txt").write("file");
  auto chain = make<Chain>();
  chain->fetcher->addEventListener(Event::COMPLETE, on<&Chain::next>(chain.get()));
  chain->next();
  for (int frame = 0; frame < 4; ++frame) {
    // Still true before the fourth step, so three frames must not be enough, while four must.
    EXPECT_GE(chain->left, 0);  // the 200 loads must be spread over several frames
    Loop::step();
  }
  EXPECT_LT(chain->left, 0);
}

// Packages also come from the update server. If one is damaged, art may be missing, but the game must not crash.
TEST_F(Loaders, DamagedArtPackagesDontCrashTheGame) {
  auto package = File::resolve("app:/ui/mainui").read();
  auto names = listPackedArt(package);
  std::mt19937 random(7);
  testing::internal::CaptureStderr();
  for (int round = 0; round < 2000; ++round) {
    auto& one = names[random() % names.size()];
    // Damages one class and makes its checksum valid again. The package ends with the size and position of its table.
    auto bytes = packArt({{one.name, unpackArt(package, one)}});
    auto was = listPackedArt(bytes)[0];
    // The damage is done to the inflated bytes, which are then packed again. Otherwise inflate
    // would refuse most of them and the code that reads art would hardly be tested.
    auto inside = deflate(damaged(*inflate(bytes.substr(was.from, was.size)), random));
    bytes.replace(was.from, was.size, inside);
    // The new block may be longer or shorter, which moves the table that follows it.
    uint32_t end[] = {uint32_t(inside.size()), uint32_t(was.from + inside.size())};
    bytes.replace(bytes.size() - sizeof end, sizeof end, reinterpret_cast<char*>(end), sizeof end);
    // In every fourth round the whole package is damaged instead, which also reaches its table and
    // its compressed data.
    if (!Art::load("damaged", round % 4 ? bytes : damaged(package, random))) continue;
    if (auto node = std::dynamic_pointer_cast<Node>(Art::create(one.name))) node->bounds(node.get());
  }
  testing::internal::GetCapturedStderr();
  Art::unload("damaged");
}
