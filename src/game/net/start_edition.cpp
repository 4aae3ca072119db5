/*
 * Loads the settings file at start and spreads its values over the static fields that the rest of
 * the game reads. The edition's block goes through useEdition(), while the server key and address
 * are set directly.
 */
#include "game/net/start_edition.h"

#include "framework/json.h"
#include "game/model/game_math.h"
#include "game/model/qel_center.h"
#include "game/net/net_center.h"
#include "runtime/file.h"
#include "runtime/log.h"
#include "ui/http_remote.h"

static void useEdition(const Value& edition) {
  // Each field's present value is passed as the fallback, so a key that the file omits keeps its
  // built-in default.
  for (auto& [name, text] : std::initializer_list<std::pair<const char*, std::string&>>{
           {"platform", QelCenter::platform},
           {"channel", QelCenter::channel},
           {"lang", QelCenter::lang},
           {"serverChannel", QelCenter::serverChannel},
           {"payMode", QelCenter::payMode},
           {"env", QelCenter::env},
           {"installSource", QelCenter::installSource},
           {"TelmarkAdjustToken", QelCenter::TelmarkAdjustToken},
           {"title", QelCenter::title}})
    text = edition[name].text(text);
  QelCenter::payOpen = edition["payOpen"].num(QelCenter::payOpen) != 0;
  QelCenter::smallPackage = edition["smallPackage"].flag();
  GameMath::ModeTrace = HttpRemote::traceMode = edition["trace"].flag();
}

bool startEdition() {
  try {
    auto settings = Json::decode(File::resolve("app:/settings.json").read(), "settings.json");
    // Nothing has been assigned yet, so a failed read leaves all defaults as they were.
    if (settings.none()) return false;
    useEdition(settings["edition"]);
    NetCenter::netkey = settings["netkey"].text();
    NetCenter::CENTER_SERVER = settings["centerServer"].text();
    return true;
  } catch (const FileError& error) {
    logLine("【start】", error.what());
    return false;
  }
}
