#pragma once
// One file of the game: an entry of the resource configuration, or a file that is loaded by path. ResourceLoader fills
// it, and the managers of RM keep it and return its data by id.
#include "runtime/core/value.h"

class ResourceVo : public Object, public IDispose {
 public:
  explicit ResourceVo(const std::string& src = "") {
    if (!src.empty()) setBySrc(src);
  }
  // For "ui/a.b.c", the id is "a" and the type "b".
  void setBySrc(const std::string& path);

  std::string id, src, type;
  int size = 0;  // bytes; −1: unknown; replaced by the actual size while loading
  int loadwhenstart = 0;
  std::string team, param;
  bool crypto = false;      // true if the file is stored encrypted
  bool binaryMode = false;  // an art package that is read as bytes
  bool loaded = false, failed = false;
  int retryCount = 0;  // how often loading this file has failed, in all lists together

  const Value& data() const { return data_; }
  void data(const Value& value);  // also sets `loaded`
  void removeData();
  void dispose() override;

 private:
  Value data_;
};
