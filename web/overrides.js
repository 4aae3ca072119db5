// Takes the place of functions of emscripten's library.
mergeInto(LibraryManager.library, {
  // The browser would wait for the GPU, up to 95 ms in each frame. It reports a lost GPU by an event.
  glGetError__deps: ['$autoResumeAudioContext', '$dynCall'],  // SDL calls both by name, so nothing else brings them
  glGetError: function() {
    return 0;
  },
  // Finer pixels than these cost time and memory, and nobody sees them.
  emscripten_get_device_pixel_ratio: function() {
    return Math.min(window.devicePixelRatio || 1, 2);
  }
});
