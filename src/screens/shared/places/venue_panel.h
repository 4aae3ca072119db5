#pragma once
// The base of the places in and around a town: a hub with the town's signboard, a picture behind it, and the way back.
//
//   void MarketPanel::created() { VenuePanel::created(); furnish(ui, ui->ui_bottom, ui->ui_bottom->btn_city); }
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
  static Ref<CityVo> city();                                // where the keeper stands
  static std::string place(const std::string& venue = "");  // in it: "city1" and, with "_bar", "city1_bar"

 protected:
  // For created(). The skin, drawn for the design size, becomes scenery; its bar stays over the menu at the screen's
  // lower edge. The button, and the back key with it, calls goBack().
  void furnish(const Ref<Node>& skin, const Ref<Node>& bottomBar, const Ref<VuButton>& back = nullptr);
  static void keepToBottom(const Ref<Node>& node);  // once: as far down as the screen is longer than the design
  static void keepToCorner(const Ref<Node>& node);  // the lower right one: also as far out as it is wider

  // For init().
  void background(const std::string& src, double fade = 0);  // covers the screen; seconds, once it has come
  Ref<VuSprite> backdrop_ = make<VuSprite>();                // holds it
  CityPanelTopUI& signboard();                               // takes it over: there is one, the town's
  void title(const std::string& name, const std::string& des);
  void title(const StageVo& stage);
  bool enter(MenuLayout layout, const std::string& place, std::vector<Ref<Node>> above = {});  // and the bar

  virtual void goBack();  // to the town
  void closeHandler() override;
  // A short story over this place, whose answer "buy" opens that egg machine.
  void purchaseTalk(const std::string& story, const std::string& gachaId);

 private:
  void fitBackground(double fade);
  void answered(const std::string& gachaId, const std::string& answer);
  Ref<NetBitImg> bgimg_;
  Ref<Node> bottomBar_;
  bool leadsBack_ = false;
};
