const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Production bundles have these variables written into them, so bundles made with others are of no use.
if (process.env.NODE_ENV === 'production') {
  const variables = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  config.cacheVersion = JSON.stringify(variables.sort());
}

// Most modules are not needed at the start: in a finished app each runs when it is first used.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entryPoints, options, getDependencies) => {
  const { transform } = await getTransformOptions(entryPoints, options, getDependencies);
  return { transform: { ...transform, inlineRequires: !options.dev } };
};

module.exports = config;
