/*
 * Checks what the outage screen says, opens and asks for, with the real store behind it. `show`
 * writes an outage straight into the store before it renders, so a test starts from a chosen state
 * of the details without asking for a status. From there a test reads the screen by text and role,
 * changes the details under `act`, or moves the fake clock. Addresses that would leave the app are
 * caught on `Linking`, and requests on `fetch`.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { OutageScreen } from './OutageScreen';
import { clearOutage, splashOutageStore } from './splashOutageStore';

beforeEach(() => {
  setSettingsForTests({ edition: 'varantis-mississippi' });
  act(clearOutage);
});

const show = (details: ReturnType<typeof splashOutageStore.peek>['details']) => {
  splashOutageStore.set({ isSplashed: true, region: 'ms', kind: 'MAINTENANCE', details });
  render(<OutageScreen />);
};
const config = {
  fullStateName: 'Mississippi',
  gamblersHotline: '1-800-NEXT-STEP',
  displayCsPhoneNumber: false,
  displayCsSection: false,
};

test('the message carries the support link in its middle, without the scheme', () => {
  show({
    state: 'ready',
    config: { ...config, message: 'News at {{ support_link }} soon', supportLink: 'https://help.example/ms' },
  });
  const link = screen.getByRole('link', { name: 'help.example/ms' });
  // The visible address has a zero-width space after every dot and slash, so the pattern bridges
  // it with `.*`. The link's accessible name has none, which is why the plain address finds it
  // above.
  expect(screen.getByText(/^News at help.*ms soon$/)).toHaveStyle({ textTransform: 'uppercase', color: '#786847' });

  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  fireEvent.press(screen.getByRole('link', { name: 'Call 1-800-NEXT-STEP' }));
  // Letters become keypad digits and the number stops after eleven: NEXT-STE gives 6398783, and
  // the final P is dropped.
  expect(opened).toHaveBeenCalledWith('tel:18006398783');
  expect(link).toBeTruthy();
});

test('customer service’s number stands there only when the operator says so', () => {
  show({ state: 'ready', config });
  expect(screen.queryByText(/Call support/)).toBeNull();
  act(() => splashOutageStore.details.set({ state: 'ready', config: { ...config, displayCsPhoneNumber: true } }));
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  fireEvent.press(screen.getByRole('button', { name: 'Call support: 1-800-555-0142' }));
  expect(opened).toHaveBeenLastCalledWith('tel:18005550142');
});

test('without the operator’s document the built-in words do; while it is on its way nothing is claimed', () => {
  show({ state: 'missing' });
  expect(screen.getByText(/due to scheduled maintenance/)).toBeTruthy();
  // The state's own helpline stands there all the same.
  expect(screen.getByRole('link', { name: 'Call 1-800-522-4700' })).toBeTruthy();
  act(() => splashOutageStore.details.set({ state: 'loading' }));
  // The comma matters: the title also says "maintenance" and stays while loading, but only the
  // message has a comma after it.
  expect(screen.queryByText(/maintenance,/)).toBeNull();
  expect(screen.getByRole('header', { name: 'Scheduled maintenance' })).toBeTruthy();
});

test('it looks by itself, at a calm pace, and on request', async () => {
  const asked = jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue(new Response('{"splashed":true,"kind":"MAINTENANCE"}'));
  show({ state: 'missing' });
  await act(() => jest.advanceTimersByTimeAsync(29_000));
  expect(asked).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(asked).toHaveBeenCalled();

  // A body can be read only once, so each request from here on gets a Response of its own.
  asked.mockImplementation(() => Promise.resolve(new Response('{"splashed":false}')));
  fireEvent.press(screen.getByRole('button', { name: 'Check again' }));
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(splashOutageStore.isSplashed.peek()).toBe(false);
});
