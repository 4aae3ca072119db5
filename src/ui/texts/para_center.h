#pragma once
// Named values for the whole program, with dotted paths such as "setting.autoSaveName". The resource configuration sets
// them at start-up, stories and other code while the game runs.
#include "runtime/core/value.h"

struct XmlNode;

class ParaCenter {
 public:
  static Value::Map global;  // the root of every path

  // Creates the maps on the path if they are missing. Throws if the path leads through a value that isn't a map.
  static void setValue(const std::string& name, const Value& value, bool traceInfo = true);
  // If the value is missing, it is created and returned: as "", or as null with `emptyAsNull`.
  static Value getValue(const std::string& name, bool emptyAsNull = false);
  static bool hasValue(const std::string& name);  // unlike getValue(), doesn't create missing values
  // Replaces each {path} with the text of its value, which may contain placeholders itself.
  static std::string replaceVars(std::string text);
  static void loadXMLListValue(const XmlNode* list);  // stores the values of the `para` elements in `list`
};
