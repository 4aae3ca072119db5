#pragma once
// A list that shows its rows in pages, in the cells that the art has: the skin's children item_1, item_2, … The screen
// sets the cell class once, and then rows as often as it needs.
//
//   ui->list_item->itemClass<BagItem>();
//   ui->list_item->setDatas(rows);
#include <functional>

#include "ui/controls/ui_event.h"
#include "ui/controls/vu_list_item.h"

class TextField;

class VuDataList : public UIComponent {
 public:
  using UIComponent::UIComponent;
  using Maker = std::function<Ref<VuListItem>()>;

  Ref<Node> mc_empty;  // shown if there are no rows
  FIELDS(UIComponent, rare(mc_empty))

  template <class Item>
  void itemClass() {
    itemClass([] { return make<Item>(); });
  }
  void itemClass(const Maker& maker);

  void onSelect(const Listener& chosen) { addEventListener(UIEvent::SELECT, chosen); }
  void setDatas(const Value& rows);  // keeps a reference to `rows`; stays on the current page if possible
  void turnPage(int pageNum = 1, bool refresh = false);
  void prevPage() { turnPage(curPage_ - 1); }
  void nextPage() { turnPage(curPage_ + 1); }
  int page() const { return curPage_; }
  void page(int pageNum) { turnPage(pageNum); }
  void showDataOnPage(const Value& rows);
  void showDataByIndex(int index);
  void refresh();      // shows the page again and clears the single selection
  void refreshItem();  // shows the same rows again, by calling onData() of each cell
  virtual void update();
  void reset() override { setDatas({}); }

  bool selectCanBeNull = false;  // single selection: the selected cell can be deselected
  bool multiSelected() const { return multiSelected_; }
  void multiSelected(bool on) { multiSelected_ = on; }
  int multiSelectedMax() const { return multiSelectedMax_; }  // 0: no limit
  void multiSelectedMax(int most) { multiSelectedMax_ = most; }
  void selectFlag(int index);
  int selectByValue(const Value& value);  // selects the row and returns its index, or −1 if there is no such row
  int selectByPara(const std::string& name, const Value& value);
  void releaseAllSelect();
  const Value& curSelectedItemData() const { return selected_; }
  Ref<VuListItem> curSelectedItem() const;
  Value curSelectedItemDataArray() const;
  int curSelectedNum() const;
  Ref<VuListItem> nearlySelectedItem;  // the cell that last requested to be selected, even if the list refused

  int totalItems() const { return int(rows_.list().size()); }
  int totalPages() const;
  int curPage() const { return curPage_; }
  int pageSize() const { return int(items_.size()); }
  const Value& itemDataArray() const { return rows_; }
  const std::vector<Ref<VuListItem>>& itemArray() const { return items_; }
  int itemArrayLength() const { return pageSize(); }
  Value curDataArray;  // the rows from the first one of the page to the end

  // Sets a field of all cells. Their class must list the field in FIELDS.
  void setItemPara(const std::string& name, const Value& value);
  void addHoverStatus();
  // Centres a single line of cells in an area. If there are several lines, the list stays where it is in the art.
  void autoCenterItems(int width, int height, int xNum, int itemWidth, int itemHeight, int spaceX,
                       bool fixHeight = true);
  void dispose() override;

 private:
  void select(Event& request);
  void release(Event& request);
  void fill(int firstIndex);
  std::vector<bool>::reference flagOf(const Event& request);  // returns the flag of the row that the event's cell shows
  bool marked(const Value& row) const;
  std::vector<Ref<VuListItem>> items_;
  Value rows_, selected_;
  std::vector<bool> flags_;  // for multiple selection: whether each row is selected
  bool hasClass_ = false, multiSelected_ = false;
  int curPage_ = 1, firstIndex_ = 0, multiSelectedMax_ = 0;
  std::optional<Point> original_;  // the list's position in the art; set when the list is first centred
};

// Buttons that turn the pages of a VuDataList.
class VuListStepper : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<VuButton> btn_pre, btn_prev, btn_next;  // btn_pre and btn_prev are the same button: the art may use either name
  Ref<TextField> text_page;
  FIELDS_IN_CPP

  Ref<VuDataList> list() const { return list_; }
  void list(const Ref<VuDataList>& controlled);
  void update();
  void onSkinComplete() override;

 private:
  void previous();
  void next();
  Ref<VuDataList> list_;
};
