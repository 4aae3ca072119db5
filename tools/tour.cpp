// Plays the program from a script, without a window, in stepped time of 60 frames a second. Each line of the script is
// a step: STEPS lists them, and so does the step `help`. Empty lines and those that begin with # are skipped.
//
// With - for the script, the lines come from the keyboard and each is carried out at once. So the game can be played by
// hand, picture by picture.
//
// A step fails if it can't be done, if something isn't as expected, or if an error is logged, such as a missing picture
// or sound. The program then reports the line and ends with status 1; by hand it goes on. After the step `fail`, logged
// errors no longer count.
#include "autoplay/tour.h"

#include <sys/resource.h>

#include <fstream>
#include <iomanip>
#include <iostream>
#include <map>

#include "autoplay/headless_game.h"
#include "autoplay/obedient_player.h"
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "framework/sys_setting.h"
#include "gallery/scenes.h"
#include "launcher/home_bridge.h"
#include "runtime/core/census.h"
#include "runtime/core/log.h"
#include "runtime/core/random_source.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/sound/sound.h"
#include "runtime/system/application.h"
#include "runtime/system/crash_report.h"
#include "runtime/time/loop.h"
#include "ui/popups/pop_center.h"
#include "ui/resources/start_resources.h"
#include "ui/texts/lang_loader.h"

