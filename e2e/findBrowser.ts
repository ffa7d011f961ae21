import { execFileSync } from 'node:child_process';
import {
  accessSync,
  constants,
  existsSync,
  mkdtempSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import path from 'node:path';

const NAMES = [
  'google-chrome',
  'google-chrome-stable',
  'chrome',
  'Google Chrome',
  'chromium',
  'chromium-browser',
  'Chromium',
  'microsoft-edge',
  'msedge',
  'Microsoft Edge',
];

/** The libraries that come with the browser serve where the system lacks them. */
const LAUNCHER = `#!/bin/sh
folder=$(dirname "$0")
if ldd "$folder/chromium" | grep -q 'not found'; then
  export LD_LIBRARY_PATH="$folder/al2023/lib"
fi
exec "$folder/chromium" "$@"
`;

/** The installed Chrome, Chromium or Edge, else the one that came with the packages. */
export function findBrowser(): string {
  const suffix = process.platform === 'win32' ? '.exe' : '';
  const folders = [...(process.env.PATH ?? '').split(path.delimiter), ...usualFolders()];
  const files = NAMES.flatMap((name) => folders.map((folder) => path.join(folder, name + suffix)));
  return files.find(isExecutable) ?? unpackBrowser();
}

/** Where browsers are installed that the PATH does not lead to. */
function usualFolders(): string[] {
  if (process.platform === 'darwin') {
    return ['Google Chrome', 'Chromium', 'Microsoft Edge'].map(
      (name) => `/Applications/${name}.app/Contents/MacOS`,
    );
  }
  if (process.platform === 'win32') {
    const { PROGRAMFILES, 'PROGRAMFILES(X86)': olderPrograms, LOCALAPPDATA } = process.env;
    const roots = [PROGRAMFILES, olderPrograms, LOCALAPPDATA].filter((root) => root !== undefined);
    return ['Google/Chrome', 'Chromium', 'Microsoft/Edge'].flatMap((name) =>
      roots.map((root) => path.join(root, name, 'Application')),
    );
  }
  return ['/opt/google/chrome', '/opt/microsoft/msedge'];
}

function isExecutable(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function unpackBrowser(): string {
  if (process.platform !== 'linux' || process.arch !== 'x64') {
    throw new Error('No browser was found. Install Chrome, Chromium or Edge.');
  }
  // In the package's own folder it goes when another version comes.
  const packed = path.resolve(path.dirname(require.resolve('@sparticuz/chromium')), '../..');
  const folder = path.join(packed, 'browser');
  const launcher = path.join(folder, 'start');
  if (existsSync(launcher)) return launcher;

  // The package takes whatever lies in the temporary folder for complete, also what another process is
  // still writing. So each unpacks into a folder of its own, and the first to be done leaves it there.
  const own = mkdtempSync(`${folder}-`);
  try {
    execFileSync(process.execPath, ['-e', 'require("@sparticuz/chromium").executablePath()'], {
      cwd: packed,
      // The package unpacks the libraries only where it takes itself to be on such a server.
      env: { ...process.env, TMPDIR: own, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs22.x' },
    });
    writeFileSync(path.join(own, 'start'), LAUNCHER, { mode: 0o755 });
    renameSync(own, folder);
  } catch (error) {
    rmSync(own, { recursive: true, force: true });
    if (!existsSync(launcher)) throw error;
  }
  return launcher;
}
