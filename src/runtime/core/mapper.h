#pragma once
// Copies fields by name between objects, plain data and text fields. Classes list their fields with FIELDS.
#include "runtime/core/fields.h"

class Mapper {
 public:
  // Returns a map from each field's name to the name of its type, in the order of the fields.
  static Value getVariablesMapObj(IFields& target);
  static Value mapOf(IFields& source);  // returns the values of the fields by name
  // Sets each field that has a value in `data`; nulls are skipped. If `checkProperty` is false, keys without a field
  // are logged.
  static void fillVariables(IFields& target, const Value& data, bool checkProperty = true);
  // Copies the fields that both objects have. Nulls and NaN are skipped, and so is the number 0 unless `fillNumberZero`
  // is true.
  static void fillParaments(IFields& target, IFields& source, bool fillNumberZero = false);
  // These functions copy between the fields of an object and the text fields of a skin. The field NAME belongs to the
  // text field "text_NAME".
  static void mapObjectToTextField(IFields& ui, IFields& obj, const std::vector<std::string>& names);
  enum TextType { AS_TEXT, AS_NUMBER, AS_INT };
  static void mapTextFieldToObject(IFields& obj, IFields& ui, const std::vector<std::string>& names,
                                   int type = AS_TEXT);

  // Access to one field of a value: a key of a map, or a field of an object that lists its fields.
  static Value get(const Value& owner, const std::string& name);
  static bool has(const Value& owner, const std::string& name);
  // Returns false if there is no such field.
  static bool set(const Value& owner, const std::string& name, const Value& value);
};
