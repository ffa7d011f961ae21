import { once } from 'node:events';
import { setTimeout as sleep } from 'node:timers/promises';

import { ensureInstalled } from './installed.mjs';
import { findPort, start } from './processes.mjs';
import { serveTwoPhones } from './twoPhones.mjs';

await ensureInstalled();

const SANDBOX_PORT = '8100';
const APP_PORT = 8081;
const PHONES_PORT = 8080;

const sandbox = start('node', ['--import', 'tsx', 'sandbox/main.ts', SANDBOX_PORT]);
const sandboxUrl = String(await once(sandbox.stdout, 'data')).match(/http\S+/)[0];

// Whoever has the sandbox's usual port has the others too, so that two starts never race for them.
const isAlone = new URL(sandboxUrl).port === SANDBOX_PORT;
const appPort = await findPort(isAlone ? APP_PORT : 0);
const appUrl = `http://localhost:${appPort}`;
const app = start('npx', ['expo', 'start', '--localhost', '--port', String(appPort)], {
  env: {
    EXPO_PUBLIC_API_URL: sandboxUrl,
    EXPO_OFFLINE: '1',
    EXPO_NO_DEPENDENCY_VALIDATION: '1',
    BROWSER: 'none',
  },
});

/** What the tools say before the app is up is only of use when it does not come up. */
const chatter = [];
for (const [name, child] of Object.entries({ sandbox, app })) {
  child.stderr.pipe(process.stderr);
  child.once('exit', () => {
    console.error(`${chatter.join('')}\nThe ${name} has ended.`);
    process.exit(1);
  });
}

async function answers(url) {
  try {
    return (await fetch(url)).text();
  } catch {
    await sleep(200);
    return answers(url);
  }
}

console.log('Building the app ...');
const keep = (data) => chatter.push(data);
app.stdout.on('data', keep);

const page = await answers(appUrl);
// The first request for the script builds it; the page then opens at once.
await answers(new URL(page.match(/<script src="([^"]+)"/)[1], appUrl));
app.stdout.off('data', keep).pipe(process.stdout);
chatter.length = 0;
const phonesUrl = await serveTwoPhones(isAlone ? PHONES_PORT : 0, appPort);

console.log(`
  App       ${phonesUrl} (on two phones; alone at ${appUrl})
  Members   ada and mateo, password Sandbox1!
  Back end  ${sandboxUrl} (the sandbox: everything in it is made up and gone when it ends)

  Press Ctrl-C to stop.
`);
