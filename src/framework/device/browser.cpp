/*
 * Passes both requests on to the application, which opens the address or folder.
 */
#include "framework/device/browser.h"

#include "runtime/system/application.h"

void Browser::gotoPage(const std::string& url, const std::string&) { Application::getIns()->openUrl(url); }
void Browser::gotoNativePath(const std::string& path) { Application::getIns()->openFolder(path); }
