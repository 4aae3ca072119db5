// Lets the page work without a network. index.html is loaded from the network, or from the cache if the network is too
// slow or the host answers with an error. The address of each file below files/ contains a checksum, so cached files
// never become outdated. The page fills the cache (offline.js, files.js).
const PATIENCE = 4000;  // ms

const root = new URL('./', location);

// Returns nothing if the cache can't be opened. Searches this folder's cache first, and then `keeper`, in which earlier
// versions of the page stored the files of all folders.
async function cached(url) {
  try {
    return await (await caches.open('keeper ' + root.pathname)).match(url) ?? await caches.match(url);
  } catch (error) {
    console.warn('cache', error);
  }
}

async function page(request) {
  const fresh = fetch(request, {cache: 'no-cache'}), kept = await cached(root.href);
  if (!kept) return fresh;
  const late = new Promise(resolve => setTimeout(resolve, PATIENCE, kept));
  return Promise.race([fresh.then(response => response.status < 400 ? response : kept, () => kept), late]);
}

// Requests with cache: 'reload' repeat a download that was wrong.
const file = async request => request.cache != 'reload' && await cached(request.url) || fetch(request);

addEventListener('install', () => skipWaiting());
addEventListener('activate', event => event.waitUntil(clients.claim()));
addEventListener('fetch', event => {
  const {request} = event, address = request.url.split(/[?#]/)[0];
  if (request.method != 'GET') return;
  if (address.startsWith(root.href + 'files/')) event.respondWith(file(request));
  else if (request.mode == 'navigate' && [root.href, root.href + 'index.html'].includes(address)) event.respondWith(page(request));
});
