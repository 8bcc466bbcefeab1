/*
 * Drives whole launchers over the message bus, with drawing mocked out, and reads the outcome from
 * isRunning, the store and the topics they emit. createLauncher starts its parts asynchronously,
 * so a test must settle before it emits a launch, or nobody would be there to hear it.
 */
import {
  gameTrackingEndedTopic,
  launchApprovedTopic,
  launchCompletedTopic,
  launchRequestedTopic,
  messageBus,
} from '@varantis/core-data-stream';
import { ApiGatewayClient, BasicClient } from '@varantis/core-networking';

import { gameLauncherConfig } from '../config';
import { createLauncher } from './createLauncher';

// Nothing is drawn here.
jest.mock('../page/UIModuleFactory', () => ({ UIModuleFactory: () => async () => undefined }));
jest.mock('../gameMenu/createIGEModuleFactory', () => ({ createIGEModuleFactory: () => async () => undefined }));

/**
 * Advancing by zero runs what is already due and lets waiting promises go on. It needs jest's fake
 * timers.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

const configuration = gameLauncherConfig({ countryCode: 'us', stateCode: 'nj', jurisdictionCode: 'nj' });

it('never comes to life when it was taken away while it started', async () => {
  const launcher = createLauncher('global', configuration);
  // Comes before start() has resolved, so isDisposed is already true when the guard's turn comes
  // and the guard is not started.
  launcher.dispose();
  await settle();
  expect(launcher.isRunning()).toBe(false);
});

it('tells how a game ended that was open when its launcher went away', async () => {
  jest
    .spyOn(ApiGatewayClient, 'post')
    .mockResolvedValue(Response.json({ url: 'https://game', gameSessionId: 's' }) as never);
  jest.spyOn(BasicClient, 'get').mockResolvedValue(Response.json({}) as never);
  const launcher = createLauncher('global', configuration);
  await settle();
  // Emitting the approval itself passes over the guard and goes straight to the launcher.
  messageBus.emit(launchApprovedTopic, {
    gameId: 'a',
    mode: 'demo',
    source: '',
    correlationId: 'c',
    target: 'global',
    gameInfo: { name: 'A', supplierName: 'igt', gameType: 'slots' },
  });
  await settle();
  expect(launcher.store.uiState$.peek()).toBe('loadingIframe');
  const ended = jest.fn();
  // Heard only from here on, so the event must come from the disposal and not from the launch.
  messageBus.on(gameTrackingEndedTopic, ended);
  launcher.dispose();
  await settle();
  expect(ended).toHaveBeenCalledWith(expect.objectContaining({ correlationId: 'c', gameSessionId: 's' }));
});

it('opens games without a casino behind it when it is given no addresses', async () => {
  const launcher = createLauncher('global', { launcher: { brandHeader: '' }, guard: {} });
  await settle();
  const opened = jest.fn();
  const stop = messageBus.on(launchCompletedTopic, opened);
  // Begins at the request, so the guard's approval is part of the way to launchCompletedTopic.
  messageBus.emit(launchRequestedTopic, { gameId: '7', mode: 'demo', source: 'test', correlationId: 'c' });
  await settle();
  expect(opened).toHaveBeenCalledWith(
    expect.objectContaining({
      gameName: 'Mock Game 7',
      launcherUrl: 'https://mock-games.varantis.example/play/7?mode=demo',
    }),
  );
  stop();
  launcher.dispose();
});
