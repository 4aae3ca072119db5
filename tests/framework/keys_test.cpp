/*
 * Follows key input from the keyboard to single keys and to a controller that groups them. Input
 * reaches the keys through the stage, so StageDriver has to be started before a key is created.
 * Each tested key writes its events into one shared log, which taken() empties between the checks.
 * The cases cover repeated presses, locks, modifiers and changed key codes.
 */
#include "framework/device/base_keytroller.h"
#include "framework/device/key_code.h"
#include "framework/display/stage_driver.h"
#include "support/headless.h"

namespace {
class KeysTest : public Headless {
 protected:
  struct Ear : Object {
    std::string log;
    void hear(KeyEvent& e) { log += e.type == KeyEvent::KEY_DOWN ? 'd' : 'u'; }
    std::string taken() { return std::exchange(log, {}); }
  };
  Ref<Ear> ear = make<Ear>();
  // Listens to both directions, so a log of du means one press and one release. The third argument
  // of Key is always false in these tests.
  Ref<Key> key(int code, bool ctrl = false, bool many = false) {
    auto one = make<Key>(code, ctrl, false, many);
    for (auto type : {KeyEvent::KEY_DOWN, KeyEvent::KEY_UP}) one->addEventListener(type, on<&Ear::hear>(ear.get()));
    return one;
  }
};
}  // namespace

TEST_F(KeysTest, HandleKeyRepeatLocksAndModifiers) {
  EXPECT_THROW(make<Key>(65), std::logic_error) << "without a stage, a key has nothing to listen to";
  StageDriver::startup(stage);
  auto once = key('A');
  // A held key sends its press again and again. Without many, one press is reported until the key
  // is released; with many, as below, each of them is.
  for (int i = 0; i < 3; ++i) Input::keyDown('A');
  Input::keyUp('A');
  EXPECT_EQ(ear->taken(), "du");
  // The old key has to go first, or it would write into the same log as the next one for A.
  once->dispose();
  auto many = key('A', false, true);
  for (int i = 0; i < 3; ++i) Input::keyDown('A');
  many->lock = true;
  Input::keyUp('A');
  EXPECT_TRUE(many->isdown) << "a locked key ignores its release";
  EXPECT_EQ(ear->taken(), "ddd");
  many->dispose();
  auto control = key('S', true);
  // Without Ctrl, this press is ignored. The release is reported even though Ctrl is no longer
  // held.
  Input::keyDown('S');
  Input::keyDown('S', true);
  Input::keyUp('S');
  EXPECT_EQ(ear->taken(), "du");
}

TEST_F(KeysTest, ControllerAcceptsKeyNamesAndCanBeLocked) {
  StageDriver::startup(stage);
  auto player = make<BaseKeytroller>();
  Input::keyDown(Keys::LEFT);
  EXPECT_TRUE(player->key_left->isdown);
  // F1 is not a known name here and takes the place of key_b; J becomes key_a.
  player->setCharCode("W", "S", "A", "D", "J", "F1", "L", "U");
  EXPECT_EQ(player->key_b->keycode, 0) << "an unknown key name gives the key code 0";
  player->lock();
  Input::keyDown('J');
  EXPECT_FALSE(player->key_a->isdown);
  player->unlock();
  // The press during the lock was not remembered, so the key has to be pressed again.
  Input::keyDown('J');
  EXPECT_TRUE(player->key_a->isdown);
  for (auto [code, name] : {std::pair{32, "空格"}, {99, "Num 3"}, {220, "\\"}, {'Q', "Q"}, {107, ""}})
    EXPECT_EQ(KeyCode::KeyName(code), name);
}
