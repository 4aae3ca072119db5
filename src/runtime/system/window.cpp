#include "runtime/system/window.h"

#include <SDL.h>
#include <pthread.h>
#include <signal.h>
#ifdef __linux__
#include <sys/prctl.h>
#endif

#include <algorithm>
#include <cmath>
#include <map>
#include <vector>

#include "runtime/core/log.h"
#include "runtime/display/gpu_renderer.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/pixels/bitmap.h"
#include "runtime/pixels/spares.h"
#include "runtime/system/application.h"
#include "runtime/system/file.h"
#include "runtime/system/file_drop_event.h"
#include "runtime/system/x_desktop.h"
#include "runtime/text/text_field.h"
#include "runtime/time/loop.h"

struct Window::State {
  std::string title = Application::getIns()->title;
  int width, height;
  SDL_Window* window = nullptr;
  std::unique_ptr<GpuRenderer> gpu;  // null: the CPU draws
  DrawList last;                     // the list that the GPU has shown
  uint64_t shown = 0;                // the stamp of the picture on the screen
  bool stale = true;                 // true if the window has lost its content
  Stage::DisplayState displayState = Stage::DisplayState::NORMAL;
  SDL_Cursor* hand = nullptr;
  bool handShown = false, typing = false, active = true;
  // The last position of each touch. It is sent only once per frame, because the game calculates speeds from one move
  // per frame.
  std::map<int, Point> moves;
  std::vector<SDL_FingerID> fingers;  // SDL's ids of the touches; their indexes are the numbers that Input gets
  uint32_t checkedAt = 0;             // time of the last check whether the window is visible
  bool wayland = false, iconic = false;

  Point device(int x, int y) const {  // converts window points, which high-resolution screens draw with several pixels
    int wide = 1, high = 1;
    SDL_GetWindowSize(window, &wide, &high);
    auto stage = Stage::getIns();
    return {double(x) * stage->windowWidth() / wide, double(y) * stage->windowHeight() / high};
  }
  Rect points(const Rect& onDevice) const {  // converts device pixels to window points
    Point one = device(1, 1);
    return {onDevice.x / one.x, onDevice.y / one.y, onDevice.width / one.x, onDevice.height / one.y};
  }
  void measure() {
    int wide = 0, high = 0;
    // The CPU draws one pixel per window point. High-resolution displays stretch the picture.
    (gpu ? SDL_GetWindowSizeInPixels : SDL_GetWindowSize)(window, &wide, &high);
    Stage::getIns()->windowSize(wide, high);
    stale = true;
  }
  void sendMoves() {
    for (auto [finger, to] : std::exchange(moves, {})) Input::pointerMove(to, finger);
  }
  int finger(SDL_FingerID id, bool ends) {
    auto at = std::find(fingers.begin(), fingers.end(), id);
    if (at == fingers.end()) at = std::find(fingers.begin(), fingers.end(), SDL_FingerID(-1));
    if (at == fingers.end()) at = fingers.insert(at, id);
    *at = ends ? -1 : id;
    return int(at - fingers.begin());
  }
  void activity(bool on) {
    if (std::exchange(active, on) == on) return;
    Application::getIns()->dispatchEvent(on ? Event::ACTIVATE : Event::DEACTIVATE);
    // Must come after the event: code that pauses on DEACTIVATE ignores the releases that cancelPointers() sends.
    if (!on) Input::cancelPointers();
    on ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    redrawAll();
  }
  void redrawAll() {  // draws the next frame from scratch, because phones take GPU and screen away in the background
    if (gpu) gpu->release();
    stale = true;
  }
  bool showWithGpu();
  void showWithCpu();
  void show();
  void checkVisibility();
  void setIcon(const std::string& icon);
  void handle(const SDL_Event& event);
  void touched(const SDL_TouchFingerEvent& touch, uint32_t type);
  void applyStageState();
};

