import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

/**
 * Expo has the page load at its start whatever any two of the later screens share. What the start does
 * without is taken out of that script and returned.
 */
export function takeOutSharedCode(folder, commonScript, startScript) {
  const common = readModules(path.join(folder, commonScript));
  const start = readModules(path.join(folder, startScript));
  const needed = new Set(start.keys());
  // A set that grows while it is gone through is gone through to its end.
  for (const id of needed) {
    const { paths = {}, ...others } = (start.get(id) ?? common.get(id)).dependencies;
    for (const other of Object.values(others)) if (!(other in paths)) needed.add(other);
  }
  const write = (isForStart) =>
    [...common]
      .filter(([id]) => needed.has(id) === isForStart)
      .map(
        ([id, { factory, dependencies }]) =>
          `__d(${factory},${id},${JSON.stringify(dependencies)});\n`,
      )
      .join('');
  writeFileSync(path.join(folder, commonScript), write(true));
  return write(false);
}

/** Runs a script that does nothing but define modules and start the first of them. */
function readModules(file) {
  const modules = new Map();
  const define = (factory, id, dependencies) => modules.set(id, { factory, dependencies });
  new Function('__d', '__r', readFileSync(file, 'utf8'))(define, () => {});
  return modules;
}
