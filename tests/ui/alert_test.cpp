/*
 * Questions, notices and toasts are opened through Alert, answered by taps and keys from Tour, and
 * moved on in time by Loop. Answers collects the callbacks as words in one string, so an
 * expectation shows which of them ran and in what order. With TRELMode off, yesno returns a
 * separate dialog for each question; for the shared dialog it returns null, and tests get that one
 * from getInstance.
 */
#include "ui/popups/alert.h"

#include "framework/display/app_layer.h"
#include "runtime/text/text_field.h"
#include "support/screen.h"
#include "ui/popups/blacker.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/screen_center.h"
#include "ui/popups/yes_no_panel.h"

namespace {
struct Answers : Object {
  std::string given;
  Weak<YesNoPanel> dialog;
  // An expired `dialog`, as in tests that don't set it, counts as still showing and gives a plain
  // "yes ".
  void yes() { given += dialog.expired() || dialog.lock()->showing() ? "yes " : "closed, yes "; }
  void no() { given += "no "; }
  void fail() { throw std::runtime_error("no such shop"); }
  void askAgain() { Alert::yesno("Second", "", on<&Answers::yes>(this)); }
};

struct AlertTest : Screen {
  Ref<Answers> answers = make<Answers>();
  // TRELMode is static, so a changed value would outlast the test.
  ~AlertTest() override { Alert::TRELMode = false; }
  Ref<YesNoPanel> ask(bool callBackFirst = true) {
    return Alert::yesno("Title", "<b>Sure?</b>", on<&Answers::yes>(answers.get()), on<&Answers::no>(answers.get()),
                        "Yes", "No", callBackFirst);
  }
  // Toasts are counted as the children of LAYER_MOUSE, so a test that uses this must put nothing
  // else there.
  int toasts() { return AppLayer::app()->LAYER_MOUSE->childCount(); }
};
}  // namespace

TEST_F(AlertTest, OpensASeparateDialogForEachQuestion) {
  Alert::TRELMode = false;
  // The second question passes callBackFirst = false, so its dialog has closed by the time the
  // callback runs: it gives "closed, yes " where the first gives "yes ".
  auto first = ask(), second = ask(false);
  EXPECT_EQ(first->ui->text_title->text(), "Title");
  EXPECT_EQ(first->ui->text_content->text(), "Sure?");
  EXPECT_EQ(second->ui->x, first->ui->x - 4) << "the second dialog is slightly beside the first";
  Loop::stepFor(400);

  answers->dialog = second;
  Tour::tap("YesNoPanel#2/lbtn_yes");
  Loop::stepFor(400);
  EXPECT_EQ(answers->given, "closed, yes ");
  answers->dialog = first;
  Tour::tap("YesNoPanel/lbtn_yes");
  EXPECT_EQ(answers->given, "closed, yes yes ");
  Loop::stepFor(400);
  EXPECT_EQ(ask()->ui->x, first->ui->x) << "the other dialogs are closed, so this one has the first position";
}

TEST_F(AlertTest, AcceptsDrawingsWithPlainButtons) {
  auto skin = make<Container>(), yes = make<Container>();
  yes->name = "btn_yes";
  skin->addChild(yes);
  auto ui = make<YesNoPanelUI>(skin);
  ASSERT_TRUE(ui->btn_yes);
  EXPECT_EQ(ui->btn_yes->skin(), yes);
}

TEST_F(AlertTest, HidesTheBlackCoverWhileAQuestionIsOpen) {
  auto black = Blacker::getIns();
  black->show();
  for (int question : {1, 2}) {
    ask();
    Loop::stepFor(400);
    EXPECT_FALSE(black->visible);
    TRELYesNoPanel::getInstance()->showOut();
    // The cover is back as soon as showOut returns, before the closing time has passed.
    EXPECT_TRUE(black->visible) << "after question " << question;
    Loop::stepFor(400);
  }
  ask();
  make<TRELPopPanel>(0, 0)->popIn();
  Loop::step();
  EXPECT_FALSE(black->visible) << "the question still needs an answer when the upper popup has closed";
  PopCenter::getIns()->closeAll(true);
  // No frame passes between hide and show, so show must take effect at once and not in the next
  // step.
  black->hide();
  black->show();
  EXPECT_TRUE(black->visible) << "the black cover must block another tap in the same frame";
}