namespace {
// Returns the game's code for a key, or 0 for other keys.
int keyCode(SDL_Keycode key) {
  if (key >= 'a' && key <= 'z') return key - 'a' + 'A';
  if (key >= '0' && key <= '9') return key;
  if (key >= SDLK_KP_1 && key <= SDLK_KP_9) return 97 + key - SDLK_KP_1;
  static constexpr std::pair<SDL_Keycode, int> others[] = {{SDLK_ESCAPE, Keys::BACK},
                                                           {SDLK_AC_BACK, Keys::BACK},
                                                           {SDLK_MENU, Keys::MENU},
                                                           {SDLK_APPLICATION, Keys::MENU},
                                                           {SDLK_AC_HOME, Keys::HOME},
                                                           {SDLK_BACKSPACE, Keys::BACKSPACE},
                                                           {SDLK_TAB, Keys::TAB},
                                                           {SDLK_RETURN, Keys::ENTER},
                                                           {SDLK_KP_ENTER, Keys::ENTER},
                                                           {SDLK_LSHIFT, Keys::SHIFT},
                                                           {SDLK_RSHIFT, Keys::SHIFT},
                                                           {SDLK_LCTRL, Keys::CONTROL},
                                                           {SDLK_RCTRL, Keys::CONTROL},
                                                           {SDLK_SPACE, Keys::SPACE},
                                                           {SDLK_END, Keys::END},
                                                           {SDLK_HOME, Keys::HOME_KEY},
                                                           {SDLK_LEFT, Keys::LEFT},
                                                           {SDLK_UP, Keys::UP},
                                                           {SDLK_RIGHT, Keys::RIGHT},
                                                           {SDLK_DOWN, Keys::DOWN},
                                                           {SDLK_DELETE, Keys::DELETE},
                                                           {SDLK_PAUSE, 19},
                                                           {SDLK_CAPSLOCK, 20},
                                                           {SDLK_PAGEUP, 33},
                                                           {SDLK_PAGEDOWN, 34},
                                                           {SDLK_INSERT, 45},
                                                           {SDLK_KP_0, 96},
                                                           {SDLK_KP_MULTIPLY, 106},
                                                           {SDLK_KP_MINUS, 109},
                                                           {SDLK_KP_PERIOD, 110},
                                                           {SDLK_KP_DIVIDE, 111},
                                                           {SDLK_NUMLOCKCLEAR, 144},
                                                           {SDLK_SCROLLLOCK, 145},
                                                           {SDLK_SEMICOLON, 186},
                                                           {SDLK_EQUALS, 187},
                                                           {SDLK_COMMA, 188},
                                                           {SDLK_MINUS, 189},
                                                           {SDLK_PERIOD, 190},
                                                           {SDLK_SLASH, 191},
                                                           {SDLK_BACKQUOTE, 192},
                                                           {SDLK_LEFTBRACKET, 219},
                                                           {SDLK_BACKSLASH, 220},
                                                           {SDLK_RIGHTBRACKET, 221},
                                                           {SDLK_QUOTE, 222}};
  for (auto [code, ours] : others)
    if (code == key) return ours;
  return 0;
}
}  // namespace

void Window::State::setIcon(const std::string& icon) {
  auto picture = decodePicture(icon, "the window's icon");
  if (!picture) return;
  auto bytes = picture->bytes();
  auto surface = SDL_CreateRGBSurfaceWithFormatFrom(bytes.data(), picture->width(), picture->height(), 32,
                                                    picture->width() * 4, SDL_PIXELFORMAT_ARGB32);
  SDL_SetWindowIcon(window, surface);
  SDL_FreeSurface(surface);
}

// ---- visibility of the window ---------------------------------------------------------------------------------------

// In ms. If showing a frame takes longer than this, the window counts as invisible, because Wayland doesn't accept
// frames for invisible windows.
static constexpr uint32_t INVISIBLE_FRAME_MS = 400;

void Window::State::checkVisibility() {
  constexpr uint32_t EVERY = 500, INVISIBLE_EVERY = 2000;  // ms
  uint32_t now = SDL_GetTicks();
  if (wayland) {
    if (active || now - checkedAt < INVISIBLE_EVERY || (SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED)) return;
    stale = true;
    show();
    checkedAt = SDL_GetTicks();
    if (checkedAt - now < INVISIBLE_FRAME_MS) activity(true);
  } else if (now - checkedAt >= EVERY) {  // some desktops send no event when the window is on another workspace
    checkedAt = now;
    if (bool was = std::exchange(iconic, XDesktop::iconic(window)); was != iconic) activity(!iconic);
  }
}

Window::Window(int width, int height) : state_(std::make_unique<State>()) {
  state_->width = width;
  state_->height = height;
}

