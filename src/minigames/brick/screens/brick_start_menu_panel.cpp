/*
 * Opens the brick game and leads to the chapters, the help or the way out. Exit doesn't close the
 * menu: it sets leaving_ and announces GAME_OVER, and from then on start() and help() ignore taps.
 * init() clears the flag again the next time the menu is shown.
 */
#include "minigames/brick/screens/brick_start_menu_panel.h"

#include "game/model/game_sound.h"
#include "minigames/brick/brick_event.h"
#include "minigames/brick/screens/brick_chapter_select_panel.h"
#include "runtime/time/tween.h"
#include "ui/sound/sound_center.h"

FIELDS_OF(BrickStartMenuUI, UIComponent, btn_start, btn_help, btn_exit, mc_logo)

namespace {
struct HelpPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuButton> btn_close;
  FIELDS(UIComponent, btn_close)
};
}  // namespace

// The rules, shown over the menu. It is a plain pop-up and not a BrickScreen, so it dims the menu
// behind it and doesn't replace it.
class BrickHelpPanel : public TRELPopPanel {
 protected:
  void created() override {
    TRELPopPanel::created();
    buffMode = false;
    addSkin(make<HelpPanelUI>("ui.BrickHelpPanelUI"));
  }
  void init() override {
    dim();
    closeOnBack();
  }
};

void BrickStartMenuPanel::created() {
  BrickScreen::created();
  buffMode = false;
  addChild(ui);
  ui->btn_start->onClick(on<&BrickStartMenuPanel::start>(this));
  ui->btn_help->onClick(on<&BrickStartMenuPanel::help>(this));
  ui->btn_exit->onClick(on<&BrickStartMenuPanel::closeHandler>(this));
  // The logo floats up and down without end: by() makes the 25 relative to its place, and yoyo
  // brings it back on every second run. It is started here and not in init(), so that showing the
  // menu again doesn't add another tween.
  tween(ui->mc_logo, 0.4, {To::y(25).by()}, {.ease = Ease::sineInOut, .repeat = -1, .yoyo = true});
}

void BrickStartMenuPanel::init() {
  BrickScreen::init();
  // This singleton keeps its fields after it is closed. Without the reset, the buttons would stay
  // dead in the next game.
  leaving_ = false;
  SoundCenter::getIns()->bgmPlay(GameSound::bgm_brickStart);
}

void BrickStartMenuPanel::start() {
  if (!leaving_) goTo(BrickChapterSelectPanel::getInstance());
}

void BrickStartMenuPanel::help() {
  if (!leaving_) make<BrickHelpPanel>()->popIn();
}

// The game closes this menu when the server's reply has arrived. Until then, leaving_ disables its buttons.
void BrickStartMenuPanel::closeHandler() {
  // Set before the announcement, so the buttons are already blocked while the listeners run.
  leaving_ = true;
  announce(BrickEvent::GAME_OVER);
}
