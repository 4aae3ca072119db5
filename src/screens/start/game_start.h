#pragma once
// The start of the game, which the program, tours and tests share. It starts the user interface, resources, tables,
// services and hooks. Before that, the application and its resources must have been started (startResources), and the
// edition must have set its switches, bridge and addresses.
#include "runtime/core/event.h"

class GameStart : public Singleton {
 public:
  static void openTitle();                       // shows the title's picture while the tables load
  static void prepare(const Callback<>& ready);  // starts the game without opening a screen, and then calls `ready`

 private:
  void begin(bool title, const Callback<>& ready);
  void loadTables();
  void finish();
  void failed();
  bool title_ = false;
  Callback<> ready_;
};
