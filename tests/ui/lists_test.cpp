// Paged lists, their stepper, and lists that are scrolled by touch.
#include "framework/display/stage_driver.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/text/text_field.h"
#include "support/headless.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_button.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/hand_art.h"
#include "ui/hints/guide_driver.h"

namespace {
using hand::box;

struct Ear : Object {
  std::vector<std::string> heard;
  void hear(Event& e) { heard.push_back(e.type); }
  // Returns the events heard so far and empties the list, so each check sees just what happened
  // since the last one.
  std::vector<std::string> take() { return std::exchange(heard, {}); }
};
using Lines = std::vector<std::string>;

// A cell that requests to be selected or deselected when it is tapped.
template <class Base>
struct Cell : Base {
  // The test of setItemPara() sets this field by its name.
  int mode = 0;
  FIELDS(Base, mode)
  void created() override {
    Base::created();
    this->addEventListener(PointerEvent::CLICK, on<&Cell::sendAutoSelectEvent>(this));
  }
  // Names the cell after its row, so Tour::tap("row_2") finds whichever cell shows the value 2 at
  // that moment.
  void onData(const Value& row) override { this->name = "row_" + row.text(); }
};
struct PageCell : Cell<VuListItem> {};
// The picture gives the cell an area of 200 x 90 to touch. With rows 100 apart, this leaves a gap
// of 10 between neighbours.
struct SliderCell : Cell<VuSliderListItem> {
  void created() override {
    addChild(make<BitmapView>(make<Bitmap>(200, 90)));
    Cell::created();
  }
};

// Returns the values 1 to count, so a row's value is one more than its index.
Value rows(int count) {
  Value::List all;
  for (int i = 1; i <= count; ++i) all.emplace_back(i);
  return all;
}

// Sets up a list whose skin has six item boxes, which makes a page of six rows. The Ear records
// the four list events in the order they arrive.
class DataListTest : public Headless {
 protected:
  DataListTest() {
    auto skin = make<Container>();
    for (int i = 1; i <= 6; ++i) skin->addChild(box("item_" + std::to_string(i), {0, i * 60.0, 200, 50}));
    skin->addChild(box("mc_empty", {0, 0, 20, 20}));
    list = make<VuDataList>(skin);
    stage->addChild(list);
    list->itemClass<PageCell>();
    for (auto type : {UIEvent::PAGE_TURN, UIEvent::DATA_UPDATE, UIEvent::SELECT, UIEvent::SELECT_RELEASE})
      list->addEventListener(type, on<&Ear::hear>(ear.get()));
  }
  // Writes one character per cell of the page: '-' for hidden, 'x' for selected and 'o' for shown
  // but not selected.
  std::string marks() {
    std::string all;
    for (auto& cell : list->itemArray()) all += !cell->visible ? '-' : cell->selected() ? 'x' : 'o';
    return all;
  }
  Ref<VuDataList> list;
  Ref<Ear> ear = make<Ear>();
};
}  // namespace

TEST_F(DataListTest, StaysWithinTheExistingPages) {
  EXPECT_EQ(list->pageSize(), 6);
  list->setDatas(rows(13));
  EXPECT_EQ(ear->take(), (Lines{"pageturn", "dataupdate"}));
  EXPECT_FALSE(list->mc_empty->visible);
  // 13 rows fill three pages, so 99 is cut to 3, and the last page shows row 13 alone.
  list->turnPage(99);
  EXPECT_EQ(list->curPage(), 3);
  EXPECT_EQ(marks(), "o-----");
  ear->take();
  list->nextPage();
  EXPECT_EQ(ear->take(), Lines{});
  // New data keeps the current page if it still exists: page 3 of 5 stays, but 12 rows have two
  // pages, so page 3 becomes 2.
  list->setDatas(rows(30));
  EXPECT_EQ(list->curPage(), 3);
  list->setDatas(rows(12));
  EXPECT_EQ(list->curPage(), 2);
  list->turnPage(-2);
  EXPECT_EQ(list->curPage(), 1);
  // An empty list is on page 0, not 1, and returns to page 1 when rows arrive.
  list->setDatas({});
  EXPECT_TRUE(list->mc_empty->visible);
  EXPECT_EQ(list->curPage(), 0);
  EXPECT_EQ(marks(), "------");
  list->setDatas(rows(3));
  EXPECT_EQ(list->curPage(), 1);
  EXPECT_THROW(make<VuDataList>()->setDatas({}), std::logic_error);
}

