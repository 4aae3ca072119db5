#pragma once
// Tracing for development builds: measures how long code takes, and writes lines that begin with the caller's name.
#include <source_location>

#include "framework/data/base_pool.h"
#include "framework/zorb_setting.h"
#include "runtime/core/log.h"
#include "runtime/core/value.h"

struct CT {
#ifdef __cpp_lib_source_location
  using Place = std::source_location;
#else  // clang before version 15, which reports the method but not its class
  struct Place {
    static Place current(const char* function = __builtin_FUNCTION()) { return {function}; }
    const char* function_name() const { return function; }
    const char* function;
  };
#endif

  // Calls come in nested pairs: scan() begins a measurement, and scan("loading tables", 20) ends it and logs it if it
  // took 20 ms or more.
  static bool scan(const std::string& label = {}, int minMS = 0);

  // CT::trace("hp", hp) writes only while ZorbSetting::traceMode is on.
  template <class... Items>
  struct trace {
    explicit trace(const Items&... items, Place from = Place::current()) {
      if (ZorbSetting::traceMode) logLine("[" + nameOf(from.function_name()) + "]", items...);
    }
  };
  template <class... Items>
  trace(const Items&...) -> trace<Items...>;
  static void traceObj(const Value& object, Place from = Place::current());

  // Writes the name of a function: CT::scanFunc<&Table::load>("tables")
  template <auto Function>
  static void scanFunc(const std::string& flag) {
    std::string name = __PRETTY_FUNCTION__;
    logLine("[" + flag + "]", nameOf(name.substr(name.find("Function = ") + 11)));
  }

  // Returns how much faster 10,000 objects come from a pool than from make(), in ms.
  template <class T>
  static int classTimeSavedByUsePool() {
    constexpr int TIMES = 10000;
    double start = now();
    for (int i = 0; i < TIMES; ++i) make<T>();
    double made = now();
    auto pool = make<BasePool<T>>();
    for (int i = 0; i < TIMES; ++i) pool->drop(pool->get());
    int saved = int(made - start - (now() - made));
    logLine("★[" + className(typeid(T)) + "]x10000 使用对象池节省时间:" + std::to_string(saved));
    return saved;
  }

  static double now();  // real time, because the game's clock doesn't advance within a frame
  static std::string nameOf(std::string function);  // "void Table::load(int)" becomes "Table/load()"
};
