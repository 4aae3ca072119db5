#include "runtime/value.h"

#include <cmath>
#include <nlohmann/json.hpp>
using Json = nlohmann::ordered_json;
static Value from(const Json& j) {
  if (j.is_boolean()) return j.get<bool>();
  if (j.is_number_integer()) return j.get<int64_t>();
  if (j.is_number()) return j.get<double>();
  if (j.is_string()) return j.get<std::string>();
  if (j.is_array()) {
    Value::List l;
    for (auto& e : j) l.push_back(from(e));
    return l;
  }
  if (j.is_object()) {
    auto m = std::make_shared<Value::Map>();
    for (auto& [k, e] : j.items()) (*m)[k] = from(e);
    return m;
  }
  return {};
}
struct Value::Writer {
  static Json write(const Value& value) {
    return std::visit(
        [](const auto& v) -> Json {
          using T = std::decay_t<decltype(v)>;
          if constexpr (std::same_as<T, std::monostate> || std::same_as<T, Ref<Object>>)
            return nullptr;
          else if constexpr (std::same_as<T, Ref<List>>) {
            auto j = Json::array();
            for (auto& e : *v) j.push_back(write(e));
            return j;
          } else if constexpr (std::same_as<T, Ref<Map>>) {
            auto j = Json::object();
            for (auto& [k, e] : v->rows()) j.push_back({k, write(e)});
            return j;
          } else
            return v;
        },
        value.v_);
  }
};
Value Value::parse(const std::string& s) { return from(Json::parse(s)); }
std::string Value::json() const { return Writer::write(*this).dump(); }
double Value::num(double otherwise) const {
  if (auto b = std::get_if<bool>(&v_)) return *b;
  if (auto i = std::get_if<int64_t>(&v_)) return double(*i);
  if (auto d = std::get_if<double>(&v_)) return *d;
  if (auto s = std::get_if<std::string>(&v_)) {
    char* end;
    double d = strtod(s->c_str(), &end);
    return end == s->c_str() || *end ? otherwise : d;
  }
  return otherwise;
}
int64_t Value::big(int64_t otherwise) const {
  if (auto i = std::get_if<int64_t>(&v_)) return *i;
  if (auto s = std::get_if<std::string>(&v_)) {
    char* end;
    auto i = strtoll(s->c_str(), &end, 10);
    if (end != s->c_str() && !*end) return i;
  }
  double d = num(double(otherwise));
  return std::isfinite(d) && std::abs(d) < 9e18 ? int64_t(d) : 0;
}
int Value::whole(int otherwise) const {
  double d = num(otherwise);
  return std::isfinite(d) ? int(uint32_t(int64_t(std::fmod(std::trunc(d), 4294967296.0)))) : 0;
}
std::string Value::text(std::string otherwise) const {
  if (auto s = std::get_if<std::string>(&v_)) return *s;
  if (auto i = std::get_if<int64_t>(&v_)) return std::to_string(*i);
  if (auto d = std::get_if<double>(&v_)) return Json(*d).dump();
  if (auto b = std::get_if<bool>(&v_)) return *b ? "true" : "false";
  return otherwise;
}
bool operator==(const Value& a, const Value& b) {
  if (a.v_.index() == b.v_.index()) return a.v_ == b.v_;
  return !a.none() && !b.none() && a.v_.index() < 5 && b.v_.index() < 5 && a.num(NAN) == b.num(NAN);
}
