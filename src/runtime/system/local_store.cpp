/*
 * Keeps the values of a site in one map, which open() reads from its file and flush() writes back
 * as a whole. set(), remove() and clear() change only the map and mark it as changed, so their
 * effect is lost unless flush() follows. OpenStores holds a strong reference to each opened store,
 * so a second open() also sees values that aren't written yet.
 */
#include "runtime/system/local_store.h"

#include "runtime/core/codec.h"
#include "runtime/core/log.h"
#include "runtime/system/file.h"

struct OpenStores : Singleton {
  std::unordered_map<std::string, Ref<LocalStore>> all;  // open stores by the path of their file
};

Ref<LocalStore> LocalStore::open(const std::string& site, const std::string& path) {
  if (site.empty()) return nullptr;
  try {
    auto file = File::resolve("storage:/store").child(path + "/" + site).systemPath() + ".store";
    // If read() throws, this entry stays null, so the next open() tries the file again.
    auto& known = Singleton::getInstanceOrCreate<OpenStores>()->all[file];
    if (known) return known;
    auto store = make<LocalStore>(file);
    store->read();
    return known = store;
  } catch (const FileError& error) {
    logLine("【store】", site, "can't be opened:", error.what());
    return nullptr;
  }
}

void LocalStore::read() {
  auto file = File::at(file_);
  if (!file.exists()) return;
  auto value = deserialise(file.read());
  if (value && value->map())
    values_ = value->sharedMap();
  else
    file.setAside();
}

// Copies a value by way of its serialised form, so that it is the same before and after a restart.
static Value copy(const Value& value) { return deserialise(serialise(value, true)).value_or(Value()); }

Value LocalStore::get(const std::string& name) const {
  auto value = values_->find(name);
  return value ? copy(*value) : Value();
}
void LocalStore::set(const std::string& name, const Value& value) {
  (*values_)[name] = copy(value);
  changed_ = true;
}
void LocalStore::remove(const std::string& name) {
  if (values_->erase(name)) changed_ = true;
}
void LocalStore::clear() {
  // Must be checked before the map is replaced. Clearing an empty store leaves nothing to write.
  if (values_->size()) changed_ = true;
  values_ = std::make_shared<Value::Map>();
}
std::vector<std::string> LocalStore::names() const {
  std::vector<std::string> all;
  for (auto& row : values_->rows()) all.push_back(row.first);
  return all;
}

bool LocalStore::flush() {
  if (!changed_) return true;
  try {
    auto file = File::at(file_);
    if (values_->size())
      file.write(serialise(values_, true));
    else if (file.exists())
      file.remove();
    // Not reached if writing throws: the mark stays, and the next flush() tries again.
    changed_ = false;
  } catch (const FileError& error) {
    logLine("【store】 can't be written:", error.what());
  }
  return !changed_;
}
