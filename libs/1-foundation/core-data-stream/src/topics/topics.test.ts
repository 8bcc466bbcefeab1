/*
 * Checks the word tables behind launch origins, what the launch schema refuses, and that a sticky
 * topic reaches a late handler.
 */
import { messageBus } from '../bus/appBus';
import {
  GameLaunchedFrom,
  lobbyTypeToGameLaunchedFrom,
  resolveLaunchSource,
  resolveQuicklinkSource,
} from './GameLaunchedFrom';
import { launchRequestedTopic } from './gameLauncher';
import { varantisRewardsStateTopic } from './rewards';
import { lobbyReadyTopic } from './shell';

// Rows with two matching words pin the order of the lists: "Rewards Slots" holds "slot" and
// "reward", and "slot" stands earlier. These calls run while the tests are being collected, before
// any test body.
it.each([
  [resolveQuicklinkSource('Live Blackjack'), 'LOBBY_TABLE'],
  [resolveQuicklinkSource('Rewards Slots'), 'LOBBY_SLOTS'],
  [resolveQuicklinkSource('Rewards'), 'LOBBY_REWARDS_CENTER'],
  [lobbyTypeToGameLaunchedFrom('rewards'), 'LOBBY_REWARDS'],
  [lobbyTypeToGameLaunchedFrom('table_games'), 'LOBBY_TABLE'],
  [lobbyTypeToGameLaunchedFrom('bingo'), 'LOBBY_HOME'],
  [lobbyTypeToGameLaunchedFrom(null), 'LOBBY_HOME'],
  [resolveLaunchSource('Trending New Jackpots', 'slots'), 'LOBBY_TRENDING_NEW_GAMES'],
  [resolveLaunchSource('Top Picks', 'slots'), 'LOBBY_SLOTS'],
] as const)('%s is the origin of %s', (origin, key) => {
  expect(origin).toBe(GameLaunchedFrom[key]);
});

it('refuses a launch that cannot be traced or paid', () => {
  const launch = { gameId: 'g', mode: 'real', source: 'promos', correlationId: 'c' };
  const accepts = (payload: object) => launchRequestedTopic.schema.safeParse(payload).success;
  // An undefined correlationId counts as missing, and "free" is not one of the two modes.
  expect([launch, { ...launch, correlationId: undefined }, { ...launch, mode: 'free' }].map(accepts)).toEqual([
    true,
    false,
    false,
  ]);
  // The doubled word is the channel's name followed by the topic's own; renaming either changes
  // it.
  expect(varantisRewardsStateTopic.name).toBe('varantisRewards.varantisRewards.state');
});

it('tells whoever comes later which lobby is ready', () => {
  // Emitted before anyone listens, on purpose. The check follows without waiting, so on() must
  // hand over the kept value at once.
  messageBus.emit(lobbyReadyTopic, { lobbyType: 'slots' });
  const handler = jest.fn();
  messageBus.on(lobbyReadyTopic, handler);
  expect(handler).toHaveBeenCalledWith({ lobbyType: 'slots' });
});
