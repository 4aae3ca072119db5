/*
 * Tests how objects are saved as JSON and restored. VuObject writes its fields with a class name,
 * and readVuObj() builds the object again from that name, which must have been registered.
 * Serializer does the same for whole graphs: it numbers the objects, so that shared and circular
 * references survive. The last tests cover class names, compression and two Base64 decoders that
 * differ in how they treat padding.
 */
#include "framework/data/vu_object.h"

#include <gtest/gtest.h>

#include "framework/data/base64.h"
#include "framework/data/json.h"
#include "framework/data/serializer.h"
#include "runtime/core/mapper.h"

// Outside the namespace, because its name would otherwise be part of the class names that are saved.
struct SavedPet : VuObject {
  int level = 1;
  std::vector<std::string> tags;
  // The default isn't null, so a null that gets lost in saving would show up as "new" after
  // restoring.
  Value title = "new";
  Ref<SavedPet> partner;
  std::vector<Ref<SavedPet>> young;
  Ref<Object> view;
  // Names the base class and the fields that take part in saving and reading.
  FIELDS(VuObject, level, tags, title, partner, young, view)
};

struct SavedLists : VuObject {
  std::vector<int> a, b, c, d;
  FIELDS(VuObject, a, b, c, d)
};

TEST(VuObject, IsRestoredFromItsSavedForm) {
  Serializer::regist<SavedPet>();
  auto pet = make<SavedPet>();
  pet->level = 3;
  pet->tags = {"a", "b"};
  pet->title = {};
  pet->partner = make<SavedPet>();
  pet->young = {make<SavedPet>(), make<SavedPet>()};
  pet->young[1]->level = 9;
  struct View : Object {};
  // A plain Object has no saved form, so this field is written as null.
  pet->view = make<View>();

  auto form = Value::parse(pet->toJson());
  EXPECT_EQ(form["___classTypeName"], "SavedPet");
  EXPECT_EQ(form["level"], 3);
  EXPECT_TRUE(form["view"].none());
  auto back = VuObject::readVuObj(form).as<SavedPet>();
  ASSERT_TRUE(back);
  EXPECT_EQ(back->toJson(), form.json());
  EXPECT_EQ(back->young[1]->level, 9);
  EXPECT_TRUE(back->title.none()) << "null is restored as null";

  // Reading into an existing object changes just the fields that are given: level stays 3, and the
  // unknown name is ignored.
  back->readObject(Value::parse(R"({"unknown":1,"tags":["c"]})"));
  EXPECT_EQ(back->tags, std::vector<std::string>{"c"});
  EXPECT_EQ(back->level, 3);
  EXPECT_TRUE(VuObject::readVuObj(Value::object({{"___classTypeName", "Unknown"}})).none());
  // With null as its class name, the value is handed back as a plain object with its other fields.
  EXPECT_EQ(VuObject::readVuObj(Value::object({{"___classTypeName", {}}, {"a", 1}}))["a"], 1);

  auto map = make<ObjectMap>();
  // The key is a number here, but the restored object is read with the text "7". The saved pet
  // inside is restored as well.
  map->rows = {{7, form}};
  EXPECT_EQ(VuObject::readVuObj(map)["7"].as<SavedPet>()->toJson(), form.json());
}

TEST(Serializer, KeepsSharedAndCircularReferences) {
  Serializer::regist<SavedPet>();
  auto pet = make<SavedPet>();
  pet->partner = pet;
  auto shared = Value::object({{"b", 2.5}, {"a", true}});
  Value list = Value::List{shared, shared, pet};
  auto form = Serializer::toSerializableObject(list);
  // The list itself has the number 1, so the first object in it gets 2. The order of its
  // properties is saved separately, here b before a.
  EXPECT_EQ(form["___value"][0].json(),
            R"({"___className":"Object","___id":"2","b":2.5,"a":true,"___propertiesOrder":["b","a"]})");
  EXPECT_EQ(form["___value"][1].json(), R"({"___className":"Object","___idRef":"2","___propertiesOrder":[]})");
  EXPECT_EQ(Serializer::toSerializableObject(list)["___id"], "1");  // each call starts counting at 1

  auto copy = Serializer::clone(list);
  EXPECT_EQ(copy[0], copy[1]);
  // Objects are equal only if they are the same object, so the copy differs from the original
  // despite equal contents.
  EXPECT_FALSE(copy[0] == shared);
  auto twin = copy[2].as<SavedPet>();
  EXPECT_EQ(twin->partner, twin);
  // Each pet holds a counted reference to itself and would not be freed without this.
  twin->partner = pet->partner = nullptr;
  // An object without a class name of the serializer's own isn't a saved form.
  EXPECT_TRUE(Serializer::toOriginalObject(Value::object({{"x", 1}})).none());
}