TEST_F(DataListTest, SelectsOneRowAcrossPages) {
  list->setDatas(rows(13));
  Tour::tap("row_2");
  EXPECT_EQ(marks(), "oxoooo");
  Tour::tap("row_4");
  EXPECT_EQ(marks(), "oooxoo");
  list->nextPage();
  EXPECT_EQ(marks(), "oooooo");
  // The selected row 4 is on the other page, so no cell stands for it, yet the list remembers it
  // and marks it again after prevPage().
  EXPECT_EQ(list->curSelectedItem(), nullptr);
  list->prevPage();
  EXPECT_EQ(marks(), "oooxoo");
  ear->take();
  // Until selectCanBeNull is set, a tap on the selected row reports the release event but leaves
  // the row selected.
  Tour::tap("row_4");
  EXPECT_EQ(ear->take(), Lines{"realeseSelect"});
  EXPECT_EQ(list->curSelectedItemData(), Value(4));
  list->selectCanBeNull = true;
  Tour::tap("row_4");
  EXPECT_TRUE(list->curSelectedItemData().none());
  // Returns the index of the row, or -1 if no row has the value; the value 3 is at index 2.
  EXPECT_EQ(list->selectByValue(99), -1);
  EXPECT_EQ(list->selectByValue(3), 2);
  EXPECT_EQ(marks(), "ooxooo");
  // update() drops the selection, while refresh() in the next test keeps it.
  list->update();
  EXPECT_EQ(marks(), "oooooo");
}

TEST_F(DataListTest, SelectsSeveralRowsUpToALimit) {
  list->multiSelected(true);
  list->multiSelectedMax(2);
  list->setDatas(rows(13));
  Tour::tap("row_1");
  list->nextPage();
  Tour::tap("row_8");
  ear->take();
  // Two rows are already selected, so the third is refused without an event. nearlySelectedItem
  // still records the cell that was tapped.
  Tour::tap("row_9");
  EXPECT_EQ(ear->take(), Lines{});
  EXPECT_EQ(list->nearlySelectedItem->data(), Value(9));
  EXPECT_EQ(marks(), "oxoooo");
  EXPECT_EQ(list->curSelectedItemDataArray().json(), "[1,8]");
  list->refresh();
  EXPECT_EQ(list->curSelectedNum(), 2);
  // Index 7 is row 8, which moves to the first cell. The mark follows the row, not the cell it had
  // before.
  list->showDataByIndex(7);
  EXPECT_EQ(marks(), "xooooo");
  Tour::tap("row_8");
  EXPECT_EQ(list->curSelectedItemDataArray().json(), "[1]") << "indexes count from the first row that is shown";
  list->setDatas(rows(2));
  list->showDataOnPage(rows(6));
  Tour::tap("row_6");
  EXPECT_EQ(list->curSelectedNum(), 1) << "the list can show more rows than its own data has";
}

TEST_F(DataListTest, SetsFieldsOfCellsAndCentresShortLists) {
  list->setDatas(rows(3));
  list->setItemPara("mode", 5);
  // Three rows leave the sixth cell hidden, but it gets the value as well.
  EXPECT_EQ(std::dynamic_pointer_cast<PageCell>(list->itemArray()[5])->mode, 5);
  list->moveTo(10, 20);
  list->autoCenterItems(490, 225, 4, 110, 110, 17);
  // Three rows shift the list by (63, 57) from the place set by moveTo(). Five rows bring it back
  // to exactly (10, 20), so the shift must be taken from that place and not added to an earlier
  // shift.
  EXPECT_EQ((Point{list->x, list->y}), (Point{73, 77}));
  list->setDatas(rows(5));
  list->autoCenterItems(490, 225, 4, 110, 110, 17);
  EXPECT_EQ((Point{list->x, list->y}), (Point{10, 20}));
}

TEST_F(DataListTest, TheStepperShowsAndTurnsThePage) {
  auto skin = make<Container>();
  skin->addChild(box("btn_pre", {300, 0, 50, 50}));
  skin->addChild(box("btn_next", {400, 0, 50, 50}));
  auto text = make<TextField>();
  text->name = "text_page";
  skin->addChild(text);
  auto stepper = make<VuListStepper>(skin);
  stage->addChild(stepper);
  stepper->list(list);
  // The list has no data yet, but the stepper shows 1/1 and not 0/0. It updates itself when the
  // list gets rows later.
  EXPECT_EQ(text->text(), "1/1");
  EXPECT_FALSE(stepper->btn_next->enabled());
  list->setDatas(rows(13));
  EXPECT_EQ(text->text(), "1/3");
  Tour::tap("btn_next");
  Tour::tap("btn_next");
  EXPECT_EQ(text->text(), "3/3");
  EXPECT_FALSE(stepper->btn_next->enabled());
  Tour::tap("btn_pre");
  EXPECT_EQ(text->text(), "2/3");
}

