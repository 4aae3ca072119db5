#pragma once
// One species' page of the library: its three forms on a small meadow, its numbers and skills, and what it is to the
// keeper.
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
  static void show(const Ref<LibTypeVo>& entry, const Ref<TRELPopPanel>& opener);  // no entry: it doesn't open

 private:
  void created() override;
  void init() override;
  void reset() override;
  void showForms(int type);
  void showFacts();
  void showPortrait();
  void showKeepersPart();
  void followBond();
  Ref<LibViewPanelUI> ui_;
  Ref<GroundArea> groundArea_;
  Ref<MonsterVo> vo_;  // the grown form
  Ref<NetBitImg> img_;
};
