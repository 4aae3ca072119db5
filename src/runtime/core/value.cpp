#include "runtime/core/value.h"

#include <algorithm>
#include <charconv>
#include <climits>
#include <cmath>
#include <nlohmann/json.hpp>

#include "runtime/core/log.h"
#include "runtime/core/plain_step.h"

using Json = nlohmann::json;

namespace {
constexpr size_t FEW = 32;  // maps with up to this number of keys have no index and are searched key by key
constexpr double TWO_TO_63 = 0x1p63;

// Reads a number from the whole text, without the blanks around it. Returns false if the text isn't a number.
template <class N>
bool readNumber(const std::string& text, N& number) {
  constexpr const char* blanks = " \t\r\n\f\v";
  auto from = text.find_first_not_of(blanks), to = text.find_last_not_of(blanks);
  if (from == std::string::npos) return false;
  const char *begin = text.data() + from, *end = text.data() + to + 1;
  if (*begin == '+' && end - begin > 1 && begin[1] != '-') ++begin;
  if (std::isalpha(static_cast<unsigned char>(*(begin + (*begin == '-'))))) return false;  // rejects "inf" and "nan"
  auto [rest, error] = std::from_chars(begin, end, number);
  if (error == std::errc::result_out_of_range && rest == end && std::floating_point<N>) {
    number = N(std::strtod(std::string(begin, end).c_str(), nullptr));  // a number out of range becomes infinite or 0
    return true;
  }
  return error == std::errc() && rest == end;
}

// Parts of the parser's error messages, and what to log instead for the author of the text. The first match is used.
constexpr std::pair<const char*, const char*> PLAINLY[] = {
    {"unexpected end of input", "it ends too early: a } or ] is missing"},
    {"; expected end of input", "it goes on after its end: is there a } or ] too many before this?"},
    {"unexpected ':'; expected ']'", "a ] is missing before this"},
    {"unexpected '}'; expected ']'", "a ] is missing before this"},
    {"unexpected ']'; expected '}'", "a } is missing before this"},
    {"; expected ']'", "a comma is missing before this"},
    {"; expected '}'", "a comma is missing before this"},
    {"; expected ':'", "a : is missing before this"},
    {"object key - unexpected '}'", "there is a comma too many before this }"},
    {"; expected string literal", "a name in \" \" should stand here"},
    {"; expected '[', '{', or a literal", "a value is missing before this, or there is a comma too many"},
    {"invalid literal", "only \" marks a text, only , and : stand between, and there are no comments"},
    {"(LF)", "a text lacks its closing \""},
    {"(HT)", "a tab inside a text is written \\t"},
    {"after backslash", "a \\ inside a text must be doubled"}};

// Builds values directly from the parser's events.
class JsonBuilder : public nlohmann::json_sax<Json> {
 public:
  Value root;
  size_t errorAt = 0;
  std::string error;

  bool null() override { return add({}); }
  bool boolean(bool flag) override { return add(flag); }
  bool number_integer(int64_t number) override { return add(number); }
  bool number_unsigned(uint64_t number) override {
    return number > uint64_t(INT64_MAX) ? add(double(number)) : add(int64_t(number));
  }
  bool number_float(double number, const std::string&) override { return add(number); }
  bool string(std::string& text) override { return add(std::move(text)); }
  bool binary(Json::binary_t&) override { return false; }
  bool key(std::string& text) override {
    open_.back().key = std::move(text);
    return true;
  }
  bool start_object(size_t) override { return begin({std::make_shared<Value::Map>(), {}, {}}); }
  bool start_array(size_t) override { return begin({}); }
  bool end_object() override { return end(); }
  bool end_array() override { return end(); }
  bool parse_error(size_t position, const std::string&, const nlohmann::detail::exception& failure) override {
    errorAt = position;
    error = failure.what();
    // Keeps only the reason, because the text after it may contain a secret.
    error.resize(std::min(error.size(), error.find("; last read")));
    if (auto reason = error.find(": "); reason != std::string::npos) error.erase(0, reason + 2);
    auto fits = [&](auto& words) { return error.find(words.first) != error.npos; };
    if (auto plain = std::ranges::find_if(PLAINLY, fits); plain != std::end(PLAINLY)) error = plain->second;
    return false;
  }

