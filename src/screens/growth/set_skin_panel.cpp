/*
 * Lists the looks of one species and shows the selected one as texts, a large picture and a
 * walking monster. show() stores the monster and the mode before popIn(), because init() reads
 * both. init(), the list and dressed() all lead to selectHandler(), which redraws the details and
 * decides which buttons apply. mode_ governs whether a look can be worn, where closing leads and
 * whether picture memory is freed. At most one walker and one picture exist at a time, since each
 * is removed before its successor is made.
 */
#include "screens/growth/set_skin_panel.h"

#include "framework/device/mobi_event.h"
#include "framework/frames/net_bit_img.h"
#include "game/centers/farm/skin_center.h"
#include "game/model/img_center.h"
#include "game/model/monster_vo.h"
#include "game/model/skin_vo.h"
#include "monsters/farm/ground_area.h"
#include "monsters/farm/ground_mon.h"
#include "runtime/display/clip.h"
#include "runtime/text/text_field.h"
#include "runtime/time/tween.h"
#include "screens/library/lib_img_view_panel.h"
#include "screens/monster/monster_view_panel.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_light_button.h"
#include "ui/controls/vu_slider_list.h"
#include "ui/texts/figures.h"
#include "ui/texts/lang.h"

static constexpr double SCALE = 0.8;  // for the large picture and for the monster on the carpet

class SkinSliderListItem : public VuSliderListItem {
 public:
  SkinSliderListItem() : VuSliderListItem("ui.SkinSliderListItemUI") {}
  Ref<VuImgContainer> container_img;
  Ref<Node> mc_lock, mc_used, mc_s;
  FIELDS(VuSliderListItem, container_img, mc_lock, mc_used, mc_s)

  void onSkinComplete() override {
    container_img->setSize(126, 216);
    mc_s->visible = false;
    VuLightButton::btnTouchLight().setDisplay(refTo(this));
    addEventListener(MobiEvent::CLICK(), on<&SkinSliderListItem::tapped>(this));
  }

  void onData(const Value& row) override {
    auto look = row.as<SkinVo>();
    container_img->loadNetBitImg(look->cardImg());
    mc_lock->visible = !look->unlock();
    // A row knows only its look, so it asks the panel which one the monster wears. refresh() after
    // a change of costume brings this mark up to date.
    mc_used->visible = SetSkinPanel::getIns()->wears(*look);
  }

  using VuSliderListItem::selected;
  void selected(bool on) override {
    VuSliderListItem::selected(on);
    mc_s->visible = on;
  }

 private:
  void tapped() {
    // Tapping the selected row again does nothing; a new selection would load the picture and
    // restart its animation.
    if (!selected()) sendSelect();
  }
};

struct SetSkinPanelUI : UIComponent {
  SetSkinPanelUI() : UIComponent("ui.SetSkinPanelUI") {}
  Ref<TextField> text_name, text_des, text_get, text_draw, text_ability, text_col;
  Ref<VuLightButton> btn_close, btn_view, btn_use;
  Ref<VuSliderList> list_skins;
  Ref<Container> mc_container;
  Ref<Clip> mc_useStatus;
  FIELDS(UIComponent, text_name, text_des, text_get, text_draw, text_ability, text_col, btn_close, btn_view, btn_use,
         list_skins, mc_container, mc_useStatus)
};

void SetSkinPanel::show(const Ref<MonsterVo>& mon, Mode mode) {
  auto panel = getIns();
  panel->vo_ = mon;
  panel->mode_ = mode;
  panel->popIn();
}

bool SetSkinPanel::wears(const SkinVo& look) const { return mode_ == SET && vo_->skin == look.typeId; }

void SetSkinPanel::created() {
  TRELPopPanel::created();
  addSkin(ui_ = make<SetSkinPanelUI>());
  // The ground is scaled as a whole below, so its rectangle is divided by SCALE beforehand. 58 /
  // 0.8 = 72.5, and 72.5 * 0.8 puts the edge back at 58 on the panel.
  ground_ = make<GroundArea>(Rect{58 / SCALE, 843 / SCALE, 128 / SCALE, 22 / SCALE});
  auto art = ui_->skinAsContainer();
  // Takes the list's place among the children, so the ground lies behind the list.
  art->addChildAt(ground_, art->childIndex(ui_->list_skins.get()));
  ground_->setScale(SCALE);
  ground_->overFixRule = GroundArea::ON_EDGE;
  ground_->libMode = true;
  ground_->tappable(false);
  ui_->mc_container->tappable(false);
  ui_->list_skins->setList<SkinSliderListItem>(3, true, 147);
  ui_->list_skins->onSelect(on<&SetSkinPanel::selectHandler>(this));
  ui_->btn_use->onClick(on<&SetSkinPanel::useHandler>(this));
  ui_->btn_view->onClick(on<&SetSkinPanel::viewHandler>(this));
}

