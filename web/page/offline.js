// Allows the page to start without a network. The service worker caches each file of the game that is downloaded. The
// cached index.html is replaced only when all files that the new version needs for its start are cached.
import {addresses} from './addresses.js';

const here = new URL('.', import.meta.url);

export const startOffline = () => navigator.serviceWorker?.register('service-worker.js').catch(error => console.warn(error));

// Called when the game has started.
export async function keepForOffline() {
  if (!navigator.serviceWorker || !window.caches) return;
  await navigator.serviceWorker.ready;
  const files = (await (await fetch(new URL('files.json', here))).json()).map(path => new URL(path, document.baseURI).href);
  const forStart = files.filter(file => file.startsWith(here.href));
  forStart.push(new URL(addresses.program, here).href, new URL(addresses.start, here).href);
  const cache = await caches.open('keeper');
  for (const file of forStart) if (!await cache.match(file)) await cache.add(file);
  const index = await fetch('./', {cache: 'no-cache'});
  // The host may already have a newer version. It is cached at the next start.
  if (!index.ok || !(await index.clone().text()).includes(here.pathname.split('/').at(-2))) return;
  await cache.put('./', index);
  const start = new URL('./', document.baseURI).href;  // without parameters, such as ?language=cht
  const old = (await cache.keys()).filter(({url}) => url != start && !files.includes(url));
  await Promise.all(old.map(request => cache.delete(request)));
}
