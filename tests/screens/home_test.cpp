// The mailbox, the settings and the wheel, when requests fail or things happen twice.
#include "game/centers/session/mail_center.h"
#include "game/model/game_math.h"
#include "game/model/item_vo.h"
#include "game/model/mail_vo.h"
#include "screens/events/roll_panel.h"
#include "screens/home/developer_console.h"
#include "screens/mail/mail_panel.h"
#include "screens/mail/mail_views.h"
#include "screens/shared/things/item_card_ui.h"
#include "support/session.h"

// Helpers for the mailbox tests. The path from letterWithGift names a row of the open list, so
// openMailbox has to run before it is tapped.
struct HomeScreens : ScreenSession {
  static void openMailbox() {
    MailCenter::getIns()->autoGetMailList();
    waitForReplies();
    make<MailPanel>()->popIn();
    Tour::until("MailPanel");
  }
  // Turns the index of the first letter with a gift into the path of its row. Rows count from 1,
  // so index 0 gives "#1". This needs at least one such letter, and rows in the same order as the
  // mails.
  static std::string letterWithGift() {
    auto& mails = Master->mailBox->mails;
    auto at = std::ranges::find_if(mails, [](auto& mail) { return mail->holdsGift(); }) - mails.begin();
    return "MailSliderListItem#" + std::to_string(at + 1);
  }
};

TEST_F(HomeScreens, GiftsSurviveDeletingMailAndRefusedClaims) {
  openMailbox();
  size_t letters = Master->mailBox->mails.size();
  Tour::tap("btn_selectAll");
  MailCenter::getIns()->autoGetMailList();  // updating the list must not drop the selection
  waitForReplies();
  Tour::tap("btn_del");
  Tour::until("TRELYesNoPanel");
  Tour::tap("lbtn_yes");
  Tour::until("TRELYesPanel");
  // The title says that the deletion failed.
  EXPECT_EQ(Tour::text("TRELYesPanel/text_title"), "删除失败");
  Tour::tap("TRELYesPanel/lbtn_yes");
  Tour::gone("TRELYesPanel");
  EXPECT_EQ(Master->mailBox->mails.size(), letters);

  Tour::tap(letterWithGift() + "/btn_body");
  waitForReplies();
  server().failNext("mailService/mailGetReward", LocalServer::REFUSED);
  // This claim is refused. The same button must then work at the second tap, without opening the
  // letter again.
  Tour::tap("btn_get");
  Tour::wait(400);
  MailCenter::getIns()->autoGetMailList();  // updating the list must not close the open letter, either
  waitForReplies();
  Tour::tap("btn_get");
  Tour::until("RewardShowPanel");
  EXPECT_FALSE(Tour::shows(*Tour::find("btn_get")));
}

TEST_F(HomeScreens, WheelStopsOnItsPrizeAndWorksAfterRefusals) {
  auto wheel = make<RollPanel>("sunflower");
  wheel->popIn();
  Tour::until("RollPanel");
  // The refusal comes before the two spins, so that they also prove that a refused request doesn't
  // leave the wheel locked.
  server().failNext("itemService/itemExchange", LocalServer::REFUSED);
  Tour::tap("btn_roll");
  waitForReplies();

  auto arrow = Tour::need("mc_arrow");
  for (int spin = 0; spin < 2; ++spin) {
    Tour::tap("btn_roll");
    Tour::wait(200);
    double early = arrow->rotation;
    Tour::tapAt({5, 5});
    Tour::until("RewardShowPanel");
    // 3600 degrees are ten full turns.
    EXPECT_GT(arrow->rotation - early, 3600);
    // Six prizes lie 60 degrees apart. An arrow at 3780 degrees gives 63, and 63 % 6 is slot 3,
    // which is the card item_4.
    int slot = int(std::lround(arrow->rotation / 60)) % 6;
    auto card = std::dynamic_pointer_cast<ItemCardUI>(Tour::need("RollPanel/item_" + std::to_string(slot + 1)));
    auto revealed = std::dynamic_pointer_cast<UIComponent>(Tour::need("RewardShowPanel/item_1"));
    EXPECT_EQ(describe(revealed->data()).nameAndCount(), describe(card->getItem()).nameAndCount());
    Tour::tapAt({320, 1000});
    Tour::gone("RewardShowPanel");
  }
  EXPECT_TRUE(wheel->showing());
}

TEST_F(HomeScreens, ConsoleRunsCommandsOnlyInTraceMode) {
  auto console = make<DeveloperConsole>();
  auto gained = [&](const char* command) {
    int before = Master->ke;
    console->run(command);
    return Master->ke - before;
  };
  EXPECT_EQ(gained("ke"), 0);
  GameMath::ModeTrace = true;
  EXPECT_EQ(gained("ke"), 2000);
  EXPECT_EQ(gained("ke500"), 500);
  // The word starts with "ke", but no number follows, so it must not run that command.
  EXPECT_EQ(gained("keeper"), 0);
  // The flag is static and would otherwise stay on for later tests.
  GameMath::ModeTrace = false;
}
