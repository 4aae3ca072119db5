#pragma once
// For developers who build stages: stage_info.json or mine_info.json, dropped on the window, replaces the table.
#include "runtime/core/object.h"

class FileDropEvent;

class TableDrop : public Singleton {
 public:
  static void listen() { getInstanceOrCreate<TableDrop>(); }  // works until the program ends

 private:
  void created() override;
  void fileDragHandler(FileDropEvent& drop);
  uint32_t readAt_ = 0;  // time of the last file, in ms
};
