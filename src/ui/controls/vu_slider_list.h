#pragma once
// The list of the game's scrolling screens: a window over a strip of cells, which can be dragged and then glides on.
// Only the pages in view have cells, which come from a pool. So hundreds of rows need only a few dozen cells.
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

  Ref<Node> mc_mask;   // the window in which the cells are visible
  Ref<Node> mc_empty;  // shown after setDatas() without rows
  FIELDS(UIComponent, rare(mc_mask), rare(mc_empty))

  // Call once, after the skin is set. `pageSize` is the number of cells that are placed together. A space of 0 means
  // the cell's own size.
  template <class Item>
  void setList(int pageSize = 10, bool horizon = false, double itemSpace = 0, int rowSize = 1, double rowSpace = 0) {
    setList([] { return make<Item>(); }, pageSize, horizon, itemSpace, rowSize, rowSpace);
  }
  void setList(const Maker& itemClass, int pageSize = 10, bool horizon = false, double itemSpace = 0, int rowSize = 1,
               double rowSpace = 0);
  void onSelect(const Listener& chosen) { addEventListener(UIEvent::SELECT, chosen); }
  // Refers to `rows` without copying them; scrolls back to the start.
  void setDatas(const Value& rows);
  void refresh(const Value& newDatas = {}, bool resetSelect = false);  // keeps position and selection
  void reset() override;
  void setMcEmpty(const Ref<Node>& clip);  // replaces mc_empty; the clip keeps its place on the screen

  double process_value() const;  // how far the list has scrolled, in px; can be tweened
  void process_value(double offset);
  double process_max() const;
  double process_pageSize() const { return maskLength; }
  void addRollSpeed(double speed);  // adds to the speed of the glide, in px per frame

  int multiSelectedMax = 1;  // how many cells can be selected; 1: a new selection replaces the old one
  bool showSelectBtn = true;
  std::vector<Value> curItemDatasSelected;  // the data of the selected cells, in the order of their selection
  Value curSelectedItemData() const;
  Ref<VuSliderListItem> curSelectedItem() const;
  int curSelectedNum() const { return int(curItemDatasSelected.size()); }
  void selectByData(const Value& row);
  void selectByDataArr(const std::vector<Value>& rows);
  void releaseAllSelect();
  void selectAll();

  bool stickInEnd = false;       // true: content that is shorter than the window is placed at the window's end
  bool sendEventSwitch = false;  // true: sends "vuchange" in every frame in which the list moves
  int checkRollMinLength = 20;   // px; after a longer drag, the release isn't a tap
  double rollSpeed = 0, rollK = 0.9;

  // Set by setList() and setDatas().
  bool horizon = false, canRoll = false;
  double originalX = 0, originalY = 0, maskLength = 0, itemSpace = 0, rowSpace = 0, pageLength = 0;
  double maxContainerLength = 0;  // the container's position at the end of the list; 0 or negative
  int pageSize = 0, rowSize = 1, pageMax = 0, itemDatasLength = 0;
  Value itemDatas;
  Ref<VuSprite> itemContainer;
  std::vector<Ref<VuSliderListItem>> items;  // the cells that are currently in the list
  std::vector<int> curPages;                 // the pages that they belong to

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
  bool endDrag();  // returns true if there was a drag
  void step();
  void select(Event& request);
  void release(Event& request);
  Ref<BasePool<VuSliderListItem>> itemFactory_;
  Ref<Gesturer> gesturer_;
  bool dragging_ = false;
  double startRollContainerLength_ = 0;
};
