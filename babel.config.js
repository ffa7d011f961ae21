module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Jest runs what is loaded later like everything else.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
