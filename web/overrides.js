// Takes the place of functions of emscripten's library.
mergeInto(LibraryManager.library, {
  // The browser would wait for the GPU, up to 95 ms in each frame. It reports a lost GPU by an event.
  glGetError__deps: ['$autoResumeAudioContext', '$dynCall'],  // SDL calls both by name, so nothing else brings them
  glGetError: function() {
    return 0;
  },
  // A canvas has only one context, for good. So everything in it is deleted, and the next "new" one is the same, but empty.
  // Emscripten's own function deletes nothing of this, but the canvas's touch events.
  eglDestroyContext: function() {
    var gl = GL.contexts[EGL.context].GLctx;
    function empty(kind, method) {
      GL[kind].forEach(function(one, name) {
        if (one) gl[method](one);
        GL[kind][name] = null;
      });
    }
    empty('textures', 'deleteTexture');
    empty('buffers', 'deleteBuffer');
    empty('framebuffers', 'deleteFramebuffer');
    empty('programs', 'deleteProgram');
    empty('shaders', 'deleteShader');
    GL.contexts[EGL.context] = GL.currentContext = null;
    EGL.currentContext = 0;
    return 1;
  },
  // Finer pixels than these cost time and memory, and nobody sees them.
  emscripten_get_device_pixel_ratio: function() {
    return Math.min(window.devicePixelRatio || 1, 2);
  }
});
