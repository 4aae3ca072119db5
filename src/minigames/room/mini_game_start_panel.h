#pragma once
// The start screen of a mini-game, with its poster, price and best score. It pays for a round, runs the round, reports
// the score, and is then shown again. Set `cur` before popInWith(gameRoomPanel).
#include "minigames/room/mini_game_vo.h"
#include "ui/popups/trel_pop_panel.h"

struct MiniGameStartPanelUI;

class MiniGameStartPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<MiniGameStartPanel>(); }
  MiniGameVo cur;

  void init() override;

 protected:
  void created() override;
  void closeHandler() override;

 private:
  void update();
  void rankHandler();
  void startHandler();
  void pay();
  void play();
  void gameOverHandler(int point);
  void answered();
  void showRoom(bool shown);
  Ref<MiniGameStartPanelUI> ui_;
};
