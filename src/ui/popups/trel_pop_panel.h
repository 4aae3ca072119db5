#pragma once
// The base of the game's panels. One instance a class, made when it is first asked for and used again:
//
//   class StallPanel : public TRELPopPanel {
//    public:
//     static auto getIns() { return Singleton::getInstanceOrCreate<StallPanel>(); }
//     Ref<StallPanelUI> ui = make<StallPanelUI>("ui.StallPanelUI");
//     void init() override {       // at every showing
//       asPopup();
//       whileShown(QELEvent::ITEM_NUM_CHANGE, on<&StallPanel::update>(this));
//     }
//   };
//   StallPanel::getIns()->popIn();
//
// docs/new-popup.md builds one from the drawing to the test.
#include "ui/popups/alpha_pop_panel.h"

class UIComponent;
class VuButton;

class TRELPopPanel : public AlphaPopPanel, public IReset {
 public:
  using AlphaPopPanel::AlphaPopPanel;

  static inline std::string closeSound;  // of all buttons that wear() finds; start-up names it here

  bool buffMode = true;  // false: closing ends this instance, the next getIns() makes another
  Ref<TRELPopPanel> openPanel() const { return openPanel_.lock(); }  // from which it was opened
  void openPanel(const Ref<TRELPopPanel>& opener) { openPanel_ = opener; }

  virtual void popIn();
  virtual void popInWith(const Ref<TRELPopPanel>& opener = nullptr);  // none: the last opener stays
  void comeBack(const Ref<TRELPopPanel>& opener = nullptr);           // below what came up meanwhile, unless it shows
  virtual void init() {}            // at every showing, before it fades in: fill the panel, listen
  void reset() override {}          // when it is put away for the next time: let go of what it showed
  virtual void showOutAndRemove();  // closes and ends this instance
  virtual void removeIns();         // the next getIns() makes another

  void showIn() override;
  void dispose() override;

 protected:
  void stageResizeAndKeepInCenter() override {}

  // For created(): adds the skin, with its panel in the middle of the screen, and has its btn_close close this.
  void wear(const Ref<UIComponent>& skin);
  Ref<VuButton> wearWhole(const Ref<UIComponent>& skin);  // for one that fills the screen, as drawn; gives that button

  // For init(); each lasts one showing and acts only while this panel is on top.
  void asPopup();               // dark behind it, and closed by the back key and beside it: the next three
  void closeOnBack();           // the device's back key calls closeHandler()
  void closeBeside();           // so does a tap beside the panel
  void dim(double level = -1);  // how dark it is behind this panel; negative: the normal 0.6
  virtual void closeHandler() { showOut(); }

 private:
  void backKey();
  void tapBeside();
  Weak<TRELPopPanel> openPanel_;
};
