// Allows the page to start without a network. files.js caches the program and the packs when they are downloaded. This
// script caches the other files, and replaces the cached index.html only when all files that the new version needs for
// its start are cached.
import {addresses} from './addresses.js';
import {allKept, fetchFile, openCache} from './files.js';

const here = new URL('.', import.meta.url);

export const startOffline = () => navigator.serviceWorker?.register('service-worker.js').catch(error => console.warn(error));

// Called when the game has started.
export async function keepForOffline() {
  if (!navigator.serviceWorker || !window.caches) return;
  const cache = await openCache(), urlOf = path => new URL(path, document.baseURI).href;
  const files = new Map((await (await fetch(new URL('files.json', here))).json()).map(([path, size]) => [urlOf(path), size]));
  for (const [address, size] of files)
    if (address.startsWith(here.href) && !await cache.match(address)) await fetchFile({address, size});
  await allKept();
  for (const {address} of [addresses.program, addresses.start]) if (!await cache.match(new URL(address, here).href)) return;
  const index = await fetch('./', {cache: 'no-cache'}), text = await index.text();
  // The host may already have a newer version. It is cached at the next start.
  if (!index.ok || !text.includes(here.pathname.split('/').at(-2))) return;
  const start = urlOf('./');  // without parameters, such as ?language=cht
  // Stores a new response, because browsers open no page from a response that was redirected.
  await cache.put(start, new Response(text, {headers: {'Content-Type': 'text/html; charset=utf-8'}}));
  const old = (await cache.keys()).filter(({url}) => url != start && !files.has(url));
  await Promise.all(old.map(request => cache.delete(request)));
  await caches.delete('keeper');  // from before each folder of a host had its own cache
}
