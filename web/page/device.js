// Properties of the device and the browser.
export const ios = /iPhone|iPad|iPod/.test(navigator.userAgent) ||
  (/Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1);  // newer iPads report this name

// True if the page was opened from the home screen, without the browser's bars.
export const fromHome = navigator.standalone === true ||
  ['fullscreen', 'standalone'].some(mode => matchMedia(`(display-mode: ${mode})`).matches);

// True in the browser that a messenger or another app of an iPhone contains. It can't add pages to the home screen.
export const insideApp = ios && !fromHome && !/Safari\//.test(navigator.userAgent);

// True if the page was loaded over plain http from another machine. Such pages get no service worker and no persistent
// storage.
export const forTrial = !isSecureContext;

// Returns the key of the message if the browser lacks a feature that the game needs, otherwise ''.
export function missing() {
  const understands = (...body) => WebAssembly.validate(new Uint8Array([0, 97, 115, 109, 1, 0, 0, 0, ...body]));
  if (typeof WebAssembly != 'object' || typeof DecompressionStream != 'function' ||
      !understands(1, 4, 1, 96, 0, 0, 3, 2, 1, 0, 10, 8, 1, 6, 0, 6, 64, 25, 11, 11) ||  // exceptions
      !understands(1, 5, 1, 96, 0, 1, 123, 3, 2, 1, 0, 10, 10, 1, 8, 0, 65, 0, 253, 15, 253, 98, 11))  // SIMD
    return 'oldText';
  const probe = document.createElement('canvas').getContext('webgl2');
  probe?.getExtension('WEBGL_lose_context')?.loseContext();  // frees the context, because phones allow only a few
  return probe ? '' : 'webglText';
}
