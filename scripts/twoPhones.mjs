import { once } from 'node:events';
import { createServer } from 'node:http';

import { findPort } from './processes.mjs';

/**
 * Serves a page with the app on two phones. Browsers keep apart what the two names of this machine store,
 * so two members can be signed in at once. A window too narrow for that gets the app itself.
 */
export async function serveTwoPhones(wantedPort, appPort) {
  const port = await findPort(wantedPort);
  const server = createServer((request, response) => {
    response.setHeader('content-type', 'text/html; charset=utf-8').end(writePage(appPort));
  });
  await once(server.listen(port, '127.0.0.1'), 'listening');
  return `http://localhost:${port}`;
}

const writePage = (appPort) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Velms on two phones</title>
<style>
  html { color-scheme: light dark; background: light-dark(#dfe4e8, #2b2f33); }
  body { display: flex; gap: 40px; align-items: center; justify-content: center; height: 100vh; margin: 0; }
  iframe { width: 390px; height: min(844px, 100vh - 32px); border: 0; border-radius: 28px; }
</style>
<body>
<script>
  const [first, second] = ['localhost', '127.0.0.1'].map((host) =>
    Object.assign(new URL(location), { host: host + ':${appPort}' }).href,
  );
  const show = (src, title) =>
    document.body.append(Object.assign(document.createElement('iframe'), {
      src,
      title,
      allow: 'autoplay; camera; clipboard-read; clipboard-write; fullscreen; microphone',
    }));
  if (innerWidth < 860) location.replace(first);
  else {
    show(first, 'First phone');
    show(second, 'Second phone');
  }
</script>
`;
