#pragma once
// The skin of the main menu: its two bars at the edges of the screen, and the list of the NPCs who want to talk.
#include "screens/shared/menu/main_menu_top_ui.h"
#include "screens/shared/menu/menu_layout.h"

class VuEvent;
class VuSliderList;

class MainMenuUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<MainMenuTopUI> ui_top;
  Ref<Node> ui_bottom;
  Ref<VuSliderList> list_npc;
  FIELDS_IN_CPP

  void layout(MenuLayout layout);
  void showTalkers(const Value::List& talkers);
  Ref<Node> talkers() const { return list_npcScaleContainer_; }
  void onSkinComplete() override;

 private:
  void npcListReshow();
  void talk(VuEvent& event);
  Ref<VuSprite> list_npcContainer_ = make<VuSprite>();  // its position depends on the layout
  Ref<VuSprite> list_npcScaleContainer_ = make<VuSprite>();
  Ref<Tween> shrink_;
};
