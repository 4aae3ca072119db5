#pragma once
// The map of another country, laid out from its row of country_info.
#include "screens/city/map_panel.h"

struct CountryMapCityIcon;
struct CountryMapPanelUI;

class CountryMapPanel : public MapPanel {
 public:
  static Ref<CountryMapPanel> getIns() { return Singleton::getInstanceOrCreate<CountryMapPanel>(); }
  static void openCountry(const std::string& countryId);  // the world map for the home country and unknown ones

  void setCountry(const std::string& id);
  void update();

 private:
  void created() override;
  void init() override;
  const Value& table() const;
  Ref<CountryMapCityIcon> getCityIcon(int cityId) const;
  Ref<CountryMapPanelUI> ui_;
  Ref<Container> land_ = make<Container>();  // the picture and the towns
  std::string curCountry_;
  std::vector<Ref<CountryMapCityIcon>> citys_;
};
