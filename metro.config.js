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

module.exports = config;
