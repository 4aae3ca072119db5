#pragma once
// Base of tests of the launcher: a fresh installation, played by taps.
#include <sys/resource.h>

#include <csignal>
#include <iostream>

#include "framework/device/mobi_tools.h"
#include "game/bridge/qel_bridge.h"
#include "launcher/main_program.h"
#include "launcher/qel_loader_starter.h"
#include "launcher/qel_update_center.h"
#include "support/headless.h"
#include "support/loopback_server.h"
#include "ui/popups/pop_center.h"
#include "ui/resources/start_resources.h"

struct Idle : MainProgram {
  void start() override {}
};
inline const bool idleKnown = Makers<MainProgram, std::string>::add<Idle>("idle");

// Simulates a full disk while it exists: no file can grow beyond 1000 bytes.
class FullDisk {
 public:
  FullDisk() {
    getrlimit(RLIMIT_FSIZE, &before_);
    signal(SIGXFSZ, SIG_IGN);
    rlimit room{1000, before_.rlim_max};
    setrlimit(RLIMIT_FSIZE, &room);
  }
  ~FullDisk() {
    setrlimit(RLIMIT_FSIZE, &before_);
    std::clog.clear(), std::cerr.clear();  // these streams have failed if the log is a file
  }

 private:
  rlimit before_;
};

class Launch : public Headless {
 protected:
  Launch() {
    startResources();
    QelCenter::platform = QelCenter::PLATFORM_PC;
    QelCenter::channel = QelCenter::CHANNEL_VOK;
  }
  ~Launch() override {
    BaseQelBridge::bridge = nullptr;
    QelCenter::platform = QelCenter::channel = "";
    QelCenter::smallPackage = false;
    QelCenter::payMode = "halvern";
  }

  static File stored(const std::string& src) { return QelUpdateCenter::stored(src); }
  static double version() { return QelUpdateCenter::getIns()->version; }
  static double built() { return QelUpdateCenter::getIns()->buildVersion; }
  static bool inGame() { return !QELLoaderStarter::getIns()->running(); }
  static std::string shownText() { return inGame() ? "(the game)" : Tour::text("text_content"); }

  // Starts the launcher as after a restart of the program. The storage is kept.
  void begin() {
    if (host_) stage->removeChild(host_);
    if (Singleton::hasIns<PopCenter>()) PopCenter::getIns()->closeAll(true);
    Singleton::removeIns<QELLoaderStarter>();
    Singleton::removeIns<QelUpdateCenter>();
    stage->addChild(host_ = make<Container>());
    QELLoaderStarter::getIns()->loaderStart(host_);
  }
  // These functions return when the launcher shows a question, or when the game has started.
  static void waitForQuestion(int ms = 1) {  // `ms` is the length of a frame
    EXPECT_TRUE(waitUntil([&] {
      Loop::step(ms - 1);
      return inGame() || Tour::shows(*Tour::find("QELLoaderUI/btn_yes"));
    }));
  }
  void start() {
    begin();
    waitForQuestion();
  }
  static void agree(int ms = 1) {
    Tour::tap("QELLoaderUI/btn_yes");
    waitForQuestion(ms);
  }

  // Creates an installation whose program does nothing.
  static File content(double version) {
    auto packed = File::resolve("app:/"), folder = stored("documents/content" + numberText(version));
    for (auto name : {"settings.json", "config.xml", "ui/qelLoader", "data/snd/effect/click_1.mp3"})
      packed.child(name).copyTo(folder.child(name));
    folder.child("QELMain.app").write(R"({"entry": "idle"})");
    folder.child("version.json").write(Value::object({{"version", version}}).json());
    return folder;
  }

  static Value entry(const std::string& src, size_t size, double ver = 2) {
    return Value::object({{"src", src}, {"ver", ver}, {"size", size}});
  }
  static std::string listOf(const Value::List& files, double ver = 2) {
    return Value::object({{"files", files}, {"ver", ver}, {"minVer", built()}}).json();
  }

 private:
  Ref<Container> host_;
};

// Adds an update server whose replies and failures each test sets.
class Update : public Launch {
 protected:
  Update() {
    QelUpdateCenter::updateServer = web.url("/");
    offer(listOf({}));
  }
  void offer(const std::string& list) { web.on(std::string("/") + UpdateList::NAME, {.body = list}); }
  Value shelve(const std::string& src, const std::string& bytes) {
    web.on("/" + src, {.body = bytes});
    return entry(src, bytes.size());
  }
  LoopbackServer web;
};

#define EXPECT_SHOWN(words) EXPECT_NE(shownText().find(words), std::string::npos) << shownText()
