/*
 * Shows the library page of one species. show() leaves the entry in LibCenter, and init() picks it
 * up, clears the previous species and fills the page step by step. showForms() has to run first,
 * because it creates vo_, from which the later steps and the buttons read. reset() releases the
 * monsters, the portrait and the species' images, so that the shared instance can show another
 * species.
 */
#include "screens/library/lib_view_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/frames/net_bit_img.h"
#include "game/centers/farm/lib_center.h"
#include "game/centers/farm/monster_center.h"
#include "game/centers/farm/skin_center.h"
#include "game/centers/session/game.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/img_center.h"
#include "game/model/monster_element.h"
#include "game/model/monster_vo.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/ground_mon.h"
#include "screens/growth/set_skin_panel.h"
#include "screens/library/lib_img_view_panel.h"
#include "screens/monster/monster_view_panel.h"
#include "screens/monster/monster_view_skill_ui.h"
#include "ui/controls/text_scroller.h"
#include "ui/controls/vu_bit_text_field.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/hints/tip_center.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

class LibViewPanelUI : public UIComponent {
 public:
  LibViewPanelUI() : UIComponent("ui.LibViewPanelUI") {}
  Ref<VuBitTextField> text_name;
  Ref<TextField> text_des, text_atk, text_def, text_hp, text_dex, text_gatk, text_gdef, text_ghp, text_gdex, text_count,
      text_skin;
  Ref<Node> mc_moveArea, mc_mask, mc_count;
  Ref<Container> container_bg;
  Ref<VuImgContainer> container_element, container_group;
  Ref<Clip> mc_shooter, mc_star, mc_entangle;
  Ref<VuLightButton> btn_cg, btn_close, btn_rank, mc_skin;
  Ref<MonsterViewSkillUI> mc_skill1, mc_skill2;
  FIELDS(UIComponent, text_name, text_des, text_atk, text_def, text_hp, text_dex, text_gatk, text_gdef, text_ghp,
         text_gdex, text_count, text_skin, mc_moveArea, mc_mask, container_bg, container_element, container_group,
         mc_shooter, mc_star, mc_entangle, mc_count, btn_cg, btn_close, btn_rank, mc_skin, mc_skill1, mc_skill2)

  void onSkinComplete() override {
    text_name->scaleMode = true;
    container_element->setSize(48, 50);
    container_group->setSize(37, 61);
    // Whatever part of the portrait lies outside mc_mask is cut off.
    container_bg->mask(mc_mask);
    container_bg->tappable(false);
    // The two texts must not catch taps themselves.
    text_count->takesTaps = text_skin->takesTaps = false;
    // These marks are plain nodes and not buttons, so they get their touch light here.
    for (auto& mark : std::initializer_list<Ref<Node>>{mc_count, mc_entangle})
      VuLightButton::btnTouchLight().setDisplay(mark);
    TipCenter::registTextTip(mc_count, lang("总培育数"), TipDirectionType::MOBI_UP);
    TipCenter::registTextTip(mc_entangle, lang("羁绊"), TipDirectionType::MOBI_UP);
    // Held in a member so that it lives as long as the skin.
    scroller_ = make<TextScroller>(text_des);
  }

 private:
  Ref<TextScroller> scroller_;
};

void LibViewPanel::show(const Ref<LibTypeVo>& entry, const Ref<TRELPopPanel>& opener) {
  auto view = getInst();
  // If the page is already open, closes it first, so that it opens again on top. Otherwise it could stay hidden below
  // the monster's details that the player has opened from the page.
  if (view->showing()) view->showOut();
  // Must be set before the page opens, since init() reads the entry from there.
  LibCenter::getIns()->curLibVo = entry;
  view->popInWith(opener);
}

void LibViewPanel::created() {
  PagePanel::created();
  addFullScreenSkin(ui_ = make<LibViewPanelUI>());
  auto art = ui_->skinAsContainer();
  // Takes the index of mc_moveArea, which moves up by one. The monsters are therefore drawn
  // directly below that node.
  art->addChildAt(groundArea_ = make<GroundArea>(Rect{363, 297, 200, 66}), art->childIndex(ui_->mc_moveArea.get()));
  groundArea_->libMode = true;
  groundArea_->overFixRule = GroundArea::ON_EDGE;
  // The handlers read vo_ at the time of the tap, so they needn't be attached again for each
  // species.
  ui_->btn_cg->onClick(on(this, [this] { LibImgViewPanel::show(ImgCenter::getMonsterCGImg(vo_->type)); }));
  // Passes a clone, so the skin screen doesn't work on the page's own object.
  ui_->mc_skin->onClick(on(this, [this] { SetSkinPanel::show(vo_->clone(), SetSkinPanel::LIB); }));
  ui_->mc_entangle->addEventListener(MobiEvent::CLICK(), on<&LibViewPanel::followBond>(this));
}

