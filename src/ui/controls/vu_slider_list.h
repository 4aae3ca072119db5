#pragma once
// The list of the game's scrolling screens: a window over a strip of cells that a finger drags and that glides on.
// Cells exist only for the pages under the window and come from a pool, so hundreds of rows cost a few dozen cells.
//
//   ui->list_mail->setList<MailItem>(12, false, 90);  // once
//   ui->list_mail->setDatas(mails);
#include "framework/data/base_pool.h"
#include "ui/controls/gesturer.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_list_item.h"

class VuSliderList : public UIComponent {
 public:
  using UIComponent::UIComponent;
  using Maker = std::function<Ref<VuSliderListItem>()>;

  Ref<Node> mc_mask;   // the window
  Ref<Node> mc_empty;  // shown once it is known that there are no rows
  FIELDS(UIComponent, rare(mc_mask), rare(mc_empty))

  // Once, after the skin. pageSize: cells that are placed together. A space of 0: the cell's own size.
  template <class Item>
  void setList(int pageSize = 10, bool horizon = false, double itemSpace = 0, int rowSize = 1, double rowSpace = 0) {
    setList([] { return make<Item>(); }, pageSize, horizon, itemSpace, rowSize, rowSpace);
  }
  void setList(const Maker& itemClass, int pageSize = 10, bool horizon = false, double itemSpace = 0, int rowSize = 1,
               double rowSpace = 0);
  void onSelect(const Listener& chosen) { addEventListener(UIEvent::SELECT, chosen); }
  void setDatas(const Value& rows);                                    // the same list, not a copy; back to the start
  void refresh(const Value& newDatas = {}, bool resetSelect = false);  // keeps place and selection
  void reset() override;
  void setMcEmpty(const Ref<Node>& clip);  // another one, left where it stands on the screen

  double process_value() const;  // how far it has scrolled, in pixels; can be tweened
  void process_value(double offset);
  double process_max() const;
  double process_pageSize() const { return maskLength; }
  void addRollSpeed(double speed);  // pixels a frame

  int multiSelectedMax = 1;  // 1: single selection, 0: none
  bool showSelectBtn = true;
  std::vector<Value> curItemDatasSelected;  // in order of selection
  Value curSelectedItemData() const;
  Ref<VuSliderListItem> curSelectedItem() const;
  int curSelectedNum() const { return int(curItemDatasSelected.size()); }
  void selectByData(const Value& row);
  void selectByDataArr(const std::vector<Value>& rows);
  void releaseAllSelect();
  void selectAll();

  bool stickInEnd = false;       // short content stands at the window's end
  bool sendEventSwitch = false;  // "vuchange" in every frame of movement
  int checkRollMinLength = 20;   // px of dragging from which on a release is no tap
  double rollSpeed = 0, rollK = 0.9;

  // As setList() and setDatas() found them.
  bool horizon = false, canRoll = false;
  double originalX = 0, originalY = 0, maskLength = 0, itemSpace = 0, rowSpace = 0, pageLength = 0;
  double maxContainerLength = 0;  // the container's lowest place
  int pageSize = 0, rowSize = 1, pageMax = 0, itemDatasLength = 0;
  Value itemDatas;
  Ref<VuSprite> itemContainer;
  std::vector<Ref<VuSliderListItem>> items;  // the cells that are placed
  std::vector<int> curPages;                 // whose cells they are

  void checkWithPosition();  // builds the pages in view
  void buildPage(int page, bool autoRecycle = true);
  void removePage(int page);
  void resetView();
  void tapOver();
  void delayTapOver();
  void onSkinComplete() override;
  void dispose() override;
  Node* targetAt(Point local) override;
  void drawContent(DrawList& list, const Pose& pose) override;

 private:
  double place() const { return horizon ? itemContainer->x : itemContainer->y; }
  void place(double along) { (horizon ? itemContainer->x : itemContainer->y) = along; }
  std::pair<int, int> pagesInView() const;
  bool isSelected(const Value& row) const;
  void mark(const Value& row, bool on);
  void press();
  void startDrag();
  bool endDrag();  // whether there was one
  void step();
  void select(Event& request);
  void release(Event& request);
  Ref<BasePool<VuSliderListItem>> itemFactory_;
  Ref<Gesturer> gesturer_;
  bool dragging_ = false;
  double startRollContainerLength_ = 0;
};
