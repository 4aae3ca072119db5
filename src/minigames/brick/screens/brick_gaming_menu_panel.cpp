/*
 * Offers the choices of a paused match. Sound is switched on the spot, while giving up and
 * restarting pass through ask() and, after a yes, confirmed(), which closes the menu and announces
 * the event that was bound to the button. The menu doesn't touch the match itself: the match
 * screen listens for these events.
 */
#include "minigames/brick/screens/brick_gaming_menu_panel.h"

#include "minigames/brick/brick_event.h"
#include "minigames/brick/brick_game.h"
#include "ui/popups/alert.h"

FIELDS_OF(BrickGamingMenuUI, UIComponent, btn_return, btn_sound, btn_replay, btn_back)

void BrickGamingMenuPanel::created() {
  TRELPopPanel::created();
  addSkin(ui);
  ui->btn_return->onClick(on<&BrickGamingMenuPanel::closeHandler>(this));
  ui->btn_sound->onClick(on<&BrickGamingMenuPanel::switchSound>(this));
  ui->btn_back->onClick(on<&BrickGamingMenuPanel::ask>(this, "确定要放弃当前关卡？", BrickEvent::LEVEL_BACK));
  ui->btn_replay->onClick(on<&BrickGamingMenuPanel::ask>(this, "确定要重新开始游戏？", BrickEvent::LEVEL_REPLAY));
}

void BrickGamingMenuPanel::init() {
  dim();
  closeOnBack();
  // The selected state of the button means that the sound is off, hence the negation.
  ui->btn_sound->selected(!BrickGame::sound());
}

void BrickGamingMenuPanel::switchSound() {
  BrickGame::sound() ? BrickGame::soundOff() : BrickGame::soundOn();
  ui->btn_sound->selected(!BrickGame::sound());
}

void BrickGamingMenuPanel::ask(const std::string& question, const Channel<>& wish) {
  Alert::yesno("提示", question, on<&BrickGamingMenuPanel::confirmed>(this, wish));
}

void BrickGamingMenuPanel::confirmed(const Channel<>& wish) {
  showOut();
  announce(wish);
}
