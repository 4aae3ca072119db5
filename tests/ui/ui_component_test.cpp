/*
 * Checks how a component binds its declared fields to the children of a clip by name, and when its
 * callbacks run. SkinArt builds the display tree for the binding tests, and PanelUI declares
 * fields that match it, lack a child or meet one of another type. The onSkinComplete() callbacks
 * append letters to the shared string order, so a test clears it right before the step whose order
 * it checks. The later tests use small local components that record their calls.
 */
#include "ui/controls/ui_component.h"

#include <gtest/gtest.h>

#include "runtime/display/bitmap_view.h"
#include "runtime/display/clip.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"
#include "runtime/time/loop.h"

namespace {
std::string order;  // the order in which components are bound

class Button : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<TextField> text_text;
  FIELDS(UIComponent, text_text)
  void onSkinComplete() override { order += "b"; }
};
class LightButton : public Button {
 public:
  using Button::Button;
  void onSkinComplete() override { order += "L"; }
};
// The fields cover different outcomes of the binding. SkinArt has no btn_absent, its mc_wrong is a
// text field and not a clip, and img_face already holds a node before there is a skin.
class PanelUI : public UIComponent {
 public:
  using UIComponent::UIComponent;
  Ref<Button> btn_yes, btn_no, btn_absent;
  Ref<TextField> text_title, text_name;
  Ref<Clip> mc_wrong;
  Ref<BitmapView> img_face = make<BitmapView>();
  FIELDS(UIComponent, btn_yes, btn_no, btn_absent, text_title, text_name, mc_wrong, img_face)
  void hackUiMap(FieldMap& map) override {
    map.makeAs<LightButton>("btn_yes");
    // No field has this name, so the entry must create nothing: the expected order contains a
    // single L, from btn_yes.
    map.makeAs<LightButton>("btn_nothing");
  }
  void onSkinComplete() override {
    order += "P";
    EXPECT_TRUE(btn_yes && btn_no);
  }
};

template <class T = Clip>
Ref<T> add(const Ref<Container>& to, const char* name, double x = 0, double rotation = 0) {
  auto node = make<T>();
  node->name = name;
  node->x = x;
  node->rotation = rotation;
  to->addChild(node);
  return node;
}

struct SkinArt {
  Ref<Container> parent = make<Container>();
  // Members are initialised in the order of their declaration, so parent and clip must stand
  // before the nodes that are added to them. The sibling above shows whether the component takes
  // index 0 of the clip or is appended as the last child.
  Ref<Clip> clip = add(parent, "panel", 9), above = add(parent, "above");
  Ref<Clip> yes = add(clip, "btn_yes", 10, 30), no = add(clip, "btn_no", 20);
  Ref<TextField> label = add<TextField>(yes, "text_text"), title = add<TextField>(clip, "text_title"),
                 typed = add<TextField>(clip, "text_name"), wrong = add<TextField>(clip, "mc_wrong");
  Ref<Clip> face = add(clip, "img_face", 50);
  SkinArt() { typed->input = true; }
};
}  // namespace

TEST(UIComponent, BindsItsFieldsToChildrenOfTheArt) {
  SkinArt art;
  order.clear();
  auto ui = make<PanelUI>(art.clip);
  // L is btn_yes, the two b are btn_no and btn_absent, and P comes last since the panel is
  // complete only after its children.
  EXPECT_EQ(order, "LbbP") << "children are created first, including those that the art lacks. Each has the class of "
                              "its field, unless the component defines another";

  EXPECT_EQ(art.parent->childAt(0), ui) << "the component replaces the clip in its parent";
  EXPECT_EQ(art.clip->parent(), ui.get());
  EXPECT_EQ(art.clip->x, 9) << "the clip of the component itself keeps its position";
  EXPECT_EQ(ui->skin(), art.clip);

  EXPECT_EQ(art.clip->childAt(0), ui->btn_yes);
  EXPECT_EQ(ui->btn_yes->x, 10);
  EXPECT_EQ(ui->btn_yes->rotation, 30);
  EXPECT_EQ(art.yes->parent(), ui->btn_yes.get());
  // The button took over x and rotation from the art, so the art inside it must be back at the
  // identity matrix; otherwise both would apply twice.
  EXPECT_EQ(art.yes->matrix(), Matrix());
  EXPECT_EQ(ui->btn_yes->text_text, art.label);
  EXPECT_EQ(art.clip->childByName("btn_yes"), ui->btn_yes) << "the child can still be found by its name";

  EXPECT_EQ(ui->text_title, art.title);
  EXPECT_FALSE(art.title->takesTaps) << "labels don't take taps";
  EXPECT_TRUE(ui->text_name->takesTaps) << "input fields take taps";
  for (auto& lacking : std::vector<Ref<Node>>{ui->btn_absent, ui->btn_absent->text_text, ui->mc_wrong}) {
    ASSERT_TRUE(lacking) << "fields without a matching child in the art get a usable node";
    EXPECT_NE(lacking->parent(), art.clip.get()) << "this node isn't shown";
  }

  int at = art.clip->childIndex(art.face.get());
  EXPECT_EQ(art.clip->childAt(at - 1), ui->img_face)
      << "an existing node of a field is inserted below the child of the art";
  EXPECT_EQ(ui->img_face->x, 50);
}

