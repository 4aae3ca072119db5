#pragma once
// The main loop of the game: calls every registered callback once a frame. Clips, effects, the battle field and the
// mini-games step on it. No order among the callbacks is promised.
#include "runtime/core/callback.h"

class EnterFrameDriver : public Singleton {
 public:
  static Ref<EnterFrameDriver> getIns();
  static Ref<EnterFrameDriver> getInstance() { return getIns(); }

  // Milliseconds between the starts of the last frame and of this one; the same for all callbacks of one frame.
  static inline uint32_t frameSpaceTime = 0;
  static inline uint32_t frame = 0;  // its number, to tell whether something happened in this one

  void startup();                           // begins to listen; created() calls it
  void regist(const Callback<>& callback);  // first called in the next frame
  void remove(const CallbackName& callback);
  bool has(const CallbackName& callback) const { return callbacks_.has(callback); }
  void pause();
  void resume();  // counts from now and runs one tick at once

 protected:
  void created() override;

 private:
  void tick();
  Callbacks<> callbacks_;
  uint32_t last_ = 0;
};
