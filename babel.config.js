// The preset lies under expo's own dependencies, so it is resolved from there.
const preset = require.resolve('babel-preset-expo', { paths: [require.resolve('expo/package.json')] });

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  if (!isWeb) return { presets: [preset] };
  // A phone's animation thread gets its functions as text. A browser has no such thread: without
  // that text the bundle is a good deal smaller.
  const worklets = { plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] };
  // Presets run from the last to the first, and the worklets have to come after everything else.
  return { presets: [worklets, [preset, { worklets: false, reanimated: false }]] };
};