 private:
  struct Open {
    Ref<Value::Map> map;
    Value::List list;
    std::string key;
  };
  bool add(Value value) {
    if (open_.empty())
      root = std::move(value);
    else if (auto& in = open_.back(); in.map)
      (*in.map)[in.key] = std::move(value);
    else
      in.list.push_back(std::move(value));
    return true;
  }
  bool begin(Open one) {
    open_.push_back(std::move(one));
    if (open_.size() <= PlainStep::DEEPEST) return true;
    error = "nested too deeply";
    return false;
  }
  bool end() {
    auto done = std::move(open_.back());
    open_.pop_back();
    return add(done.map ? Value(std::move(done.map)) : Value(std::move(done.list)));
  }
  std::vector<Open> open_;
};

void writeText(const std::string& text, std::string& out) {
  bool plain =
      std::all_of(text.begin(), text.end(), [](char c) { return c >= ' ' && c < 127 && c != '"' && c != '\\'; });
  out += plain ? '"' + text + '"' : Json(text).dump(-1, ' ', false, Json::error_handler_t::replace);
}

struct JsonWriter {
  int indent;
  std::string out;
  std::vector<const void*> above;

  void newLine(size_t levels) {
    if (indent >= 0) out.append("\n").append(size_t(indent) * levels, ' ');
  }
  void write(const Value& given) {
    PlainStep step(above, given);
    const Value& value = *step;
    switch (value.kind()) {
      case Value::FLAG:
        out += value.flag() ? "true" : "false";
        break;
      case Value::WHOLE:
        out += std::to_string(value.big());
        break;
      case Value::REAL:
        out += std::isfinite(value.num()) ? numberText(value.num()) : "null";
        break;
      case Value::TEXT:
        writeText(value.text(), out);
        break;
      case Value::LIST:
        out += '[';
        writeAll(value.list(), ']', [&](const Value& element) { write(element); });
        break;
      case Value::MAP:
        out += '{';
        writeAll(value.map()->rows(), '}', [&](const auto& row) {
          writeText(row.first, out);
          out += indent < 0 ? ":" : ": ";
          write(row.second);
        });
        break;
      default:
        out += "null";
    }
  }
  void writeAll(const auto& all, char end, const auto& writeOne) {
    for (auto& one : all) {
      if (&one != &all.front()) out += ',';
      newLine(above.size());
      writeOne(one);
    }
    if (!all.empty()) newLine(above.size() - 1);
    out += end;
  }
};
}  // namespace

size_t Value::Map::at(const std::string& key) const {
  if (rows_.size() > FEW) {
    auto known = index_.find(key);
    return known == index_.end() ? rows_.size() : known->second;
  }
  size_t i = 0;
  while (i < rows_.size() && rows_[i].first != key) ++i;
  return i;
}
Value::Value(const Value&) = default;
Value::Value(Value&&) noexcept = default;
Value& Value::operator=(const Value&) = default;
Value& Value::operator=(Value&&) noexcept = default;
Value::~Value() = default;
Value::Value(const char* text) : v_(std::string(text)) {}
Value::Value(std::string text) : v_(std::move(text)) {}
Value::Value(List list) : v_(std::make_shared<List>(std::move(list))) {}
Value::Value(Ref<Map> map) {
  if (map) v_ = std::move(map);
}
Value::Value(Ref<Object> object) {
  if (object) v_ = std::move(object);
}

const Value* Value::Map::find(const std::string& key) const {
  size_t i = at(key);
  return i < rows_.size() ? &rows_[i].second : nullptr;
}
Value& Value::Map::operator[](const std::string& key) {
  size_t i = at(key);
  if (i < rows_.size()) return rows_[i].second;
  rows_.emplace_back(key, Value());
  if (rows_.size() == FEW + 1)
    for (size_t row = 0; row < i; ++row) index_[rows_[row].first] = row;
  if (rows_.size() > FEW) index_[key] = i;
  return rows_.back().second;
}
bool Value::Map::erase(const std::string& key) {
  size_t i = at(key);
  if (i == rows_.size()) return false;
  // The value is destroyed at the end of this function, because this may destroy an object that uses this map.
  auto ending = std::move(rows_[i]);
  rows_.erase(rows_.begin() + std::ptrdiff_t(i));
  index_.clear();
  if (rows_.size() > FEW)
    for (size_t row = 0; row < rows_.size(); ++row) index_[rows_[row].first] = row;
  return true;
}

