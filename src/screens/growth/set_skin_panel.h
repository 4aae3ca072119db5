#pragma once
// The costumes of a species, each with a large picture and a small monster that walks on the carpet.
#include "ui/popups/trel_pop_panel.h"

class GroundArea;
class MonsterVo;
class NetBitImg;
class SkinVo;
struct SetSkinPanelUI;

class SetSkinPanel : public TRELPopPanel {
 public:
  // SET: the monster can change its costume, and its detail screen opens again afterwards. LIB: for viewing only.
  enum Mode { SET, LIB };
  static auto getIns() { return Singleton::getInstanceOrCreate<SetSkinPanel>(); }
  static void show(const Ref<MonsterVo>& mon, Mode mode);
  bool wears(const SkinVo& look) const;  // always false in mode LIB

 private:
  void created() override;
  void init() override;
  void reset() override;
  void closeHandler() override;
  Ref<SkinVo> selected() const;
  void selectHandler();
  void showWalker(const SkinVo& look);
  void showPicture(const SkinVo& look);
  void dropPicture();
  void useHandler();
  void dressed();
  void viewHandler();

  Ref<SetSkinPanelUI> ui_;
  Ref<GroundArea> ground_;
  Ref<MonsterVo> vo_;
  Ref<NetBitImg> picture_;
  int pictureType_ = 0;
  Mode mode_ = SET;
};
