/*
 * Scrolls a container of pooled cells behind a mask. setList() creates the pool, container and
 * gesture handling, and has to come before setDatas(), which computes the scroll limits and builds
 * the first pages. After that, the container's position decides what exists: a drag, the glide in
 * step() and process_value(offset) all move it and then call checkWithPosition(), which builds the
 * pages in view and recycles distant ones. Selection is stored as row data rather than as cells,
 * so it outlives the recycling of a cell.
 */
#include "ui/controls/vu_slider_list.h"

#include "framework/device/mobi_event.h"
#include "framework/drivers/enter_frame_driver.h"
#include "framework/drivers/oncer.h"
#include "runtime/display/input.h"
#include "ui/controls/vu_button.h"

// Speed that one notch of the mouse wheel adds, in px per frame. In total, the list then glides ten times this
// distance.
static constexpr double WHEEL = 14;

void VuSliderList::onSkinComplete() {
  if (!mc_mask) mc_mask = standInFor("mc_mask");
  // The resting position of the whole list. setDatas() returns to it after stickInEnd has shifted
  // the list.
  originalX = skin_->x;
  originalY = skin_->y;
  if (mc_empty) mc_empty->visible = false;  // shown only after setDatas() with an empty list
}

void VuSliderList::setList(const Maker& maker, int newPageSize, bool isHorizon, double newItemSpace, int newRowSize,
                           double newRowSpace) {
  horizon = isHorizon;
  rowSize = std::max(newRowSize, 1);
  // Rounds up to full rows, so that a page never ends in the middle of one: 10 cells with rowSize
  // 3 become 12.
  pageSize = (std::max(newPageSize, 1) + rowSize - 1) / rowSize * rowSize;
  itemFactory_ = make<BasePool<VuSliderListItem>>(maker);
  // Borrows one cell from the pool just to read its size, which replaces spaces that were given as
  // 0.
  auto measured = itemFactory_->get();
  double width = measured->width(), height = measured->height();
  itemFactory_->drop(measured);
  // At least 1 px, because pageLength is derived from it and pagesInView() divides by pageLength.
  itemSpace = std::max(newItemSpace != 0 ? newItemSpace : horizon ? width : height, 1.0);
  rowSpace = newRowSpace != 0 ? newRowSpace : horizon ? height : width;
  pageLength = itemSpace * (pageSize / rowSize);

  itemContainer = make<VuSprite>();
  itemContainer->name = "itemContainer";
  addChild(itemContainer);
  itemContainer->mask(mc_mask);
  maskLength = horizon ? mc_mask->width() : mc_mask->height();
  gesturer_ = make<Gesturer>(refTo<Node>(this), true);
  gesturer_->start();
  gesturer_->addEventListener(Gesturer::TAP_OVER, on<&VuSliderList::tapOver>(this), false, 1000);
  addEventListener(MobiEvent::MOUSE_DOWN(), on<&VuSliderList::press>(this));
  addEventListener(PointerEvent::MOUSE_WHEEL, on(this, [this](PointerEvent& turn) {
                     if (!canRoll || dragging_) return;
                     addRollSpeed(rollSpeed + turn.delta * WHEEL);
                     dispatchEvent(Event(UIEvent::SLIDE));
                   }));
}

// ---- data and pages --------------------------------------------------------------------------------------------

void VuSliderList::setDatas(const Value& rows) {
  if (!itemFactory_) throw std::logic_error("[VuSliderDataList]提示：目标VuSliderDataList还没有设置itemClass。");
  // The old step must not run while the limits and pages are being replaced. It is registered
  // again below if the new content can scroll.
  EnterFrameDriver::getIns()->remove(on<&VuSliderList::step>(this));
  bool held = endDrag();
  resetView();
  itemDatas = rows.kind() == Value::LIST ? rows : Value(Value::List());
  itemDatasLength = int(itemDatas.list().size());
  if (mc_empty) mc_empty->visible = itemDatasLength == 0;
  pageMax = (itemDatasLength + pageSize - 1) / pageSize;
  // The integer division counts started rows: 10 cells with rowSize 3 make 4 rows, which at 90 px
  // each are 360 px. In a window of 300 px, the container can then move down to -60.
  double contentLength = (itemDatasLength + rowSize - 1) / rowSize * itemSpace;
  maxContainerLength = maskLength - contentLength;
  // Listeners already see the new counts here, but no cells have been built yet.
  dispatchEvent(UIEvent(UIEvent::DATA_UPDATE));
  canRoll = contentLength >= maskLength;
  if (stickInEnd && canRoll) moveTo(originalX, originalY);
  // The content is shorter than the window here, so maxContainerLength is the positive space left
  // over. The list itself is shifted by it, while the container stays at 0.
  if (stickInEnd && !canRoll) (horizon ? x : y) = (horizon ? originalX : originalY) + maxContainerLength;
  if (canRoll) EnterFrameDriver::getIns()->regist(on<&VuSliderList::step>(this));
  checkWithPosition();
  if (held) startDrag();  // continues the drag, because the touch hasn't ended
}

