/*
 * Prepares the loading of resources at start-up. It reads the settings, installs the path lookup,
 * reads the resource configuration through that lookup, switches on decryption and then hands the
 * configuration to ConfigManager. The order matters, because each step uses what the earlier ones
 * have set.
 */
#include "ui/resources/start_resources.h"

#include "framework/data/json.h"
#include "framework/sys_setting.h"
#include "runtime/core/log.h"
#include "runtime/core/xml.h"
#include "runtime/display/art.h"
#include "runtime/system/file.h"
#include "runtime/text/text_field.h"
#include "ui/io/saver.h"
#include "ui/resources/config_manager.h"
#include "ui/resources/qel_cryptor.h"
#include "ui/resources/rm.h"
#include "ui/resources/vu_string_loader.h"

Value installedSettings() { return Value::parse(File::resolve("app:/settings.json").read(), "settings.json"); }

bool startResources(const Value& srcHack) {
  try {
    auto settings = installedSettings();
    auto font = settings["fontFile"].text();
    // An empty or absolute font path is kept as it is; a relative one is resolved to a system
    // path.
    TextField::fontFile = font.empty() || font.starts_with('/') ? font : File::resolve(font).systemPath();
    // The hook sees the path that ConfigManager has already located. It is looked up at each call,
    // so a globalSrcHack that is set later still takes effect.
    Art::locate = [](const std::string& path) {
      auto file = ConfigManager::getInstance()->located(path);
      return RM::globalSrcHack ? RM::globalSrcHack(file) : file;
    };
    auto config = readXml(File::resolve(Art::locate(SysSetting::configFileSrc)).read(), SysSetting::configFileSrc);
    if (settings.none() || !config) return false;
    VuStringLoader::textKey = settings["textKey"].text();
    // Decryption must be set up before setup() below passes on the lists of files to load.
    VuStringLoader::globalCryptoMode = true;
    VuStringLoader::globalCryptoModeSrcHash = QELCryptor::getHashSrc;
    VuStringLoader::globalJsonCryptoModeFunction = QELCryptor::jsonDecodeHandler;
    ConfigManager::getInstance()->setup(*config, srcHack);
    Saver::setGlobalSite();
    return true;
  } catch (const FileError& error) {
    logLine("【start】", error.what());
    return false;
  }
}