void LibViewPanel::init() {
  PagePanel::init();
  // The last showing may have left its monsters and portrait in this instance.
  reset();
  auto entry = LibCenter::getIns()->curLibVo;
  // Without an entry there is nothing to build, so the page closes before any step that needs vo_.
  // The message appears only in trace mode.
  if (!entry) {
    if (GameMath::ModeTrace) Alert::showMsg(lang("[调试模式]未开启图鉴的魔物。"));
    return showOut();
  }
  entry->recNew(false);
  showForms(entry->monType);
  showFacts();
  showPortrait();
  showKeeperStats();
}

void LibViewPanel::reset() {
  groundArea_->gcAllMonster();
  // showForms() resumes the area, so it rests while no species is shown.
  groundArea_->pause();
  if (img_) std::exchange(img_, nullptr)->dispose();
  // The temporary returned by std::exchange keeps the monster alive until the call is done, while
  // vo_ is already null. One call is enough for the three forms, as they share a type.
  if (vo_) ImgCenter::gcMonsterImg(std::exchange(vo_, nullptr)->type);
}

// Puts the species on the ground in three local modes, each with its own MonsterVo. vo_ ends up as
// the one with mode 2, and the rest of the page uses it.
void LibViewPanel::showForms(int type) {
  groundArea_->resume();
  for (int mode : {0, 1, 2}) {
    vo_ = make<MonsterVo>(type);
    vo_->buildRandom();
    vo_->setLocalMode(mode);
    auto view = groundArea_->addMonsterByVo(vo_);
    // Only the form with mode 0 is placed by hand, in the middle. An area of 200 by 66 at 363, 297
    // has its centre at 463, 330. The other two keep the position that addMonsterByVo() gave them.
    if (auto& area = groundArea_->area; mode == 0) {
      view->moveTo(area.x + area.width / 2, area.y + area.height / 2);
      view->fitToDepth(area);
    }
  }
}

void LibViewPanel::showFacts() {
  // The figures come from the table row of the species and not from vo_, which was built with
  // buildRandom() and stands for a single monster.
  auto& row = vo_->table();
  ui_->text_name->text(vo_->name());
  ui_->text_des->htmlText(vo_->des());
  ui_->container_element->loadNetBitImg(ImgCenter::getMonElement(vo_->element()));
  TipCenter::registTextTip(ui_->container_element, MonsterElement::getElementTip(vo_->element()),
                           TipDirectionType::MOBI_UP);
  ui_->container_group->loadNetBitImg(ImgCenter::getMonGroup(vo_->group()));
  ui_->mc_shooter->gotoAndStop(vo_->isShooter() ? 1 : 2);
  ui_->mc_star->gotoAndStop(vo_->star());
  // Writes one attribute: the base value, and its growth as a range. Limits of 1.2 and 1.8 appear
  // as "1.2~1.8".
  auto line = [](TextField& base, int value, TextField& growth, double least, double most) {
    base.text(std::to_string(value));
    growth.text(Value(least).text() + "~" + Value(most).text());
  };
  line(*ui_->text_atk, row.atk, *ui_->text_gatk, row.atk_grow_min, row.atk_grow_max);
  line(*ui_->text_def, row.def, *ui_->text_gdef, row.def_grow_min, row.def_grow_max);
  line(*ui_->text_hp, row.hp, *ui_->text_ghp, row.hp_grow_min, row.hp_grow_max);
  line(*ui_->text_dex, row.dex, *ui_->text_gdex, row.dex_grow_min, row.dex_grow_max);
  ui_->mc_skill1->setSkillType(row.skill_1);
  ui_->mc_skill2->setSkillType(row.skill_2);
}

void LibViewPanel::showPortrait() {
  constexpr double SCALE = 0.8;
  auto& fix = vo_->imgFix()["l"];
  ui_->container_bg->addChild(img_ = make<NetBitImg>(ImgCenter::getMonsterCGImg(vo_->type)));
  img_->setScale(SCALE);
  // The offsets in the table are meant for the unscaled picture, so they shrink with it: 100
  // becomes 80.
  img_->moveTo(fix["x"].num() * SCALE, fix["y"].num() * SCALE);
}

void LibViewPanel::showKeeperStats() {
  ui_->text_count->text(std::to_string(Master->history->getNumFeedMonster(vo_->type)));
  ui_->text_skin->text(std::to_string(SkinCenter::getIns()->getMonAllSkins(vo_->type, false, false).size()));
  // The button, and with it the way to the skin screen, exists only if the setting table turns
  // skins on.
  ui_->mc_skin->visible = Table::setting.isOpenSkin;
  // Frame 2 means that the keeper has a bonded monster of this type. followBond() makes the same
  // lookup, so a tap on frame 1 does nothing.
  ui_->mc_entangle->gotoAndStop(MonsterCenter::getIns()->getEntangleMonByType(vo_->type) ? 2 : 1);
}

void LibViewPanel::followBond() {
  // Looked up again at the tap and not remembered from init(), so the answer is current.
  auto bonded = MonsterCenter::getIns()->getEntangleMonByType(vo_->type);
  if (!bonded) return;
  // If the monster's details are already open, closing this page is enough to get back to them.
  // Otherwise they are opened for the bonded monster.
  MonsterViewPanel::getIns()->showing() ? showOut() : MonsterViewPanel::show(bonded);
}
