#pragma once
// A HubPanel for places in and around a town, with the town's signboard, a background picture and the way back.
//
//   void MarketPanel::created() { VenuePanel::created(); addScenery(ui, ui->ui_bottom, ui->ui_bottom->btn_city); }
//   void MarketPanel::init() {
//     background("data/img/bg/bg_2.jpg");
//     title(city()->name() + lang("市场"), city()->marketDes());
//     if (!enter(MenuLayout::MARKET, place("_market"))) return;
//   }
#include "screens/shared/places/hub_panel.h"
#include "ui/controls/vu_bit_text_field.h"

class CityVo;
class NetBitImg;
class StageVo;
class VuButton;

struct CityPanelTopUI : UIComponent {  // the signboard
  Ref<VuBitTextField> text_name;
  Ref<TextField> text_des;
  FIELDS_IN_CPP
  void onSkinComplete() override;
};

class VenuePanel : public HubPanel {
 public:
  static Ref<CityVo> city();  // the town where the keeper is
  // Returns the place for enter(): "city1" or, if `venue` is "_bar", "city1_bar".
  static std::string place(const std::string& venue = "");

 protected:
  // Call this in created(). Adds the skin, which must be drawn for the design size, to the scenery. Moves the bottom
  // bar to the lower edge of the screen. If `back` is set, this button and the back key call goBack().
  void addScenery(const Ref<Node>& skin, const Ref<Node>& bottomBar, const Ref<VuButton>& back = nullptr);
  // For nodes that are drawn for the design size. keepToBottom() moves the node to the screen's lower edge,
  // keepToCorner() to its lower right corner. Call them only once for each node.
  static void keepToBottom(const Ref<Node>& node);
  static void keepToCorner(const Ref<Node>& node);

  // Call this and the functions below in init(). Shows a picture that covers the screen. It fades in for `fade`
  // seconds.
  void background(const std::string& src, double fade = 0);
  Ref<VuSprite> backdrop_ = make<VuSprite>();  // holds the background picture
  CityPanelTopUI& signboard();                 // moves the town's signboard to this place; there is only one
  void title(const std::string& name, const std::string& des);
  void title(const StageVo& stage);
  // Calls HubPanel::enter(), and also raises the bottom bar above the menu.
  bool enter(MenuLayout layout, const std::string& place, std::vector<Ref<Node>> above = {});

  virtual void goBack();  // opens the town
  void closeHandler() override;
  // Plays a short story over this place. If the player answers "buy", the egg machine `gachaId` opens.
  void purchaseTalk(const std::string& story, const std::string& gachaId);

 private:
  void fitBackground(double fade);
  void answered(const std::string& gachaId, const std::string& answer);
  Ref<NetBitImg> bgimg_;
  Ref<Node> bottomBar_;
  bool leadsBack_ = false;
};
