#pragma once
// The library's page about one species. The page shows the three forms of the species on a small meadow, the values and
// skills of the species, and what the keeper has achieved with it.
//   LibViewPanel::show(LibCenter::getIns()->getLibByType(type), refTo(this));
#include "screens/shared/places/page_panel.h"

class GroundArea;
class LibTypeVo;
class LibViewPanelUI;
class MonsterVo;
class NetBitImg;

class LibViewPanel : public PagePanel {
 public:
  static auto getInst() { return Singleton::getInstanceOrCreate<LibViewPanel>(); }
  // Doesn't open if `entry` is null.
  static void show(const Ref<LibTypeVo>& entry, const Ref<TRELPopPanel>& opener);

 private:
  void created() override;
  void init() override;
  void reset() override;
  void showForms(int type);
  void showFacts();
  void showPortrait();
  void showKeeperStats();
  void followBond();
  Ref<LibViewPanelUI> ui_;
  Ref<GroundArea> groundArea_;
  Ref<MonsterVo> vo_;  // the species as a grown monster
  Ref<NetBitImg> img_;
};
