/*
 * Renders the layout in a test router and presses its cross, to check both where that leads and
 * what is reported.
 */
import { logEvent } from '@varantis/core-analytics';
import { Kyc } from '@varantis/core-kyc/store';
import { fireEvent, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { Text } from 'react-native';
import { VerificationLayout } from './VerificationLayout';

// Only `logEvent` is replaced. The rest of the module stays real, so the event is put together by
// the actual code.
jest.mock('@varantis/core-analytics', () => ({
  ...jest.requireActual('@varantis/core-analytics'),
  logEvent: jest.fn(),
}));

const Page = () => <Text>A page</Text>;
const Layout = () => <VerificationLayout>{null}</VerificationLayout>;

it('the cross of the page that welcomes an invited member leads home, and is reported as theirs', () => {
  jest.spyOn(Kyc, 'isVerified').mockReturnValue(true);
  const view = renderRouter(
    { '(home)/index': Page, 'verification/_layout': Layout, 'verification/rewards-success': Page },
    { initialUrl: '/verification/rewards-success' },
  );
  fireEvent.press(screen.getByTestId('verification-exit-button'));
  expect(view.getPathname()).toBe('/');
  // Other events may be logged on the way, so one match among the first arguments of all calls is
  // enough.
  expect(jest.mocked(logEvent).mock.calls.map(([event]) => event)).toContainEqual(
    expect.objectContaining({ parameters: expect.objectContaining({ cta_text: 'rewards ftqd exit' }) }),
  );
});
