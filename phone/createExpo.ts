import { randomUUID } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import type { System } from './systems';

const root = path.resolve(__dirname, '..');

/** The app does not start without these answers. */
const ANSWERING: Record<string, object> = {
  ExpoCrypto: { randomUUID },
  ExpoLocalization: { getLocales: () => [{ languageTag: 'en-US', languageCode: 'en' }] },
};

/** Tells of events on a phone. None happens here. */
class NativeObject {
  addListener() {
    return { remove() {} };
  }
}

/**
 * The native modules of Expo's packages and of our own `modules/`. Each has the functions that its
 * definition for the phone has, and no others: a wrong name fails here as on a phone.
 */
export function createExpo(system: System) {
  const modules = Object.fromEntries(
    readDefinitions(system).map((definition) => {
      const name = readName(definition);
      return [name, Object.assign(createModule(definition), ANSWERING[name])];
    }),
  );
  return {
    modules,
    EventEmitter: NativeObject,
    NativeModule: NativeObject,
    SharedObject: NativeObject,
    SharedRef: NativeObject,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };
}

/** Its functions answer nothing. */
function createModule(definition: string): object {
  const functions = definition.matchAll(/\b(Async)?Function(?:<.*?>)?\(\s*"(\w+)"/g);
  const classes = definition.matchAll(/\bClass\("?(\w+)/g);
  return Object.assign(
    new NativeObject(),
    Object.fromEntries(
      [...functions].map(([, isAsync, name]) => [name, isAsync ? async () => null : () => null]),
    ),
    Object.fromEntries([...classes].map(([, name]) => [name, class extends NativeObject {}])),
  );
}

/** It stands there as a text, or as the constant that holds it. */
function readName(definition: string): string {
  const [, name, constant] = /\bName\((?:"(\w+)"|(\w+))\)/.exec(definition) ?? [];
  return name ?? new RegExp(`\\b${constant} = "(\\w+)"`).exec(definition)?.[1] ?? '';
}

function readDefinitions({ definitions, language }: System): string[] {
  return ['node_modules', 'node_modules/@expo', 'modules']
    .flatMap((folder) =>
      readdirSync(path.join(root, folder)).map((name) => path.join(root, folder, name)),
    )
    .filter((folder) => existsSync(path.join(folder, 'expo-module.config.json')))
    .map((folder) => path.join(folder, definitions))
    .filter((folder) => existsSync(folder))
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' })
        .filter((file) => file.endsWith(language))
        .map((file) => readFileSync(path.join(folder, file), 'utf8')),
    )
    .filter((source) => source.includes('ModuleDefinition {'));
}
