/*
 * Lets the player pick one monster or, for feeding, several. Each mode function filters and sorts
 * the candidates and hands them to open() with a Request that holds the callbacks. In the modes
 * for one monster, the first selection leads straight to complete(). When feeding,
 * selectionChanged() updates the totals, and the yes button starts a chain of questions about
 * stars, training and overflow that ends in complete(). complete() closes the picker before it
 * reports the result.
 */
#include "screens/shared/monsters/monster_select_panel.h"

#include "game/centers/farm/monster_center.h"
#include "game/model/cp.h"
#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "runtime/core/lists.h"
#include "runtime/display/clip.h"
#include "screens/shared/monsters/monster_cells.h"
#include "screens/shared/sorted_list_ui.h"
#include "screens/shared/tutorial/tutorial.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

// The picker's skin, shared by all modes. The title and btn_cancel show only for teams; btn_yes,
// mc_warning and container_eater are used only for feeding.
struct MonsterSelectPanelUI : SortedListUI {
  using SortedListUI::SortedListUI;
  Ref<VuSliderList> list_monster;
  Ref<VuBitTextField> text_selectedInfo;
  Ref<VuLightButton> btn_yes, btn_cancel;
  Ref<Node> mc_title, mc_warning;
  Ref<VuImgContainer> container_eater;
  FIELDS(SortedListUI, list_monster, text_selectedInfo, btn_yes, btn_cancel, mc_title, mc_warning, container_eater)
};

namespace {
using Monsters = MonsterSelectPanel::Monsters;
constexpr int S_QUALITY = 4, PRECIOUS_STARS = 3, MOST_STARS = 5, TRAINED_LEVEL = 5;
constexpr int RISING = 1, FALLING = -1;

// The sort is ascending, so a direction of -1 negates both keys to reverse it. When falling, level
// 10 with 3 stars becomes (-10, -3) and comes before level 5 with 5 stars, (-5, -5). Equal
// monsters keep their order.
Monsters byLevelAndStars(Monsters monsters, int direction) {
  std::ranges::stable_sort(monsters, {},
                           [=](auto& mon) { return std::pair(direction * mon->level, direction * mon->star()); });
  return monsters;
}

// Moves the monsters of this species to the front, one after the other. So they end up in reverse order.
void speciesFirst(Monsters& monsters, int type) {
  auto others = std::stable_partition(monsters.begin(), monsters.end(), [=](auto& mon) { return mon->type == type; });
  std::reverse(monsters.begin(), others);
}

// Opens a yes/no dialog. `yes`, which may open another dialog, is called only after this dialog has closed. So an
// accidental second tap can't answer both.
void ask(const std::string& title, const std::string& text, const Callback<>& yes) {
  Alert::yesno(title, text, yes, {}, "确定", "取消", false);
}
}  // namespace

void MonsterSelectPanel::modeTeam(const std::string& teamName, int exceptMonsterType, const Picked& picked) {
  getIns()->open({.one = picked, .forTeam = true}, lang("选择参战的单位"),
                 byLevelAndStars(MonsterCenter::getIns()->getTeamSelectMonsters(teamName, exceptMonsterType), FALLING));
}

void MonsterSelectPanel::modeSwitch(const Ref<MonsterVo>& othermon, bool exceptSQuality, const Picked& picked,
                                    const Callback<>& ended) {
  auto monsters = MonsterCenter::getIns()->getMons(-1, MonsterProcess::IN_ROOM);
  // If `othermon` is null, only the quality can exclude a monster.
  std::erase_if(monsters, [&](auto& mon) { return mon == othermon || (exceptSQuality && mon->quality == S_QUALITY); });
  std::ranges::stable_sort(monsters, std::greater(), &MonsterVo::star);
  // Must follow the sort by stars, which would otherwise mix the species again. Because of the
  // reversal, monsters of this species run from few stars to many, and the others from many to
  // few.
  if (othermon) speciesFirst(monsters, othermon->type);
  getIns()->open({.one = picked, .ended = ended}, lang("选择需要成长交换的魔物"), monsters);
}

