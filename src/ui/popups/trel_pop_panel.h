#pragma once
// The base class of the game's panels. Each class has one instance, which is created on first use and then reused:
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
// docs/new-popup.md explains how to build one, from the drawing to the test.
#include "ui/popups/alpha_pop_panel.h"

class UIComponent;
class VuButton;

class TRELPopPanel : public AlphaPopPanel, public IReset {
 public:
  using AlphaPopPanel::AlphaPopPanel;

  static inline std::string closeSound;  // click sound of all close buttons that addSkin() finds; set at start-up

  bool buffMode = true;  // false: closing destroys this instance, and the next getIns() creates another
  Ref<TRELPopPanel> openPanel() const { return openPanel_.lock(); }  // the panel that opened this one
  void openPanel(const Ref<TRELPopPanel>& opener) { openPanel_ = opener; }

  virtual void popIn();
  virtual void popInWith(const Ref<TRELPopPanel>& opener = nullptr);  // shows the panel; null: keeps the last opener
  // Shows this panel again, below the panels that were opened meanwhile. Does nothing if it is already shown.
  void reopen(const Ref<TRELPopPanel>& opener = nullptr);
  virtual void init() {}            // called at every showing, before the fade-in: fill the panel, add listeners
  void reset() override {}          // called when the panel is put away for reuse: release what it showed
  virtual void showOutAndRemove();  // closes and destroys this instance
  virtual void removeIns();         // unregisters this instance, so that the next getIns() creates another

  void showIn() override;
  void dispose() override;

 protected:
  void stageResizeAndKeepInCenter() override {}

  // Call in created(). Adds the skin, places its panel in the middle of the screen, and makes its btn_close close this
  // panel.
  void addSkin(const Ref<UIComponent>& skin);
  // For skins that fill the screen: keeps the skin where it is drawn, and returns its btn_close, or null.
  Ref<VuButton> addFullScreenSkin(const Ref<UIComponent>& skin);

  // Call in init(). These functions apply until the panel closes, and only while it is on top.
  void asPopup();               // calls the next three functions
  void closeOnBack();           // the device's back key calls closeHandler()
  void closeOnTapOutside();     // a tap beside the panel calls closeHandler()
  void dim(double level = -1);  // darkness behind this panel; negative: the normal 0.6
  virtual void closeHandler() { showOut(); }

 private:
  void backKey();
  void tappedOutside();
  Weak<TRELPopPanel> openPanel_;
};