namespace {
// The arguments of one line. Each function returns the next argument.
struct Arguments {
  std::istringstream rest;
  std::string text() {
    std::string word;
    if (!(rest >> std::quoted(word))) throw std::runtime_error("an argument is missing at the end of the line");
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
  if (what != "text" && what != "not")
    throw std::runtime_error("the second argument must be text or not, instead of " + what);
  std::string found = Tour::text(path);
  if (what == "not" && found == wanted) throw std::runtime_error(path + " still shows \"" + found + "\"");
  if (what == "text" && found != wanted)
    throw std::runtime_error(path + " shows \"" + found + "\", not \"" + wanted + "\"");
}

// The memory limit in MB that the step `memory` has set, or 0.
double memoryLimit = 0;

double peakMemory() {
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  return double(usage.ru_maxrss) / 1024;
}

void drawFrame() {
  constexpr int EACH = 20;  // draws only every 20th frame: much faster, and still shows everything that appears
  static int frame = 0;
  if (++frame % EACH == 0) Stage::getIns()->picture();
}

void watchMemory(double megabytes) {
#ifdef __SANITIZE_ADDRESS__
  return;  // AddressSanitizer itself needs more memory than the game
#endif
  if (memoryLimit == 0) Loop::at(Loop::DRAW).add(on<&drawFrame>());
  memoryLimit = megabytes;
}

// Returns the centres of all nodes that can be tapped.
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

// Sends random input, as if a small child had the phone: mostly taps on nodes that react to them, often two in a row.
// Sometimes the game is interrupted, as by a phone call.
void sendRandomInput(int times) {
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
  put(~0u);  // the length is unknown: readers use the rest of the file
  *wav << "WAVEfmt ";
  put(uint32_t(16)), put(uint16_t(3)), put(uint16_t(2)), put(uint32_t(AudioDevice::RATE)),
      put(uint32_t(AudioDevice::RATE * 8));
  put(uint16_t(8)), put(uint16_t(32));
  *wav << "data";
  put(~0u);
  AudioDevice::listen([wav](const std::vector<float>& heard) {
    wav->write(reinterpret_cast<const char*>(heard.data()), std::streamsize(heard.size() * sizeof(float)));
  });
}

std::string film;   // prefix of the pictures that the step `play` saves
std::string fault;  // first error that was logged since the last step

Point onStage(double x, double y) { return Stage::getIns()->deviceMatrix().inverse() * Point{x, y}; }

struct Step {
  const char *name, *example, *help;
  void (*perform)(Arguments&);  // null if Script handles the step
};

void printSteps(Arguments&);

const Step STEPS[] = {
    {"help", "", "lists all steps", printSteps},
    {"scene", "gallery", "opens a starting point (tools/gallery/)",
     [](Arguments& a) {
       openScene(a.text());
       Tour::wait();
     }},
    {"size", "720 1560", "sets the size of the screen in pixels",
     [](Arguments& a) {
       int width = int(a.number()), height = int(a.number());
       Stage::getIns()->windowSize(width, height);
       Tour::wait();
     }},
    {"phone", "", "before the scene: uses a phone's layout and touch input",
     [](Arguments&) { MobiTools::platformsString = Platform::ANDORID; }},
    {"keeper", "rich", "logs in as one of the ready keepers (docs/server.md), with no screen open",
     [](Arguments& a) { HeadlessGame::getIns()->logIn(a.text()); }},
    {"title", "", "starts the game at its title; in a running game, leaves it and returns to the title",
     [](Arguments&) { HeadlessGame::getIns()->openTitle(); }},
    {"account", "rich", "on a phone, after title: uses the account of this ready keeper",
     [](Arguments& a) { HomeBridge::useAccount(a.text()); }},
    {"clock", "3600", "moves the clocks of server and game forward by seconds",
     [](Arguments& a) {
       HeadlessGame::getIns()->server().advance(int64_t(a.number()));
       Tour::wait(1000);  // until everything that runs once a second has run at the new time
     }},
    {"asleep", "28800", "moves only the device's clock, as after a sleep or a corrected date",
     [](Arguments& a) {
       HeadlessGame::getIns()->server().moveDate(int64_t(a.number()));
       Tour::wait(1000);
     }},
    {"until", "MailPanel", "waits until the node shows and, if it is a panel, takes taps",
     [](Arguments& a) { Tour::until(a.text()); }},
    {"gone", "MailPanel", "waits until the node no longer shows", [](Arguments& a) { Tour::gone(a.text()); }},
    {"wait", "500", "waits for milliseconds", [](Arguments& a) { Tour::wait(a.number()); }},
    {"play", "", "does what the game asks for, until it asks for nothing more (autoplay/obedient_player.h)",
     [](Arguments&) { playAlong(film); }},
    {"film", "build/shots/evening", "makes each later play save pictures, whose names begin like this",
     [](Arguments& a) { film = a.text(); }},
    {"tap", "MailPanel/btn_get", "taps a node; runtime/display/node_finder.h explains the names",
     [](Arguments& a) { Tour::tap(a.text()); }},
    {"press", "btn_tip", "presses a node and holds it until release", [](Arguments& a) { Tour::press(a.text()); }},
    {"release", "", "ends press", [](Arguments&) { Tour::release(); }},
    {"drag", "list_mail 0 -300 200", "drags a node by x and y, in so many milliseconds",
     [](Arguments& a) {
       std::string path = a.text();
       double dx = a.number(), dy = a.number();
       Tour::drag(path, dx, dy, a.number());
     }},
    {"touch", "360 1200", "taps a place of the picture, in its pixels",
     [](Arguments& a) {
       double x = a.number(), y = a.number();
       Tour::tapAt(onStage(x, y));
     }},
    {"swipe", "360 1200 0 -300 200", "drags from a place of the picture, with the other numbers as for drag",
     [](Arguments& a) {
       double x = a.number(), y = a.number(), dx = a.number(), dy = a.number();
       Point from = onStage(x, y), to = onStage(x + dx, y + dy);
       Tour::dragFrom(from, to.x - from.x, to.y - from.y, a.number());
     }},
    {"type", "\"some text\"", "types into the field in focus", [](Arguments& a) { Tour::type(a.text()); }},
    {"key", "13", "presses the key with this code", [](Arguments& a) { Tour::key(int(a.number())); }},
    {"poke", "20000", "sends so many random taps, drags and back keys",
     [](Arguments& a) { sendRandomInput(int(a.number())); }},
    {"expect", "text_title text \"Mail\"",
     "fails unless the node shows this text; with not instead of text, if it does",
     [](Arguments& a) {
       std::string path = a.text(), what = a.text();
       expect(path, what, a.text());
     }},
    {"tree", "", "prints the names, places and texts of all nodes that show",
     [](Arguments&) { std::cout << Tour::tree(); }},
    {"shot", "mail.png", "saves a picture",
     [](Arguments& a) {
       std::string picture = a.text();
       Tour::shot(picture);
       std::cout << picture << std::endl;
     }},
    {"burst", "build/shots/egg_ 8 100", "saves eight pictures, 100 milliseconds apart",
     [](Arguments& a) {
       std::string prefix = a.text();
       int count = int(a.number());
       double ms = a.number();
       for (int i = 0; i < count; ++i) {
         char name[16];
         snprintf(name, sizeof name, "%02d.png", i);
         Tour::shot(prefix + name);
         Tour::wait(ms);
       }
     }},
    {"record", "evening.wav", "records the sound from here on", [](Arguments& a) { record(a.text()); }},
    {"language", "", "switches to traditional characters",
     [](Arguments&) {
       LangLoader::getInstance()->loadConfig(SysSetting::langFileSrc);
       Tour::wait(200);
     }},
    {"fail", "mailService/mailQuery 1", "makes the next such request fail; game/net/server_control.h has the numbers",
     [](Arguments& a) {
       std::string path = a.text();
       HeadlessGame::getIns()->server().failNext(path, ServerControl::SimulatedFailure(int(a.number())));
       logListener = nullptr;  // errors in the log are expected from here on
     }},
    {"answer", "", "sends the reply that a failure of kind 5 holds back",
     [](Arguments&) {
       HeadlessGame::getIns()->server().release();
       Tour::wait();
     }},
    {"form", "7", "makes the server vary the form of its replies, by this seed",
     [](Arguments& a) { HeadlessGame::getIns()->server().form(int(a.number())); }},
    {"seed", "7", "seeds the random numbers, which are otherwise the same in all tours",
     [](Arguments& a) { seedRandom(uint64_t(a.number())); }},
    {"memory", "200", "draws frames as in a window, and fails once the program has held more than so many MB",
     [](Arguments& a) { watchMemory(a.number()); }},
    {"insist", "mc_tipTask fight 0102", "repeats the step behind the node's name until the node shows", nullptr},
    {"routine", "fight", "makes a step of the lines up to one that says end; $ in them is its argument", nullptr},
};

void printSteps(Arguments&) {
  for (auto& step : STEPS)
    std::cout << std::left << std::setw(34) << step.name + std::string(" ") + step.example << step.help << "\n";
}

void perform(const std::string& name, Arguments& a) {
  auto step = std::ranges::find(STEPS, name, &Step::name);
  if (step == std::end(STEPS) || !step->perform) throw std::runtime_error("there is no step called " + name);
  step->perform(a);
  std::string more;
  if (a.rest >> more) throw std::runtime_error("unexpected argument: " + more);
  if (memoryLimit > 0 && peakMemory() > memoryLimit)
    throw std::runtime_error("the program used " + numberText(std::round(peakMemory())) + " MB");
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
        if (!play(routine->second, given)) throw std::runtime_error("this error is in the routine " + step);
      } catch (const std::exception& failure) {
        std::cerr << file_ << ":" << number << ": " << failure.what() << "\n";
        return false;
      }
    }
    return true;
  }

  void insist(int number, Arguments& arguments) {
    constexpr int PATIENCE = 24;  // attempts; only one arena match in eight is won
    std::string path = arguments.text(), step;
    std::getline(arguments.rest, step);
    for (int time = 0; !Tour::shows(path); ++time, Tour::wait(200))
      if (time == PATIENCE || !play({{number, step}}, "")) throw std::runtime_error(path + " doesn't appear");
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
    if (status != 0 || classes.empty()) return;  // after an error, many objects are left
    std::cerr << argv[1] << ": objects of these classes still exist after the " << after << ": " << classes << "\n";
    status = 1;
  };
  if (status == 0 && Singleton::hasIns<PopCenter>()) {
    if (Singleton::hasIns<HeadlessGame>()) tell(HeadlessGame::getIns()->logOut(), "logout");
    PopCenter::getIns()->closeAll(true);  // panels of battles without a keeper free their objects only when closed
    Loop::step();
  }
  tell(Tour::end(), "end");
  if (memoryLimit > 0) std::cout << "peak memory: " << std::lround(peakMemory()) << " MB\n";
  return status;
}