TEST(UIComponent, RebindsItsFieldsToANewSkin) {
  SkinArt first, second;
  second.yes->x = 77;
  auto ui = make<PanelUI>();
  EXPECT_FALSE(ui->btn_yes);
  ui->skin(first.clip);
  auto kept = ui->btn_yes;
  ui->skin(second.clip);
  EXPECT_EQ(ui->btn_yes, kept) << "existing components are kept and get the new art";
  EXPECT_EQ(kept->skin(), second.yes);
  EXPECT_EQ(kept->x, 77);
  // Text fields differ from components here: the one from the first skin stays, and the title of
  // the second isn't taken over.
  EXPECT_EQ(ui->text_title, first.title);
  for (auto& moved : {Ref<Node>(ui->text_title), Ref<Node>(ui->img_face)})
    EXPECT_EQ(moved->parent(), second.clip.get()) << "nodes that aren't components move to the new art";
  EXPECT_FALSE(first.clip->parent());

  order.clear();
  ui->skin(second.clip);
  EXPECT_EQ(order, "P") << "setting the same art again doesn't bind its children twice";
  EXPECT_EQ(second.clip->parent(), ui.get());

  ui->skin(nullptr);
  EXPECT_EQ(ui->childCount(), 0);
}

TEST(UIComponent, ResetsAndUpdatesWheneverDataIsSet) {
  struct Cell : UIComponent {
    std::string calls;
    void reset() override { calls += "r"; }
    void onDataUpdate() override { calls += "u" + data().text(); }
  };
  auto cell = make<Cell>();
  cell->data(5);
  // Equal data isn't skipped: the second call runs reset() and onDataUpdate() again, in this
  // order.
  cell->data(5);
  EXPECT_EQ(cell->calls, "ru5ru5");
}

TEST(UIComponent, RendersOnceAfterAnyNumberOfChanges) {
  struct Counting : UIComponent {
    int rendered = 0, entered = 0, left = 0;
    void onRender() override { ++rendered; }
    void onAddToStage() override { ++entered; }
    void onRemoveFromStage() override {
      ++left;
      EXPECT_TRUE(stage());
    }
  };
  auto one = make<Counting>();
  one->sendRender();
  Loop::step();
  EXPECT_EQ(one->rendered, 0) << "a component that isn't on the stage isn't rendered";
  auto stage = Stage::getIns();
  stage->addChild(one);
  one->sendRender();
  one->sendRender();
  Loop::step();
  EXPECT_EQ(one->rendered, 1);
  Loop::step();
  EXPECT_EQ(one->rendered, 1);
  stage->removeChild(one);
  EXPECT_EQ(one->entered, 1);
  EXPECT_EQ(one->left, 1);
  stage->addChild(one);
  one->dispose();
  EXPECT_EQ(one->left, 1) << "listeners are removed before the component leaves the stage";
  EXPECT_FALSE(one->parent());
}

TEST(UIComponent, HasAFixedSizeOnRequest) {
  auto art = make<Clip>();
  art->addChild(make<BitmapView>(make<Bitmap>(200, 100)));
  auto measured = make<UIComponent>(art);
  EXPECT_EQ(measured->width(), 200);
  measured->width(100);
  // While autoViewSize is on, a width is reached by scaling: 100 / 200 = 0.5. Once it is off,
  // width(70) leaves this scale alone.
  EXPECT_EQ(measured->scaleX, 0.5);
  measured->autoViewSize = false;
  EXPECT_EQ(measured->width(), 50);
  measured->width(70);
  EXPECT_EQ(measured->width(), 70);
  EXPECT_EQ(measured->scaleX, 0.5);
}