// ---- the list that is scrolled by touch ------------------------------------------------------------------------

namespace {
class SliderListTest : public Headless {
 protected:
  // The window is 500 high and starts at y 100, so it covers 100 to 600 on the stage. Pages have
  // 10 rows that are 100 apart; the touch positions and offsets below depend on these numbers.
  SliderListTest() {
    StageDriver::startup(stage);
    auto skin = make<Container>();
    skin->addChild(box("mc_mask", {0, 0, 200, 500}));
    list = make<VuSliderList>(skin);
    list->y = 100;
    stage->addChild(list);
    list->setList<SliderCell>(10, false, 100);
  }
  int shownCells() { return int(list->items.size()); }
  // itemCount is compared as a number that starts at 1. At offset 350, first is 3 and end is 8, so
  // cells with itemCount 4 to 8 are expected. At the end of the data, end is cut to the number of
  // rows.
  int missingRows() {  // rows in the window that have no cell
    int first = int(list->process_value() / 100), end = std::min(first + 5, list->itemDatasLength), there = 0;
    for (auto& cell : list->items) there += cell->itemCount > first && cell->itemCount <= end;
    return end - first - there;
  }
  Ref<VuSliderList> list;
};
}  // namespace

TEST_F(SliderListTest, CreatesCellsOnlyForVisiblePages) {
  list->itemSpace = 90;
  list->pageLength = 900;
  list->setDatas(rows(25));
  EXPECT_EQ(list->pageMax, 3);
  // 25 rows of 90 are 2250 high, minus the window of 500.
  EXPECT_EQ(list->process_max(), 1750);
  EXPECT_EQ(list->curPages, std::vector{0});
  list->process_value(1000);
  EXPECT_EQ(list->curPages, (std::vector{0, 1}));
  list->process_value(1750);
  // The window from 1750 to 2250 touches page 1, which ends at 1800, and page 2. They hold 10 and
  // 5 rows, hence 15 cells.
  EXPECT_EQ(list->curPages, (std::vector{1, 2}));
  EXPECT_EQ(shownCells(), 15);

  auto grid = make<VuSliderList>(Ref<Node>(box("grid", {0, 0, 1, 1})));
  // The skin is a plain box without a mask, so the window is assigned by hand.
  grid->mc_mask = box("mc_mask", {0, 0, 600, 500});
  grid->setList<SliderCell>(16, false, 235, 3, 203);
  grid->setDatas(rows(40));
  // With three columns, 16 cells are rounded up to 18 to fill whole lines. Item 12 then starts the
  // fifth line, at 4 * 235 = 940.
  EXPECT_EQ(grid->pageSize, 18);
  EXPECT_EQ((Point{grid->items[12]->x, grid->items[12]->y}), (Point{0, 940}));
}

TEST_F(SliderListTest, PagesShorterThanTheWindowLeaveNoGap) {
  // A page of two rows is 200 high, so the window of 500 needs several pages at once.
  list->setList<SliderCell>(2, false, 100);
  list->setDatas(rows(400));
  // The offsets include both ends (400 * 100 - 500 = 39500), places inside a page, and a jump
  // backwards.
  for (double offset : {0.0, 350.0, 1130.0, 39500.0, 20000.0}) {
    list->process_value(offset);
    EXPECT_EQ(missingRows(), 0) << offset;
  }
  for (int frame = 0; frame < 300; ++frame) {
    // A negative speed moves towards the end of the list. Adding it in each frame keeps the list
    // fast while cells are exchanged.
    list->addRollSpeed(-60);
    Loop::step();
    EXPECT_EQ(missingRows(), 0) << list->process_value();
    EXPECT_LE(shownCells(), 12) << "cells that leave the window are reused";
  }
}

