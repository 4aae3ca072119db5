// Opening and closing a screen a hundred times must not use more and more memory.
#include <malloc.h>

#include "support/screen.h"
#include "ui/popups/alert.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/trel_waiting_panel.h"

namespace {
class OncePanel : public TRELPopPanel {  // is created again for each showing, with controls of every kind
 public:
  Ref<TRELWaitingPanelUI> ui = make<TRELWaitingPanelUI>("skin.TRELWaitingPanelUI");

 protected:
  void created() override {
    TRELPopPanel::created();
    buffMode = false;
    addChild(ui);
  }
  void init() override {
    asPopup();
    ui->bar_bar->setValue(30, 100);
  }
};

size_t used() { return mallinfo2().uordblks; }  // 0 under sanitizers, which find leaks themselves
}  // namespace

TEST_F(Screen, OpeningPopupsRepeatedlyDoesntLeakMemory) {
  auto openAndClose = [this] {
    make<OncePanel>()->popIn();
    Alert::yesno("Title", "<b>Sure?</b>");
    Alert::showMsg("Saved");
    Tour::wait(400);
    stage->picture();
    Tour::tap("lbtn_yes");
    Tour::wait(400);
    PopCenter::getIns()->topPanel()->showOut();
    Tour::wait(2000);
  };
  for (int i = 0; i < 5; ++i) openAndClose();
  size_t before = used();
  for (int i = 0; i < 100; ++i) openAndClose();
  EXPECT_LE(used(), before + 2000) << "bytes more after a hundred times";
}
