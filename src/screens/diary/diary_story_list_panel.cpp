/*
 * Lists stories as numbered tiles under a title and replays the one that is tapped. Callers go
 * through show(), which fills the title and the rows before it calls popIn(); init() only sets how
 * the popup dims and closes. Each row carries its story's name and variables, so replay() needs
 * only the selected row.
 */
#include "screens/diary/diary_story_list_panel.h"

#include "framework/device/mobi_event.h"
#include "game/centers/session/game.h"
#include "game/model/history_vo.h"
#include "runtime/text/text_field.h"
#include "story/fen_lore.h"
#include "story/story_panel.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_data_list.h"
#include "ui/controls/vu_light_button.h"

namespace {
constexpr double DIM = 0.5;
}

struct DiaryStoryListUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuDataList> list_list;
  Ref<VuLightButton> btn_close;
  Ref<VuBitTextField> text_name;
  FIELDS(UIComponent, list_list, btn_close, text_name)

  // Shrinks a title that is too long: the title may contain a name that the player has given to a monster.
  void onSkinComplete() override { text_name->scaleMode = true; }
};

struct DiaryStoryListItem : VuListItem {
  Ref<TextField> text_id;
  Ref<Node> mc_lock;
  FIELDS(VuListItem, text_id, mc_lock)
  void onSkinComplete() override {
    childrenTakeTaps = false;
    addEventListener(MobiEvent::CLICK(), on<&VuListItem::sendSelect>(this));
    VuLightButton::btnTouchLight().setDisplay(refTo(this));
  }

  void onData(const Value& row) override {
    text_id->text(row["id"].text());
    // One test decides all three: an unseen story shows the lock in place of its number and takes
    // no taps, so it can't reach replay().
    takesTaps = text_id->visible = Master->history->passStory.contains(row["story"].text());
    mc_lock->visible = !takesTaps;
  }
};

void DiaryStoryListPanel::created() {
  TRELPopPanel::created();
  ui_ = make<DiaryStoryListUI>("ui.DiaryStoryListPanelUI");
  addSkin(ui_);
  ui_->list_list->itemClass<DiaryStoryListItem>();
  ui_->list_list->onSelect(on<&DiaryStoryListPanel::replay>(this));
}

void DiaryStoryListPanel::show(const std::string& name, const std::vector<DiaryCenter::Story>& stories) {
  Value::List rows;
  // The id is the count of rows so far plus 1, so the first story gets 1. Unseen stories are
  // numbered too, so a number doesn't shift when more are unlocked.
  for (auto& [story, para] : stories)
    rows.push_back(Value::object({{"id", rows.size() + 1}, {"story", story}, {"para", para}}));
  ui_->text_name->text(name);
  ui_->list_list->setDatas(rows);
  popIn();
}

void DiaryStoryListPanel::init() {
  dim(DIM);
  closeOnTapOutside();
  closeOnBack();
}

void DiaryStoryListPanel::replay() {
  auto row = ui_->list_list->curSelectedItemData();
  // Set before the story starts, because start() isn't given them. A row without variables skips
  // the loop.
  if (auto variables = row["para"].map())
    for (auto& [name, value] : variables->rows()) FenLore::para(name, value);
  // The history is switched off for a replay, as the story is already in it.
  StoryPanel::getIns()->start(row["story"].text(), {}, {.history = false});
}
