/*
 * Switches one panel between a list of chapters and an album of pictures, both measured against
 * the stories in the keeper's passStory. created() sets up the two lists, and modeChange() shows
 * one of them and fills it anew. A chosen chapter is passed to DiaryStoryListPanel, a chosen
 * picture group to a CGShower laid over the diary. Both lists release their selection after use.
 */
#include "screens/diary/diary_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_locator.h"
#include "game/centers/session/game.h"
#include "game/model/game_sound.h"
#include "game/model/history_vo.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "runtime/text/text_field.h"
#include "screens/diary/diary_story_list_panel.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/popups/cg_shower.h"
#include "ui/texts/figures.h"
#include "ui/texts/paster.h"

struct DiaryPanelUI : UIComponent {
  using UIComponent::UIComponent;
  Ref<VuLightButton> btn_cg, btn_story, btn_close;
  Ref<VuSliderList> list_cg, list_story;
  FIELDS(UIComponent, btn_cg, btn_story, btn_close, list_cg, list_story)
};

namespace {
constexpr int CHAPTERS_A_PAGE = 7, GROUPS_A_ROW = 3, GROUPS_A_PAGE = 12, THREE_DIGITS_SIZE = 33;
// Both lists come to the same height: 7 chapters of 112 px, or 12 groups in 4 rows of 196 px, make
// 784 px.
constexpr double CHAPTER_SPACE = 112, GROUP_WIDTH = 173, GROUP_HEIGHT = 196;

// The one test of what is unlocked here: a story counts as seen once its name is in the history.
bool seen(const Value& story) { return Master->history->passStory.contains(story.text()); }

// Keeps the table's order and leaves out pictures whose story hasn't been seen. The tile's count
// and the viewer's pictures both come from here, so they follow the same rule.
std::vector<std::string> seenPictures(const Value& group) {
  std::vector<std::string> paths;
  for (auto& picture : group["cg"].list())
    if (seen(picture["story"])) paths.push_back(picture["img"].text());
  return paths;
}

// The total includes what is still locked, so the player sees how much is left.
std::string share(size_t part, const Value& all) { return fraction(int64_t(part), int64_t(all.list().size())); }
}  // namespace

struct DiaryStorySliderListItem : VuSliderListItem {
  DiaryStorySliderListItem() : VuSliderListItem("ui.DiaryStorySliderItem") {}
  Ref<TextField> text_id, text_name, text_num;
  Ref<Node> mc_lock;
  FIELDS(VuSliderListItem, text_id, text_name, text_num, mc_lock)
  void hackUiMap(FieldMap& map) override { map.makeAs<VuLightButton>("btn_select"); }
  void onSkinComplete() override { btn_select->onClick(on<&VuListItem::sendSelect>(this)); }

  void onData(const Value& chapter) override {
    auto number = chapter["sort"].text();
    // Three characters or more, such as 100, get a set font size; 99 keeps the size of the skin.
    text_id->htmlText(number.size() > 2 ? Paster::font(number, "", THREE_DIGITS_SIZE) : number);
    text_name->text(chapter["name"].text());
    size_t known = size_t(std::ranges::count_if(chapter["story"].list(), seen));
    text_num->text("(" + share(known, chapter["story"]) + ")");
    // One seen story is enough to open a chapter. With none, the name stays secret and the button
    // is gone, so the chapter can't be selected.
    text_name->visible = btn_select->visible = known > 0;
    mc_lock->visible = known == 0;
  }
};

struct DiaryCGSliderListItem : VuSliderListItem {
  DiaryCGSliderListItem() : VuSliderListItem("ui.DiaryCGSliderListUI") {}
  Ref<TextField> text_num;
  Ref<VuImgContainer> container_img;
  FIELDS(VuSliderListItem, text_num, container_img)
  void onSkinComplete() override {
    // With taps on the children off, the click belongs to the tile as a whole, which then sends
    // the selection itself.
    childrenTakeTaps = false;
    addEventListener(MobiEvent::CLICK(), on<&VuListItem::sendSelect>(this));
    VuLightButton::btnTouchLight().setDisplay(refTo(this));
  }

  void onData(const Value& group) override {
    size_t known = seenPictures(group).size();
    text_num->text(share(known, group["cg"]));
    takesTaps = known > 0;
    // A group with nothing seen clears the container, or a tile that held another group before
    // would keep its picture.
    known > 0 ? container_img->loadNetBitImg("data/img/cgtitle/" + group["title"].text("0")) : container_img->reset();
  }
};

void DiaryPanel::created() {
  PagePanel::created();
  buffMode = false;
  addFullScreenSkin(ui_ = make<DiaryPanelUI>("ui.DiaryPanelUI"));
  ui_->btn_cg->onClick(on<&DiaryPanel::modeChange>(this, PICTURES));
  ui_->btn_story->onClick(on<&DiaryPanel::modeChange>(this, CHAPTERS));
  ui_->list_story->setList<DiaryStorySliderListItem>(CHAPTERS_A_PAGE, false, CHAPTER_SPACE);
  ui_->list_cg->setList<DiaryCGSliderListItem>(GROUPS_A_PAGE, false, GROUP_HEIGHT, GROUPS_A_ROW, GROUP_WIDTH);
  ui_->list_story->onSelect(on<&DiaryPanel::openChapter>(this));
  ui_->list_cg->onSelect(on<&DiaryPanel::openPictures>(this));
}

void DiaryPanel::init() {
  PagePanel::init();
  // Comes before modeChange(), so that whatever this check adds to the history is counted in the
  // list at once.
  DiaryCenter::getIns()->autoCheckPassStory();
  modeChange(CHAPTERS);
}

void DiaryPanel::modeChange(Mode mode) {
  ui_->list_cg->visible = mode == PICTURES;
  ui_->list_story->visible = mode == CHAPTERS;
  // The button of the current mode is disabled, so only the other one can be chosen.
  ui_->btn_cg->enabled(mode != PICTURES);
  ui_->btn_story->enabled(mode != CHAPTERS);
  // Only the list being shown is filled. The other keeps its old data until its own mode is
  // chosen.
  if (mode == PICTURES) return ui_->list_cg->setDatas(DiaryCenter::getIns()->getDiaryCg());
  ui_->list_story->setDatas(
      only(Table::diary_info.storys.list(), [](auto& chapter) { return !chapter["hide"].flag(); }));
}

void DiaryPanel::openChapter() {
  // Read before the release below, after which no item is selected any more.
  auto chapter = ui_->list_story->curSelectedItemData();
  ui_->list_story->releaseAllSelect();
  // These stories come without variables, so the second field stays empty and a replay has none to
  // set.
  auto stories = each(chapter["story"].list(), [](auto& name) { return DiaryCenter::Story{name.text(), {}}; });
  DiaryStoryListPanel::getIns()->show(chapter["name"].text(), stories);
}

void DiaryPanel::openPictures() {
  auto show = make<CGShower>();
  show->clickSound = GameSound::effect_clickFen;
  addChild(show);
  StageLocator::setfullWithNoFix(show);
  // The viewer's own disposeHandler() is the callback, so the diary needn't keep a reference to
  // it.
  show->init(seenPictures(ui_->list_cg->curSelectedItemData()), on<&CGShower::disposeHandler>(show.get()));
  ui_->list_cg->releaseAllSelect();
}

void DiaryPanel::closeHandler() {
  // Drops the story list's single instance; getIns() creates it again when a chapter is next
  // opened.
  Singleton::removeIns<DiaryStoryListPanel>();
  PagePanel::closeHandler();
}
