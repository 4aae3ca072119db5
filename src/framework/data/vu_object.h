#pragma once
// The base of records that are saved. A record is saved as a plain map of its fields and its class name, which the
// local store and JSON can contain. Its class must be registered with Serializer; otherwise it can't be read back.
#include "runtime/core/fields.h"

struct ISerial {
  virtual Value toObject() = 0;                    // returns the form in which the object is saved
  virtual void readObject(const Value& data) = 0;  // sets the fields from the saved form

 protected:
  ~ISerial() = default;
};

class VuObject : public Object, public IFields, public ISerial {
 public:
  static constexpr const char* CLASS_NAME = "___classTypeName";  // key of the class name in the saved form

  Value toObject() override;
  void readObject(const Value& data) override;  // ignores unknown keys; fields without a key keep their value
  std::string toJson();
  void readJson(const std::string& text);

  // Converts any value to its saved form, including records inside lists and maps. Other objects become null.
  static Value toVuObj(const Value& value);
  // The reverse of toVuObj(). If a class isn't registered, returns null and logs its name.
  static Value readVuObj(const Value& data);
};
