/*
 * Checks that lists work without their artwork: a screen with no drawing still gets usable
 * controls, and a list that lacks a child receives one and logs its name.
 */
#include "runtime/text/text_field.h"
#include "support/log_lines.h"
#include "support/screen.h"
#include "ui/controls/vu_button.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_slider_list.h"

namespace {
struct StandInCell : VuListItem {
  Ref<TextField> text_name;
  FIELDS(VuListItem, text_name)
  void onData(const Value& row) override { text_name->text(row.text()); }
};
struct UndrawnUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuSliderList> list_gliding;
  Ref<VuDataList> list_paged;
  Ref<VuListStepper> ui_pages;
  FIELDS(UIComponent, list_gliding, list_paged, ui_pages)
};
using StandIn = Screen;

TEST_F(StandIn, AScreenWithoutADrawingHasWorkingLists) {
  // No drawing exists under this name, yet the members in FIELDS are filled and can be used.
  auto ui = make<UndrawnUI>("ui.NotDrawn");
  stage->addChild(ui);
  EXPECT_GT(ui->list_gliding->mc_mask->width(), 0);
  ui->list_paged->itemClass<StandInCell>();
  ui->ui_pages->list(ui->list_paged);
  ui->list_paged->setDatas(Value::List{"a", "b", "c", "d"});
  Tour::tap("ui_pages/btn_next");
  // Cells count from 0, so item_1 is the second one. It shows "d" because a page holds two rows: a
  // and b, then c and d.
  EXPECT_EQ(Tour::text("item_1/text_name"), "d");
}

TEST_F(StandIn, LogsWhichChildAListLacks) {
  LogLines log;
  auto art = make<Container>();
  art->name = "list_mail";
  auto list = make<VuSliderList>(art);
  EXPECT_TRUE(list->mc_mask);
  EXPECT_EQ(log.text(), "list_mail has no child mc_mask for VuSliderList\n");
}
}  // namespace
