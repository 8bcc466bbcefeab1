/*
 * Checks where ForcedUpdateScreen lets an address open: an ordinary page inside, the store through
 * the system. The mocked WebView draws nothing and only hands out its callback, which the test
 * calls directly.
 */
import { render } from '@testing-library/react-native';
import { getSettings } from '@varantis/core-buildtime-config';
import { Linking } from 'react-native';
import { ForcedUpdateScreen } from './ForcedUpdateScreen';

/**
 * Set while the mock renders, so call it only after render.
 */
let mayLoad: (request: { url: string }) => boolean;
jest.mock('react-native-webview', () => ({
  WebView: ({ onShouldStartLoadWithRequest }: { onShouldStartLoadWithRequest: typeof mayLoad }) => {
    mayLoad = onShouldStartLoadWithRequest;
    return null;
  },
}));

test('the store opens outside the app, where it can install something', () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<ForcedUpdateScreen />);
  const store = `${getSettings().playStoreUrl}?id=app`;
  expect([mayLoad({ url: 'https://update.example/next' }), mayLoad({ url: store })]).toEqual([true, false]);
  expect(open.mock.calls).toEqual([[store]]);
});
