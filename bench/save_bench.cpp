// Saves 1,000 records to the disk, reads them and creates the records again.
#include "bench/bench.h"
#include "framework/data/json.h"
#include "framework/data/serializer.h"
#include "framework/data/vu_object.h"
#include "runtime/core/codec.h"
#include "runtime/system/file.h"

namespace {
// A record with numbers, flags, text, a list and a reference, of which both scenes convert a
// thousand to values and back. pets() registers the type and creates the records during set-up,
// and forms() turns them into one list value. save1000 sends that value through the serializer and
// a file, json1000 through JSON text without touching the disk.
struct BenchPet : VuObject {
  int id = 0, type = 100101, level = 12, exp = 5300, quality = 3, roomId = 2, skin = 0, process = 3;
  double atk = 1.234, def = 0.881, hp = 1.5, dex = 0.75;
  bool lock = false, inTeam = true;
  std::string name = "小怪兽";
  std::vector<int> equips{0, 0, 5531, 0, 0};
  Ref<BenchPet> partner;
  FIELDS(VuObject, id, type, level, exp, quality, roomId, skin, process, atk, def, hp, dex, lock, inTeam, name, equips,
         partner)
};

std::vector<Ref<BenchPet>> pets() {
  // Registered before any record is read, since reading has to create a BenchPet from stored data.
  Serializer::regist<BenchPet>();
  std::vector<Ref<BenchPet>> all;
  for (int i = 0; i < 1000; ++i) {
    all.push_back(make<BenchPet>());
    all.back()->id = i;
  }
  return all;
}
Value forms(const std::vector<Ref<BenchPet>>& pets) { return VuObject::toVuObj(Value::List(pets.begin(), pets.end())); }
}  // namespace

BENCH(save1000) {
  return [all = pets(), file = File::resolve("storage:/save")] {
    // forms() runs inside the frame, so the conversion of the records is measured along with
    // writing.
    file.write(serialise(forms(all), true));
    VuObject::readVuObj(*deserialise(file.read()));
  };
}

BENCH(json1000) {
  return [all = pets()] { VuObject::readVuObj(Value::parse(Json::encode(forms(all)))); };
}
