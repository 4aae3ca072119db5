#pragma once
// Effects that consist of a single tween.
#include "framework/effects/base_effect.h"
#include "runtime/time/tween.h"

class AlphaEffect : public BaseEffect {  // fades the target to an opacity
 public:
  // `time` is in milliseconds. autoVisible: shows the target before it fades in, and hides it after it has faded to 0.
  explicit AlphaEffect(double time = 900, double alpha = 0, bool autoVisible = true);
  double time;  // seconds
  double alpha;
  bool autoVisible;
  void stopEffect() override;  // the opacity stays as it is

 protected:
  void doEffect() override;

 private:
  void end();
  Ref<Tween> tween_;
};

class FlashEffect : public BaseEffect {  // gives the target a colour that fades away
 public:
  explicit FlashEffect(double time = 900, uint32_t color = 0xFFFFFF, double amount = 1);
  double time;  // seconds
  uint32_t color;
  double amount;
  Ref<Tween> t;
  void stopEffect() override;  // ends the flash immediately and calls the callback

 protected:
  void doEffect() override;
  void flash(const ColourTransform& colour);

 private:
  void end();
};

class LightingEffect : public FlashEffect {  // a bright flash that fades away
 public:
  explicit LightingEffect(double time = 900, double amount = 1);

 protected:
  void doEffect() override;
};
