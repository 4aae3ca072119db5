#pragma once
// For those who build stages: stage_info.json or mine_info.json, dropped on the window, takes the place of its table.
#include "runtime/core/object.h"

class FileDropEvent;

class TableDrop : public Singleton {
 public:
  static void listen() { getInstanceOrCreate<TableDrop>(); }  // from now on

 private:
  void created() override;
  void fileDragHandler(FileDropEvent& drop);
  uint32_t readAt_ = 0;  // ms
};
