// Plays the program from a script, without a window, in stepped time of 60 frames a second. One step a line:
//
//   scene gallery                 opens a starting point
//   size 720 1560                 of the screen, in pixels
//   phone                         before the scene: it fits as on a phone, and fingers touch
//   keeper rich                   the running game of a ready keeper (docs/server.md), no screen open
//   title                         the game from its start; on a phone after: account rich, as that ready keeper. Later
//                                 on it leads back there, as who leaves in the middle and starts again
//   clock 3600                    moves the server's clock and the game's on by seconds
//   until MailPanel               waits until it shows, and for its panel to take taps
//   gone MailPanel                waits until it doesn't show
//   play                          does what the game asks, until it rests (touring/obedient_player.h)
//   film build/shots/evening      from here on, play takes pictures
//   wait 500                      milliseconds
//   tap MailPanel/btn_get         nodes are named as runtime/display/node_finder.h tells
//   press btn_tip                 and hold it, until a line says: release
//   drag list_mail 0 -300 200     by how much, and in how many milliseconds
//   touch 360 1200                a finger at a place of the picture, in its pixels
//   swipe 360 1200 0 -300 200     the same, drawn along as with drag
//   type "some text"              into the field in focus
//   key 13
//   expect text_title text "Mail"    or, for what the tables may change: expect text_point not "0"
//   tree                          writes the names, places and texts of all that shows
//   shot mail.png
//   burst build/shots/egg_ 8 100  eight pictures, 100 milliseconds apart
//   record evening.wav            from here on, what a player would hear
//   language                      from here on in traditional characters
//   fail mailService/mailQuery 1  the next such request meets a mishap (game/net/server_control.h)
//   form 7                        from here on the server replies in the forms of another one, by that seed
//   answer                        what such a mishap holds back comes
//   asleep 28800                  as clock, but the device alone has gone on: it slept, or its date was corrected
//   insist mc_tipTask fight 0102  does a step again and again until that shows: for what needs luck or the right moment
//   memory 200                    from here on frames are drawn, as in a window, and the program may never hold more
//                                 than so many MB; the end tells how many it held (sanitizers hold more: there nothing)
//   seed 7                        from here on another luck than that of all tours
//   poke 20000                    that many hasty taps, drags and back keys
//   routine fight                 the lines up to one that says "end" become a step; $ in them is its argument
//
// With - for the script the lines come from the keyboard, and each is done at once: to play by hand, picture by
// picture.
//
// Ends with status 1 at the first step that can't be done, isn't as expected or lets the log tell of a fault, such as a
// picture or a sound that isn't there; and says where. By hand it goes on. After a mishap, faults are no wonder.
#include "touring/tour.h"

#include <sys/resource.h>

#include <fstream>
#include <iomanip>
#include <iostream>
#include <map>

#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "framework/sys_setting.h"
#include "gallery/scenes.h"
#include "launcher/home_bridge.h"
#include "runtime/core/census.h"
#include "runtime/core/log.h"
#include "runtime/core/random.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/sound/sound.h"
#include "runtime/system/application.h"
#include "runtime/system/crash_report.h"
#include "runtime/time/loop.h"
#include "touring/obedient_player.h"
#include "touring/rehearsal.h"
#include "ui/popups/pop_center.h"
#include "ui/resources/start_resources.h"
#include "ui/texts/lang_loader.h"

