// What it costs to open the popups on the way into the game, each made anew.
#include "bench/bench.h"
#include "runtime/loop.h"
#include "runtime/stage.h"
#include "screens/start/rehearsal.h"
#include "screens/title/create_chara_panel.h"
#include "screens/title/login_bg.h"
#include "screens/title/login_panel.h"
#include "screens/title/notice_panel.h"
#include "screens/title/press_start_panel.h"
#include "ui/popups/pop_center.h"
#include "ui/resources/start_resources.h"

static void showTitlePanel(const Ref<TRELPopPanel>& panel) {
  panel->panelShowTime = 0;  // the first frame of a fade draws nothing
  panel->popIn();
}

template <class... Panels>
static BenchScene::Frame titleOpening() {
  startResources();
  Rehearsal::getIns()->logIn("tutored");
  return [] {
    (showTitlePanel(make<Panels>()), ...);
    Loop::step();
    Stage::getIns()->picture();
    PopCenter::getIns()->closeAll(true);
    Stage::getIns()->picture();  // or the next opening would find its pixels there
  };
}

BENCH(title_opens) { return titleOpening<LoginBg, PressStartPanel>(); }
BENCH(account_form_opens) { return titleOpening<LoginPanel>(); }
BENCH(notice_opens) { return titleOpening<NoticePanel>(); }
BENCH(keeper_creation_opens) { return titleOpening<CreateCharaPanel>(); }