Value Value::object(std::initializer_list<std::pair<std::string, Value>> rows) {
  auto map = std::make_shared<Map>();
  for (auto& [key, value] : rows) (*map)[key] = value;
  return map;
}

Value Value::parse(const std::string& json, const std::string& name) {
  JsonBuilder builder;
  if (Json::sax_parse(json, &builder)) return std::move(builder.root);
  auto line = std::count(json.begin(), json.begin() + std::ptrdiff_t(std::min(builder.errorAt, json.size())), '\n') + 1;
  logLine(name + ":" + std::to_string(line) + ":", builder.error);
  return {};
}
std::string Value::json(int indent) const {
  JsonWriter writer{indent, {}, {}};
  writer.write(*this);
  return std::move(writer.out);
}

double Value::num(double otherwise) const {
  if (auto b = std::get_if<bool>(&v_)) return *b;
  if (auto i = std::get_if<int64_t>(&v_)) return double(*i);
  if (auto d = std::get_if<double>(&v_)) return *d;
  double number;
  auto s = std::get_if<std::string>(&v_);
  return s && readNumber(*s, number) ? number : otherwise;
}
double Value::number() const {
  bool blank = none() || (kind() == TEXT && text().find_first_not_of(" \t\r\n") == std::string::npos);
  return num(blank ? 0 : NAN);
}
int64_t Value::big(int64_t otherwise) const {
  if (auto i = std::get_if<int64_t>(&v_)) return *i;
  int64_t number;
  if (auto s = std::get_if<std::string>(&v_); s && readNumber(*s, number)) return number;
  double d = num(NAN);
  if (std::isnan(d)) return kind() == REAL ? 0 : otherwise;
  return std::abs(d) < TWO_TO_63 ? int64_t(d) : 0;
}
int Value::whole(int otherwise) const {
  if (auto i = std::get_if<int64_t>(&v_)) return int(std::clamp<int64_t>(*i, INT_MIN, INT_MAX));
  double d = num(otherwise);
  return std::isnan(d) ? 0 : int(std::clamp<double>(d, INT_MIN, INT_MAX));
}
std::string Value::text(std::string otherwise) const {
  if (auto s = std::get_if<std::string>(&v_)) return *s;
  if (auto i = std::get_if<int64_t>(&v_)) return std::to_string(*i);
  if (auto d = std::get_if<double>(&v_)) return numberText(*d);
  if (auto b = std::get_if<bool>(&v_)) return *b ? "true" : "false";
  return otherwise;
}
const Value::List& Value::list() const& {
  static const List empty;
  auto l = std::get_if<Ref<List>>(&v_);
  return l ? **l : empty;
}
const Value::Map* Value::map() const {
  auto m = std::get_if<Ref<Map>>(&v_);
  return m ? m->get() : nullptr;
}
const Value& Value::operator[](const std::string& key) const& {
  static const Value nothing;
  auto found = map() ? map()->find(key) : nullptr;
  return found ? *found : nothing;
}
const Value& Value::element(size_t at) const {
  static const Value nothing;
  return at < list().size() ? list()[at] : nothing;
}
void Value::set(const std::string& key, Value value) const {
  if (auto map = sharedMap()) (*map)[key] = std::move(value);
}
Ref<Value::List> Value::sharedList() const {
  auto l = std::get_if<Ref<List>>(&v_);
  return l ? *l : nullptr;
}
Ref<Value::Map> Value::sharedMap() const {
  auto m = std::get_if<Ref<Map>>(&v_);
  return m ? *m : nullptr;
}

bool operator==(const Value& a, const Value& b) {
  if (a.v_.index() == b.v_.index()) return a.v_ == b.v_;
  if (a.none() || b.none() || a.kind() > Value::TEXT || b.kind() > Value::TEXT) return false;
  return a.number() == b.number();
}

std::string numberText(double number) {
  if (std::isnan(number)) return "NaN";
  if (std::isinf(number)) return number > 0 ? "Infinity" : "-Infinity";
  if (number == 0) return "0";
  char text[32];
  double size = std::abs(number);
  bool decimal = size >= 1e-6 && size < 1e21;
  auto end = std::to_chars(text, text + sizeof text, number,
                           decimal ? std::chars_format::fixed : std::chars_format::scientific)
                 .ptr;
  std::string out(text, end);
  if (auto e = out.find('e'); e != std::string::npos && out[e + 2] == '0') out.erase(e + 2, 1);
  return out;
}
