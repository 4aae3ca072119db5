#pragma once
// The base of records that are saved. Their save form is a plain map of their fields and their class name, which the
// local store keeps and JSON can carry. Register the class with Serializer, or it can't be read back.
#include "runtime/core/fields.h"

struct ISerial {
  virtual Value toObject() = 0;                    // the save form
  virtual void readObject(const Value& data) = 0;  // from a save form

 protected:
  ~ISerial() = default;
};

class VuObject : public Object, public IFields, public ISerial {
 public:
  static constexpr const char* CLASS_NAME = "___classTypeName";  // of the member that holds it

  Value toObject() override;
  void readObject(const Value& data) override;  // unknown keys are ignored, missing ones leave the field as it is
  std::string toJson();
  void readJson(const std::string& text);

  // Any value in its save form: records inside lists and maps too. Other objects become none.
  static Value toVuObj(const Value& value);
  // The way back. A class that isn't registered gives none, and a log line.
  static Value readVuObj(const Value& data);
};
