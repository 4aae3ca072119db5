#pragma once
// Shows the components of screens on five pages, for trying them out. The gallery is built in the same way as the
// game's screens, so it also serves as an example.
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
void showGallery(int page);  // replaces a gallery that is already open
// For scenes that need the static tables, but no server. Starts the user interface, loads the tables and calls `then`.
void startWithTables(const Callback<>& then);
