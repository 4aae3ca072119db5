#pragma once
// What a graphics driver loses isn't ours: the leak checker, where there is one, looks away while this lives.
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
