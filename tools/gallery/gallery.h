#pragma once
// Everything that screens are built from, on five pages, to look at and to try out. Uses only what the game's screens
// use too, so it also shows how.
#include "ui/controls/ui_component.h"
#include "ui/controls/vu_switch.h"

class Clip;

class GalleryUI : public UIComponent {
 public:
  GalleryUI() : UIComponent("gallery.GalleryUI") {}
  Ref<Clip> mc_land, mc_bar;
  Ref<VuLightSwitch> switch_page;
  FIELDS_IN_CPP
  void onSkinComplete() override;

 private:
  void turn();
  Ref<UIComponent> page_;
};

Ref<UIComponent> makeButtonsPage();
Ref<UIComponent> makeValuesPage();
Ref<UIComponent> makeMessagesPage();
Ref<UIComponent> makeListsPage();
Ref<UIComponent> makeSettingsPage();

void openGallery();
void showGallery(int page);  // anew, in place of what is shown
// For scenes that need the static tables but no server: the user interface at once, and `then` when they have loaded.
void startWithTables(const Callback<>& then);
