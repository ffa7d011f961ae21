const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Production bundles have these variables written into them, so bundles made with others are of no use.
if (process.env.NODE_ENV === 'production') {
  const variables = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  config.cacheVersion = JSON.stringify(variables.sort());
}

// Most modules are not needed at the start: in a finished app each runs when it is first used. What the
// entry imports prepares the ground for the others, and runs in its order.
const blockList = { [path.join(__dirname, 'src/index.ts')]: true };
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entryPoints, options, getDependencies) => {
  const { transform } = await getTransformOptions(entryPoints, options, getDependencies);
  return { transform: { ...transform, inlineRequires: !options.dev && { blockList } } };
};

// Modules of React Native Web that do more for each element of a page than the app needs, also where the
// library itself or others use them.
const LIBRARY_MODULE = /react-native-web\/dist\/(.+)\/index\.js$/;
const ownModules = path.join(__dirname, 'src/platform/web/');
const OWN_MODULES = {
  'exports/StyleSheet': 'StyleSheet.ts',
  'exports/View': 'View.tsx',
  'exports/Text': 'Text.tsx',
  'exports/Pressable': 'Pressable.tsx',
  'modules/useHover': 'useHover.ts',
};
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && name === '@shopify/flash-list') {
    return { type: 'sourceFile', filePath: `${ownModules}list/index.ts` };
  }
  const found = context.resolveRequest(context, name, platform);
  const ownModule = OWN_MODULES[LIBRARY_MODULE.exec(found.filePath)?.[1]];
  if (!ownModule || context.originModulePath.startsWith(ownModules)) return found;
  return { type: 'sourceFile', filePath: ownModules + ownModule };
};

module.exports = config;
