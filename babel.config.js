// The preset lies under expo's own dependencies, so it is resolved from there.
const preset = require.resolve('babel-preset-expo', { paths: [require.resolve('expo/package.json')] });

module.exports = (api) => {
  api.cache(true);
  return { presets: [preset] };
};
