// Lets the page work without a network, and avoids downloading a file twice. The address of each file below files/
// contains a checksum, so cached files never become outdated. index.html is loaded from the network, or from the cache
// if the network is too slow. offline.js caches it.
const CACHE = 'keeper', PATIENCE = 4000;  // ms

const root = new URL('./', location).href;

async function page(request) {
  const kept = await (await caches.open(CACHE)).match(root);
  const fresh = fetch(request, {cache: 'no-cache'});
  if (!kept) return fresh;
  const late = new Promise(resolve => setTimeout(resolve, PATIENCE, kept));
  return Promise.race([fresh.then(response => response.status < 500 ? response : kept, () => kept), late]);
}

async function file(request) {
  const cache = await caches.open(CACHE);
  const kept = await cache.match(request.url);
  if (kept) return kept;
  const response = await fetch(request);
  if (response.status == 200) cache.put(request.url, response.clone()).catch(() => {});  // the disk may be full
  return response;
}

addEventListener('install', () => skipWaiting());
addEventListener('activate', event => event.waitUntil(clients.claim()));
addEventListener('fetch', event => {
  const {request} = event;
  if (request.method != 'GET') return;
  if (request.url.startsWith(root + 'files/')) event.respondWith(file(request));
  else if (request.mode == 'navigate') event.respondWith(page(request));
});
