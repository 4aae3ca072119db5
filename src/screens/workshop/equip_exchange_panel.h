#pragma once
// The equipment exchange. It turns one thing from the bag and some materials into better equipment, by the rules of the
// table dazao_info. Event buttons and stories open it. Each showing uses a new instance, so nothing is selected at
// first.
#include "screens/shared/places/page_panel.h"

class ItemVo;
class RewardResultVo;
struct EquipExchangePanelUI;
struct DazaoRow;

class EquipExchangePanel : public PagePanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<EquipExchangePanel>(); }

 private:
  void created() override;
  void init() override;
  void pick();
  void choose(const Ref<ItemVo>& chosen);  // null: nothing is selected
  void forge();
  void forged(const Ref<RewardResultVo>& reward);
  void playStory(const std::string& afterStory);
  Ref<EquipExchangePanelUI> ui_;
  const DazaoRow* rule_ = nullptr;  // the rule for the selected thing
  int64_t piece_ = 0;
};
