import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { brotliCompressSync } from 'node:zlib';

import { run } from './processes.mjs';
import { prepareStartPage } from './startPage.mjs';

const TEXT = /\.(js|html|css|json|svg|ttf)$/;

/** Exports the app for the browser, to be served by the server that it talks to. */
export async function exportWeb(folder, variables) {
  const result = await run('npx', ['expo', 'export', '-p', 'web', '--output-dir', folder], {
    env: { CI: '1', EXPO_OFFLINE: '1', EXPO_PUBLIC_API_URL: '/', ...variables },
  });
  if (!result.ok) return result;
  prepareStartPage(folder);
  compressTexts(folder);
  return result;
}

/** Phones get these compressed, so figures about them must count that too. */
function compressTexts(folder) {
  for (const name of readdirSync(folder, { recursive: true })) {
    if (!TEXT.test(name)) continue;
    const file = path.join(folder, name);
    writeFileSync(`${file}.br`, brotliCompressSync(readFileSync(file)));
  }
}
