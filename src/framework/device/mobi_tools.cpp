/*
 * Sorts the device into phone or desktop by its system description, and turns application events
 * into callbacks. startup() attaches the listeners. Activation and deactivation set `activity`,
 * which decides whether onKey() handles a key at all, and onKey() then passes Home, Back and Menu
 * to their handlers.
 */
#include "framework/device/mobi_tools.h"

#include "framework/device/platform.h"
#include "framework/vu_event.h"
#include "runtime/display/input.h"
#include "runtime/system/application.h"

std::string MobiTools::platformOf(const std::string& os) {
  // Only the start of the text counts, so a system that matches none of these prefixes is treated
  // as a desktop.
  if (os.starts_with("Linux")) return Platform::ANDORID;
  if (os.starts_with("iPhone") || os.starts_with("iOS")) return Platform::IOS;
  return Platform::PC;
}

std::string MobiTools::getProtable() {
  // A value that is already set wins, and the system isn't asked again.
  if (platformsString.empty()) platformsString = platformOf(Application::getIns()->osDescription());
  return platformsString;
}

bool MobiTools::isMobi() {
  bool mobi = getProtable() != Platform::PC;
  // On phones the question has a side effect: it also turns on multi-touch.
  if (mobi) Application::getIns()->multiTouch = true;
  return mobi;
}

Ref<MobiTools> MobiTools::getIns() { return Singleton::getInstanceOrCreate<MobiTools>(); }

void MobiTools::startup() {
  auto application = Application::getIns();
  application->addEventListener(Event::ACTIVATE, on<&MobiTools::onActivate>(this));
  application->addEventListener(Event::DEACTIVATE, on<&MobiTools::onDeActivate>(this));
  application->addEventListener(KeyEvent::KEY_DOWN, on<&MobiTools::onKey>(this));
}

void MobiTools::onActivate() {
  activity = true;
  onActioveteFun();
}

void MobiTools::onDeActivate() {
  activity = false;
  onDeactivateFun();
}

void MobiTools::onKey(KeyEvent& event) {
  if (!activity) return;
  // Applies to every key that arrives in the foreground; cancelDefault() below is reached only for
  // Home, Back and Menu.
  event.stopAll();
  switch (event.keyCode) {
    case Keys::HOME_KEY:
      onHome();
      break;
    case Keys::BACK:
      onBack();
      break;
    case Keys::MENU:
      onMenu();
      break;
    default:
      return;
  }
  event.cancelDefault();
}

void MobiTools::onBack() {
  // onBackFun is the fallback: it runs if the event is turned off or notify() returns false.
  if (!onBackTempEnable || !notify(VuEvent::ANDROID_BACK)) onBackFun();
}

void MobiTools::onMenu() { onMenuFun(); }
void MobiTools::exit() { Application::getIns()->exit(); }
