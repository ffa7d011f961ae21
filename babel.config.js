module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { worklets: !isWeb }]],
    // A browser has no second engine to send the text of worklets to, and that text is long.
    plugins: isWeb ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : [],
    // Jest runs what is loaded later like everything else.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
