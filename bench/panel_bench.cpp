// Opens a popup with 60 bound children. panel60_first also reads and draws its art each time, and panel60_again reuses
// the same popup.
#include "bench/bench.h"
#include "runtime/display/art.h"
#include "runtime/display/art_class.h"
#include "runtime/display/stage.h"
#include "runtime/system/file.h"
#include "runtime/time/loop.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_light_button.h"
#include "ui/popups/trel_pop_panel.h"
#include "ui/start_up.h"

namespace {
// Builds an art package in memory, binds its children to the fields of a panel, and measures
// opening and closing that panel. drawnPanel() creates the art, FullPanelUI holds the bound
// children, and FullPanel is the popup around them. Both scenes run showAndClose(). They differ in
// whether the art and the popup are made in each frame or once during set-up.
#define TEN(name) name##0, name##1, name##2, name##3, name##4, name##5, name##6, name##7, name##8, name##9

// The field names must equal the child names that drawnPanel() writes, such as btn_a0 to btn_a9. A
// change to one of the lists needs the same change in the other and in FIELDS.
class FullPanelUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuLightButton> TEN(btn_a), TEN(btn_b);
  Ref<TextField> TEN(text_a), TEN(text_b);
  Ref<VuBar> TEN(bar_a);
  Ref<Clip> TEN(mc_a);
  FIELDS(UIComponent, btn_a0, btn_a1, btn_a2, btn_a3, btn_a4, btn_a5, btn_a6, btn_a7, btn_a8, btn_a9, btn_b0, btn_b1,
         btn_b2, btn_b3, btn_b4, btn_b5, btn_b6, btn_b7, btn_b8, btn_b9, text_a0, text_a1, text_a2, text_a3, text_a4,
         text_a5, text_a6, text_a7, text_a8, text_a9, text_b0, text_b1, text_b2, text_b3, text_b4, text_b5, text_b6,
         text_b7, text_b8, text_b9, bar_a0, bar_a1, bar_a2, bar_a3, bar_a4, bar_a5, bar_a6, bar_a7, bar_a8, bar_a9,
         mc_a0, mc_a1, mc_a2, mc_a3, mc_a4, mc_a5, mc_a6, mc_a7, mc_a8, mc_a9)
};

class FullPanel : public TRELPopPanel {
 public:
  FullPanel() : TRELPopPanel(0, 0) {}
  // Created together with the popup, so the "bench" package has to be loaded before a FullPanel is
  // made.
  Ref<FullPanelUI> ui = make<FullPanelUI>("bench.FullPanelUI");

 protected:
  void created() override {
    TRELPopPanel::created();
    addChild(ui);
  }
};

// Returns an art package with the panel: rows of buttons, labels, bars and stars.
std::string drawnPanel() {
  auto panel = std::make_shared<ArtClass>();
  int place = 0;
  // place is captured by reference and runs on from call to call, so the six groups fill one grid
  // of 60 cells instead of covering each other.
  auto add = [&](const std::string& name, const std::string& art) {
    for (int i = 0; i < 10; ++i, ++place) {
      ArtChild child;
      child.name = name + std::to_string(i);
      // Five cells per row, 125 wide and 90 high: place 13 is column 3 of row 2, at x 375 and y
      // 180.
      child.matrix = {1, 0, 0, 1, place % 5 * 125.0, place / 5 * 90.0};
      child.className = art;
      if (art.empty()) {
        auto text = std::make_shared<ArtText>();
        text->text = child.name + " 攻击";
        text->format.size = 22;
        child.text = text;
      }
      panel->children.push_back(std::move(child));
    }
  };
  add("btn_a", "kit.SmallGreen");
  add("btn_b", "kit.SmallAmber");
  add("text_a", "");
  add("text_b", "");
  add("bar_a", "kit.BarBlueText");
  add("mc_a", "kit.Stars");
  return packArt({{"bench.FullPanelUI", panel}});
}

// One measurement covers two steps and two drawn frames, one with the popup and one after it has
// closed.
void showAndClose(const Ref<FullPanel>& panel) {
  panel->popIn();
  Loop::step();
  showFrame();
  panel->showOut();
  Loop::step();
  showFrame();  // draws the empty stage, so that the next popup can't reuse an unchanged frame
}
}  // namespace

BENCH(panel60_first) {
  startUserInterface();
  // The captures are evaluated once during set-up, so reading the file from the disk and packing
  // the art aren't measured, but loading both packages is.
  return [drawn = drawnPanel(), kit = File::resolve("app:/ui/baseui").read()] {
    Art::load("baseui", kit);
    Art::load("bench", drawn);
    auto panel = make<FullPanel>();
    panel->buffMode = false;
    showAndClose(panel);
  };
}

BENCH(panel60_again) {
  startUserInterface();
  Art::load("bench", drawnPanel());
  auto panel = make<FullPanel>();
  return [panel] { showAndClose(panel); };
}