void Window::created() {
  Singleton::created();
  auto& s = *state_;
  auto require = [](bool done) {
    if (!done) throw std::runtime_error(std::string("No window can be opened: ") + SDL_GetError());
  };
  // Touches and mouse must not be converted to each other, because Input handles both.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
  SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
  if (getenv("WAYLAND_DISPLAY") && !getenv("SDL_VIDEODRIVER")) SDL_SetHint(SDL_HINT_VIDEODRIVER, "wayland,x11");
  require(SDL_InitSubSystem(SDL_INIT_VIDEO) == 0);
  // Without a display, SDL uses a driver that shows nothing.
  std::string_view driver = SDL_GetCurrentVideoDriver();
  if (!getenv("SDL_VIDEODRIVER") && (driver == "offscreen" || driver == "dummy"))
    throw std::runtime_error("No window can be opened: the display doesn't answer. Start from a desktop session.");
  // If the display accepts a finished picture directly, no 3D driver is used: without a GPU, that would take longer
  // than drawing the frame. Phones and Wayland support only the 3D driver, which can also use a window that was opened
  // for the GPU.
  SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, driver == "x11" || driver == "offscreen" ? "0" : "opengles2");
  s.wayland = driver == "wayland";
  if (s.wayland) SDL_SetHint(SDL_HINT_RENDER_VSYNC, "1");
  SDL_Rect room{};
  if (SDL_GetDisplayUsableBounds(0, &room) == 0 && room.w > 0 && room.h > 0) {
    constexpr double FRAME = 0.92;  // leaves space for the window's title and borders
    double fit =
        std::min({(driver == "x11" ? XDesktop::scale() : 1.0), FRAME * room.w / s.width, FRAME * room.h / s.height});
    // The height is calculated from the rounded width. Otherwise a dark line would remain at the edge of the picture.
    int width = int(s.width * fit);
    s.height = int(std::lround(double(s.height) * width / s.width));
    s.width = width;
  }
  auto open = [&](uint32_t flags) {
    return SDL_CreateWindow(s.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, s.width, s.height,
                            SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | flags);
  };
  const char* wish = getenv("KEEPER_GRAPHICS");  // "chip": also accepts software OpenGL; "processors": uses no GPU
  s.window = wish && wish == std::string_view("processors") ? open(0) : GpuRenderer::openWindow(open, s.gpu, wish);
  require(s.window);
  if (auto icon = File::at(File::resolve("app:/data/icon.png").systemPath()); icon.exists()) s.setIcon(icon.read());
  SDL_StopTextInput();  // turns off text input and the on-screen keyboard until a text field is edited
  s.measure();
  Loop::at(Loop::INPUT).add(on<&Window::readEvents>(this));
  Loop::at(Loop::DRAW).add(on<&Window::draw>(this));
}

Window::~Window() {
  auto& s = *state_;
  if (s.hand) SDL_FreeCursor(s.hand);
  s.gpu = nullptr;
  if (s.window) SDL_DestroyWindow(s.window);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void Window::readEvents() {
  for (SDL_Event event; SDL_PollEvent(&event);) state_->handle(event);
  state_->sendMoves();
  state_->applyStageState();
  state_->checkVisibility();
}

void Window::State::handle(const SDL_Event& event) {
  switch (event.type) {
    case SDL_QUIT:
      Application::getIns()->exit();
      break;
    case SDL_DROPFILE:
      Stage::getIns()->dispatchEvent(FileDropEvent(event.drop.file));
      SDL_free(event.drop.file);
      break;
    case SDL_WINDOWEVENT:
      if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) measure();
      if (event.window.event == SDL_WINDOWEVENT_EXPOSED) stale = true;
      if (event.window.event == SDL_WINDOWEVENT_LEAVE) {
        sendMoves();
        Input::mouseLeft();
      }
      if (event.window.event == SDL_WINDOWEVENT_MINIMIZED || event.window.event == SDL_WINDOWEVENT_HIDDEN)
        activity(false);
      if (event.window.event == SDL_WINDOWEVENT_RESTORED || event.window.event == SDL_WINDOWEVENT_SHOWN ||
          event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED)
        activity(true);
      break;
    case SDL_APP_WILLENTERBACKGROUND:
      activity(false);
      break;
    case SDL_APP_DIDENTERFOREGROUND:
      activity(true);
      break;
    case SDL_APP_LOWMEMORY:
      Spares::freeAll();
      redrawAll();
      break;
    case SDL_RENDER_DEVICE_RESET:
    case SDL_RENDER_TARGETS_RESET:
      redrawAll();
      break;
    case SDL_MOUSEMOTION:
      moves[Input::MOUSE] = device(event.motion.x, event.motion.y);
      break;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      if (event.button.button != SDL_BUTTON_LEFT) break;
      sendMoves();
      if (event.type == SDL_MOUSEBUTTONDOWN)
        Input::pointerDown(device(event.button.x, event.button.y), Input::MOUSE);
      else
        Input::pointerUp(device(event.button.x, event.button.y), Input::MOUSE);
      break;
    case SDL_MOUSEWHEEL: {
      sendMoves();
      int x = 0, y = 0;
      SDL_GetMouseState(&x, &y);
      if (event.wheel.y) Input::wheel(device(x, y), event.wheel.y);
      break;
    }
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
      touched(event.tfinger, event.type);
      break;
    case SDL_KEYDOWN:
    case SDL_KEYUP: {
      int code = keyCode(event.key.keysym.sym);
      bool ctrl = event.key.keysym.mod & KMOD_CTRL, shift = event.key.keysym.mod & KMOD_SHIFT;
      if (!code) break;
      if (event.type == SDL_KEYUP)
        Input::keyUp(code, ctrl, shift);
      else if (Input::keyDown(code, ctrl, shift) && code == Keys::BACK)
        Application::getIns()->exit();  // Back ends the game, as on phones, unless a listener has cancelled the event
      break;
    }
    case SDL_TEXTINPUT:
      Input::text(event.text.text);
      break;
    case SDL_TEXTEDITING:
      Input::compose(event.edit.text);
      break;
  }
}