namespace {
// The arguments of one line, read as what the step needs.
struct Arguments {
  std::istringstream rest;
  std::string text() {
    std::string word;
    if (!(rest >> std::quoted(word))) throw std::runtime_error("something is missing at the end of the line");
    return word;
  }
  double number() {
    std::string word = text();
    size_t end = 0;
    double value = 0;
    try {
      value = std::stod(word, &end);
    } catch (const std::exception&) {
    }
    if (end == 0 || end != word.size()) throw std::runtime_error("this should be a number: " + word);
    return value;
  }
};

void expect(const std::string& path, const std::string& what, const std::string& wanted) {
  if (what != "text" && what != "not") throw std::runtime_error("a text can be expected, or not, but no " + what);
  std::string found = Tour::text(path);
  if (what == "not" && found == wanted) throw std::runtime_error(path + " still shows \"" + found + "\"");
  if (what == "text" && found != wanted)
    throw std::runtime_error(path + " shows \"" + found + "\", not \"" + wanted + "\"");
}

// What the program may hold, in MB. None: nobody asked.
double allowance = 0;

double mostHeld() {
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  return double(usage.ru_maxrss) / 1024;
}

void drawFrame() {
  constexpr int EACH = 20;  // enough to see all that shows, and much quicker
  static int frame = 0;
  if (++frame % EACH == 0) Stage::getIns()->picture();
}

void watchMemory(double megabytes) {
#ifdef __SANITIZE_ADDRESS__
  return;  // what it keeps for itself is more than the game's
#endif
  if (allowance == 0) Loop::at(Loop::DRAW).add(on<&drawFrame>());
  allowance = megabytes;
}

// The middles of what takes taps.
std::vector<Point> targets() {
  std::vector<Point> all;
  Stage::getIns()->eachBelow([&](auto& node) {
    if (!node->hasEventListener(PointerEvent::TOUCH_TAP) && !node->hasEventListener(PointerEvent::CLICK)) return;
    Rect r = node->bounds(Stage::getIns().get());
    Point middle{r.x + r.width / 2, r.y + r.height / 2};
    auto hit = Input::targetAt(middle);
    if (hit == node || (node->asContainer() && node->asContainer()->contains(hit.get()))) all.push_back(middle);
  });
  return all;
}

// As a child would that got hold of the phone: mostly on what takes taps, often twice, and a call may come in.
void poke(int times) {
  auto seen = Stage::getIns()->seen();
  auto somewhere = [&] { return Point{seen.x + uniform() * seen.width, seen.y + uniform() * seen.height}; };
  for (int i = 0; i < times; ++i) {
    Point from = somewhere(), to = somewhere();
    double what = uniform();
    if (what < 0.05) {
      Tour::key(Keys::BACK);
    } else if (what < 0.07) {
      Application::getIns()->dispatchEvent(Event::DEACTIVATE);
      Input::cancelPointers();
      Tour::wait(1000);
      Application::getIns()->dispatchEvent(Event::ACTIVATE);
    } else if (what < 0.15) {
      Tour::dragFrom(from, to.x - from.x, to.y - from.y);
    } else {
      if (auto all = targets(); what < 0.85 && !all.empty()) from = all[size_t(uniform() * double(all.size()))];
      for (int taps = uniform() < 0.25 ? 2 : 1; taps > 0; --taps) Tour::tapAt(from);
    }
    Tour::wait(uniform() * 200);
  }
}

void record(const std::string& file) {
  auto wav = std::make_shared<std::ofstream>(file, std::ios::binary);
  auto put = [&](auto value) { wav->write(reinterpret_cast<const char*>(&value), sizeof value); };
  *wav << "RIFF";
  put(~0u);  // lasts until the file ends
  *wav << "WAVEfmt ";
  put(uint32_t(16)), put(uint16_t(3)), put(uint16_t(2)), put(uint32_t(Speaker::RATE)), put(uint32_t(Speaker::RATE * 8));
  put(uint16_t(8)), put(uint16_t(32));
  *wav << "data";
  put(~0u);
  Speaker::listen([wav](const std::vector<float>& heard) {
    wav->write(reinterpret_cast<const char*>(heard.data()), std::streamsize(heard.size() * sizeof(float)));
  });
}

std::string film;   // the prefix of the pictures that "play" takes
std::string fault;  // the first that was logged

Point onStage(double x, double y) { return Stage::getIns()->deviceMatrix().inverse() * Point{x, y}; }

void perform(const std::string& step, Arguments& a) {
  if (step == "scene") {
    openScene(a.text());
    Tour::wait();
  } else if (step == "size") {
    int width = int(a.number()), height = int(a.number());
    Stage::getIns()->windowSize(width, height);
    Tour::wait();
  } else if (step == "phone") {
    MobiTools::platformsString = Platform::ANDORID;
  } else if (step == "keeper") {
    Rehearsal::getIns()->logIn(a.text());
  } else if (step == "account") {
    HomeBridge::useAccount(a.text());
  } else if (step == "title") {
    Rehearsal::getIns()->openTitle();
  } else if (step == "clock") {
    Rehearsal::getIns()->server().advance(int64_t(a.number()));
    Tour::wait(1000);  // until what looks each second has seen it
  } else if (step == "asleep") {
    Rehearsal::getIns()->server().moveDate(int64_t(a.number()));
    Tour::wait(1000);
  } else if (step == "until") {
    Tour::until(a.text());
  } else if (step == "gone") {
    Tour::gone(a.text());
  } else if (step == "play") {
    playAlong(film);
  } else if (step == "film") {
    film = a.text();
  } else if (step == "wait") {
    Tour::wait(a.number());
  } else if (step == "tap") {
    Tour::tap(a.text());
  } else if (step == "press") {
    Tour::press(a.text());
  } else if (step == "release") {
    Tour::release();
  } else if (step == "drag") {
    std::string path = a.text();
    double dx = a.number(), dy = a.number();
    Tour::drag(path, dx, dy, a.number());
  } else if (step == "touch") {
    double x = a.number(), y = a.number();
    Tour::tapAt(onStage(x, y));
  } else if (step == "swipe") {
    double x = a.number(), y = a.number(), dx = a.number(), dy = a.number();
    Point from = onStage(x, y), to = onStage(x + dx, y + dy);
    Tour::dragFrom(from, to.x - from.x, to.y - from.y, a.number());
  } else if (step == "type") {
    Tour::type(a.text());
  } else if (step == "key") {
    Tour::key(int(a.number()));
  } else if (step == "expect") {
    std::string path = a.text(), what = a.text();
    expect(path, what, a.text());
  } else if (step == "tree") {
    std::cout << Tour::tree();
  } else if (step == "shot") {
    std::string picture = a.text();
    Tour::shot(picture);
    std::cout << picture << std::endl;
  } else if (step == "record") {
    record(a.text());
  } else if (step == "fail") {
    std::string path = a.text();
    Rehearsal::getIns()->server().failNext(path, ServerControl::Mishap(int(a.number())));
    logListener = nullptr;
  } else if (step == "form") {
    Rehearsal::getIns()->server().form(int(a.number()));
  } else if (step == "answer") {
    Rehearsal::getIns()->server().release();
    Tour::wait();
  } else if (step == "language") {
    LangLoader::getInstance()->loadConfig(SysSetting::langFileSrc);
    Tour::wait(200);
  } else if (step == "memory") {
    watchMemory(a.number());
  } else if (step == "seed") {
    seedRandom(uint64_t(a.number()));
  } else if (step == "poke") {
    poke(int(a.number()));
  } else if (step == "burst") {
    std::string prefix = a.text();
    int count = int(a.number());
    double ms = a.number();
    for (int i = 0; i < count; ++i) {
      char name[16];
      snprintf(name, sizeof name, "%02d.png", i);
      Tour::shot(prefix + name);
      Tour::wait(ms);
    }
  } else {
    throw std::runtime_error("there is no step called " + step);
  }
  std::string more;
  if (a.rest >> more) throw std::runtime_error("this is too much: " + more);
  if (allowance > 0 && mostHeld() > allowance)
    throw std::runtime_error("the program held " + numberText(std::round(mostHeld())) + " MB");
  if (!fault.empty()) throw std::runtime_error(std::exchange(fault, {}));
}

std::string doing;

struct Line {
  int number;
  std::string text;
};
using Lines = std::vector<Line>;

class Script {
 public:
  explicit Script(std::string file) : file_(std::move(file)) {}

