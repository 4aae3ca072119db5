#pragma once
// The fair: the games as a list of posters that follows the finger, the one in the middle largest. Below it the game
// coins, their shop and the exchange. It goes back to the place that opened it.
#include "screens/shared/places/hub_panel.h"

class DragGlide;
struct GameRoomPanelUI;

class GameRoomPanel : public HubPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<GameRoomPanel>(); }
  void popInWith(const Ref<TRELPopPanel>& opener) override;
  void init() override;

 protected:
  void created() override;
  void showInEnd() override;
  void closeHandler() override;

 private:
  void updateGames();
  void updateCoin();
  void step();
  void gameHandler(int type);
  Ref<GameRoomPanelUI> ui_;
  Ref<DragGlide> glide_;
};
