/*
 * Starts the resources and the user interface, loads the art of stories, then installs a new
 * keeper and passes the names and dialog settings to FenLore. Heard counts the ends of stories and
 * joins their answers, each followed by a space, so "true" and "buy" give "true buy ". The keeper
 * is global, so the destructor removes it.
 */
#pragma once
// Base of tests of stories: the packed stories and their art, and a keeper who has seen none of them.
#include "framework/vu_event.h"
#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "story/fen_dialog.h"
#include "story/fen_lore.h"
#include "story/fen_stage.h"
#include "support/headless.h"
#include "ui/resources/loader_center.h"
#include "ui/resources/start_resources.h"
#include "ui/start_up.h"

struct Heard : Object {
  int ends = 0;
  std::string events;
  void end() { ++ends; }
  void event(VuEvent& event) { answer(event.data.text()); }
  void answer(const std::string& text) { events += text + " "; }
};

class Stories : public Headless {
 protected:
  Stories() {
    startResources();
    startUserInterface({});
    auto loader = LoaderCenter::getIns()->loadTeam("secondload");
    // The limit keeps a file that never loads from hanging the test.
    for (int i = 0; i < 1000 && loader->filesLoaded() < loader->filesTotal(); ++i) Tour::wait();
    Game::master = make<MasterVo>();
    Master->name = "小满";
    Master->history = make<HistoryVo>();
    FenLore::para("myName", Master->name);
    FenLore::para("monName", "叶耳");
    FenLore::para("textDelay", 30);
    FenLore::para("dialogClickSkip", 0);
  }
  ~Stories() override { Game::master = nullptr; }

  static FenStage& storyStage() { return *FenLore::getIns()->stage; }
  static TextField& page() { return *storyStage().dialog->ui->text_content; }
  static void tap() { Tour::tapAt({320, 300}); }
  Ref<Heard> heard = make<Heard>();
};