void MonsterSelectPanel::modeExplore(int minLevel, int maxLevel, const Monsters& members, const Picked& picked) {
  MonsterCenter::Ids taken;
  // Empty places are null and have no id. The ids of the other members are passed on as already
  // taken.
  for (auto& member : members)
    if (member) taken.push_back(member->id);
  auto instruction = lang("等级不低于") + std::to_string(minLevel);
  // Without an upper limit, the instruction names only the lowest level.
  if (maxLevel != NO_LIMIT) instruction += lang(" 不高于") + std::to_string(maxLevel);
  getIns()->open({.one = picked}, instruction,
                 byLevelAndStars(MonsterCenter::getIns()->getExploreMons(minLevel, maxLevel, taken), FALLING));
}

void MonsterSelectPanel::modeFeed(const Ref<MonsterVo>& eater, const Callback<const Monsters&>& picked,
                                  const Callback<>& ended) {
  auto monsters = byLevelAndStars(MonsterCenter::getIns()->getFeeds(eater->id), RISING);
  std::erase_if(monsters, std::mem_fn(&MonsterVo::unseen));
  // The list is in rising order here, so the reversal puts the strongest monsters of the eater's
  // species first: levels 1, 5, 9 become 9, 5, 1. The other species follow, with the weakest
  // first.
  speciesFirst(monsters, eater->type);
  getIns()->open({.many = picked, .ended = ended, .eater = eater}, lang("选择强化材料"), monsters);
}

void MonsterSelectPanel::created() {
  PagePanel::created();
  addFullScreenSkin(ui_ = make<MonsterSelectPanelUI>("ui.MonsterSelectPanelUI"));
  setCardList<MonsterSelectSliderListItem>(*ui_->list_monster, [this] {
    auto cell = make<MonsterSelectSliderListItem>();
    // Reads request_ whenever a cell is filled, not when it is made, so the same cells serve every
    // later request. Food of the eater's own species gets the mark.
    cell->breaksThrough = [this](const MonsterVo& mon) { return request_.eater && request_.eater->type == mon.type; };
    return cell;
  });
  // Deselecting must update the totals as well, so both events share one handler.
  for (auto type : {UIEvent::SELECT, UIEvent::SELECT_RELEASE})
    ui_->list_monster->addEventListener(type, on<&MonsterSelectPanel::selectionChanged>(this));
  ui_->text_selectedInfo->scaleMode = true;
  ui_->mc_warning->tappable(false);
  ui_->onSort(on<&MonsterSelectPanel::updateSort>(this));
  ui_->btn_cancel->onClick(on<&MonsterSelectPanel::leaveEmpty>(this));
  ui_->btn_yes->onClick(on<&MonsterSelectPanel::askAboutStars>(this));
}

void MonsterSelectPanel::open(Request request, const std::string& instruction, const Monsters& monsters) {
  // Must be set before setDatas(), because the cells look up the eater in request_, and before
  // popIn(), because init() reads forTeam.
  request_ = std::move(request);
  bool feed = request_.eater != nullptr;
  if (auto empty = std::dynamic_pointer_cast<Clip>(ui_->list_monster->mc_empty))
    empty->caption(feed ? lang("出战、探险或受保护的魔物不能当点心") : lang("没有合适的魔物"));
  ui_->text_info->text(instruction);
  ui_->text_selectedInfo->text(feed ? lang("经验值：0") : "");
  if (feed)
    ui_->container_eater->loadNetBitImg(request_.eater->getImg("avatar"));
  else
    ui_->container_eater->reset();
  ui_->mc_title->visible = ui_->btn_cancel->visible = request_.forTeam;
  // Both stay hidden until food is selected.
  ui_->btn_yes->visible = ui_->mc_warning->visible = false;
  ui_->list_monster->multiSelectedMax = feed ? NO_LIMIT : 1;
  ui_->list_monster->showSelectBtn = feed;
  ui_->list_monster->setDatas(listOf(monsters));
  // If the picker is already open, only its contents change.
  if (!showing()) popIn();
}

void MonsterSelectPanel::init() {
  PagePanel::init();
  if (request_.forTeam) Tutorial::guide(*this);
}

void MonsterSelectPanel::reset() { ui_->list_monster->setDatas({}); }

Monsters MonsterSelectPanel::chosen() const {
  return each(ui_->list_monster->curItemDatasSelected, [](const Value& row) { return row.as<MonsterVo>(); });
}

