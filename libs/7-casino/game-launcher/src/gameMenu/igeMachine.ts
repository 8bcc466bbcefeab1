import { listen, reportError } from '@varantis/casino-bridge/runner';
import { walletBalanceUpdatedTopic } from '@varantis/casino-bridge/topics';
import {
  gameClosedTopic,
  launchCompletedTopic,
  messageBus,
  Topic,
  type TopicPayload,
} from '@varantis/core-data-stream';
import { centsToDollars, playerScope } from '@varantis/platform';
import { observe } from '@varantis/state';
import { createMachine } from 'xstate';
import { z } from 'zod';

import type { BalanceService } from '../session/balanceService';
import type { IGEStore } from './igeStore';
import type { ActiveBonusesService, IGELeaderboardsService } from './services';

/** The player wants the bonuses to be read once more. */
export const bonusesRetryRequestedTopic = new Topic({
  name: 'gameLauncher.ige-bonuses.retry-requested',
  schema: z.object({}),
});

interface IGEMachineOptions {
  store: IGEStore;
  bonusesService: ActiveBonusesService;
  leaderboardsService: IGELeaderboardsService;
  balanceService: Pick<BalanceService, 'getBonusBalance'>;
  target?: string;
}

type Launch = TopicPayload<typeof launchCompletedTopic>;

/** Fills the menu of a game that is played for money. It is read when it opens: rounds change what it shows. */
export function createIGEMachine(options: IGEMachineOptions) {
  const { store, bonusesService, leaderboardsService, balanceService, target = 'global' } = options;
  let game: (Launch & { playerId: string }) | undefined;

  /** Whether the answer still belongs to the game in front of its player. */
  function stillWanted(): () => boolean {
    const [own, player] = [game, playerScope.mark()];
    return () => game === own && playerScope.isCurrent(player);
  }

  async function loadBonuses({ gameId, playerId }: { gameId: string; playerId: string }): Promise<void> {
    // Opened again while they are on their way: a second answer could only contradict the first.
    if (store.bonusesLoading.peek()) return;
    const isWanted = stillWanted();
    store.assign({ bonusesLoading: true, bonusesError: null });
    try {
      const bonuses = await bonusesService.getActiveBonuses(gameId, playerId);
      if (isWanted()) store.assign({ bonuses, bonusesLoading: false });
    } catch (error) {
      if (isWanted()) store.assign({ bonusesError: error as Error, bonusesLoading: false });
    }
  }

  async function loadLeaderboards({ gameId, gameType, playerId }: Launch): Promise<void> {
    const isWanted = stillWanted();
    try {
      const leaderboards = await leaderboardsService.getBoardsByGame(gameId, gameType, playerId);
      if (isWanted()) store.leaderboards.set(leaderboards);
    } catch (error) {
      // The menu does without them until it opens again.
      reportError(error, 'leaderboards.get_boards_failure', { gameId, gameType });
    }
  }

  function showRealBalance(): void {
    const wallet = messageBus.last(walletBalanceUpdatedTopic);
    if (game) store.realBalance.set(wallet ? centsToDollars(wallet.balance) : null);
  }

  async function loadBonusBalance({ playerId }: { playerId: string }): Promise<void> {
    const isWanted = stillWanted();
    // What it was before the last rounds is not what the player has.
    store.bonusBalance.set(null);
    try {
      const { totalBonusBalance } = await balanceService.getBonusBalance(playerId);
      if (isWanted()) store.bonusBalance.set(totalBonusBalance);
    } catch {
      // The service has reported it, and the menu does without.
    }
  }

  function load(): void {
    if (!game) return;
    void loadBonusBalance(game);
    void loadBonuses(game);
    void loadLeaderboards(game);
  }

  function forget(): void {
    game = undefined;
    store.set({
      menuOpen: false,
      bonuses: [],
      leaderboards: [],
      bonusesLoading: false,
      bonusesError: null,
      realBalance: null,
      bonusBalance: null,
    });
  }

  return createMachine({
    id: 'gameLauncherExperience',
    invoke: {
      src: listen(() => [
        messageBus.on(launchCompletedTopic, (launch) => {
          if (launch.target !== target) return;
          forget();
          const { playerId } = launch;
          if (launch.mode === 'real' && playerId) game = { ...launch, playerId };
          showRealBalance();
        }),
        // Each round and each deposit changes it.
        messageBus.on(walletBalanceUpdatedTopic, showRealBalance),
        messageBus.on(gameClosedTopic, (closed) => (closed.target ?? 'global') === target && forget()),
        messageBus.on(bonusesRetryRequestedTopic, () => game && void loadBonuses(game)),
        observe(() => {
          if (store.menuOpen.get()) load();
        }),
        forget,
      ]),
    },
  });
}