void Window::State::touched(const SDL_TouchFingerEvent& touch, uint32_t type) {
  auto stage = Stage::getIns();
  Point at{touch.x * stage->windowWidth(), touch.y * stage->windowHeight()};
  int number = finger(touch.fingerId, type == SDL_FINGERUP);
  if (type == SDL_FINGERMOTION) {
    moves[number] = at;
    return;
  }
  sendMoves();
  if (type == SDL_FINGERDOWN) Input::pointerDown(at, number);
  if (type == SDL_FINGERUP) Input::pointerUp(at, number);
}

// Updates title, full screen, keyboard and cursor to what the game requires.
void Window::State::applyStageState() {
  auto stage = Stage::getIns();
  if (auto& now = Application::getIns()->title; title != now) SDL_SetWindowTitle(window, (title = now).c_str());
  if (displayState != stage->displayState()) {
    displayState = stage->displayState();
    SDL_SetWindowFullscreen(window, displayState == Stage::DisplayState::NORMAL ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
  }
  auto field = std::dynamic_pointer_cast<TextField>(stage->focus());
  bool types = field && field->input;
  if (std::exchange(typing, types) != types) types ? SDL_StartTextInput() : SDL_StopTextInput();
  if (types) {
    Rect caret = points(stage->deviceMatrix() * (field->stageMatrix() * field->caretBox()));
    SDL_Rect at{int(caret.x), int(caret.y), int(caret.width) + 1, int(caret.height)};
    SDL_SetTextInputRect(&at);
  }
  bool overHand = false;
  for (Node* up = Input::hovered().get(); up && !overHand; up = up->parent())
    overHand = up->asContainer() && up->asContainer()->handCursor;
  if (std::exchange(handShown, overHand) != overHand) {
    if (!hand) hand = SDL_CreateSystemCursor(SDL_SYSTEM_CURSOR_HAND);
    SDL_SetCursor(overHand ? hand : SDL_GetDefaultCursor());
  }
}

// Returns true if the GPU has shown the frame, or already shows the same one.
bool Window::State::showWithGpu() {
  if (!gpu) return false;
  auto stage = Stage::getIns();
  auto& list = stage->list();
  if (list == last && !stale) return true;
  if (gpu->show(list, stage->frameWidth(), stage->frameHeight())) {
    last = list;
    stale = gpu->unfinished();
    return true;
  }
  logLine("【window】The GPU has failed; the CPU continues drawing.");
  gpu = nullptr;
  measure();
  return false;
}

void Window::State::showWithCpu() {
  auto picture = Stage::getIns()->picture()->pixels();
  if (picture->stamp == shown && !stale) return;
  auto surface = SDL_GetWindowSurface(window);
  if (!surface) return logLine("【window】", SDL_GetError());
  SDL_ConvertPixels(std::min(surface->w, picture->width), std::min(surface->h, picture->height),
                    SDL_PIXELFORMAT_ARGB8888, picture->data.data(), picture->width * 4, surface->format->format,
                    surface->pixels, surface->pitch);
  if (SDL_UpdateWindowSurface(window) != 0) return;  // the window's size has changed; the next frame will fit
  shown = picture->stamp;
  stale = false;
}

void Window::State::show() {
  uint32_t begun = SDL_GetTicks();
  if (!showWithGpu()) showWithCpu();
  bool used = SDL_GetWindowFlags(window) & SDL_WINDOW_INPUT_FOCUS;
  if (wayland && active && !used && SDL_GetTicks() - begun > INVISIBLE_FRAME_MS) activity(false);
}

void Window::draw() {
  if (state_->active) state_->show();
}

void Window::showError(const std::string& title, std::string text) {
  // The box doesn't wrap lines, so a text with the path of a folder would be wider than the screen.
  for (size_t end; (end = text.find(". ")) != text.npos;) text[end + 1] = '\n';
#ifdef __linux__
  // The box is a separate process, which would outlive a game that is ended while it is open.
  pthread_atfork(nullptr, nullptr, [] { prctl(PR_SET_PDEATHSIG, SIGTERM); });
#endif
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}
