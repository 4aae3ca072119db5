// Part of QELLoaderStarter: starts the main program, and handles a program that can't be loaded.
#include "framework/frames/net_img.h"
#include "framework/sys_setting.h"
#include "game/bridge/qel_bridge.h"
#include "launcher/main_program.h"
#include "launcher/qel_loader_starter.h"
#include "launcher/qel_loader_ui.h"
#include "launcher/qel_update_center.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

namespace {
constexpr int SMALL_PACKAGE_WAIT_MS = 3000, MOST_FAILURES = 5;
}

void QELLoaderStarter::startProgram() {
  if (QelCenter::smallPackage && QelCenter::platform != QelCenter::PLATFORM_IOS)
    scope_->after(SMALL_PACKAGE_WAIT_MS, on<&QELLoaderStarter::loadProgram>(this));
  else
    loadProgram();
}

// Also runs as the retry action of programFailed(). Whatever throws inside the try block leads
// there while the launcher's screen is still in place, because only handOver() takes it down.
void QELLoaderStarter::loadProgram() {
  Ref<Node> program;
  try {
    if (QelCenter::platform == QelCenter::PLATFORM_IOS) {
      program = QelBridge->getMain();
      if (!program) throw std::runtime_error("getMain");
    } else {
      // If read() throws, programBytes_ stays empty and the next try reads the file again. Once
      // read, the bytes are kept for later tries.
      if (!programBytes_) {
        ui_->modeWaiting("", lang("载入中.."));
        programBytes_ = QelUpdateCenter::getStorageFileIfExist(MainProgram::fileName()).read();
      }
      ui_->modeWaiting("", lang("载入中..."));
      program = MainProgram::fromBytes(*programBytes_);
    }
    // Must come before checkSrc() below: redirectLoaders() may fall back to the installed files
    // and read the records anew, which changes what checkSrc() finds.
    QelUpdateCenter::getIns()->redirectLoaders();
  } catch (const std::exception& failure) {
    return programFailed(failure.what());
  }
  // Loads the language again if the update or the expansion file may contain new translations.
  if (QelCenter::smallPackage || QelUpdateCenter::checkSrc(SysSetting::langFileSrc))
    loadLanguage(on<&QELLoaderStarter::handOver>(this, program));
  else
    handOver(program);
}

void QELLoaderStarter::programFailed(const std::string& reason) {
  auto no = on<&QELLoaderStarter::quit>(this);
  // The first four failures offer another try, the fifth and later ones a reset.
  if (++mainErrorCount_ >= MOST_FAILURES)
    return ui_->modeYesNo(lang("提示"), lang("更新数据异常，点击[确定]重置更新。"),
                          on<&QELLoaderStarter::resetUpdate>(this), no);
  // Closes the bracket that the message opens: if getMain() returns null at the second failure,
  // the message ends with "(2)[getMain]".
  auto detail = std::to_string(mainErrorCount_) + ")[" + Paster::escape(reason) + "]";
  ui_->modeYesNo(lang("提示"), lang("载入异常，请检查网络并重试。(") + detail, on<&QELLoaderStarter::loadProgram>(this),
                 no);
}

void QELLoaderStarter::handOver(Ref<Node> program) {
  // Clearing loaderMain_ makes running() return false, so the local reference is needed to reach
  // the container below.
  auto host = std::exchange(loaderMain_, nullptr);
  scope_->end();
  if (auto backdrop = std::exchange(backdrop_, nullptr)) backdrop->dispose();
  host->removeChild(ui_);
  std::exchange(ui_, nullptr)->dispose();
  host->addChild(program);
}

void QELLoaderStarter::resetUpdate() {
  try {
    QelUpdateCenter::getIns()->reset();
  } catch (const FileError& error) {
    // reset() deletes the stored records but leaves the center's fields in memory unchanged, so
    // success and failure both end in tellAndQuit() instead of continuing.
    return tellAndQuit(error.kind == FileError::REFUSED ? lang("安全错误") : lang("删除错误"), lang("无法删除文件。"));
  }
  tellAndQuit(lang("提示"), lang("已重置版本，请重新运行游戏。"));
}
