// Browsers keep the scripts that a service worker stores compiled, so the next visit starts sooner. All
// else goes to the network as if there were no worker: pages, answers of the server, newer versions.
// START_FILES is written in by the export: a new version of the app brings a new worker.
addEventListener('install', (event) => {
  // Other browsers do without, rather than have the worker stand between the app and the network.
  if (event.addRoutes) event.waitUntil(keepStartFiles(event));
});

async function keepStartFiles(event) {
  await event.addRoutes({ condition: { urlPattern: { pathname: '/_expo/*' } }, source: 'cache' });
  const cache = await caches.open('start');
  const kept = (await cache.keys()).map(({ url }) => new URL(url).pathname);
  await cache.addAll(START_FILES.filter((file) => !kept.includes(file)));
  const outdated = kept.filter((file) => !START_FILES.includes(file));
  await Promise.all(outdated.map((file) => cache.delete(file)));
}