TEST(Serializer, KeepsDatesXmlTypedListsAndObjectKeys) {
  auto key = Value::object({{"id", 1}});
  auto map = make<ObjectMap>();
  auto typed = make<TypedList>("int");
  typed->elements = {3, 4};
  // The rows cover an object as key, a map that contains itself, and a typed list as key. The same
  // key object is also put in the outer list below, to test a reference from outside the map.
  map->rows = {{key, make<DateValue>(1.8e12)}, {"itself", map}, {typed, make<XmlValue>("XMLList", "<a/><b c='1'/>")}};
  auto form = Serializer::toSerializableObject(Value::List{map, key});
  EXPECT_EQ(form["___value"][0]["___value"][0][1].json(), R"({"___className":"Date","___value":1800000000000})");
  // Numbers are given in the order of first appearance: the list is 1, the map 2 and the key 3.
  EXPECT_EQ(form["___value"][1]["___idRef"], "3");
  map->rows.clear();  // breaks the circular reference, so that the map is freed

  // The form is turned into text and parsed again, so the copy can't depend on objects of the
  // original.
  auto copy = Serializer::toOriginalObject(Value::parse(form.json()));
  auto read = copy[0].as<ObjectMap>();
  ASSERT_TRUE(read);
  ASSERT_EQ(read->rows.size(), 3u);
  EXPECT_EQ(read->rows[0].first, copy[1]) << "still one object";
  EXPECT_EQ(read->rows[0].second.as<DateValue>()->ms, 1.8e12);
  EXPECT_EQ(read->rows[1].second, copy[0]);
  EXPECT_EQ(read->rows[2].first.as<TypedList>()->type, "int");
  EXPECT_EQ(Value(read->rows[2].first.as<TypedList>()->elements).json(), "[3,4]");
  EXPECT_EQ(read->rows[2].second.as<XmlValue>()->nodes().at(1).attribute("c"), "1");
  // The restored map contains itself too, so it has to be emptied as well.
  read->rows.clear();
}

TEST(Serializer, KeepsTheListsOfDifferentFieldsSeparate) {
  Serializer::regist<SavedLists>();
  auto lists = make<SavedLists>();
  // The contents differ, so the comparison fails if one field's list is taken for another's.
  lists->a = {1};
  lists->b = {2};
  lists->c = {3};
  lists->d = {4};
  EXPECT_EQ(Serializer::clone(lists).as<SavedLists>()->toJson(), lists->toJson());
}

TEST(Serializer, EncodesAndCompressesTexts) {
  // A whole number counts as int however it was written, so 5.0 does too, but 10,000,000,000 is
  // beyond 32 bits and becomes Number.
  for (auto [value, name] : std::initializer_list<std::pair<Value, const char*>>{{{}, "null"},
                                                                                 {5, "int"},
                                                                                 {5.0, "int"},
                                                                                 {1e10, "Number"},
                                                                                 {"", "String"},
                                                                                 {true, "Boolean"},
                                                                                 {Value::List(), "Array"}})
    EXPECT_EQ(Serializer::getNameClass(value), name);
  auto value = Value::object({{"怪", Value::List{1, "兽"}}});
  EXPECT_EQ(Serializer::base64DecodeObject(Serializer::base64EncodeObject(value)).json(), value.json());
  // This is valid Base64, but its bytes, "foo", aren't compressed data, so the result is none
  // instead of an error.
  EXPECT_TRUE(Serializer::base64DecodeObject("Zm9v").none());
  EXPECT_EQ(Serializer::decompress(Serializer::compress("怪兽怪兽怪兽")), "怪兽怪兽怪兽");
  EXPECT_FALSE(Serializer::decompress("Zm9v"));
  EXPECT_EQ(Serializer::base64DecodeString("*Z m\n9-vY"), "foo");  // the last digit doesn't complete a byte
  EXPECT_EQ(Serializer::base64DecodeString("Zm8=Zm9v"), "fo");     // reading ends at the padding
  EXPECT_EQ(Serializer::base64DecodeString("//59UT3YAN4="), "兽\U0001F600");
}

TEST(Base64, WrapsLinesAndDecodesPastPadding) {
  // 57 bytes are 19 groups of three, and 19 × 4 = 76 characters fill one line exactly. The break
  // follows a full line even if no text comes after it.
  EXPECT_EQ(Base64::Encode(std::string(57, 'x'), true).find('\n'), 76u);
  // 20 groups give 80 characters plus the break after the first 76. The short last line gets none.
  EXPECT_EQ(Base64::Encode(std::string(58, 'x'), true).size(), 81u);
  EXPECT_EQ(Base64::Encode("f") + Base64::Encode("fo"), "Zg==Zm8=");
  // Unlike the serializer's decoder, this one goes on after the padding. The incomplete group at
  // the end adds nothing.
  EXPECT_EQ(Base64::Decode("Z g=\r\n=Zm8=Zm"), "ffo");
}
