// A scrolling list with 1,000 rows, and a bag with pages.
#include "gallery/gallery.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
class MonsterLine : public VuSliderListItem {
 public:
  MonsterLine() : VuSliderListItem("gallery.RowUI") {}
  Ref<VuImgContainer> container_monster;
  Ref<TextField> text_name, text_info;
  Ref<VuLightButton> btn_feed;
  FIELDS(VuSliderListItem, container_monster, text_name, text_info, btn_feed)

  void onSkinComplete() override { btn_feed->onClick(on<&MonsterLine::feed>(this)); }
  // Sets every part that depends on the row, so an item that gets another row shows nothing of the
  // one before.
  void onData(const Value& row) override {
    container_monster->loadNetBitImg("data/img/monster/q/" + row["type"].text() + "_q_2.png");
    text_name->text(row["name"].text());
    text_info->text(lang("还有 {0} 分钟长大", row["minutes"]));
  }

 private:
  // Reads the name at the time of the tap, so the message names the row that the item holds then.
  void feed() { Alert::showMsg(lang("{0}吃饱了", data()["name"])); }
};

struct BagCell : VuListItem {
  using VuListItem::VuListItem;  // without an art class, because the art of the bag already contains the cells
  Ref<Clip> mc_cell, mc_icon;
  Ref<TextField> text_num;
  FIELDS(VuListItem, mc_cell, mc_icon, text_num)

  void onSkinComplete() override { btn_select->onClick(on<&VuListItem::sendAutoSelectEvent>(this)); }
  // Rank and kind are used directly as frame numbers, which is why items() lets both start at 1.
  void onData(const Value& item) override {
    mc_cell->gotoAndStop(item["rank"].whole());
    mc_icon->gotoAndStop(item["kind"].whole());
    text_num->text("×" + item["num"].text());
  }
};

struct BagUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuDataList> list_item;
  Ref<VuListStepper> stepper_item;
  FIELDS(UIComponent, list_item, stepper_item)
};

class ListsUI : public UIComponent {
 public:
  ListsUI() : UIComponent("gallery.ListsUI") {}
  Ref<VuLightSwitch> switch_list;
  Ref<VuSliderList> list_monster;
  Ref<BagUI> ui_bag;
  FIELDS(UIComponent, switch_list, list_monster, ui_bag)

  void onSkinComplete() override {
    // The list learns its item class before it gets any data, and the bag below follows the same
    // order.
    list_monster->setList<MonsterLine>(10, false, 108);
    list_monster->setDatas(monsters());
    ui_bag->list_item->itemClass<BagCell>();
    ui_bag->list_item->setDatas(items());
    // The stepper works on the bag's list, so the pages need no code of their own here.
    ui_bag->stepper_item->list(ui_bag->list_item);
    switch_list->addEventListener(UIEvent::CHANGE, on<&ListsUI::turn>(this));
    // Comes after the listener is added, so that this first choice can reach turn, which shows the
    // monsters and hides the bag.
    switch_list->selectFlag(1);
  }

 private:
  void turn() {
    // The two views share the same space, so the flag decides on both: 1 shows the monsters, 2 the
    // bag.
    list_monster->visible = switch_list->flag() == 1;
    ui_bag->visible = switch_list->flag() == 2;
  }
  static Value monsters() {
    const struct {
      const char *type, *name;
    } kinds[] = {{"1001030", "泉角"}, {"1001020", "焰苗"}, {"1001040", "石爪"}, {"1001010", "叶耳"},
                 {"9001010", "糖糯"}, {"4021010", "月鹿"}, {"1006010", "絮球"}, {"2012010", "炭丸"}};
    Value::List rows;
    for (int i = 0; i < 1000; ++i) {
      auto row = Value::object({});
      // 3 and 8 have no common factor, so the index runs 0, 3, 6, 1, 4, 7, 2, 5 and uses each kind
      // once before it repeats.
      auto& kind = kinds[i * 3 % std::size(kinds)];
      row.set("type", kind.type);
      // The kind's name is translated on its own and then put into the translated pattern. Numbers
      // start at 1, so row 0 is number 1.
      row.set("name", lang("{0} {1} 号", lang(kind.name), i + 1));
      // Gives 1 to 59 minutes. Row 9 has 63 % 59 + 1 = 5.
      row.set("minutes", (i * 7) % 59 + 1);
      rows.emplace_back(row);
    }
    return rows;
  }
  static Value items() {
    Value::List rows;
    for (int i = 0; i < 170; ++i) {
      auto row = Value::object({});
      // Kinds run from 1 to 7, ranks from 1 to 5 in groups of three items, and amounts from 1 to
      // 98. Item 20 gets kind 7, rank 2 and amount 65.
      row.set("kind", i % 7 + 1);
      row.set("rank", (i / 3) % 5 + 1);
      row.set("num", (i * 13) % 98 + 1);
      rows.emplace_back(row);
    }
    return rows;
  }
};
}  // namespace

Ref<UIComponent> makeListsPage() { return make<ListsUI>(); }
