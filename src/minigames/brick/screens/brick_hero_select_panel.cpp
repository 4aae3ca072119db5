/*
 * Lets the player leaf through the heroes and takes the shown one into the match. The card holds
 * the current hero, and update() has to follow each change of it so that the select button fits.
 * select() passes the hero to goOn() after a short delay, and goOn() stores it in
 * BrickGroundCenter, where the match screen and the result screen find it.
 */
#include "minigames/brick/screens/brick_hero_select_panel.h"

#include "framework/drivers/scope.h"
#include "minigames/brick/brick_ground_center.h"
#include "minigames/brick/screens/brick_chapter_select_panel.h"
#include "minigames/brick/screens/brick_stage_select_panel.h"

FIELDS_OF(BrickHeroSelectPanelUI, UIComponent, btn_select, btn_back, btn_next, btn_prev, ui_hero)

void BrickHeroSelectPanel::created() {
  BrickScreen::created();
  addChild(ui);
  ui->btn_next->onClick(on<&BrickHeroSelectPanel::turn>(this, 1));
  ui->btn_prev->onClick(on<&BrickHeroSelectPanel::turn>(this, -1));
  ui->btn_select->onClick(on<&BrickHeroSelectPanel::select>(this));
  ui->btn_back->onClick(on<&BrickHeroSelectPanel::closeHandler>(this));
}

void BrickHeroSelectPanel::init() {
  BrickScreen::init();
  // Starts with the hero chosen last, so returning to this screen keeps the choice.
  ui->ui_hero->fillHero(BrickGroundCenter::getInstance()->p1);
  update();
}

void BrickHeroSelectPanel::turn(int by) {
  ui->ui_hero->turn(by);
  update();
}

void BrickHeroSelectPanel::update() { ui->btn_select->colorEnabled(ui->ui_hero->heroVo()->unlock()); }

void BrickHeroSelectPanel::select() {
  // The hero is looked up at the tap and not after the delay.
  scope().after(100, on<&BrickHeroSelectPanel::goOn>(this, ui->ui_hero->heroVo()));
}

void BrickHeroSelectPanel::goOn(const Ref<BrickHeroVo>& hero) {
  BrickGroundCenter::getInstance()->p1 = hero;
  goTo(BrickStageSelectPanel::getInstance());
}

void BrickHeroSelectPanel::closeHandler() { goTo(BrickChapterSelectPanel::getInstance()); }
