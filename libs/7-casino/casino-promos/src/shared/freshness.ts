import {
  bonusBalanceInvalidatedTopic,
  bonusesInvalidatedTopic,
  realtimeBonusTerminatedTopic,
  sessionStateTopic,
  walletBalanceUpdatedTopic,
} from '@varantis/casino-bridge/topics';
import { forYouRefreshRequestedTopic, gameClosedTopic, messageBus } from '@varantis/core-data-stream';

/** A session that can't be read says nothing more, and the offers are there for guests too. */
const SESSION_WAIT_MS = 3_000;

interface PlayerFollower {
  /** With every change of the session. */
  onSession: (playerId: string | null) => void;
  /** For somebody else than before. */
  loadFor: (playerId: string | null) => void;
}

/** Tells whose promotions to show: a player's, or those for guests. */
export function followPlayer({ onSession, loadFor }: PlayerFollower): (() => void)[] {
  let shownFor: string | null | undefined;
  const timer = setTimeout(() => loadFor(null), SESSION_WAIT_MS);
  return [
    messageBus.on(sessionStateTopic, (session) => {
      if (session.status === 'error') return;
      clearTimeout(timer);
      const playerId = session.status === 'loggedIn' ? session.playerId : null;
      onSession(playerId);
      // A session is told anew with every change of the player's name or token.
      if (playerId !== shownFor) loadFor(playerId);
      shownFor = playerId;
    }),
    () => clearTimeout(timer),
  ];
}

/** The header's balance and the list of bonuses are asked for anew. */
export function refreshBonuses(): void {
  messageBus.emit(bonusBalanceInvalidatedTopic, {});
  messageBus.emit(bonusesInvalidatedTopic, {});
}

/** What a player does elsewhere may move their promotions on, and the casino may end a bonus. */
export function onPlayed(reload: () => void): (() => void)[] {
  const subscriptions = [
    messageBus.on(gameClosedTopic, reload),
    messageBus.on(forYouRefreshRequestedTopic, reload),
    messageBus.on(realtimeBonusTerminatedTopic, reload),
  ];
  // The balance is told at once to whoever asks. Only its changes are news.
  let isNews = false;
  subscriptions.push(messageBus.on(walletBalanceUpdatedTopic, () => isNews && reload()));
  isNews = true;
  return subscriptions;
}
