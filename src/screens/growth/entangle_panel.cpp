/*
 * Shows the bond of the monster in cur: ui_no with the promise button before the promise, ui_yes
 * with the levels after it. The promise, a reached level, a chosen skill and a reset all end in
 * changed(), which notes the change for closeHandler(), moves the keeper on and calls update(). A
 * finished quest calls update() directly. The opener has to set cur before popIn(), because init()
 * reads it without a check.
 */
#include "screens/growth/entangle_panel.h"

#include "framework/effects/tween_effects.h"
#include "framework/frames/net_bit_img.h"
#include "game/centers/farm/entangle_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/game_sound.h"
#include "game/model/img_center.h"
#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_event.h"
#include "game/rules/bonds.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "screens/growth/entangle_road_ui.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/shared/things/thing.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/hints/tip_center.h"
#include "ui/popups/alert.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"

struct EntangleNoUI : UIComponent {
  Ref<VuLightButton> btn_makeEntangle;
  Ref<VuImgContainer> container_item;
  Ref<TextField> text_msg;
  FIELDS(UIComponent, btn_makeEntangle, container_item, text_msg)
};

struct EntangleYesUI : UIComponent {
  Ref<VuLightButton> btn_reset, btn_effect;
  Ref<Clip> mc_keeper;  // the keeper on her way to the monster, with one frame for each level
  Ref<Clip> mc_ribbon;  // the part of the ribbon in front of the monster's feet
  FIELDS(UIComponent, btn_reset, btn_effect, mc_keeper, mc_ribbon)
  std::vector<Ref<EntangleRoadUI>> roads;

  void onSkinComplete() override {
    btn_effect->visible = false;
    roads = bindNumbered<EntangleRoadUI>("ui_entangle");
    // Levels count from 1, so the first road gets 1 and the second 2. The roads need their level
    // before updateByMonster() can run.
    for (int level = 0; auto& road : roads) road->level = ++level;
  }
};

struct EntanglePanelUI : UIComponent {
  EntanglePanelUI() : UIComponent("ui.EntanglePanelUI") {}
  Ref<VuLightButton> btn_close;
  Ref<EntangleNoUI> ui_no;
  Ref<EntangleYesUI> ui_yes;
  Ref<TextField> text_feel;
  Ref<VuBar> bar_feel;
  Ref<Container> container_lh;
  Ref<Node> mc_mask;
  Ref<Clip> mc_tag1, mc_tag2, mc_tag3, mc_tag4;
  Ref<Clip> mc_ribbon;  // the part of the ribbon behind the monster's feet
  FIELDS(UIComponent, btn_close, ui_no, ui_yes, text_feel, bar_feel, container_lh, mc_mask, mc_tag1, mc_tag2, mc_tag3,
         mc_tag4, mc_ribbon)
  std::vector<Ref<Clip>> lanterns, ribbon;

  void onSkinComplete() override {
    lanterns = {mc_tag1, mc_tag2, mc_tag3, mc_tag4};
    // One half lies behind the monster's feet and one in front, so both have to play together to
    // look like one ribbon.
    ribbon = {mc_ribbon, ui_yes->mc_ribbon};
    // Resting on the last frame shows the finished ribbon when the screen opens on a bond that
    // already exists.
    for (auto& half : ribbon) half->gotoAndStop(half->totalFrames());  // the first frame is empty
    container_lh->mask(mc_mask);
    container_lh->tappable(false);
    ui_no->container_item->setSize(60, 60);
  }
};

static Thing needed(int item) { return describe(itemOfType(item)); }

void EntanglePanel::created() {
  TRELPopPanel::created();
  buffMode = false;
  addSkin(ui_ = make<EntanglePanelUI>());
  // The monster is read at the click, not when the panel is created, so the button follows a later
  // change of cur.
  ui_->ui_no->btn_makeEntangle->onClick(
      on(this, [this] { EntangleCenter::getIns()->makeEntangle(cur->id, on<&EntanglePanel::made>(this)); }));
  ui_->ui_yes->btn_reset->onClick(on<&EntanglePanel::askToReset>(this));
  // The clip reports the arrival, so welcome() waits for the end of the keeper's walk and not just
  // for the level to rise.
  ui_->ui_yes->mc_keeper->addEventListener("arrived", on<&EntanglePanel::welcome>(this));
  for (auto& road : ui_->ui_yes->roads)
    road->addEventListener(EntangleRoadUI::CHANGED, on<&EntanglePanel::changed>(this));
}

