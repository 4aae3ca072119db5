/*
 * Tells the player why the game can't start, then keeps the main loop running so that the page can
 * be drawn and closed. show() picks the best form that still works: a translated page, an
 * untranslated page if the resources are incomplete, or a plain window message if there is no
 * window or no usable font. textOf() chooses the words, and openPage() draws them with shapes and
 * text fields, without needing a skin.
 */
#include "launcher/start_error.h"

#include "framework/device/mobi_event.h"
#include "launcher/qel_loader_starter.h"
#include "runtime/display/shape.h"
#include "runtime/display/stage.h"
#include "runtime/pixels/font.h"
#include "runtime/system/application.h"
#include "runtime/system/storage_lock.h"
#include "runtime/system/window.h"
#include "runtime/text/text_field.h"
#include "runtime/time/loop.h"
#include "ui/resources/start_resources.h"
#include "ui/texts/lang.h"

namespace {
constexpr uint32_t NIGHT = 0x2B2F5E, PAPER = 0xFFF3E0, INK = 0x4A2E1A, WOOD = 0xE0A25E, LIGHT_GREEN = 0x6FBF3F,
                   DARK_GREEN = 0x2F6B1A, WHITE = 0xFFFFFF;

// Only a StorageError gets a specific text, where {0} stands for its path. Other exceptions get
// the general advice, without their what().
std::string textOf(const std::exception& failure) {
  auto storage = dynamic_cast<const StorageError*>(&failure);
  if (!storage) return lang("游戏出错了，请重新启动。\n如果还是不行，请重新安装。");
  switch (storage->reason) {
    case StorageError::IN_USE:
      return lang("游戏已经打开了。\n请先关掉它，再重新启动。");
    case StorageError::NOT_WRITABLE:
      return lang("进度无法保存到这个文件夹：\n{0}\n请检查磁盘是否已满，以及主文件夹是否可以写入。", storage->path);
    default:
      return lang("游戏无法使用这里的文件：\n{0}\n请把它们的所有者改回你自己。", storage->path);
  }
}

Ref<TextField> addText(Container& to, const std::string& text, const Rect& area, double size, uint32_t colour) {
  auto field = make<TextField>();
  field->baseFormat({.align = "center", .size = size, .leading = 8, .colour = colour, .bold = true});
  field->width(area.width);
  field->height(area.height);
  field->wraps(true);
  field->text(text);
  field->x = area.x;
  // Centres the text vertically: a text 50 px high in an area of 80 px starts 15 px below the
  // area's top. A text higher than its area extends equally beyond both edges.
  field->y = area.y + (area.height - field->textHeight()) / 2;
  field->tappable(false);
  to.addChild(field);
  return field;
}

void leave() { Application::getIns()->exit(); }
}  // namespace

void StartError::show(const std::exception& failure, const std::string& language) {
  bool complete = startResources();  // also chooses the font
  // Checked after startResources(), which chooses the font. A font without this character couldn't
  // show the Chinese texts.
  if (!Singleton::hasIns<Window>() || !Font::has(U'游')) return Window::showError("Keeper", failure.what());
  // textOf() is called inside the callback, so that lang() runs after the language has loaded. The
  // callback refers to the caller's exception, which therefore has to outlive it.
  Callback<> open = on(Stage::getIns().get(), [&] { openPage(textOf(failure)); });
  if (complete) {
    auto starter = QELLoaderStarter::getIns();
    if (!language.empty()) starter->language = language;
    starter->loadLanguage(open);
  } else {
    open();
  }
  Loop::run();
}

void StartError::openPage(const std::string& text) {
  auto stage = Stage::getIns();
  auto page = make<Container>(), button = make<Container>();
  auto ground = make<Shape>(), face = make<Shape>();
  // Both are centred on x = 320: 40 + 560 / 2 and 200 + 240 / 2. The message area below is derived
  // from them: it is 626 - 318 - 50 = 258 px high and ends 20 px above the button.
  constexpr Rect CARD{40, 318, 560, 420}, BUTTON{200, 626, 240, 80};
  constexpr double BEYOND = 3000;  // px around the stage, for windows of any shape
  ground->fillRect({-BEYOND, -BEYOND, 2 * BEYOND, 2 * BEYOND}, NIGHT);
  ground->fillPath(Path().rect(CARD, 32, 32), Paint::solid(PAPER), Paint::solid(WOOD), 10);
  face->fillPath(Path().rect(BUTTON, 34, 34), Paint::solid(LIGHT_GREEN), Paint::solid(DARK_GREEN), 3);
  page->addChild(ground);
  addText(*page, Application::getIns()->title, {CARD.x, CARD.y - 110, CARD.width, 80}, 48, WHITE);
  addText(*page, text, {CARD.x + 30, CARD.y + 30, CARD.width - 60, BUTTON.y - CARD.y - 50}, 28, INK)->name = "text_why";
  button->addChild(face);
  addText(*button, lang("退出"), BUTTON, 30, WHITE);
  button->name = "btn_exit";
  button->handCursor = true;
  button->addEventListener(MobiEvent::CLICK(), on<&leave>());
  page->addChild(button);
  stage->addChild(page);
}
