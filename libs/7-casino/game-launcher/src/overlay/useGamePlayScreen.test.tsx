import { fireEvent, render, screen } from '@testing-library/react-native';
import { launchApprovedTopic, messageBus } from '@varantis/core-data-stream';
import { createActor } from 'xstate';

import { createGameLauncherStore } from '../launcher/launcherStore';
import { createRootMachine } from '../launcher/rootMachine';
import { MockGameLauncherService } from '../launcher/services';
import { PendingGameLoader } from './useGamePlayScreen';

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
  fireEvent.press(screen.getByText('Cancel'));
  expect(store.uiState$.peek()).toBe('loadingIframe');
  quickPlay.stop();
});