void EntanglePanel::init() {
  asPopup();
  // A quest can be completed while this screen is open.
  whileShown(QELEvent::TASK_CHANGE, on<&EntanglePanel::update>(this));
  showPortrait();
  // Level 0 is frame 1 and level 3 is frame 4. The clip is placed without playing, so that opening
  // the screen doesn't show a walk.
  ui_->ui_yes->mc_keeper->gotoAndStop(cur->entangleLevel + 1);
  update();
}

void EntanglePanel::closeHandler() {
  showOut();
  // The monster view is refreshed only if something was changed here.
  if (hasChange_) MonsterViewPanel::getIns()->update(false, true);
}

// Derives the whole picture from cur, so it can be called again at any time while the screen has a
// monster.
void EntanglePanel::update() {
  constexpr int FULL_FEEL = 200;  // the affection that fills the bar; the last level requires it
  ui_->ui_yes->visible = cur->entangle;
  ui_->mc_ribbon->visible = cur->entangle;
  ui_->ui_no->visible = !cur->entangle;
  for (auto& road : ui_->ui_yes->roads) road->updateByMonster(cur);
  if (!cur->entangle) showPromise();
  // The level goes up within the condition. With a bond of level 2, the first two lanterns go to
  // frame 2 and the other two to frame 1.
  for (int level = 0; auto& lantern : ui_->lanterns) lantern->gotoAndStop(cur->entangleLevel >= ++level ? 2 : 1);
  ui_->text_feel->text(fraction(cur->feel, cur->maxFeel()));
  // The text above counts towards maxFeel(), but the bar has a fixed scale: an affection of 50
  // fills a quarter of it, whatever maxFeel() returns.
  ui_->bar_feel->setValue(cur->feel, FULL_FEEL, 0, false);
}

void EntanglePanel::showPromise() {
  auto& promise = *ui_->ui_no;
  Thing token = needed(Table::entangle_info.entangleItem);
  promise.container_item->loadNetBitImg(token.picture);
  TipCenter::registTextTip(promise.container_item, token.name, TipDirectionType::MOBI_UP);
  MakeBond bond{*cur};
  // refusal() can be null although whyNot() objects. The message then says that the item is
  // missing.
  auto refusal = bond.refusal();
  promise.btn_makeEntangle->visible = !whyNot(bond);
  if (!promise.btn_makeEntangle->visible) promise.text_msg->text(lang(refusal ? refusal : "缺少道具"));
}

void EntanglePanel::showPortrait() {
  constexpr double SCALE = 0.8;
  auto picture = make<NetBitImg>(cur->getImg("l"));
  ui_->container_lh->addChild(picture);
  picture->setScale(SCALE);
  // The offset in the table is that of the scaled picture, so it isn't multiplied by SCALE.
  picture->moveTo(cur->imgFix()["l"]["x"].num(), cur->imgFix()["l"]["y"].num());
}

void EntanglePanel::made() {
  make<FlashEffect>(1200)->startEffect(ui_);
  // Frame 1 is empty, so both halves start at 2. They are still hidden at this point; changed()
  // shows them through update() once cur->entangle is set.
  for (auto& half : ui_->ribbon) half->gotoAndPlay(2);
  GameSound::playMonVoice(cur->type, "entangle");
  changed();
}

void EntanglePanel::welcome() {
  // Only the rear half plays the hearts; the front half stays as it is.
  ui_->mc_ribbon->gotoAndPlay("hearts");
  GameSound::playMonVoice(cur->type, "entangle");
}

void EntanglePanel::changed() {
  hasChange_ = true;
  auto& keeper = *ui_->ui_yes->mc_keeper;
  int place = cur->entangleLevel + 1;
  // The clip has a frame for each level, and stops on it. From the frame of the last level, the clip plays on, until
  // the keeper reaches the monster.
  if (keeper.currentFrame() < place) keeper.gotoAndPlay(place);
  update();
}

void EntanglePanel::askToReset() {
  Thing item = needed(Table::entangle_info.resetEntangleSkillItem);
  // Without the item there is only a notice. With it, nothing is sent until the player agrees.
  if (item.lacking())
    Alert::yes(lang("缺少道具"), lang("重置羁绊效果需要道具：") + item.name);
  else
    Alert::yesno(lang("提示"), lang("是否使用 {0} 来重置该魔物的所有羁绊效果？", item.name),
                 on<&EntanglePanel::resetSkills>(this));
}

void EntanglePanel::resetSkills() {
  // Ending in changed() redraws the slots and makes closeHandler() refresh the monster view.
  EntangleCenter::getIns()->resetEntangleSkill(cur->id, on<&EntanglePanel::changed>(this));
}
