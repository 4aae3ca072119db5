// The game in a web page. web/page/game.js calls the exported functions.
#include <SDL.h>
#include <emscripten.h>
#include <emscripten/html5.h>

#include <cstdio>

#include "framework/display/app_layer.h"
#include "launcher/home_bridge.h"
#include "launcher/home_edition.h"
#include "runtime/display/input.h"
#include "runtime/display/node_finder.h"
#include "runtime/display/stage.h"
#include "runtime/pixels/font.h"
#include "runtime/pixels/spares.h"
#include "runtime/system/application.h"
#include "runtime/text/text_field.h"
#include "runtime/time/loop.h"
#include "ui/hints/guide_driver.h"
#include "ui/resources/start_resources.h"
#include "web/typing.h"

// The arguments are the language and, for tests, the name of a ready keeper. Returns before the first frame.
int main(int argc, char** argv) {
  std::string language = argc > 1 ? argv[1] : "";
  // Uses the GPU renderer, because a canvas that was used for WebGL can't show other pictures.
  setenv("KEEPER_GRAPHICS", "chip", true);
  Spares::gpuHasCopies = true;
  Spares::setBudget(60 << 20);  // less than on the desktop, because the memory of a WebAssembly program never shrinks
  Application::start({.content = "/content", .storage = "/game"});
  // Removes SDL's listeners, because the page calls pauseGame() and resumeGame().
  emscripten_set_visibilitychange_callback(nullptr, false, nullptr);
  emscripten_set_focus_callback(EMSCRIPTEN_EVENT_TARGET_WINDOW, nullptr, false, nullptr);
  if (!startResources()) throw std::runtime_error("The program's own files are damaged.");
  HomeEdition::install(HomeEdition::PHONE);
  if (argc > 2) HomeBridge::useAccount(argv[2]);
  HomeEdition::launch(language);
  Typing::start();
  return 0;
}

static void sendEvent(uint32_t type) {
  SDL_Event event{.type = type};
  SDL_PushEvent(&event);
}

extern "C" {
// Runs one frame. Returns false if the game has ended.
EMSCRIPTEN_KEEPALIVE bool frame(double ms) {
  Loop::step(ms);
  return !Loop::quitting();
}

// Called when the page is hidden. No frames follow, so the game's reactions must run in this call.
EMSCRIPTEN_KEEPALIVE void pauseGame() {
  sendEvent(SDL_APP_WILLENTERBACKGROUND);
  Loop::step(0);
}
EMSCRIPTEN_KEEPALIVE void resumeGame() { sendEvent(SDL_APP_DIDENTERFOREGROUND); }

// Called when the browser has restored the GPU. Textures and programs are lost.
EMSCRIPTEN_KEEPALIVE void graphicsRestored() { sendEvent(SDL_RENDER_DEVICE_RESET); }

// Returns the point where a tap reaches a node, in pixels of the canvas: "120 340". If there is none, returns "!" and
// the reason. The next call overwrites the text. An empty path means the target of the tutorial's pointer.
EMSCRIPTEN_KEEPALIVE const char* whereIs(const char* path) {
  static std::string answer;
  auto node = *path ? NodeFinder::find(path) : nullptr;
  std::optional<Point> at;
  if (auto target = *path ? nullptr : GuideDriver::getIns()->targetRect())
    at = AppLayer::app()->toStage({target->x + target->width / 2, target->y + target->height / 2});
  else if (node && NodeFinder::shows(*node))
    at = NodeFinder::tapPoint(node);
  else
    return "!missing";
  if (!at) return "!covered";
  Point device = Stage::getIns()->deviceMatrix() * *at;
  answer = std::to_string(int(device.x)) + " " + std::to_string(int(device.y));
  return answer.c_str();
}

// Called when the whole font is downloaded. Until then, some glyphs are blank. While the page shows advice, this
// happens before main(), when the program doesn't know yet where its font is.
EMSCRIPTEN_KEEPALIVE void fontComplete() {
  if (!TextField::fontFile.empty()) Font::reread();
}

// Returns true if the game has handled the key. Otherwise the player leaves the page.
EMSCRIPTEN_KEEPALIVE bool pressBack() {
  bool taken = !Input::keyDown(Keys::BACK);
  Input::keyUp(Keys::BACK);
  return taken;
}
}
