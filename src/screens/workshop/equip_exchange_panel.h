#pragma once
// The forge: one thing of the bag and some materials become a better piece of equipment, by the rules of the table
// dazao_info. Event buttons and stories open it; it is made anew, and empty, for every showing.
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
  void choose(const Ref<ItemVo>& chosen);  // none: it is empty
  void forge();
  void forged(const Ref<RewardResultVo>& reward);
  void tell(const std::string& afterStory);
  Ref<EquipExchangePanelUI> ui_;
  const DazaoRow* rule_ = nullptr;  // of what is chosen
  int64_t piece_ = 0;
};
