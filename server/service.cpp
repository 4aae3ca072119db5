/*
 * Keeps the table of operations by path and reads the members of requests. The constructor of
 * Service fills the table, and find() looks up a path such as "alchemyStackService/alchemyOpen".
 * The readers of Request refuse a bad value through require() instead of returning it.
 */
#include "server/service.h"

#include "game/model/game_tools.h"
#include "runtime/core/utf8.h"

namespace {
constexpr size_t LONGEST_NAME = 12, LONGEST_LIST = 1000;

std::map<std::string, Operation>& operationsByPath() {
  // Created on first use, because Service objects in other files register themselves during static
  // initialisation, whose order across files isn't fixed.
  static std::map<std::string, Operation> all;
  return all;
}
}  // namespace

Service::Service(const std::string& name, std::initializer_list<Operation> operations) {
  // emplace() keeps the first operation if a path occurs twice.
  for (auto& operation : operations) operationsByPath().emplace(name + "/" + operation.name, operation);
}

const Operation* Service::find(const std::string& path) {
  auto at = operationsByPath().find(path);
  return at == operationsByPath().end() ? nullptr : &at->second;
}

std::vector<std::string> Service::paths() {
  std::vector<std::string> all;
  for (auto& [path, operation] : operationsByPath()) all.push_back(path);
  return all;
}

Value partOf(const Value& row, std::initializer_list<const char*> members) {
  auto part = Value::object({});
  for (auto name : members) part.set(name, row[name]);
  return part;
}

int Request::number(const Value& value, int least, int most) {
  // NAN stands for a missing number and fails the comparisons below.
  double number = value.num(NAN);
  require(number >= least && number <= most && number == std::trunc(number), "数量异常。");
  return int(number);
}

std::vector<int64_t> Request::ids(const Value& list) {
  require(list.list().size() <= LONGEST_LIST, MALFORMED);
  std::vector<int64_t> all;
  for (auto& id : list.list()) all.push_back(id.big());
  require(std::set(all.begin(), all.end()).size() == all.size(), MALFORMED);
  return all;
}

std::string Request::text(const char* key, size_t longest) const {
  auto text = body[key].text();
  // The length is measured after decoding, so a Chinese character, which takes three bytes in
  // UTF-8, counts as one.
  require(!text.empty() && text.find('\0') == text.npos && fromUtf8(text).size() <= longest, MALFORMED);
  return text;
}

std::string Request::name(const char* key) const {
  auto name = text(key, LONGEST_NAME);
  require(!GameTools::checkChar(name) && !GameTools::checkWord(name), "这个名字不能使用。");
  return name;
}
