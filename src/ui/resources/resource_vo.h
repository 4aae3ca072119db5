#pragma once
// One file of the game: an entry of the resource configuration, or a file loaded by path. The queue fills it, the
// managers of RM hold it and hand out its data by id.
#include "runtime/core/value.h"

class ResourceVo : public Object, public IDispose {
 public:
  explicit ResourceVo(const std::string& src = "") {
    if (!src.empty()) setBySrc(src);
  }
  // "ui/a.b.c": the id is a, the type b.
  void setBySrc(const std::string& path);

  std::string id, src, type;
  int size = 0;  // bytes; −1: unknown. The real one once it loads
  int loadwhenstart = 0;
  std::string team, param;
  bool crypto = false;      // stored enciphered
  bool binaryMode = false;  // an art package that is read as bytes
  bool loaded = false, failed = false;
  int retryCount = 0;  // failed attempts, in all lists

  const Value& data() const { return data_; }
  void data(const Value& value);  // marks it loaded
  void removeData();
  void dispose() override;

 private:
  Value data_;
};