void VuSliderList::resetView() {
  // Loops over a copy, because removePage() erases from curPages.
  for (int page : std::vector(curPages)) removePage(page);
  itemContainer->moveTo(0, 0);
  rollSpeed = 0;
  curItemDatasSelected.clear();
}

void VuSliderList::reset() {
  if (itemContainer) place(0);
  setDatas({});
}

void VuSliderList::refresh(const Value& newDatas, bool resetSelect) {
  // Position, drag and selection are saved first, because setDatas() resets all three. Rows that
  // are missing from the new data drop out of the selection, since selectByData() ignores them.
  double offset = process_value();
  bool held = endDrag();
  auto selected = curItemDatasSelected;
  setDatas(newDatas.none() ? Value(itemDatas) : newDatas);
  if (!resetSelect) selectByDataArr(selected);
  // An offset at or beyond the new end is put just short of it: with a maximum of 900, the list
  // goes to 899.1.
  process_value(offset >= process_max() ? process_max() * 0.999 : offset);
  if (held) startDrag();
}

void VuSliderList::setMcEmpty(const Ref<Node>& clip) {
  // Takes the position on the stage before addChild() changes the parent, then converts it to the
  // list's coordinates.
  Point at = clip->toStage({});
  mc_empty = clip;
  addChild(clip);
  at = toLocal(at);
  clip->x = at.x;
  clip->y = at.y;
  clip->visible = itemDatasLength == 0;
}

std::pair<int, int> VuSliderList::pagesInView() const {
  // The container's position is 0 or negative while scrolling. At -500, with pages of 360 px and a
  // window of 300 px, the pages are int(500 / 360) = 1 to int(800 / 360) = 2. The result can lie
  // outside the existing pages; buildPage() ignores those.
  return {int(-place() / pageLength), int((maskLength - place()) / pageLength)};
}

void VuSliderList::checkWithPosition() {
  auto [first, last] = pagesInView();
  for (int page = first; page <= last; ++page) buildPage(page);
}

void VuSliderList::buildPage(int page, bool autoRecycle) {
  if (page < 0 || page >= pageMax || std::count(curPages.begin(), curPages.end(), page)) return;
  auto [first, last] = pagesInView();
  // Drops pages that are out of view, but keeps the direct neighbours of the new page. If page 4
  // is built while 3 and 4 are in view, page 2 goes and page 3 stays.
  for (int old : std::vector(curPages))
    if (autoRecycle && std::abs(old - page) > 1 && (old < first || old > last)) removePage(old);
  curPages.push_back(page);
  for (int index = page * pageSize; index < std::min((page + 1) * pageSize, itemDatasLength); ++index) {
    auto cell = itemFactory_->get();
    auto& row = itemDatas[index];
    cell->itemCount = index + 1;
    cell->page = page;
    // Index 7 with rowSize 3 is in row 2 and column 1, both counted from 0. With spaces of 90 and
    // 100 px, that gives along = 180 and across = 100.
    double along = index / rowSize * itemSpace, across = index % rowSize * rowSpace;
    cell->moveTo(horizon ? along : across, horizon ? across : along);
    if (cell->btn_select) cell->btn_select->visible = showSelectBtn;  // the cell's onData() may hide it again
    cell->data(row);
    // A pooled cell may still show the state of its former row, so the state is set again from the
    // stored selection.
    cell->selected(isSelected(row));
    cell->addEventListener(UIEvent::SELECT, on<&VuSliderList::select>(this));
    cell->addEventListener(UIEvent::SELECT_RELEASE, on<&VuSliderList::release>(this));
    items.push_back(cell);
    itemContainer->addChild(cell);
  }
}