void MonsterSelectPanel::selectionChanged() {
  auto foods = chosen();
  // Without an eater, a selection is final at once. An empty one is ignored, since leaveEmpty()
  // clears the selection and then calls complete() itself.
  if (!request_.eater) return foods.empty() ? void() : complete();
  auto center = MonsterCenter::getIns();
  auto total = lang("经验：") + std::to_string(center->getFeedExp(foods));
  if (int steps = center->getTPExp(foods, request_.eater->type); steps > 0)
    total += lang("  突破经验：") + std::to_string(steps);
  ui_->text_selectedInfo->text(total);
  ui_->btn_yes->visible = ui_->mc_warning->visible = !foods.empty();
}

void MonsterSelectPanel::updateSort() {
  auto& list = *ui_->list_monster;
  // Copies the selection before setDatas() replaces the rows. It is restored by record and not by
  // position, because sorting moves the rows.
  auto before = list.curItemDatasSelected;
  list.setDatas(ui_->sortedMonsters(list.itemDatas));
  list.selectByDataArr(before);
}

// The first of three checks. Each one asks only if it has a reason and otherwise goes straight to
// the next. Foods with 2, 3 and 5 stars give " 3星 5星", since only 3 to 5 stars count as precious.
void MonsterSelectPanel::askAboutStars() {
  auto foods = chosen();
  std::string stars;
  for (int star = PRECIOUS_STARS; star <= MOST_STARS; ++star)
    if (std::ranges::count(foods, star, &MonsterVo::star)) stars += lang(" {0}星", star);
  if (stars.empty()) return askAboutTraining();
  ask(lang("提醒"), lang("选中的魔物中包含{0} 魔物 ，确定要进行强化吗？ ", CP::red(stars)),
      on<&MonsterSelectPanel::askAboutTraining>(this));
}

void MonsterSelectPanel::askAboutTraining() {
  // Reads the selection afresh, because a dialog may have been open since the previous check.
  auto foods = chosen();
  bool broken = std::ranges::any_of(foods, [](auto& mon) { return mon->tplevel > 0; });
  bool trained = std::ranges::any_of(foods, [](auto& mon) { return mon->level >= TRAINED_LEVEL; });
  if (!broken && !trained) return askAboutOverflow();
  auto which = broken ? CP::red(lang(" 突破过的魔物 ")) : "";
  // The joining word is needed only if both reasons apply, for example with one monster that has
  // broken through and another of level 5.
  if (broken && trained) which += lang("以及");
  if (trained) which += CP::red(" " + std::to_string(TRAINED_LEVEL) + lang("级以上的魔物"));
  ask(lang("提醒"), lang("选中的魔物中包含{0}，确定要进行强化吗？ ", which),
      on<&MonsterSelectPanel::askAboutOverflow>(this));
}

void MonsterSelectPanel::askAboutOverflow() {
  if (!request_.eater) return;  // the picker has been closed in the meantime
  // With 1200 experience from the food and room for 1000, the overflow is 200 and the player is
  // asked. At exactly 1000 it is 0, and feeding goes ahead without a question.
  int overflow = MonsterCenter::getIns()->getFeedExp(chosen()) - request_.eater->feedExpMax();
  if (overflow <= 0) return complete();
  ask(lang("经验值溢出"),
      lang("强化经验值超出{0}，魔物将无法获得溢出的 {1} 经验值，是否继续强化？", CP::red(lang("等级上限")),
           CP::red(std::to_string(overflow))),
      on<&MonsterSelectPanel::complete>(this));
}

// Closes the picker and reports the choice. Does nothing if the picker is no longer showing, so a
// late answer can't report twice.
void MonsterSelectPanel::complete() {
  if (!showing()) return;
  // The selection and the request are taken out before showOut() and the callbacks. So a callback
  // can open the picker again, and its new request isn't overwritten. The emptied request_ also
  // tells askAboutOverflow() that the picker is done.
  auto monsters = chosen();
  auto request = std::exchange(request_, {});
  showOut();
  // Both callbacks are called, though a mode sets only one; this relies on an unset Callback doing
  // nothing. With no selection, `one` gets null, which is how a team place is emptied.
  request.one(monsters.empty() ? nullptr : monsters.back());
  request.many(monsters);
  request.ended();
}

void MonsterSelectPanel::leaveEmpty() {
  ui_->list_monster->releaseAllSelect();
  complete();
}

void MonsterSelectPanel::closeHandler() {
  // Keeps only `ended`, so that complete() reports the end but no choice, even if monsters are
  // selected.
  request_ = {.ended = request_.ended};
  complete();
}
