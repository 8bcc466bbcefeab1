import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

import type { BetHistoryCard } from '../bets/records/bet';
import { resumeCashOuts } from './cashOuts';
import { isCashoutEligible } from './isCashoutEligible';
import { subscribeCashoutBet, unsubscribeCashoutBet } from './liveValues';
import { registerForCashout } from './registration';

/** A bet that scrolls out and straight back in keeps its subscription. */
const RELEASE_AFTER_MS = 200;

type FollowedBet = Pick<BetHistoryCard, 'id' | 'accountId' | 'universe' | 'retailVenueName'>;

/** The bets that one list follows. */
class Followed {
  private readonly ids = new Set<string>();
  private readonly releases = new Map<string, ReturnType<typeof setTimeout>>();

  /** Follows exactly these from now on. */
  want(bets: readonly FollowedBet[]): void {
    const wanted = new Set(bets.map(({ id }) => id));
    for (const { id, accountId } of bets) {
      clearTimeout(this.releases.get(id));
      this.releases.delete(id);
      if (this.ids.has(id)) continue;
      this.ids.add(id);
      registerForCashout(id);
      subscribeCashoutBet(accountId!, id);
    }
    for (const id of this.ids) {
      if (wanted.has(id) || this.releases.has(id)) continue;
      this.releases.set(
        id,
        setTimeout(() => this.release(id), RELEASE_AFTER_MS),
      );
    }
  }

  releaseAll(): void {
    for (const id of [...this.ids]) this.release(id);
  }

  private release(id: string): void {
    clearTimeout(this.releases.get(id));
    this.releases.delete(id);
    this.ids.delete(id);
    unsubscribeCashoutBet(id);
  }
}

interface VisibleBets {
  bets: readonly FollowedBet[];
  visibleBetIds: ReadonlySet<string>;
  /** Its screen has the focus. */
  isFocused: boolean;
}

const NONE: readonly FollowedBet[] = [];

/** Follows what the visible bets are worth while someone can see them. */
export function useCashoutSubscriptions({ bets, visibleBetIds, isFocused }: VisibleBets): void {
  const [followed] = useState(() => new Followed());
  const [isAppActive, setIsAppActive] = useState(() => AppState.currentState === 'active');
  const latest = useRef(bets);
  useEffect(() => {
    latest.current = bets;
  }, [bets]);

  // What the player last asked for may still be open, also from before a restart.
  const hasBets = visibleBetIds.size > 0;
  useEffect(() => {
    if (hasBets) void resumeCashOuts();
  }, [hasBets]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // At once: the system may stop the app before a timer runs.
      if (state !== 'active') followed.releaseAll();
      setIsAppActive(state === 'active');
    });
    return () => {
      subscription.remove();
      followed.releaseAll();
    };
  }, [followed]);

  useEffect(() => {
    const isWanted = ({ id, accountId, universe, retailVenueName }: FollowedBet) =>
      visibleBetIds.has(id) && Boolean(accountId) && isCashoutEligible(universe, retailVenueName);
    followed.want(isFocused && isAppActive ? latest.current.filter(isWanted) : NONE);
  }, [followed, visibleBetIds, isFocused, isAppActive]);
}
