#pragma once
// The map of another country, described by its row of country_info.
#include "screens/city/map_panel.h"

struct CountryMapCityIcon;
struct CountryMapPanelUI;

class CountryMapPanel : public MapPanel {
 public:
  static Ref<CountryMapPanel> getIns() { return Singleton::getInstanceOrCreate<CountryMapPanel>(); }
  // Opens the world map instead if the country is the home country or unknown.
  static void openCountry(const std::string& countryId);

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
