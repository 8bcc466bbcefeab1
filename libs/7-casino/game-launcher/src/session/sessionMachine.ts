/*
 * Follows one game at a time from launch to close and reports it to analytics and on the message
 * bus. A completed launch for this target opens a session and reads the balances; the close with
 * the same correlation id reads them again and reports the difference. A failed launch is reported
 * at once and opens no session. Only games in `real` mode have balances read and start and end
 * events logged, while the tracking topics go out for the other modes too.
 */
import { listen } from '@varantis/casino-bridge/runner';
import {
  gameClosedTopic,
  gameTrackingEndedTopic,
  gameTrackingStartedTopic,
  launchCompletedTopic,
  launchFailedTopic,
  messageBus,
  type TopicPayload,
} from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import { createMachine } from 'xstate';

import type { AnalyticsService, ReportValues } from './analyticsService';
import type { BalanceService } from './balanceService';

type Launch = TopicPayload<typeof launchCompletedTopic>;

/**
 * Absent means that the amount could not be read or was not asked for, which is not the same as 0.
 */
interface Balances {
  real?: number;
  bonus?: number;
  currency?: string;
}

/**
 * Analytics gets text with two decimals, so -20 becomes `-20.00`; an unknown amount stays
 * undefined.
 */
const money = (amount: number | undefined) => amount?.toFixed(2);
/**
 * Negative when the player has lost: 80 at the end after 100 at the start gives -20. The test is
 * for undefined and not for falsiness, so that an end balance of 0 still counts.
 */
const difference = (end: number | undefined, start: number | undefined) =>
  end === undefined || start === undefined ? undefined : end - start;

type Origin = Pick<
  Launch,
  'game_launched_from' | 'collection_name' | 'collection_type' | 'row' | 'selected_quicklink' | 'quicklink_position'
>;

const originOf = (launch: Origin): ReportValues => ({
  game_launched_from: launch.game_launched_from,
  collection_name: launch.collection_name,
  collection_type: launch.collection_type,
  row: launch.row,
  selected_quicklink: launch.selected_quicklink,
  quicklink_position: launch.quicklink_position,
});

interface SessionOptions {
  balances: BalanceService;
  analytics: AnalyticsService;
  target: string;
}

/** Tells analytics and the session timer about each game: when it began, what it cost, when it ended. */
export function createSessionMachine({ balances, analytics, target }: SessionOptions) {
  /** A balance that can't be read is left out, and stops nothing. */
  async function readBalances(playerId: string | undefined): Promise<Balances> {
    if (!playerId) return {};
    // The two reads run side by side and fail apart: if the bonus can't be read, the cash amount
    // and its currency are still reported.
    const [wallet, bonus] = await Promise.allSettled([
      balances.getWalletBalance(playerId),
      balances.getBonusBalance(playerId),
    ]);
    return {
      ...(wallet.status === 'fulfilled' && { real: wallet.value.balance, currency: wallet.value.currency }),
      ...(bonus.status === 'fulfilled' && { bonus: bonus.value.totalBonusBalance }),
    };
  }

  async function begin(launch: Launch): Promise<Balances> {
    // Taken before the balances are read, so that a slow answer doesn't move the start of the
    // game.
    const startTime = platformNow();
    const isReal = launch.mode === 'real';
    const start = isReal ? await readBalances(launch.playerId) : {};
    const { correlationId, gameSessionId } = launch;
    if (isReal) {
      analytics.logStartGame({
        game_name: launch.gameName,
        game_session_id: gameSessionId,
        game_id: launch.gameId,
        game_type: launch.gameType,
        supplier_name: launch.supplierName,
        account_balance: money(start.real),
        bonus_balance: money(start.bonus),
        ...originOf(launch),
        launch_result: 'success',
        currency: start.currency,
      });
    }
    // Comes after the balances because it carries them; in other modes they are undefined.
    messageBus.emit(gameTrackingStartedTopic, {
      correlationId,
      gameSessionId,
      startTime,
      initialRealBalance: start.real,
      initialBonusBalance: start.bonus,
    });
    // The result is the base for the differences at the end, which is why the session keeps this
    // promise.
    return start;
  }

  async function end(launch: Launch, started: Promise<Balances>, duration: number): Promise<void> {
    // The start may still be on its way: its event comes first.
    const start = await started;
    const isReal = launch.mode === 'real';
    // Read anew, since the amounts from the start are no longer right after play.
    const final = isReal ? await readBalances(launch.playerId) : {};
    // A difference needs both readings; if either failed it stays undefined and no false win or
    // loss is reported.
    const realBalanceDiff = difference(final.real, start.real);
    const bonusBalanceDiff = difference(final.bonus, start.bonus);
    if (isReal) {
      analytics.logEndGame({
        game_session_id: launch.gameSessionId,
        game_session_duration: String(duration),
        initial_real_balance: money(start.real),
        initial_bonus_balance: money(start.bonus),
        account_balance: money(final.real),
        bonus_balance: money(final.bonus),
        real_balance_difference: money(realBalanceDiff),
        bonus_balance_difference: money(bonusBalanceDiff),
        currency: final.currency ?? start.currency,
      });
    }
    const { correlationId, gameSessionId } = launch;
    messageBus.emit(gameTrackingEndedTopic, {
      correlationId,
      gameSessionId,
      duration,
      realBalanceDiff,
      bonusBalanceDiff,
    });
  }

  return createMachine({
    id: 'gameLauncherSession',
    invoke: {
      src: listen(() => {
        // Holds the promise and not its result, so a game closed while the first balances are
        // still loading can be ended properly.
        let session: { launch: Launch; started: Promise<Balances> } | undefined;
        return [
          messageBus.on(launchCompletedTopic, (launch) => {
            if (launch.target === target) session = { launch, started: begin(launch) };
          }),
          messageBus.on(launchFailedTopic, (failure) => {
            if (failure.target !== target) return;
            // No balances are read here, and the game has no session id yet. `launch_result`
            // carries the cause, such as `fail LAUNCHER_ERROR` where no code is given.
            analytics.logStartGame({
              game_name: failure.gameName ?? '',
              game_session_id: '',
              game_id: failure.gameId,
              game_type: failure.gameType,
              supplier_name: failure.supplierName,
              ...originOf(failure),
              launch_result: `fail ${failure.errorCode ?? 'LAUNCHER_ERROR'}`,
            });
          }),
          messageBus.on(gameClosedTopic, (closed) => {
            // A close that belongs to another game, or comes when no session is open, matches no
            // id and is ignored.
            if (closed.correlationId !== session?.launch.correlationId) return;
            // Not awaited: the launch and the promise are passed as arguments, so clearing the
            // session on the next line takes nothing from the report under way. A second close of
            // the same game then finds no session and is not reported twice.
            void end(session.launch, session.started, closed.sessionDuration);
            session = undefined;
          }),
        ];
      }),
    },
  });
}
