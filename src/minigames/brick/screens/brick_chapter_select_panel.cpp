/*
 * Lists the chapters and passes the chosen one on to the hero selection. init() fills the list
 * with one record per chapter, and a cell shows its record in onData(). A tap on an enabled cell
 * sends the selection that choose() handles.
 */
#include "minigames/brick/screens/brick_chapter_select_panel.h"

#include "framework/device/mobi_event.h"
#include "game/model/game_math.h"
#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/brick_ground_center.h"
#include "minigames/brick/screens/brick_hero_select_panel.h"
#include "minigames/brick/screens/brick_start_menu_panel.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_light_button.h"
#include "ui/texts/lang.h"

namespace {
class ChapterItem : public VuListItem {
 public:
  using VuListItem::VuListItem;
  Ref<VuBitTextField> text_text;
  Ref<VuLightButton> btn_stage;
  FIELDS(VuListItem, text_text, btn_stage)

  // The listener is on the whole cell, because the label covers the button.
  void onSkinComplete() override { addEventListener(MobiEvent::CLICK(), on<&ChapterItem::tapped>(this)); }

  void onData(const Value& row) override {
    auto vo = row.as<BrickChapterVo>();
    btn_stage->enabled(vo->unlock() || GameMath::ModeTrace);
    // Only a locked chapter that trace mode opens is drawn paler, to tell it from an unlocked one.
    alpha = btn_stage->enabled() && !vo->unlock() ? 0.6 : 1;
    text_text->text(lang("-第{0}层-", vo->chapter));
  }

 private:
  void tapped() {
    // The cell gets taps even if its button is disabled, so locked chapters must be refused here.
    if (btn_stage->enabled()) sendSelect();
  }
};
}  // namespace

void BrickChapterSelectPanel::created() {
  BrickListScreen::created();
  ui->list()->itemClass<ChapterItem>();
}

void BrickChapterSelectPanel::init() {
  BrickListScreen::init();
  Value::List chapters;
  // Chapters count from 1: a chapterNum of 3 gives the records 1, 2 and 3.
  for (int chapter = 1; chapter <= BrickDataCenter::data["chapterNum"].whole(); ++chapter)
    chapters.push_back(make<BrickChapterVo>(chapter));
  ui->list()->setDatas(chapters);
}

void BrickChapterSelectPanel::choose(const Value& chapter) {
  // The choice is stored before the hero selection opens, so it is already set when that screen
  // appears.
  BrickGroundCenter::getInstance()->selectChapter = chapter.as<BrickChapterVo>();
  goTo(BrickHeroSelectPanel::getIns());
}

void BrickChapterSelectPanel::closeHandler() { goTo(BrickStartMenuPanel::getInstance()); }