void SetSkinPanel::init() {
  dim();
  closeOnBack();
  auto looks = SkinCenter::getIns()->getMonAllSkins(vo_->type);
  ui_->list_skins->setDatas(listOf(looks));
  for (auto& look : looks)
    if (look->typeId == vo_->skin) ui_->list_skins->selectByData(look);
  // Draws the details whether or not selectByData() reports a selection made in code.
  selectHandler();
  // The look with typeId 0 counts neither as owned nor in the total. With four looks, of which two
  // others are unlocked, the text shows fraction(2, 3).
  auto owned = std::ranges::count_if(looks, [](auto& look) { return look->typeId != 0 && look->unlock(); });
  ui_->text_col->visible = looks.size() > 1;
  // The cast makes the subtraction signed: for an empty list it gives -1 instead of a huge
  // unsigned number. The text is hidden in that case anyway.
  ui_->text_col->text(lang("收集：") + fraction(owned, int64_t(looks.size()) - 1));
}

// Stops the ground as well as emptying it. showWalker() resumes it at the next selection.
void SetSkinPanel::reset() {
  ground_->gcAllMonster();
  ground_->pause();
  dropPicture();
}

void SetSkinPanel::closeHandler() {
  showOut();
  // Goes back to the details of the same monster. In mode LIB the page below is still there, so
  // nothing is opened.
  if (mode_ == SET) MonsterViewPanel::show(vo_);
}

Ref<SkinVo> SetSkinPanel::selected() const { return ui_->list_skins->curSelectedItemData().as<SkinVo>(); }

void SetSkinPanel::selectHandler() {
  constexpr int IN_USE = 1, LOCKED = 2;
  auto look = selected();
  // With nothing selected, the details stay as they were, and the code below may rely on a look.
  if (!look) return;
  ui_->text_name->text(look->name());
  ui_->text_des->text(look->des());
  ui_->text_get->text(look->from());
  ui_->text_draw->text(look->author());
  ui_->text_ability->htmlText(look->getAbilityDes());
  showWalker(*look);
  showPicture(*look);
  // False for two reasons, a locked look or one already worn, and the frame chosen below tells
  // them apart. A worn look shows IN_USE, a locked one LOCKED. In mode LIB both the button and the
  // status are hidden.
  bool wearable = look->unlock() && !wears(*look);
  ui_->btn_view->visible = look->unlock();
  ui_->btn_use->visible = mode_ == SET && wearable;
  ui_->mc_useStatus->visible = mode_ == SET && !wearable;
  ui_->mc_useStatus->gotoAndStop(look->unlock() ? IN_USE : LOCKED);
}

void SetSkinPanel::showWalker(const SkinVo& look) {
  // Works on a copy, because the type and skin are overwritten and the player's own monster must
  // keep its values. The look is expressed by its type alone, so the skin is cleared.
  auto model = vo_->clone();
  model->type = look.showType();
  model->skin = 0;
  model->skinVo = nullptr;
  ground_->gcAllMonster();
  ground_->resume();
  auto& carpet = ground_->area;
  ground_->addMonsterByVo(model)->moveTo(carpet.x + carpet.width / 2, carpet.y + carpet.height / 2);
}

void SetSkinPanel::showPicture(const SkinVo& look) {
  // Must run before pictureType_ changes: it frees the pictures of the old type, and afterwards
  // would free those of the new one.
  dropPicture();
  pictureType_ = look.showType();
  ui_->mc_container->addChild(picture_ = make<NetBitImg>(look.cgImg()));
  picture_->setScale(SCALE);
  // The offset in the table is that of the scaled picture, so it isn't multiplied by SCALE.
  picture_->moveTo(look.cgImgFix()["x"].num(), look.cgImgFix()["y"].num());
  // With from set, the values given are the start: the picture fades in while it slides down 40 to
  // its place. An offset of 100 means a move from 60 to 100.
  tween(picture_, 0.5, {To::alpha(0), To::y(picture_->y - 40)}, {.from = true});
}

void SetSkinPanel::dropPicture() {
  if (!picture_) return;
  // Empties picture_ before the disposal, so a further call returns at the top. reset() and
  // showPicture() can therefore both call this freely.
  std::exchange(picture_, nullptr)->dispose();
  // Frees the picture's memory. In mode LIB, the library's page below this panel still needs the picture.
  if (mode_ == SET) ImgCenter::gcMonsterImg(pictureType_);
}

void SetSkinPanel::useHandler() {
  // Needs a selection. The button is made visible only by selectHandler(), after it has found one.
  SkinCenter::getIns()->setSkin(vo_->id, selected()->typeId, on<&SetSkinPanel::dressed>(this));
}

// Both calls compare against vo_->skin: the first moves the mark in the list, the second replaces
// the button with the status.
void SetSkinPanel::dressed() {
  ui_->list_skins->refresh();
  selectHandler();
}

void SetSkinPanel::viewHandler() {
  if (auto look = selected()) LibImgViewPanel::show(ImgCenter::getMonsterCGImg(look->showType()));
}
