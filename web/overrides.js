// Replaces functions of emscripten's JavaScript library.
mergeInto(LibraryManager.library, {
  // The original function waits for the GPU, up to 95 ms in each frame. This one does nothing, because an event
  // notifies the page if the GPU is lost.
  glGetError__deps: ['$autoResumeAudioContext', '$dynCall'],  // keeps two functions that SDL calls by name
  glGetError: function() {
    return 0;
  },
  // Deletes everything in the WebGL context, because the canvas will return the same context again. The original
  // function deletes nothing in it, and removes the canvas's touch events.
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
  // If the GPU is lost within a frame, the original function reports a failure, and the game tries to continue without a
  // GPU, which is impossible in a page. This one reports none: the page waits until the GPU is available again.
  eglSwapBuffers: function() {
    return 1;
  },
  // Limits the resolution on screens with very small pixels, to save time and memory.
  emscripten_get_device_pixel_ratio: function() {
    return Math.min(window.devicePixelRatio || 1, 2);
  }
});