  bool play() {
    bool byHand = file_ == "-";
    std::ifstream file(byHand ? "/dev/stdin" : file_);
    if (!file) std::cerr << "Can't read " << file_ << "\n";
    Lines* routine = nullptr;
    std::string text;
    for (int number = 1; std::getline(file, text); ++number) {
      std::string word, name;
      std::istringstream(text) >> word >> name;
      if (word == "routine")
        routine = &routines_[name];
      else if (word == "end")
        routine = nullptr;
      else if (word.empty() || word.starts_with('#'))
        continue;
      else if (routine)
        routine->push_back({number, text});
      else if (!play({{number, text}}, "") && !byHand)
        return false;
    }
    return file.is_open();
  }

 private:
  bool play(const Lines& steps, const std::string& argument) {
    for (auto [number, text] : steps) {
      if (auto at = text.find('$'); at != text.npos) text.replace(at, 1, argument);
      Arguments arguments{std::istringstream(text)};
      doing = file_ + ":" + std::to_string(number) + ": " + text;
      try {
        std::string step = arguments.text(), given;
        if (step == "insist") {
          insist(number, arguments);
          continue;
        }
        auto routine = routines_.find(step);
        if (routine == routines_.end()) {
          perform(step, arguments);
          continue;
        }
        arguments.rest >> given;
        if (!play(routine->second, given)) throw std::runtime_error("in this " + step);
      } catch (const std::exception& failure) {
        std::cerr << file_ << ":" << number << ": " << failure.what() << "\n";
        return false;
      }
    }
    return true;
  }

  void insist(int number, Arguments& arguments) {
    constexpr int PATIENCE = 24;  // one arena match in eight is won
    std::string path = arguments.text(), step;
    std::getline(arguments.rest, step);
    for (int time = 0; !Tour::shows(path); ++time, Tour::wait(200))
      if (time == PATIENCE || !play({{number, step}}, "")) throw std::runtime_error(path + " doesn't come");
    Tour::until(path);
  }

  std::string file_;
  std::map<std::string, Lines> routines_;
};
}  // namespace

int main(int argc, char** argv) {
  if (argc != 2) {
    std::cerr << "tools/tour SCRIPT\n";
    return 1;
  }
  reportCrashes([] { return doing; });
  Census::begin();
  Tour::start();
  logListener = [](const std::string& line, bool isFault) {
    if (isFault && fault.empty()) fault = line;
  };
  int status = startResources() && Script(argv[1]).play() ? 0 : 1;
  auto tell = [&](const std::string& classes, const char* after) {
    if (status != 0 || classes.empty()) return;  // what broke off leaves much behind
    std::cerr << argv[1] << ": after the " << after << " these live on: " << classes << "\n";
    status = 1;
  };
  if (status == 0 && Singleton::hasIns<PopCenter>()) {
    if (Singleton::hasIns<Rehearsal>()) tell(Rehearsal::getIns()->logOut(), "logout");
    PopCenter::getIns()->closeAll(true);  // a fight without a keeper, whose panels let go when they close
    Loop::step();
  }
  tell(Tour::end(), "end");
  if (allowance > 0) std::cout << "held " << std::lround(mostHeld()) << " MB at most\n";
  return status;
}
