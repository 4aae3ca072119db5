#pragma once
// Fine breeding. While a monster is still in its slot, the player can improve the growth of each attribute, twice at
// most. The keeper's experience with the species limits the total number of improvements.
#include "ui/popups/trel_pop_panel.h"

class MonsterVo;
class StackVo;
struct JxhPanelUI;

class JxhPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<JxhPanel>(); }
  Ref<StackVo> curStack;  // the opener sets curStack and curMon before popIn()
  Ref<MonsterVo> curMon;

 private:
  void created() override;
  void init() override;
  void closeHandler() override;
  void update();
  void showProficiency();
  void modeChanged(const Ref<MonsterVo>& changed);
  void breed(size_t gift);
  void bred(size_t gift);

  Ref<JxhPanelUI> ui_;
};
