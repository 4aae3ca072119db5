#pragma once
// Copies between objects, plain data and text fields, field by field and by name. What has fields says FIELDS.
#include "runtime/core/fields.h"

class Mapper {
 public:
  // Field name → name of its type, in the order of the fields.
  static Value getVariablesMapObj(IFields& target);
  static Value mapOf(IFields& source);  // of the fields, by name
  // Every key of the data that isn't none and names a field. Without `checkProperty` all of them should, and one that
  // doesn't is logged.
  static void fillVariables(IFields& target, const Value& data, bool checkProperty = true);
  // What both have. Numbers are left out when they are NaN, or 0 without `fillNumberZero`; so is none.
  static void fillParaments(IFields& target, IFields& source, bool fillNumberZero = false);
  // Name n goes with the text field "text_" + n of the skin.
  static void mapObjectToTextField(IFields& ui, IFields& obj, const std::vector<std::string>& names);
  enum TextType { AS_TEXT, AS_NUMBER, AS_INT };
  static void mapTextFieldToObject(IFields& obj, IFields& ui, const std::vector<std::string>& names,
                                   int type = AS_TEXT);

  // One field of whatever a value holds: the member of a map, or the field of an object that lists its own.
  static Value get(const Value& owner, const std::string& name);
  static bool has(const Value& owner, const std::string& name);
  static bool set(const Value& owner, const std::string& name, const Value& value);  // false: no such field
};
