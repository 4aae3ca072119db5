/*
 * Shows one card at a time from a table of four monsters and lets the player leaf through them,
 * switch tabs, raise a monster or send it off. The buttons change kind_ or the table's entry and
 * then call show, which fills the whole card again from that entry. showTab decides which part of
 * it is visible, and MonsterValuesUI draws the four values against their upper limits.
 */
#include "gallery/monster_panel.h"

#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "ui/controls/ui_event.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
struct Monster {
  const char *species, *name, *element, *skills, *about;
  int quality, stars, level, exp;
  int values[4];  // attack, defence, hit points, agility
};
// The table can be written to: raise changes its entries, and the changes last until the program
// ends. The order matters too, because the index plus 1 is the frame of mc_element.
Monster monsters[] = {
    {"Brook",
     "泉角",
     "水",
     "喷水柱\n潜一会儿\n唱摇篮曲",
     "住在池塘里，\n会把最圆的石头送给朋友。",
     2,
     3,
     18,
     740,
     {180, 240, 1520, 96}},
    {"Ember",
     "焰苗",
     "火",
     "喷火花\n甩尾巴\n打呼噜",
     "最爱晒太阳，下雨天不出门。\n打呼噜时会冒小火花。",
     3,
     4,
     24,
     1260,
     {342, 158, 1680, 205}},
    {"Tuff",
     "石爪",
     "地",
     "滚一圈\n缩成球\n数羊",
     "走得慢，想得久，\n一天要睡十六个小时。",
     1,
     2,
     12,
     320,
     {120, 286, 1900, 60}},
    {"Sprig",
     "叶耳",
     "风",
     "飘叶子\n转圈圈\n种花",
     "头上的小树枝每年春天发芽，\n记得帮它浇水。",
     4,
     5,
     31,
     1590,
     {260, 170, 1340, 298}},
};
// MOST has the same order as Monster::values. NEXT_LEVEL is the same for every level.
constexpr int COUNT = std::size(monsters), MOST[] = {380, 300, 2000, 320}, NEXT_LEVEL = 1800;

// Turns a percentage into a frame from 1 to 4: up to 25 gives 1, 26 gives 2, 52 gives 3 and 78
// gives 4. Without the clamp, 104 and more would give 5.
int qualityOf(int share) { return std::clamp(1 + share / 26, 1, 4); }
}  // namespace

FIELDS_OF(MonsterPanelUI, UIComponent, btn_close, btn_prev, btn_next, btn_raise, btn_fight, text_title, text_element,
          text_level, text_about, ui_monster, mc_element, mc_quality, mc_stars, ui_values, bar_exp, switch_tab)

void MonsterValuesUI::onSkinComplete() { bars_ = bindNumbered<VuBar>("bar_"); }

// Needs a value for each bar, and a text and a quality clip in the art with the bar's number.
// Names count from 1, so values[0] goes to text_1. An attack of 342 out of 380 is 90 percent and
// gets quality 4.
void MonsterValuesUI::show(const int* values) {
  for (size_t i = 0; i < bars_.size(); ++i) {
    auto number = std::to_string(i + 1);
    bars_[i]->setValue(values[i], MOST[i]);
    std::dynamic_pointer_cast<TextField>(childOfSkin("text_" + number))->text(std::to_string(values[i]));
    std::dynamic_pointer_cast<Clip>(childOfSkin("mc_quality" + number))
        ->gotoAndStop(qualityOf(values[i] * 100 / MOST[i]));
  }
}

void MonsterPanel::created() {
  TRELPopPanel::created();
  addFullScreenSkin(ui);
  ui->btn_prev->onClick(on<&MonsterPanel::previous>(this));
  ui->btn_next->onClick(on<&MonsterPanel::next>(this));
  ui->btn_raise->onClick(on<&MonsterPanel::raise>(this));
  ui->btn_fight->onClick(on<&MonsterPanel::fight>(this));
  ui->switch_tab->addEventListener(UIEvent::CHANGE, on<&MonsterPanel::showTab>(this));
}

void MonsterPanel::init() {
  asPopup();
  // Each opening starts on the first tab, but kind_ keeps its value.
  ui->switch_tab->selectFlag(1);
  show();
}

void MonsterPanel::previous() {
  // COUNT is added first because -1 % 4 is -1 in C++. From index 0 this gives 3, the last monster.
  kind_ = (kind_ + COUNT - 1) % COUNT;
  show();
}

void MonsterPanel::next() {
  kind_ = (kind_ + 1) % COUNT;
  show();
}

void MonsterPanel::show() {
  auto& monster = monsters[kind_];
  ui->text_title->text(lang(monster.name));
  ui->text_element->text(lang(monster.element));
  ui->text_level->text(lang("{0} 级", monster.level));
  ui->mc_element->gotoAndStop(kind_ + 1);
  ui->mc_quality->gotoAndStop(monster.quality);
  ui->mc_stars->gotoAndStop(monster.stars);
  ui->bar_exp->setValue(monster.exp, NEXT_LEVEL);
  ui->ui_values->show(monster.values);
  // The text of the tab belongs to the monster, so it must change even though the tab stays the
  // same.
  showTab();
  ui->ui_monster->show(monster.species);
  ui->ui_monster->scaleX = 1.9;
  ui->ui_monster->scaleY = 1.3;
  tween(ui->ui_monster, 0.7, {To::scaleX(1.6), To::scaleY(1.6)}, {.ease = Ease::elasticOut});
}

void MonsterPanel::showTab() {
  auto& monster = monsters[kind_];
  int tab = ui->switch_tab->flag();
  ui->ui_values->visible = tab == 1;
  // Tab 1 shows the bars and empties the text, tab 2 lists the skills, and any other tab shows the
  // description.
  ui->text_about->text(tab == 1 ? "" : lang(tab == 2 ? monster.skills : monster.about));
}

void MonsterPanel::raise() {
  auto& monster = monsters[kind_];
  // 600 is less than NEXT_LEVEL, so one call raises at most one level, and the rest is kept: 1260
  // becomes 1860, then 60 at the next level.
  monster.exp += 600;
  if (monster.exp >= NEXT_LEVEL) {
    monster.exp -= NEXT_LEVEL;
    ++monster.level;
    // Adds 6 percent, rounded down, up to the limit: an attack of 342 becomes 362, and the next
    // time 383 is cut to 380.
    for (int i = 0; i < 4; ++i) monster.values[i] = std::min(MOST[i], monster.values[i] * 106 / 100);
    Alert::showMsg(lang("{0}升到 {1} 级！", lang(monster.name), monster.level));
  }
  show();
}

void MonsterPanel::fight() {
  Alert::showMsg(lang("{0}出发了", lang(monsters[kind_].name)));
  closeHandler();
}
