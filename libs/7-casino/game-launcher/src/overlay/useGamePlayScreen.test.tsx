/*
 * Covers two ways out of a game: Cancel on the waiting page, which must leave other targets alone,
 * and the phone's back button, which must act only while the page is in front. The first test runs
 * a real root machine for 'quickplay'; the second registers a hand-made entry and presses the
 * button by calling the listener it caught.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { gameCloseRequestedTopic, launchApprovedTopic, messageBus } from '@varantis/core-data-stream';
import { BackHandler } from 'react-native';
import { createActor } from 'xstate';

import { createGameLauncherGuardStore } from '../guard/guardStore';
import { createGameLauncherStore } from '../launcher/launcherStore';
import { createRootMachine } from '../launcher/rootMachine';
import { MockGameLauncherService } from '../launcher/services';
import { registerGameLauncher, unregisterGameLauncher } from './registry';
import { PendingGameLoader, useGamePlayScreen } from './useGamePlayScreen';

it('gives up the launch on the page, and leaves the quick-play game below it open', async () => {
  const store = createGameLauncherStore();
  const options = { store, launcherService: new MockGameLauncherService(), iframeTimeoutMs: 60_000 };
  const quickPlay = createActor(createRootMachine({ ...options, target: 'quickplay' })).start();
  messageBus.emit(launchApprovedTopic, {
    gameId: 'a',
    mode: 'demo',
    source: '',
    correlationId: 'c',
    target: 'quickplay',
    gameInfo: { name: 'A', supplierName: 'igt', gameType: 'slots' },
  });
  await jest.advanceTimersByTimeAsync(0);
  render(<PendingGameLoader />);
  // Cancel names 'global' in its request, so the machine for 'quickplay' must let it pass and stay
  // in loadingIframe.
  fireEvent.press(screen.getByText('Cancel'));
  expect(store.uiState$.peek()).toBe('loadingIframe');
  quickPlay.stop();
});

it("the phone's back closes the game only while its page is in front", () => {
  const store = createGameLauncherStore();
  // The back button needs an open game as well as focus. With the game playing throughout, focus
  // alone decides the answers below.
  store.setPlaying();
  registerGameLauncher('global', {
    Renderer: () => null,
    store,
    guardStore$: createGameLauncherGuardStore(),
    isRunning: () => true,
    dispose: () => {},
  });
  // Set before the hook mounts, so that its listener is the first call caught.
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const close = jest.fn();
  const stop = messageBus.on(gameCloseRequestedTopic, close);
  const router = { canGoBack: () => true, back: () => {}, dismissTo: () => {} };
  const navigation = { addListener: () => () => {} };
  const { rerender, unmount } = renderHook(
    ({ isFocused }: { isFocused: boolean }) =>
      useGamePlayScreen({ target: 'global', router, navigation, fallbackRoute: '/', isFocused, isElsewhere: false }),
    { initialProps: { isFocused: true } },
  );
  const pressBack = () => {
    let isHeard: boolean | null | undefined;
    // The first listener is still the right one after a rerender, because its effect depends on
    // target alone and it asks for the focus at each press.
    act(() => void (isHeard = listen.mock.calls[0]?.[1]({} as never)));
    return isHeard;
  };

  rerender({ isFocused: false });
  expect(pressBack()).toBe(false);
  expect(close).not.toHaveBeenCalled();
  rerender({ isFocused: true });
  // The unfocused press returned before it was counted, so this is press 1 and asks for an
  // ordinary close. Had it been press 2, it would have forced the game shut and close would not
  // have been called.
  expect(pressBack()).toBe(true);
  expect(close).toHaveBeenCalledTimes(1);
  expect(listen).toHaveBeenCalledTimes(1);

  // Leaving the page asks an open game to close as well, so this must come after the calls to
  // close are counted.
  unmount();
  stop();
  unregisterGameLauncher('global');
});