TEST_F(SliderListTest, ATapStopsAGlide) {
  list->setDatas(rows(400));
  Tour::dragFrom({100, 500}, 0, -300, 80);
  EXPECT_LT(list->rollSpeed, -40);
  Input::pointerDown({100, 300});
  Loop::step();
  Input::pointerMove({100, 301});
  Input::pointerUp({100, 301});
  EXPECT_LE(std::abs(list->rollSpeed), 1) << "a slight movement during a tap doesn't restart the list";
  // No frame passes between these calls, so the cells must be ready as soon as the pointer has
  // moved, not at the next frame.
  Input::pointerDown({100, 590});
  Input::pointerMove({100, 110});
  Input::pointerUp({100, 110});
  EXPECT_EQ(missingRows(), 0) << "all rows are there after a fast swipe within one frame";
}

TEST_F(SliderListTest, DragsScrollAndTapsSelect) {
  list->setDatas(rows(25));
  Tour::tap("row_3");
  EXPECT_EQ(list->curSelectedItemData(), Value(3));
  Tour::drag("row_2", 0, -60);
  EXPECT_EQ(list->curSelectedItemData(), Value(3))
      << "a drag selects nothing, even if the finger stays on the same row";
  // More than the finger's 60, because the list glides on after the release.
  EXPECT_GT(list->process_value(), 60);
  Tour::wait(1000);
  list->process_value(0);
  // A slow movement of 15 still counts as a tap and selects row 2.
  Tour::drag("row_2", 0, -15, 500);
  EXPECT_EQ(list->curSelectedItemData(), Value(2));
  // Stage y 195 is 95 inside the list, while the first cell ends at 90 and the second starts at
  // 100. The gap must accept a drag too.
  Tour::dragFrom({100, 195}, 0, -60);  // between two cells
  EXPECT_GT(list->process_value(), 60);
}

TEST_F(SliderListTest, ReleasesTheFingerDuringTutorialSteps) {
  list->setDatas(rows(50));
  // The guided rectangle lies away from the list, so the touches on the list fall outside it.
  GuideDriver::getIns()->guideRect({500, 900, 50, 50});
  Tour::dragFrom({100, 500}, 0, -300, 80);
  // The first touch stops the gliding list. The second begins in the same frame.
  for (int taps = 0; taps < 2; ++taps) {
    Input::pointerDown({100, 300});
    if (taps > 0) Loop::step();
    Input::pointerUp({100, 300});
  }
  double caught = list->process_value();
  // If the list still believed a finger was down, it would follow this drag.
  Tour::dragFrom({500, 500}, 0, -100);
  EXPECT_EQ(list->process_value(), caught) << "the list ignores drags that begin outside it";
}

TEST_F(SliderListTest, NewDataDoesntInterruptADrag) {
  list->setDatas(rows(50));
  Input::pointerDown({100, 400});
  Input::pointerMove({100, 300});
  Loop::step();
  // The offset of 100 must survive the new data, and the next 10 of finger movement must add to
  // it.
  list->refresh(rows(51));
  EXPECT_EQ(list->process_value(), 100);
  Input::pointerMove({100, 290});
  EXPECT_EQ(list->process_value(), 110);
  list->setDatas(rows(2));
  Input::pointerMove({100, 200});
  EXPECT_EQ(list->process_value(), 0) << "the list is too short to scroll";
  Input::pointerUp({100, 200});
}

TEST_F(SliderListTest, GlidesAndStopsAtItsEnds) {
  struct Glide {
    double speed, way;
    int frames;
  };
  list->setDatas(rows(100));
  // The numbers fit a list that moves by its speed, loses a tenth of it per frame and stops below
  // 1. From 30, the speed is 1.03 after 32 frames and 0.93 after 33, and the way is 300 * (1 -
  // 0.9^33) = 290.7.
  for (auto [speed, way, frames] : {Glide{-30, 290.7, 33}, Glide{-10, 90.2, 22}}) {
    list->process_value(0);
    list->addRollSpeed(speed);
    int count = 0;
    for (; list->rollSpeed != 0; ++count) Loop::step();
    EXPECT_EQ(count, frames);
    EXPECT_NEAR(list->process_value(), way, 0.1);
  }
  // A positive speed leads back to the start, where the list stops at 0 instead of running past
  // it.
  list->addRollSpeed(50);
  Tour::wait(500);
  EXPECT_EQ(list->process_value(), 0);
  list->process_value(1e9);
  // 100 rows of 100 minus the window of 500.
  EXPECT_EQ(list->process_value(), 9500);
  Tour::dragFrom({100, 500}, 0, -100, 100);
  EXPECT_EQ(list->process_value(), 9500);
  Input::pointerDown({100, 300});
  Input::pointerMove({100, 350});
  Loop::step();
  Tour::wait(100);
  Input::pointerUp({100, 350});
  Tour::wait(100);
  EXPECT_EQ(list->process_value(), 9450) << "the list doesn't glide if the finger rested before the release";
}

