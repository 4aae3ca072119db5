#pragma once
// The main loop of the game: calls every registered callback once per frame, in no defined order. It drives clips,
// effects, the battlefield and the mini-games.
#include "runtime/core/callback.h"

class EnterFrameDriver : public Singleton {
 public:
  static Ref<EnterFrameDriver> getIns();
  static Ref<EnterFrameDriver> getInstance() { return getIns(); }

  // Milliseconds between the starts of the last frame and of this one. All callbacks of a frame get the same value.
  static inline uint32_t frameSpaceTime = 0;
  static inline uint32_t frame = 0;  // number of the frame, to test whether something happened in this one

  void startup();                           // starts listening; called by created()
  void regist(const Callback<>& callback);  // first called in the next frame
  void remove(const CallbackName& callback);
  bool has(const CallbackName& callback) const { return callbacks_.has(callback); }
  void pause();
  void resume();  // measures time from now on, and runs one tick immediately

 protected:
  void created() override;

 private:
  void tick();
  Callbacks<> callbacks_;
  uint32_t last_ = 0;
};
