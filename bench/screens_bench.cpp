// Opens a screen up to its first frame. Its art is read, bound and drawn again each time. To add a screen, add a line
// with a name, the screen's art package, and the code that opens the screen for the ready keeper `rich`.
#include "autoplay/headless_game.h"
#include "bench/bench.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/master_center.h"
#include "minigames/room/game_room_panel.h"
#include "runtime/display/art.h"
#include "runtime/display/stage.h"
#include "runtime/time/loop.h"
#include "screens/bag/bag_panel.h"
#include "screens/city/bar_panel.h"
#include "screens/city/city_panel.h"
#include "screens/city/global_map_panel.h"
#include "screens/city/xiehui_panel.h"
#include "screens/diary/diary_panel.h"
#include "screens/events/roll_panel.h"
#include "screens/farm/egg_select_panel.h"
#include "screens/gacha/gacha_panel.h"
#include "screens/home/avatar_set_panel.h"
#include "screens/home/change_name_panel.h"
#include "screens/home/gift_code_panel.h"
#include "screens/home/home_panel.h"
#include "screens/home/setting_panel.h"
#include "screens/library/lib_panel.h"
#include "screens/mail/mail_panel.h"
#include "screens/quests/task_panel.h"
#include "screens/rooms/room_list_panel.h"
#include "screens/shared/rewards/reward_show_panel.h"
#include "screens/shop/exchange_panel.h"
#include "screens/title/create_chara_panel.h"
#include "screens/title/login_bg.h"
#include "screens/title/login_chara_panel.h"
#include "screens/title/login_panel.h"
#include "screens/title/notice_panel.h"
#include "screens/title/press_start_panel.h"
#include "screens/title/real_name_panel.h"
#include "screens/title/server_select_panel.h"
#include "screens/topup/pay_panel.h"
#include "screens/workshop/equip_maker_panel.h"
#include "ui/popups/pop_center.h"
#include "ui/resources/start_resources.h"

namespace {
// Measures how long a screen takes from its opening call to its first drawn frame, including
// closing it. Each OPENING line defines one scene and passes its package and code to opening(),
// which logs in once during set-up. The returned function then unloads the package, runs the code,
// takes the popup on top, steps, draws and closes. The package must be the one that holds the
// screen's art, or that art would stay loaded and its reading would drop out of the result.
BenchScene::Frame opening(const char* package, void (*open)()) {
  startResources();
  // Comes after startResources() and before any screen opens, because many of the scenes below use
  // the keeper's data, such as Master->curCityId.
  HeadlessGame::getIns()->logIn("rich");
  MailCenter::getIns()->autoGetMailList();
  Loop::step();
  return [package, open] {
    // Happens at the start of each run, when the popups of the previous one have been closed, so
    // that no open screen still shows this art.
    Art::unload(package);
    open();
    // Fetched right after opening and before the loop runs, while the new screen is on top. The
    // code passed in must therefore open a TRELPopPanel at once, not in a later frame; otherwise
    // the cast gives null and the access to buffMode below fails.
    auto panel = std::dynamic_pointer_cast<TRELPopPanel>(PopCenter::getIns()->topPanel());
    Loop::step();
    Loop::step();  // parts that fade in aren't visible in the first frame
    showFrame();
    // Set before closeAll(), so that the panel already has this mode when it closes.
    panel->buffMode = false;
    PopCenter::getIns()->closeAll(true);
  };
}
}  // namespace

// OPENING(mail, …) becomes the scene open_mail. The code may consist of several statements, and
// the last needs no semicolon. It can't use local variables: the lambda has to be without captures
// to convert to the plain function pointer that opening() takes.
#define OPENING(name, package, ...)               \
  BENCH(open_##name) {                            \
    return opening(package, [] { __VA_ARGS__; }); \
  }

// The code runs again in each measured frame. Screens from make are new objects each time, while
// those from getIns() are asked for through their singleton. Anything a screen needs first, such
// as the city or the hooks, is set in the same line, so that a scene doesn't depend on which
// others ran before it.
OPENING(backdrop, "title", make<LoginBg>()->popIn())
OPENING(title, "title", make<PressStartPanel>()->popIn())
OPENING(account, "title", make<LoginPanel>()->popIn())
OPENING(servers, "title", make<ServerSelectPanel>()->popIn())
OPENING(notice, "title", make<NoticePanel>()->popIn())
OPENING(newKeeper, "title", make<CreateCharaPanel>()->popIn())
OPENING(keeperCard, "title", make<LoginCharaPanel>()->popIn())
OPENING(realName, "title", make<RealNamePanel>()->popIn())
OPENING(rename, "monster", make<ChangeNamePanel>()->popIn())
OPENING(giftCode, "home", make<GiftCodePanel>()->popIn())
OPENING(home, "home", HomePanel::getIns()->popIn())
OPENING(portraits, "home", make<AvatarSetPanel>()->popIn())
OPENING(settings, "home", make<SettingPanel>()->popIn())
OPENING(mail, "mail", make<MailPanel>()->popIn())
OPENING(wheel, "events", make<RollPanel>("sunflower")->popIn())
OPENING(reveal, "mainui", RewardShowPanel::show(currencyLines(1, 2, 3, 4)))
OPENING(levelUp, "mainui", Hooks::install(); showLevelUp())
OPENING(eggs, "hatchery", EggSelectPanel::getIns()->popIn())
OPENING(rooms, "rooms", RoomListPanel::getIns()->popIn())
OPENING(town, "city", Master->curCityId = 1; CityPanel::getIns()->popIn())
OPENING(bar, "city", Master->curCityId = 1; BarPanel::getIns()->popIn())
OPENING(association, "city", Master->curCityId = 1; XiehuiPanel::getIns()->popIn())
OPENING(worldMap, "stages", GlobalMapPanel::getIns()->popIn())
OPENING(diary, "library", DiaryPanel::getIns()->popIn())
OPENING(quests, "quests", TaskPanel::getIns()->popIn())
OPENING(dailyGift, "events", Hooks::install(); showDailyGift())
OPENING(gacha, "gacha", GachaPanel::popInGacha("ke"))
OPENING(exchange, "shop", ExchangePanel::getIns()->popInExchange("shop"))
OPENING(topUp, "topup", PayPanel::open())
OPENING(gameRoom, "minigames", GameRoomPanel::getIns()->popIn())
OPENING(bag, "bag", BagPanel::getIns()->popIn())
OPENING(alchemy, "workshop", Master->curCityId = 1; EquipMakerPanel::getIns()->popIn())
OPENING(library, "library", LibPanel::getIns()->popIn())
