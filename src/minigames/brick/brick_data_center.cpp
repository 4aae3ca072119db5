/*
 * Loads the brick game in a chain of callbacks: art and tables first, then the save slot, then
 * progress that was kept on this device but not confirmed by the server. Each step either starts
 * the next or ends in fail(). Afterwards the game changes master(), calls keep() after each change
 * and save() from time to time. Both do their work only while writable_ is true, which protects a
 * slot that couldn't be read.
 */
#include "minigames/brick/brick_data_center.h"

#include "game/centers/session/game.h"
#include "game/net/net_mini_game.h"
#include "game/tables/table_texts.h"
#include "minigames/brick/brick_game.h"
#include "minigames/brick/brick_master_vo.h"
#include "ui/popups/alert.h"
#include "ui/resources/loader_center.h"
#include "ui/resources/rm.h"
#include "ui/texts/lang.h"

namespace {
constexpr auto SLOT = "brickGame", RESOURCES = "brickGame";

// The player's id is part of the name, so that accounts on the same device don't get each other's
// progress.
std::string keptName() { return "unsent_" + std::to_string(Master->id); }
std::string notLoaded() { return lang("游戏数据读取失败，请稍后再试。"); }

Value translatedTable(const std::string& resource, const std::string& name) {
  auto table = RM::TXT->getJson(resource);
  eachTableText(name, table, [](Value& text) { text = lang(text.text()); });
  return table;
}
}  // namespace

Ref<BrickDataCenter> BrickDataCenter::getInstance() { return getInstanceOrCreate<BrickDataCenter>(); }

void BrickDataCenter::created() {
  KeeperCenter::created();
  master_ = make<BrickMasterVo>();
}

int BrickDataCenter::heroCount() { return data["hero"].map() ? int(data["hero"].map()->size()) : 1; }
int BrickDataCenter::ChapterStageNum() { return std::max(data["chapterStageNum"].whole(), 1); }
BrickMasterVo& BrickDataCenter::master() { return *getInstance()->master_; }

void BrickDataCenter::loadAhead(const Callback<>& onComplete, const Callback<>& failed) {
  // Must be cleared first, or loadBrickGame() would take its shortcut and load nothing.
  ahead_ = false;
  loadBrickGame(on<&BrickDataCenter::loadedAhead>(this, onComplete), failed);
}

void BrickDataCenter::loadedAhead(const Callback<>& onComplete) {
  ahead_ = true;
  onComplete();
}

void BrickDataCenter::loadBrickGame(const Callback<>& onComplete, const Callback<>& failed) {
  // The result of loadAhead() serves one game only; the next call without it reads the slot again.
  if (std::exchange(ahead_, false)) return onComplete();
  writable_ = false;
  if (loaded_) return resourcesCame(onComplete, failed);
  LoaderCenter::getIns()->loadTeam(RESOURCES, on<&BrickDataCenter::resourcesCame>(this, onComplete, failed), {},
                                   on<&BrickDataCenter::fail>(this, notLoaded(), failed));
}

void BrickDataCenter::resourcesCame(const Callback<>& onComplete, const Callback<>& failed) {
  data = translatedTable("brick_data", "brickData");
  mon = translatedTable("brick_mon", "brickMon");
  loaded_ = data.map() && mon.map();
  if (!loaded_) return fail(notLoaded(), failed);
  NetMiniGame::getIns()->loadData(SLOT, on<&BrickDataCenter::slotCame>(this, onComplete, failed),
                                  on<&BrickDataCenter::fail>(this, notLoaded(), failed));
}

void BrickDataCenter::slotCame(const Callback<>& onComplete, const Callback<>& failed, const Value& slot) {
  master_ = make<BrickMasterVo>();
  auto found = master_->loadData(slot["data"]);
  // Returns while writable_ is still false, so the unreadable save can't be overwritten.
  if (found == BrickMasterVo::UNREADABLE) return fail(lang("存档无法读取，已原样保留。请更新游戏或联系客服。"), failed);
  // Takes the text from getData() and not from the slot, because keep() later compares it with
  // other results of getData().
  stored_ = sent_ = master_->getData();
  writable_ = true;

  auto kept = BrickGame::get(keptName());
  // Suppose the device kept stored A, sent B and data C. If the slot holds A, B never arrived; if
  // it holds B, only the confirmation was lost. C continues from both, so it is restored. Any
  // other content was written elsewhere and wins over C.
  if (kept["stored"].text() == stored_ || kept["sent"].text() == stored_)
    if (master_->loadData(kept["data"]) == BrickMasterVo::LOADED) found = BrickMasterVo::LOADED;
  Alert::showMsg(found == BrickMasterVo::CREATED ? lang("创建游戏数据") : lang("读取游戏数据"));
  onComplete();
}

void BrickDataCenter::fail(const std::string& why, const Callback<>& failed) {
  Alert::showMsg(why);
  failed();
}

void BrickDataCenter::keep() const {
  if (!writable_ || !Master) return;
  auto text = master_->getData();
  BrickGame::save(keptName(),
                  text == stored_ ? Value() : Value::object({{"stored", stored_}, {"sent", sent_}, {"data", text}}));
}

void BrickDataCenter::save(const Callback<>& done, const Refused& refused) {
  if (!writable_) return refused();
  sent_ = master_->getData();
  // Records sent_ on the device before the request starts. If the program is killed before the
  // answer comes, slotCame() can still recognize this content in the slot.
  keep();
  NetMiniGame::getIns()->saveData(SLOT, sent_, "", "", on<&BrickDataCenter::saved>(this, sent_, done), refused);
}

void BrickDataCenter::saved(const std::string& text, const Callback<>& done) {
  // Progress made while the request ran differs from the confirmed text, so keep() goes on storing
  // it.
  stored_ = text;
  keep();
  done();
}
