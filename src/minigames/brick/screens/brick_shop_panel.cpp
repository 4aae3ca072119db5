/*
 * Sells heroes and upgrades for the hero on the card and the value picked with the switch. Each
 * tap on an arrow or the switch runs update(), which derives the text, the buttons and the numbers
 * from the hero. raise() and unlock() go on only if the hero accepts the purchase, and both pass
 * through bought(). That keeps the data at once, while the save waits for closeHandler().
 */
#include "minigames/brick/screens/brick_shop_panel.h"

#include "framework/effects/tween_effects.h"
#include "game/centers/adventure/effect_center.h"
#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/brick_event.h"
#include "minigames/brick/brick_game_sound.h"
#include "minigames/brick/brick_ground_center.h"
#include "ui/texts/lang.h"

FIELDS_OF(BrickShopPanelUI, UIComponent, btn_back, btn_buy, btn_buyHero, btn_prev, btn_next, switch_para, ui_hero,
          ui_info, text_msg)

namespace {
constexpr int FLASH_MS = 600;
}

void BrickShopPanel::created() {
  BrickScreen::created();
  addChild(ui);
  ui->switch_para->onSelect(on<&BrickShopPanel::update>(this));
  ui->btn_next->onClick(on<&BrickShopPanel::turn>(this, 1));
  ui->btn_prev->onClick(on<&BrickShopPanel::turn>(this, -1));
  ui->btn_buy->onClick(on<&BrickShopPanel::raise>(this));
  ui->btn_buyHero->onClick(on<&BrickShopPanel::unlock>(this));
  ui->btn_back->onClick(on<&BrickShopPanel::closeHandler>(this));
}

void BrickShopPanel::init() {
  BrickScreen::init();
  // The panel is a singleton, so the mark of an earlier visit has to be cleared. Otherwise closing
  // would save without a new purchase.
  newdata_ = false;
  // Flags count from 1 and BrickStat from 0: flag 1 makes stat() return 0.
  ui->switch_para->selectFlag(1);
  ui->ui_hero->fillHero(BrickGroundCenter::getInstance()->p1);
  update();
}

void BrickShopPanel::turn(int by) {
  ui->ui_hero->turn(by);
  update();
}

std::string BrickShopPanel::offer() const {
  // A locked hero is offered as a whole. Its values come up for sale only once it is unlocked.
  if (!hero().unlock()) return lang("解锁 {0} {1} 金币", hero().typeName(), hero().money());
  // The names start at index 1, so value 0 reads entry 1.
  auto name = BrickDataCenter::data["paraName"][stat() + 1].text();
  int cost = hero().levelCost(stat());
  if (hero().level(stat()) >= BrickHeroVo::TOP_LEVEL && cost <= BrickDataCenter::master().money)
    return name + lang(" 已达到最高等级!");
  return lang("升级 {0} {1} 金币", name, cost);
}

void BrickShopPanel::update() {
  ui->text_msg->text(offer());
  // The two buy buttons exclude each other: an unlocked hero can be raised, a locked one can be
  // bought.
  ui->btn_buy->visible = hero().unlock();
  ui->btn_buy->colorEnabled(hero().canRaise(stat()));
  ui->btn_buyHero->visible = !hero().unlock();
  ui->btn_buyHero->colorEnabled(hero().canBuy());
  ui->ui_info->update();
  ui->ui_hero->updateInfo();
}

void BrickShopPanel::raise() {
  // A refused upgrade ends here, without effects and without marking the data as changed.
  if (!hero().raise(stat())) return;
  make<FlashEffect>(FLASH_MS, 0xFFFF00, 0.6)->startEffect(ui->ui_hero->img);
  BrickGameSound::play(BrickGameSound::levelup);
  bought();
}

void BrickShopPanel::unlock() {
  if (!hero().buy()) return;
  bought();
  make<FlashEffect>(FLASH_MS)->startEffect(ui->ui_hero->img);
  // The effect is placed in stage coordinates, so the point within the picture is converted first.
  Point middle = ui->ui_hero->img->toStage({138, 190});
  EffectCenter::open_effect(middle.x, middle.y, 2);
  BrickGameSound::play(BrickGameSound::buyHero);
}

void BrickShopPanel::bought() {
  newdata_ = true;
  BrickDataCenter::getInstance()->keep();
  update();
  // The status box of the list under the shop also listens to this event and shows the new amount
  // of coins.
  announce(BrickEvent::MONEY);
}

void BrickShopPanel::closeHandler() {
  if (newdata_) BrickDataCenter::getInstance()->save();
  showOut();
}
