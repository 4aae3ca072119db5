/*
 * Shows rows a page at a time in a fixed set of cells and keeps track of the selection.
 * itemClass() must bind the cells before setDatas(), which stores the rows and goes through
 * refresh(), turnPage() and fill() to showDataOnPage(), where the cells get their rows. Cells only
 * send requests; select() and release() record the choice in selected_ or flags_, mark the cell
 * and send the list's own event. The stepper turns the pages and follows the list's events.
 */
#include "ui/controls/vu_data_list.h"

#include "runtime/core/log.h"
#include "runtime/core/mapper.h"
#include "runtime/display/input.h"
#include "runtime/text/text_field.h"
#include "ui/controls/vu_button.h"
#include "ui/texts/figures.h"

void VuDataList::itemClass(const Maker& maker) {
  hasClass_ = true;
  items_ = bindNumbered<VuListItem>("item_", maker ? maker : make<VuListItem>);
  for (auto& item : items_) {
    item->addEventListener(UIEvent::SELECT, on<&VuDataList::select>(this));
    item->addEventListener(UIEvent::SELECT_RELEASE, on<&VuDataList::release>(this));
    item->visible = false;
  }
}

// ---- pages -----------------------------------------------------------------------------------------------------

void VuDataList::setDatas(const Value& rows) {
  if (!hasClass_) throw std::logic_error("[VuSliderDataList]提示：目标VuSliderDataList还没有设置itemClass。");
  rows_ = rows.kind() == Value::LIST ? rows : Value(Value::List());
  // Must come before refresh(), since marked() looks up flags_ by the row's index in rows_.
  flags_.assign(rows_.list().size(), false);
  if (mc_empty) mc_empty->visible = rows_.list().empty();
  refresh();
  dispatchEvent(UIEvent(UIEvent::DATA_UPDATE));
}

// Rounds up: 25 rows in 10 cells give (25 + 9) / 10 = 3 pages. The check for no cells avoids a
// division by zero.
int VuDataList::totalPages() const { return items_.empty() ? 0 : (totalItems() + pageSize() - 1) / pageSize(); }

void VuDataList::turnPage(int pageNum, bool refresh) {
  // Without rows, totalPages() is 0 and so is the page; the next refresh() with rows lifts it to 1
  // again.
  pageNum = pageNum > totalPages() ? totalPages() : std::max(pageNum, 1);
  if (pageNum == curPage_ && !refresh) return;
  curPage_ = pageNum;
  fill((pageNum - 1) * pageSize());
}

// The page number stays as it was, even if the index belongs to another page.
void VuDataList::showDataByIndex(int index) { fill(index); }

void VuDataList::fill(int firstIndex) {
  // An index equal to the number of rows is allowed and yields an empty page. For page 3 with 10
  // cells, firstIndex is 20.
  firstIndex_ = std::clamp(firstIndex, 0, totalItems());
  auto& all = rows_.list();
  showDataOnPage(Value::List(all.begin() + firstIndex_, all.end()));
}

void VuDataList::showDataOnPage(const Value& rows) {
  curDataArray = rows;
  for (size_t i = 0; i < items_.size(); ++i) {
    auto& row = rows[i];
    items_[i]->visible = !row.none();
    if (row.none()) continue;
    items_[i]->data(row);
    // Set after data(), because the cell may have shown another row before, and the list's record
    // decides what is selected.
    items_[i]->selected(marked(row));
  }
  dispatchEvent(UIEvent(UIEvent::PAGE_TURN));
}

void VuDataList::refresh() {
  selected_ = {};
  turnPage(curPage_, true);
}

void VuDataList::refreshItem() {
  for (auto& item : items_)
    if (!item->data().none()) item->onData(item->data());
}

void VuDataList::update() {
  if (!rows_.none()) setDatas(Value(rows_));
}

// ---- selection -------------------------------------------------------------------------------------------------

static int indexIn(const Value::List& rows, const Value& row) {
  auto at = std::find(rows.begin(), rows.end(), row);
  return at == rows.end() ? -1 : int(at - rows.begin());
}

bool VuDataList::marked(const Value& row) const {
  if (!multiSelected_) return !selected_.none() && row == selected_;
  int index = indexIn(rows_.list(), row);
  return index >= 0 && flags_[size_t(index)];
}

// With firstIndex_ 20, the fourth cell gives row 20 + 3 = 23. The result is a proxy into flags_,
// so use it before flags_ is resized.
std::vector<bool>::reference VuDataList::flagOf(const Event& request) {
  auto cell = std::find_if(items_.begin(), items_.end(), [&](auto& item) { return item.get() == request.target; });
  size_t row = size_t(firstIndex_) + size_t(cell - items_.begin());
  if (row >= flags_.size()) flags_.resize(row + 1);  // showDataOnPage() may show more cells than there are rows
  return flags_[row];
}

void VuDataList::select(Event& request) {
  auto cell = nearlySelectedItem = request.targetAs<VuListItem>();
  if (multiSelected_) {
    // At the limit the request is dropped without an event: with a maximum of 3 and 3 flags set, a
    // fourth cell stays unmarked.
    if (multiSelectedMax_ != 0 && curSelectedNum() >= multiSelectedMax_) return;
    flagOf(request) = true;
    cell->selected(true);
  } else {
    // Holds the row's data, not the cell, so the selection survives a page turn.
    selected_ = cell->data();
    for (auto& item : items_) item->selected(item == cell);
  }
  dispatchEvent(UIEvent(UIEvent::SELECT));
}

