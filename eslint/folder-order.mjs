/*
 * Provides a lint rule that keeps the folders of src/ in layers. For each file it finds the
 * folder, then resolves every import, re-export and require with a fixed path to a folder and
 * compares the two places in the list. It also asks for the alias between folders. Files outside
 * src/ or directly in it are not checked.
 */
import path from 'node:path';

/**
 * The folders of src/, lowest first. A folder imports from itself and from those before it.
 * Types may reach higher: a service key or a route name is known below the screen behind it.
 */
export const FOLDERS = [
  'platform',
  'locales',
  'foundation',
  'network',
  'models',
  'kit',
  'frame',
  'auth',
  'media',
  'posts',
  'feeds',
  'channels',
  'composer',
  'chat',
  'boosts',
  'wallet',
  'settings',
];

const source = path.resolve(import.meta.dirname, '..', 'src');

function folderOf(file) {
  const relative = path.relative(source, file);
  if (relative.startsWith('..')) return undefined;
  const [first, ...rest] = relative.split(path.sep);
  // A file directly in src/ has no folder: 'kit/Text.tsx' gives kit, 'App.tsx' gives undefined.
  return rest.length > 0 ? first : undefined;
}

/** @type {import('eslint').Rule.RuleModule} */
export const folderOrder = {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      order: '{{from}}/ must not import from {{to}}/, which stands above it.',
      unknown:
        'src/{{folder}}/ has no place in the order of the folders (eslint/folder-order.mjs).',
      alias: 'Reach another folder as @/{{to}}/..., not by a relative path.',
    },
  },
  create(context) {
    const from = folderOf(context.filename);
    // Tests run with the services and screens of the whole app.
    const isTest = /\.test\.tsx?$/.test(context.filename);
    if (!from || from === 'assets') return {};

    function check(node, request, typeOnly) {
      // A computed path, as in import(name), has no fixed text to check.
      if (typeof request !== 'string') return;
      const relative = request.startsWith('.');
      if (!relative && !request.startsWith('@/')) return;
      const target = relative
        ? path.resolve(path.dirname(context.filename), request)
        : path.join(source, request.slice(2));
      // The fallback serves requests that end at the first level: '@/kit' gives kit, and a path
      // out of src/ gives '..'.
      const to = folderOf(target) ?? path.relative(source, target).split(path.sep)[0];
      if (
        to === from ||
        to === 'assets' ||
        (isTest && ['registerServices', 'registerScreens'].includes(to))
      )
        return;
      if (relative && to !== '..') context.report({ node, messageId: 'alias', data: { to } });
      // Comes after the alias check, so type imports may reach higher but still need the alias.
      if (typeOnly || to === '..') return;
      for (const folder of [from, to]) {
        // Without this a missing folder would have index -1 and pass as the lowest.
        if (!FOLDERS.includes(folder)) {
          context.report({ node, messageId: 'unknown', data: { folder } });
          return;
        }
      }
      // From kit (5) to posts (9) is reported, the other way round is not.
      if (FOLDERS.indexOf(to) > FOLDERS.indexOf(from)) {
        context.report({ node, messageId: 'order', data: { from, to } });
      }
    }

    // True for 'import type' and for lists where each name is marked as a type. A bare import has
    // no names and counts as code, since it runs the module.
    const onlyTypes = (node, kind) =>
      node[kind] === 'type' ||
      (node.specifiers?.length > 0 && node.specifiers.every((item) => item[kind] === 'type'));

    return {
      ImportDeclaration: (node) => check(node, node.source.value, onlyTypes(node, 'importKind')),
      // An export of something local has no source and is skipped.
      ExportNamedDeclaration: (node) =>
        node.source && check(node, node.source.value, onlyTypes(node, 'exportKind')),
      ExportAllDeclaration: (node) => check(node, node.source.value, node.exportKind === 'type'),
      ImportExpression: (node) => check(node, node.source.value, false),
      'CallExpression[callee.name="require"]': (node) =>
        check(node, node.arguments[0]?.value, false),
    };
  },
};
