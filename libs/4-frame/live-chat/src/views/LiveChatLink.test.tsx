/*
 * Presses two links and follows each press through the real hook and service to a mocked openUrl.
 * No overlay is mounted, so both take the external path, first with success and then with a
 * refused opening.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { liveChatState$ } from '../state/liveChatState';
import { LiveChatLink } from './LiveChatLink';

const mockOpenUrl = jest.fn<Promise<boolean>, [string]>();
jest.mock('@varantis/platform', () => ({
  ...jest.requireActual<object>('@varantis/platform'),
  // The wrapper reads mockOpenUrl only when called, because jest lifts this mock above the
  // constant's initialisation.
  openUrl: (url: string) => mockOpenUrl(url),
}));

/**
 * The async act lets the awaited openUrl settle before the assertions run.
 */
const press = (label: string) => act(async () => void fireEvent.press(screen.getByLabelText(label)));

it('opens the chat page with where the player came from', async () => {
  setSettingsForTests({ liveChatUrl: 'https://help.test/chat' });
  mockOpenUrl.mockResolvedValue(true);
  render(
    <>
      <LiveChatLink source="footer" />
      <Text>
        Ask{' '}
        <LiveChatLink source="request-security-code" accessibilityLabel="Need help?" inline>
          Need help?
        </LiveChatLink>
      </Text>
    </>,
  );
  expect(screen.getByText('Chat with us')).toBeTruthy();
  expect(screen.getAllByRole('link')).toHaveLength(2);
  await press('Open live chat');
  await press('Need help?');
  expect(mockOpenUrl.mock.calls).toEqual([
    ['https://help.test/chat?source=footer'],
    ['https://help.test/chat?source=request-security-code'],
  ]);
  expect(liveChatState$.error.peek()).toBeNull();

  // The failure path logs a warning, which would clutter the test output.
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  mockOpenUrl.mockResolvedValue(false);
  await press('Open live chat');
  expect(liveChatState$.error.peek()).toBeInstanceOf(Error);
  setSettingsForTests();
});
