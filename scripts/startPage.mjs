import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { root } from './installed.mjs';
import { takeOutSharedCode } from './sharedCode.mjs';

/** In characters. A browser reads each script in a thread of its own. */
const LONGEST_SCRIPT = 600_000;

/** Lets that thread compile the script, too, rather than the one that draws the page. */
const COMPILE_HINT = '//# allFunctionsCalledOnLoad\n';

/** Registered once the first screen is there, which it would only delay. */
const REGISTER_WORKER = `<script>
  addEventListener('load', () =>
    setTimeout(() => navigator.serviceWorker?.register('/serviceWorker.js'), 2000),
  );
</script>`;

/** Has the exported page ask for all that its first screen needs at once, and keep it for the next visit. */
export function prepareStartPage(folder) {
  const page = path.join(folder, 'index.html');
  const exported = readFileSync(page, 'utf8');
  const [common] = exported.match(/_expo\/[^"]+\/__common-\w+\.js/);
  const [start] = exported.match(/_expo\/[^"]+\/index-\w+\.js/);
  const shared = writeScript(folder, common, takeOutSharedCode(folder, common, start));
  const html = exported
    .replace(/<script src="\/(.+?)" defer><\/script>/g, (tag, script) =>
      splitScript(folder, script)
        .map((part) => tag.replace(script, part))
        .join(''),
    )
    .replace('</head>', `${writeHead(folder)}${loadFirst(`/${shared}`)}</head>`)
    .replace('</body>', `${REGISTER_WORKER}</body>`);
  writeFileSync(page, html);

  const startFiles = html.match(/\/_expo\/[^"]+/g);
  const worker = readFileSync(path.join(root, 'scripts/serviceWorker.js'), 'utf8');
  writeFileSync(
    path.join(folder, 'serviceWorker.js'),
    `const START_FILES = ${JSON.stringify(startFiles)};\n${worker}`,
  );
}

/** Begins what else the first screen waits for while the scripts are still on their way. */
function writeHead(folder) {
  const fonts = readdirSync(folder, { recursive: true }).filter((file) =>
    /\/Roboto_[\w.]+\.ttf$/.test(file),
  );
  const faces = fonts.map((file) => [path.basename(file).split('.')[0], `url("/${file}")`]);
  return `<script>
  for (const [family, source] of ${JSON.stringify(faces)}) {
    const face = new FontFace(family, source);
    document.fonts.add(face);
    // The browser loads the others once a text is drawn with them. The app itself deals with a failure.
    if (/400Regular$|500Medium|700Bold/.test(family)) face.load().catch(() => {});
  }
  // At the first look the browser fetches all that is stored, and the script that looks stands still.
  localStorage.length;
</script>`;
}

/** What is loaded later may need this script, which then comes with the first of it. */
const loadFirst = (script) => `<script>{
  let load;
  Object.defineProperty(window, '__loadBundleAsync', {
    get: () => load,
    set: (loadOne) => {
      load = (path) => Promise.all(["${script}", path].map(loadOne));
    },
  });
}</script>`;

function splitScript(folder, script) {
  const parts = [''];
  const file = path.join(folder, script);
  for (const module of readFileSync(file, 'utf8').split(/^(?=__d\()/m)) {
    if (parts.at(-1).length + module.length > LONGEST_SCRIPT) parts.push('');
    parts[parts.length - 1] += module;
  }
  rmSync(file);
  return parts.map((part) => writeScript(folder, script, COMPILE_HINT + part));
}

/** Its name changes with what it holds, so that browsers can keep it. */
function writeScript(folder, script, text) {
  const hash = createHash('md5').update(text).digest('hex');
  const name = script.replace(/\w+\.js$/, `${hash}.js`);
  writeFileSync(path.join(folder, name), text);
  return name;
}
