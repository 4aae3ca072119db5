#pragma once
// Named values of the whole program, addressed by dotted paths such as "setting.autoSaveName". The resource
// configuration fills them at start-up, stories and others while the game runs.
#include "runtime/core/value.h"

struct XmlNode;

class ParaCenter {
 public:
  static Value::Map global;  // the root of every path

  // Makes the maps on the way. A path through a value that is no map throws.
  static void setValue(const std::string& name, const Value& value, bool traceInfo = true);
  // A missing value is put there and returned: as "", or as none with `emptyAsNull`.
  static Value getValue(const std::string& name, bool emptyAsNull = false);
  static bool hasValue(const std::string& name);  // changes nothing
  // Fills {path} with the values' texts; a value may hold placeholders itself.
  static std::string replaceVars(std::string text);
  static void loadXMLListValue(const XmlNode* list);  // its `para` rows
};
