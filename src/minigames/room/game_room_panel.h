#pragma once
// The game room at the fair. The games are a list of posters that can be dragged; the one in the middle is the largest.
// Below are the game coins, their shop and the exchange. Closing the room returns to the place from which it was
// opened.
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
