/*
 * Reads and writes named values in one of two places: a local store, opened by site and path, or
 * one file per name. The Auto functions choose the place by autoMode_ and add the shared
 * GLOBAL_SITE and GLOBAL_PATH. A value that can't be found or read comes back as null, and the
 * functions that save report success as a bool.
 */
#include "ui/io/saver.h"

#include "framework/data/object_util.h"
#include "runtime/core/codec.h"
#include "runtime/core/log.h"
#include "runtime/system/file.h"
#include "runtime/system/local_store.h"
#include "ui/io/file_tools.h"
#include "ui/texts/para_center.h"

void Saver::setGlobalSite(const Value& value) {
  GLOBAL_SITE = (value.none() ? ParaCenter::getValue("setting.autoSaveName", true) : value).text();
}
void Saver::autoMode(int mode) {
  autoMode_ = mode;
  // Only the default "/" is replaced; another path stays.
  if (GLOBAL_PATH == "/") GLOBAL_PATH = "";
}

bool Saver::saveAuto(const std::string& name, const Value& data) {
  return autoMode_ == 1 ? save(GLOBAL_SITE, name, data, GLOBAL_PATH) : fileSave(name, data, GLOBAL_PATH);
}
Value Saver::getAuto(const std::string& name) {
  return autoMode_ == 1 ? get(GLOBAL_SITE, name, GLOBAL_PATH) : fileGet(name, GLOBAL_PATH);
}
void Saver::removeAuto(const std::string& name) {
  if (autoMode_ != 1) return fileRemove(GLOBAL_PATH, name);
  // With an empty name, remove() would clear the whole site.
  if (!name.empty()) remove(GLOBAL_SITE, GLOBAL_PATH, name);
}

Value Saver::exportDataAuto() {
  auto all = Value::object({});
  if (auto store = LocalStore::open(GLOBAL_SITE, GLOBAL_PATH))
    for (auto& name : store->names()) all.set(name, store->get(name));
  return ObjectUtil::deepClone(all);
}
// Adds to what is saved: equal names are overwritten, other names stay. Data that isn't a map
// changes nothing, and a value that can't be saved doesn't stop the rest.
void Saver::importDataAuto(const Value& data) {
  if (data.map())
    for (auto& [name, value] : data.map()->rows()) saveAuto(name, value);
}

bool Saver::save(const std::string& site, const std::string& name, const Value& data, const std::string& path) {
  auto store = LocalStore::open(site, path);
  if (!store) {
    logLine("【Saver】", name, "isn't saved: there is no site", "\"" + site + "\"");
    return false;
  }
  store->set(name, data);
  // set() alone isn't enough for success: the result is that of flush().
  return store->flush();
}
Value Saver::get(const std::string& site, const std::string& name, const std::string& path) {
  auto store = LocalStore::open(site, path);
  return store ? store->get(name) : Value();
}
void Saver::remove(const std::string& site, const std::string& path, const std::string& name) {
  auto store = LocalStore::open(site, path);
  if (!store) return;
  if (name.empty())
    store->clear();
  else
    store->remove(name);
  store->flush();
}

// Nothing is put between path and name, so a folder needs its own slash at the end: "save/" and
// "a" give "storage:/save/a", while "/" and "a" give "storage:/a".
static File fileOf(const std::string& path, const std::string& name) {
  return File::resolve("storage:/" + (path == "/" ? "" : path) + name);
}
bool Saver::fileSave(const std::string& name, const Value& data, const std::string& path) {
  try {
    fileOf(path, name).write(serialise(data, true));
    return true;
  } catch (const FileError& error) {
    logLine("【Saver】", name, "isn't saved:", error.what());
    return false;
  }
}
Value Saver::fileGet(const std::string& name, const std::string& path) {
  try {
    auto file = fileOf(path, name);
    // A missing file is no error, so nothing is logged.
    if (!file.exists()) return {};
    if (auto value = deserialise(file.read())) return *value;
    // Reached only if the file was read but deserialise() gave no value. The caller then gets
    // null, as for a missing file.
    file.setAside();
  } catch (const FileError& error) {
    logLine("【Saver】", name, "can't be read:", error.what());
  }
  return {};
}
void Saver::fileRemove(const std::string& path, const std::string& name) {
  auto file = fileOf(path, name);
  // An empty name would make `file` the bare path, so it removes nothing here, unlike in remove().
  if (!name.empty() && file.exists()) FileTools::removeFile(file);
}
