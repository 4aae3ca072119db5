#pragma once
// The game's start, which program, tours and tests share: user interface, resources, tables, services, hooks. Before
// it the application and its resources have been started (startResources), and an edition has set switches, bridge and
// addresses.
#include "runtime/core/event.h"

class GameStart : public Singleton {
 public:
  static void openTitle();                       // the backdrop shows while the tables load
  static void prepare(const Callback<>& ready);  // all the same, but no screen opens

 private:
  void begin(bool title, const Callback<>& ready);
  void loadTables();
  void finish();
  void failed();
  bool title_ = false;
  Callback<> ready_;
};