TEST_F(SliderListTest, TheMouseWheelScrolls) {
  list->setDatas(rows(50));
  // Returns the position after the wheel has come to rest, not the distance of this turn. The
  // second check therefore includes the first notch: about three notches in all.
  auto turn = [&](int lines) {
    Input::wheel({100, 300}, lines);
    Tour::wait(1000);
    return list->process_value();
  };
  double notch = turn(-1);
  EXPECT_GT(notch, 100);
  EXPECT_GT(turn(-2), 2.5 * notch);
  EXPECT_EQ(turn(5), 0);
}

TEST_F(SliderListTest, RowsDontShiftAgainstEachOtherWhileScrolling) {
  // The scale becomes 720 / 640 = 1.125, so rows are 112.5 device pixels apart.
  stage->windowSize(720, 1278);
  StageDriver::autoScaleMode();  // now every second row begins at half a device pixel
  list->setDatas(rows(50));
  auto column = [&](double offset) {
    list->process_value(offset);
    std::vector<uint32_t> all;
    // Reads 400 pixels from a place that moves along with the list. Offset 1.3 is 1.46 device
    // pixels and moves it by 1. If rows were rounded one by one, some would move by a different
    // amount and the columns would differ.
    for (int y = 0; y < 400; ++y)
      all.push_back(stage->picture()->pixel(50, 150 + int(std::lround(-offset * 1.125)) + y));
    return all;
  };
  auto still = column(0);
  for (double offset : {0.4, 1.3, 2.5, 9.9}) EXPECT_EQ(column(offset), still) << offset;
}

TEST_F(SliderListTest, KeepsTheSelectionWhenCellsAreReused) {
  list->multiSelectedMax = 3;
  list->setDatas(rows(60));
  for (auto name : {"row_1", "row_2", "row_3", "row_4"}) Tour::tap(name);
  EXPECT_EQ(list->curSelectedNum(), 3);
  // Far enough away that the cells of the first rows serve other rows. Their marks must then come
  // from the stored values.
  list->process_value(5000);
  list->process_value(0);
  EXPECT_TRUE(std::dynamic_pointer_cast<SliderCell>(Tour::find("row_2"))->selected());
  EXPECT_FALSE(std::dynamic_pointer_cast<SliderCell>(Tour::find("row_4"))->selected());
  Tour::tap("row_2");
  EXPECT_EQ(list->curItemDatasSelected, (std::vector<Value>{1, 3}));
  list->process_value(list->process_max());
  list->refresh(rows(10));
  // Ten rows reduce the maximum to 500, and the list lands at 499.5, just before the end.
  EXPECT_EQ(list->process_value(), 0.999 * list->process_max());
  EXPECT_EQ(list->curItemDatasSelected, (std::vector<Value>{1, 3}));
  list->refresh({}, true);
  EXPECT_EQ(list->curSelectedNum(), 0);
}

TEST_F(SliderListTest, ShortListsDontScroll) {
  list->stickInEnd = true;
  list->originalY = 100;
  list->setDatas(rows(2));
  // Two rows are 200 high and sit at the bottom of the window: 100 + 500 - 200 = 400. Once the
  // rows fill the window, y returns to originalY.
  EXPECT_EQ(list->y, 400);
  Tour::drag("row_1", 0, 50);
  EXPECT_EQ(list->process_value(), 0);
  list->setDatas(rows(20));
  EXPECT_EQ(list->y, 100);
}

TEST_F(SliderListTest, IsDestroyedTogetherWithItsCells) {
  list->setDatas(rows(25));
  Weak<VuSliderList> gone = list;
  Weak<Node> cell = list->items[0];
  // A list that is still gliding must not be kept alive by its own movement.
  list->addRollSpeed(-20);
  list->dispose();
  // Drops the fixture's reference, so whatever still holds the list would show up in the checks
  // below.
  list = nullptr;
  Loop::step();
  EXPECT_TRUE(gone.expired());
  EXPECT_TRUE(cell.expired());
}