void VuDataList::release(Event& request) {
  auto cell = request.targetAs<VuListItem>();
  if (multiSelected_) flagOf(request) = false;
  if (!multiSelected_ && selectCanBeNull) selected_ = {};
  if (multiSelected_ || selectCanBeNull) cell->selected(false);
  dispatchEvent(UIEvent(UIEvent::SELECT_RELEASE));
}

void VuDataList::selectFlag(int index) {
  Value row = rows_[index];
  if (row.none()) return;
  // Kept even if no cell shows the row now; in single mode, marked() marks it once its page is
  // shown. No SELECT event is sent.
  selected_ = row;
  for (auto& item : items_) {
    bool same = item->data() == row;
    if (same && multiSelected_) flags_[size_t(indexIn(rows_.list(), row))] = true;
    if (same || !multiSelected_) item->selected(same);
  }
}

int VuDataList::selectByValue(const Value& value) {
  int index = indexIn(rows_.list(), value);
  if (index >= 0) selectFlag(index);
  return index;
}

int VuDataList::selectByPara(const std::string& name, const Value& value) {
  for (int index = 0; index < totalItems(); ++index) {
    Value field = Mapper::get(rows_[index], name);
    // Skips rows without the field, so that a search for a none value finds nothing.
    if (field.none() || !(field == value)) continue;
    selectFlag(index);
    return index;
  }
  return -1;
}

void VuDataList::releaseAllSelect() {
  flags_.assign(flags_.size(), false);
  selected_ = {};
  for (auto& item : items_) item->selected(false);
}

Ref<VuListItem> VuDataList::curSelectedItem() const {
  if (selected_.none()) return nullptr;
  auto at = std::find_if(items_.begin(), items_.end(), [&](auto& item) { return item->data() == selected_; });
  return at == items_.end() ? nullptr : *at;
}

Value VuDataList::curSelectedItemDataArray() const {
  if (!multiSelected_) return Value::List{selected_};
  Value::List all;
  for (size_t i = 0; i < flags_.size(); ++i)
    if (flags_[i]) all.push_back(rows_[i]);
  return all;
}

int VuDataList::curSelectedNum() const { return int(std::count(flags_.begin(), flags_.end(), true)); }

// ---- all cells -------------------------------------------------------------------------------------------------

void VuDataList::setItemPara(const std::string& name, const Value& value) {
  for (auto& item : items_)
    if (!Mapper::set(item, name, value)) logLine("【VuDataList】", className(*item), "has no", name);
}

void VuDataList::addHoverStatus() {
  for (auto& item : items_) item->addHoverStatus();
}

void VuDataList::autoCenterItems(int width, int height, int xNum, int itemWidth, int itemHeight, int spaceX,
                                 bool fixHeight) {
  // Stored once, so that repeated calls start from the same position and don't add up. Three cells
  // of 100 with gaps of 10 take 320, so in a width of 500 the list moves right by (500 - 320) / 2
  // = 90.
  if (!original_) original_ = {x, y};
  int count = int(curDataArray.list().size());
  bool oneLine = count <= xNum;
  moveTo(original_->x + (oneLine ? (width - (count * itemWidth + (count - 1) * spaceX)) / 2 : 0),
         original_->y + (oneLine && fixHeight ? (height - itemHeight) / 2 : 0));
}

void VuDataList::dispose() {
  for (auto& item : items_) item->dispose();
  noteLine("自主删除！");
  UIComponent::dispose();
}

// ---- the stepper -----------------------------------------------------------------------------------------------

FIELDS_OF(VuListStepper, UIComponent, rare(btn_pre), rare(btn_prev), rare(btn_next), rare(text_page))

void VuListStepper::onSkinComplete() {
  if (btn_pre) btn_prev = btn_pre;
  if (!btn_prev) btn_prev = make<VuButton>(standInFor("btn_prev"));
  if (!btn_next) btn_next = make<VuButton>(standInFor("btn_next"));
  btn_prev->addEventListener(PointerEvent::CLICK, on<&VuListStepper::previous>(this));
  btn_next->addEventListener(PointerEvent::CLICK, on<&VuListStepper::next>(this));
}

void VuListStepper::previous() {
  if (!list_) return;
  list_->prevPage();
  update();
}

void VuListStepper::next() {
  if (!list_) return;
  list_->nextPage();
  update();
}

void VuListStepper::list(const Ref<VuDataList>& controlled) {
  // Detaches from the old list first; otherwise its events would still update this stepper.
  for (auto type : {UIEvent::DATA_UPDATE, UIEvent::PAGE_TURN})
    if (list_) list_->removeEventListener(type, on<&VuListStepper::update>(this));
  list_ = controlled;
  if (!list_) return;
  for (auto type : {UIEvent::DATA_UPDATE, UIEvent::PAGE_TURN})
    list_->addEventListener(type, on<&VuListStepper::update>(this));
  update();
}

void VuListStepper::update() {
  // Needs a list. Without rows both numbers are 0: the text shows page 1 of 1, and both buttons
  // are disabled.
  int page = list_->curPage(), pages = list_->totalPages();
  if (text_page) text_page->text(fraction(std::max(page, 1), std::max(pages, 1)));
  btn_next->enabled(page < pages);
  btn_prev->enabled(page > 1);
}
