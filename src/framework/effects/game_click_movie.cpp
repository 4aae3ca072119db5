/*
 * Hides the clip until the stage reports a press, then plays it there once. clickHandler() places
 * and starts the clip, and frame() checks on each frame whether the last one is reached. pause()
 * only removes the press listener, so an animation that is already running still finishes.
 */
#include "framework/effects/game_click_movie.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_driver.h"
#include "runtime/core/random_source.h"
#include "runtime/display/input.h"

GameClickMovie::GameClickMovie(Ref<FrameCollector> frames, int fps, bool randomRotation)
    : BitMovieClip(std::move(frames), fps), randomRotation(randomRotation) {}

void GameClickMovie::created() {
  BitMovieClip::created();
  stop();
  visible = false;
  resume();
}

void GameClickMovie::resume() {
  StageDriver::stage()->addEventListener(MobiEvent::MOUSE_DOWN(), on<&GameClickMovie::clickHandler>(this));
}
void GameClickMovie::pause() {
  StageDriver::stage()->removeEventListener(MobiEvent::MOUSE_DOWN(), on<&GameClickMovie::clickHandler>(this));
}

void GameClickMovie::clickHandler(PointerEvent& event) {
  if (randomRotation) rotation = uniform() * 360;
  x = event.stageX;
  y = event.stageY;
  // Frames count from 1; a press during playback starts over.
  gotoAndPlay(1);
  visible = true;
  addEventListener(Event::ENTER_FRAME, on<&GameClickMovie::frame>(this));
}

void GameClickMovie::frame() {
  if (currentFrame() < totalFrames()) return;
  stop();
  visible = false;
  removeEventListener(Event::ENTER_FRAME, on<&GameClickMovie::frame>(this));
}
