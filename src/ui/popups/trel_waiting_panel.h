#pragma once
// "One moment, please": a text and a looping animation above everything, while the player waits for the server or a
// payment.
//   PopCenter::POP(TRELWaitingPanel::getIns()->setPanel("正在进入服务器..."));
#include "ui/controls/vu_bar.h"
#include "ui/popups/trel_pop_panel.h"

class Clip;

class TRELWaitingPanelUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<TextField> text_text, text_text2;
  Ref<VuBar> bar_bar;
  Ref<Clip> mc_mc;
  FIELDS_IN_CPP
  void onSkinComplete() override;
};

class TRELWaitingPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<TRELWaitingPanel>(); }
  Ref<TRELWaitingPanelUI> ui;
  Ref<TRELWaitingPanel> setPanel(const std::string& text = "", const std::string& text2 = "", bool showbar = false);
  void init() override;
  void reset() override;

 protected:
  void created() override;
  void stageResizeAndKeepInCenter() override;
};
