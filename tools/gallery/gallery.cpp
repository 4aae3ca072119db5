/*
 * Runs the frame around the gallery's five pages. showGallery puts a new frame on the main layer
 * and selects a page, and the switch's change event then makes turn dispose of the old page and
 * build the chosen one. openGallery first starts the user interface, the language and the sound.
 * startWithTables serves other scenes and calls them back only after the tables have been read.
 */
#include "gallery/gallery.h"

#include "framework/display/app_layer.h"
#include "framework/display/stage_locator.h"
#include "gallery/scenes.h"
#include "game/model/game_sound.h"
#include "game/tables/table.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"
#include "ui/controls/ui_event.h"
#include "ui/resources/loader_center.h"
#include "ui/sound/sound_center.h"
#include "ui/start_up.h"
#include "ui/texts/lang_center.h"

FIELDS_OF(GalleryUI, UIComponent, mc_land, mc_bar, switch_page)

void GalleryUI::onSkinComplete() {
  // If the screen is larger than the design, the landscape fills all of it, and the bar stays at the lower edge.
  StageLocator::setfullWithNoFix(mc_land);
  // When the stage's bottom equals the design height, y is 0. Any extra height moves the bar and
  // the switch down by the same amount.
  mc_bar->y = switch_page->y = StageLocator::stageBottom() - StageLocator::buildHeight;
  switch_page->addEventListener(UIEvent::CHANGE, on<&GalleryUI::turn>(this));
}

void GalleryUI::turn() {
  constexpr Ref<UIComponent> (*pages[])() = {makeButtonsPage, makeValuesPage, makeMessagesPage, makeListsPage,
                                             makeSettingsPage};
  if (page_) page_->dispose();
  // Flags count from 1 and the array from 0: flag 1 builds the buttons page and flag 5 the
  // settings page. The flag must stay between 1 and 5.
  page_ = pages[switch_page->flag() - 1]();
  addChild(page_);
  page_->y = 36;
  page_->alpha = 0;
  tween(page_, 0.12, {To::alpha(1)});
  tween(page_, 0.35, {To::y(0)}, {.ease = Ease::backOut});
}

void showGallery(int page) {
  static Weak<GalleryUI> shown;
  // The weak reference doesn't keep a gallery alive, so there is nothing to dispose of on the
  // first call or after the gallery has gone.
  if (auto old = shown.lock()) old->dispose();
  auto gallery = make<GalleryUI>();
  AppLayer::app()->LAYER_MAIN->addChild(gallery);
  gallery->switch_page->selectFlag(page);
  shown = gallery;
}

void openGallery() {
  startUserInterface({"baseui", "gallery"});
  LangCenter::getInstance()->startUp();
  GameSound::startup();
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_farm);
  showGallery(1);
}

static const bool galleryKnown = addScene("gallery", openGallery);

namespace {
struct TableWait : Object {
  void loaded(const Callback<>& then) {
    if (!Table::startUp()) return;  // the log names what is missing
    GameSound::startup();
    then();
  }
};
}  // namespace

void startWithTables(const Callback<>& then) {
  startUserInterface({"baseui", "gallery"});
  auto wait = make<TableWait>();
  LoaderCenter::getIns()->loadTeam("secondload", on<&TableWait::loaded>(wait.get(), then).kept());
}
