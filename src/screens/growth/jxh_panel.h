#pragma once
// Fine breeding: while a monster is still in its slot, each attribute can be promised a better growth, twice at most
// and in all as often as the keeper's experience with the species allows.
#include "ui/popups/trel_pop_panel.h"

class MonsterVo;
class StackVo;
struct JxhPanelUI;

class JxhPanel : public TRELPopPanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<JxhPanel>(); }
  Ref<StackVo> curStack;  // the opener sets both before popIn()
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