void VuSliderList::removePage(int page) {
  if (!std::erase(curPages, page)) return;
  std::vector<Ref<VuSliderListItem>> leaving;
  // The predicate also collects the cells that it erases, so that they can go back to the pool
  // after they have left `items`.
  std::erase_if(items, [&](auto& cell) { return cell->page == page && (leaving.push_back(cell), true); });
  for (auto& cell : leaving) {
    itemFactory_->drop(cell);
    itemContainer->removeChild(cell);
  }
}

// ---- dragging and gliding --------------------------------------------------------------------------------------

double VuSliderList::process_value() const { return itemContainer ? 0 - place() : 0; }
// 0 if the content fits into the window, where maxContainerLength is positive.
double VuSliderList::process_max() const { return std::max(0.0, -maxContainerLength); }

void VuSliderList::process_value(double offset) {
  rollSpeed = 0;
  // The offset counts upwards from 0, while the container moves in the negative direction.
  place(0 - std::clamp(offset, 0.0, process_max()));
  checkWithPosition();
}

void VuSliderList::addRollSpeed(double speed) {
  if (!canRoll) return;
  // `speed` replaces the current speed. A caller that wants to accelerate passes the sum, as the
  // wheel listener does.
  rollSpeed = speed;
  EnterFrameDriver::getIns()->regist(on<&VuSliderList::step>(this));
}

// The gaps between the cells also belong to the list, so that a drag can start there.
Node* VuSliderList::targetAt(Point local) {
  auto hit = UIComponent::targetAt(local);
  if (hit || !canRoll || !takesTaps) return hit;
  return mc_mask->hitsContent(mc_mask->toLocal(toStage(local))) ? this : nullptr;
}

// Draws the list at whole screen pixels. Otherwise the parts of a row would be rounded differently, and rows would
// shiver while they glide.
void VuSliderList::drawContent(DrawList& list, const Pose& pose) {
  double scale = horizon ? pose.matrix.a : pose.matrix.d;
  if (!itemContainer || scale == 0 || !pose.matrix.upright()) return UIComponent::drawContent(list, pose);
  double exact = place();
  // At scale 1.5, position -10.5 lies at screen pixel -15.75. It is drawn at -16, which is about
  // -10.67 here. The exact position is restored afterwards, so that the rounding doesn't add up
  // over the frames of a glide.
  place(std::round(exact * scale) / scale);
  UIComponent::drawContent(list, pose);
  place(exact);
}

void VuSliderList::press() {
  if (!canRoll || dragging_) return;
  startDrag();
  dispatchEvent(Event(UIEvent::SLIDE));
}

void VuSliderList::startDrag() {
  if (!canRoll) return;
  rollSpeed = 0;
  startRollContainerLength_ = place();
  // The container may move from maxContainerLength to 0 along the list, and not at all across it.
  Rect range = horizon ? Rect{maxContainerLength, 0, -maxContainerLength, 0}
                       : Rect{0, maxContainerLength, 0, -maxContainerLength};
  itemContainer->startMoveDrag(false, &range);
  // Treats the touch as a drag from the press on. Otherwise its release could count as a tap. A tutorial may swallow
  // taps, and the list would then never be notified of the release.
  dragging_ = gesturer_->draging = true;
}

bool VuSliderList::endDrag() {
  if (itemContainer) itemContainer->stopMoveDrag();
  // Returns the former state, so that setDatas() and refresh() know whether to resume the drag.
  return std::exchange(dragging_, false);
}

void VuSliderList::step() {
  if (!dragging_ && (rollSpeed == 0 || itemDatasLength == 0)) return;
  // During a drag, rollSpeed is normally 0 and the drag itself moves the container. This step then
  // only limits the position and builds pages.
  place(place() + rollSpeed);
  // Once the drag is long enough, the cells stop taking taps, so that the release doesn't choose
  // one. delayTapOver() turns the taps on again.
  if (dragging_ && std::abs(place() - startRollContainerLength_) > checkRollMinLength)
    itemContainer->childrenTakeTaps = false;
  rollSpeed *= rollK;
  // Ends the glide, because the factor alone never reaches 0 quickly. With rollK 0.9, a speed of
  // 14 falls below 1 after 26 frames, when the list has moved about 131 px.
  if (std::abs(rollSpeed) < 1) rollSpeed = 0;
  if (place() > 0 || place() < maxContainerLength) {
    // std::clamp needs its bounds in order. They are, because step() is registered only if canRoll
    // is true, and then maxContainerLength is at most 0.
    place(std::clamp(place(), maxContainerLength, 0.0));
    rollSpeed = 0;
  }
  checkWithPosition();
  if (sendEventSwitch) dispatchEvent(UIEvent(UIEvent::CHANGE));
}

