// Runs before the test framework: what the phone's native side would have set up.
require('react-native-gesture-handler/jestSetup');

// The animation runtime without its thread: animations run on the test's fake clock.
jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));

jest.mock('react-native-webview', () => {
  const { View } = require('react-native');
  return { WebView: View };
});
