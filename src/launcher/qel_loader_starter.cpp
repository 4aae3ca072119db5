/*
 * Brings the launcher from an empty container to the version check. The steps run in a chain of
 * callbacks: language, screen art, then the expansion file where the edition has one, and finally
 * checkVersion(). Editions without an expansion file skip the SDK part entirely. startEdition() is
 * also where a retry begins, so everything from there on must bear being run again.
 */
#include "launcher/qel_loader_starter.h"

#include "framework/device/mobi_tools.h"
#include "framework/sys_setting.h"
#include "game/bridge/qel_bridge.h"
#include "launcher/expansion_file.h"
#include "launcher/qel_loader_ui.h"
#include "launcher/qel_update_center.h"
#include "runtime/core/log.h"
#include "runtime/display/art.h"
#include "runtime/system/application.h"
#include "ui/resources/start_resources.h"
#include "ui/texts/lang.h"
#include "ui/texts/lang_center.h"
#include "ui/texts/lang_loader.h"

namespace {
constexpr auto PACKAGE = "qelLoader", PACKAGE_FILE = "ui/qelLoader", UNZIP = "ObbUnzip";
constexpr int DRAWN_MS = 40;  // time to draw the screen before unpacking blocks the program

bool loadArt(const File& file) try { return Art::load(PACKAGE, file.read()); } catch (const FileError& error) {
  logLine("【launcher】", error.what());
  return false;
}
}  // namespace

void QELLoaderStarter::created() {
  Singleton::created();
  language = installedSettings()["language"].text();
}

void QELLoaderStarter::loaderStart(const Ref<Container>& loaderMain) {
  loaderMain_ = loaderMain;
  // Must come before the language and the art are loaded, so that a small package can find them in
  // the storage.
  if (QelCenter::smallPackage) File::setFallback("app", QelUpdateCenter::stored("").systemPath());
  loadLanguage(on<&QELLoaderStarter::loadScreen>(this));
}

void QELLoaderStarter::loadLanguage(const Callback<>& next) {
  if (language != Language::TraditionalChinese) return next();  // the texts in the code are already simplified Chinese
  // Both outcomes go on to `next`: without the language file the launcher still starts, with
  // untranslated texts.
  auto untranslated = on(this, [next] { next(); });
  auto translated = on(this, [next] {
    auto application = Application::getIns();
    application->title = lang(application->title);
    next();
  });
  LangLoader::getInstance()->loadConfig(SysSetting::langFileSrc, translated, untranslated);
}

void QELLoaderStarter::loadScreen() {
  // The second try covers a copy that can't be read or isn't valid art. If both fail, the screen
  // is created all the same.
  if (!loadArt(QelUpdateCenter::getStorageFileIfExist(PACKAGE_FILE))) loadArt(File::resolve(PACKAGE_FILE));
  ui_ = make<QELLoaderUI>();
  startEdition();
}

void QELLoaderStarter::startEdition() {
  // Lets a retry get past the check at the top of askForExpansion().
  http_ = nullptr;
  ui_->modeWaiting("", lang("检测本地文件..."));
  loaderMain_->addChild(ui_);
  if (!ExpansionFile::offered()) return checkVersion();
  if (QelCenter::channel == QelCenter::CHANNEL_TELMARK) return askForExpansion();
  auto sdk = installedSettings()["halvern"];
  QelBridge->initVok(sdk["appId"].whole(), sdk["appKey"].text(), QelCenter::env,
                     on<&QELLoaderStarter::askForExpansion>(this));
}

void QELLoaderStarter::askForExpansion() {
  if (http_) return;  // the SDK may report more than once that it is ready
  // Elsewhere no SDK will answer, so waiting for its message would stop the launcher here; the
  // version check follows directly instead.
  bool answers = MobiTools::isMobi();
  if (answers)  // must come before common(), because the SDK may answer during that call
    QelBridge->eventer()->addEventListener(QelBridgeEvent::RECEIVE_MESSAGE, on<&QELLoaderStarter::heardFromSdk>(this));
  QelBridge->common(UNZIP, "");
  if (!answers) checkVersion();
}

void QELLoaderStarter::heardFromSdk(VuEvent& message) {
  // The same event carries other messages too, so the listener stays until the right one comes.
  if (message.data.text() != UNZIP) return;
  // Otherwise a repeated answer would unpack again, and a retry would add the listener once more.
  QelBridge->eventer()->removeEventListener(QelBridgeEvent::RECEIVE_MESSAGE, on<&QELLoaderStarter::heardFromSdk>(this));
  // The lock's name contains the archive's version, so a new version is unpacked even if an older
  // one was.
  if (QelCenter::smallPackage && !QelUpdateCenter::stored(ExpansionFile::lockName()).exists())
    scope_->after(DRAWN_MS, on<&QELLoaderStarter::unpack>(this));
  else
    checkVersion();
}

// A write error is reported as such, while a damaged archive leads to the retry question. unpack()
// writes the lock last, so after either failure the next attempt unpacks everything again.
void QELLoaderStarter::unpack() try {
  ExpansionFile::unpack();
  checkVersion();
} catch (const FileError& error) {
  updateFailed(CANT_WRITE, error.what());
} catch (const std::runtime_error& damage) {
  logLine("【launcher】", damage.what());
  askToRetry();
}

void QELLoaderStarter::askToRetry() {
  ui_->modeYesNo(lang("网络错误"), lang("链接不到网络，请打开网络后重试。"), on<&QELLoaderStarter::startEdition>(this),
                 on<&QELLoaderStarter::quit>(this));
}

void QELLoaderStarter::tellAndQuit(const std::string& title, const std::string& text) {
  // Both buttons quit, because there is no way to go on from here.
  ui_->modeYesNo(title, text, on<&QELLoaderStarter::quit>(this), on<&QELLoaderStarter::quit>(this));
}

void QELLoaderStarter::quit() { MobiTools::getIns()->exit(); }