TEST_F(AlertTest, ShowsQuestionsOneByOneInTheSharedDialog) {
  EXPECT_FALSE(ask());
  auto dialog = TRELYesNoPanel::getInstance();
  EXPECT_EQ(PopCenter::getIns()->topPanel(), dialog);
  // Both calls have the same title, text and callback. If the duplicate were kept, "Other" would
  // come up again later, and the dialog would still be showing at the end.
  Alert::yesno("Other", "", on<&Answers::askAgain>(answers.get()));
  Alert::yesno("Other", "", on<&Answers::askAgain>(answers.get()));
  Loop::stepFor(400);
  Tour::tap("lbtn_yes");
  EXPECT_EQ(std::exchange(answers->given, ""), "yes ") << "the first question still gets its own answer";
  EXPECT_EQ(dialog->ui->text_title->text(), "Other") << "the second question waited, and is asked only once";
  Tour::tap("lbtn_yes");
  EXPECT_TRUE(dialog->showing()) << "the answer has opened the next question";
  EXPECT_EQ(dialog->ui->text_title->text(), "Second");
  Tour::tap("lbtn_yes");
  EXPECT_EQ(answers->given, "yes ");
  EXPECT_FALSE(dialog->showing());

  ask();
  Alert::yes("", "", on<&Answers::yes>(answers.get()));
  // `given` still holds "yes " from the question "Second". The first press answers the notice on
  // top with "yes ", the second answers the question below with "no ".
  Tour::key(Keys::BACK);
  Tour::key(Keys::BACK);
  EXPECT_EQ(answers->given, "yes yes no ") << "the back key answers the upper dialog, then the other";

  Alert::yes("Only", "one", on<&Answers::fail>(answers.get()));
  EXPECT_EQ(PopCenter::getIns()->topPanel(), TRELYesPanel::getInstance());
  Loop::stepFor(400);
  Tour::tap("lbtn_yes");
  EXPECT_FALSE(PopCenter::getIns()->topPanel()) << "an exception in the callback must not lock the game";
}

TEST_F(AlertTest, ShowsToastsOneAfterTheOther) {
  // At 0 ms one toast is shown, and at 360 ms the second has joined it. At 510 ms the first has
  // risen by 70, and at 830 ms it is gone while the third has come.
  for (int i = 0; i < 3; ++i) Alert::showMsg("<b>Saved</b>", 500);
  EXPECT_EQ(toasts(), 1);
  auto first = AppLayer::app()->LAYER_MOUSE->childAt(0);
  double start = first->y;
  Loop::stepFor(360);
  EXPECT_EQ(toasts(), 2);
  Loop::stepFor(150);
  EXPECT_NEAR(first->y, start - 70, 0.01);
  Loop::stepFor(320);
  EXPECT_EQ(toasts(), 2) << "the first message is gone, and the third is shown";
  EXPECT_FALSE(first->parent());
  Loop::stepFor(1000);
  EXPECT_EQ(toasts(), 0);

  // Messages wait while toasts are paused. On resumeMsg the first appears at once, and the next
  // one after the usual gap.
  Alert::pauseMsg();
  Alert::showMsg("later");
  Alert::showMsg("last");
  Loop::stepFor(1000);
  EXPECT_EQ(toasts(), 0);
  Alert::resumeMsg();
  EXPECT_EQ(toasts(), 1);
  Loop::stepFor(360);
  EXPECT_EQ(toasts(), 2);
}

TEST_F(AlertTest, AToastOfTwoLinesDoesntOverlapTheNext) {
  Alert::showMsg("发现了新的可探索区域<br/>【落叶回家的路】！");
  Alert::showMsg("收到了新的邮件！");
  Loop::stepFor(1500);
  auto& shown = AppLayer::app()->LAYER_MOUSE->children();
  ASSERT_EQ(shown.size(), 2u);
  // The older toast is child 0 and stands above the newer one; an overlap of up to 2 units is
  // accepted.
  EXPECT_LE(shown[0]->bounds(nullptr).bottom(), shown[1]->bounds(nullptr).y + 2);
}
