#pragma once
// Turns the leak checker off while a DriverLeaks object exists, because graphics drivers leak memory of their own. Does
// nothing in builds without a leak checker.
extern "C" {
[[gnu::weak]] void __lsan_disable();
[[gnu::weak]] void __lsan_enable();
}

struct DriverLeaks {
  DriverLeaks() {
    if (__lsan_disable) __lsan_disable();
  }
  ~DriverLeaks() {
    if (__lsan_enable) __lsan_enable();
  }
};