void VuSliderList::tapOver() {
  endDrag();
  checkWithPosition();  // builds the pages in view, because the list may stop here
  // Until delayTapOver() runs in the next frame, cells ignore the tap that follows a drag.
  Oncer::lastRun(on<&VuSliderList::delayTapOver>(this));
  // The finger's last speed becomes the start speed of the glide, which step() then slows down.
  if (canRoll) rollSpeed = horizon ? gesturer_->speedX : gesturer_->speedY;
}

void VuSliderList::delayTapOver() { itemContainer->childrenTakeTaps = true; }

// ---- selection -------------------------------------------------------------------------------------------------

bool VuSliderList::isSelected(const Value& row) const {
  return std::find(curItemDatasSelected.begin(), curItemDatasSelected.end(), row) != curItemDatasSelected.end();
}

// Reaches only cells that exist now. For other rows, buildPage() applies the selection when their
// cell is built.
void VuSliderList::mark(const Value& row, bool on) {
  for (auto& cell : items)
    if (cell->data() == row) cell->selected(on);
}

void VuSliderList::select(Event& request) {
  auto cell = request.targetAs<VuSliderListItem>();
  if (multiSelectedMax == 1) {
    // Clears the old mark before the new one is set. The order matters if the same cell is
    // selected again, which must end up marked.
    if (!curItemDatasSelected.empty()) mark(curSelectedItemData(), false);
    curItemDatasSelected = {cell->data()};
  } else {
    // At the limit, a further choice is ignored and sends no event; the older ones stay.
    if (curSelectedNum() >= multiSelectedMax || isSelected(cell->data())) return;
    curItemDatasSelected.push_back(cell->data());
  }
  cell->selected(true);
  dispatchEvent(UIEvent(UIEvent::SELECT));
}

void VuSliderList::release(Event& request) {
  auto cell = request.targetAs<VuSliderListItem>();
  if (multiSelectedMax == 1) {
    curItemDatasSelected.clear();
  } else {
    cell->selected(false);
    auto at = std::find(curItemDatasSelected.begin(), curItemDatasSelected.end(), cell->data());
    if (at != curItemDatasSelected.end()) curItemDatasSelected.erase(at);
  }
  dispatchEvent(UIEvent(UIEvent::SELECT_RELEASE));
}

Value VuSliderList::curSelectedItemData() const {
  return curItemDatasSelected.empty() ? Value() : curItemDatasSelected.back();
}

// Null also if the selected row is scrolled out of view and has no cell at the moment.
Ref<VuSliderListItem> VuSliderList::curSelectedItem() const {
  if (curItemDatasSelected.empty()) return nullptr;
  auto at = std::find_if(items.begin(), items.end(), [&](auto& cell) { return cell->data() == curSelectedItemData(); });
  return at == items.end() ? nullptr : *at;
}

// Sends no event. Rows that aren't in the current data are ignored.
void VuSliderList::selectByData(const Value& row) {
  auto& rows = itemDatas.list();
  if (isSelected(row) || std::find(rows.begin(), rows.end(), row) == rows.end()) return;
  curItemDatasSelected.push_back(row);
  mark(row, true);
}

void VuSliderList::selectByDataArr(const std::vector<Value>& rows) {
  for (auto& row : std::vector(rows)) selectByData(row);
}

void VuSliderList::releaseAllSelect() {
  for (auto& cell : items) cell->selected(false);
  curItemDatasSelected.clear();
}

void VuSliderList::selectAll() {
  for (auto& cell : items) cell->selected(true);
  curItemDatasSelected = itemDatas.list();
}

void VuSliderList::dispose() {
  for (auto& cell : std::vector(items)) cell->dispose();
  // setList() creates the pool, container and gesturer together, so this check covers all three.
  if (itemFactory_) {
    itemFactory_->dispose();
    itemContainer->mask(nullptr);
    gesturer_->dispose();
  }
  mc_empty = nullptr;
  EnterFrameDriver::getIns()->remove(on<&VuSliderList::step>(this));
  UIComponent::dispose();
}
