#pragma once
// The monsters of one room or of all rooms, as cards that open their details. Closing the list shows its opener again:
//   MonsterListPanel::show(room, refTo(this));
#include "screens/shared/places/page_panel.h"

class MonsterVo;
class RoomVo;
struct MonsterListPanelUI;

class MonsterListPanel : public PagePanel {
 public:
  static auto getIns() { return Singleton::getInstanceOrCreate<MonsterListPanel>(); }
  static void show(const Ref<RoomVo>& room, const Ref<TRELPopPanel>& opener = nullptr);

 private:
  void created() override;
  void init() override;
  void reset() override;
  void showData(bool refreshMode);  // shows the chosen tab; a refresh keeps the position in the list
  void refreshSoon();
  void monsterChanged(const Ref<MonsterVo>& mon);
  void updateSort();
  Ref<MonsterListPanelUI> ui_;
  Ref<RoomVo> cur_;
};
