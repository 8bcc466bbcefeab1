/*
 * Decides when the reality check notice opens and supplies what it shows. One timer waits for the
 * next interval boundary and stops while the notice is open; a second then keeps the session time
 * running. Opening also starts a read of the wager total, which is filled in when it arrives. The
 * open state and the amount are stored with a player id, so they stop counting as soon as another
 * player is logged in.
 */
import { useAuthState } from '@varantis/core-auth';
import { formatDollarDisplay, toJurisdictionDisplayName, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { centsToDollars, platformNow, playerScope } from '@varantis/platform';
import { useEffect, useEffectEvent, useState } from 'react';

import { acknowledgeKeepPlaying, fetchWagerTotal } from './realityCheckApi';
import { trackRealityCheckPopupTriggered } from './realityCheckEvents';
import { useReminderIds } from './useRealityCheckInterval';

const SECOND_MS = 1000;
const MINUTE_MS = 60 * SECOND_MS;

/**
 * Held at 0 when the start lies ahead of the platform's clock.
 */
const secondsSince = (start: number) => Math.max(0, Math.floor((platformNow() - start) / SECOND_MS));

/** Opens each time the session has lasted for another whole interval, given in minutes. */
export function useRealityCheckNotification(interval: number | null) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { sessionStartsAt } = useAuthState();
  const ids = useReminderIds();
  const { playerId, universe } = ids;
  // Stands in for a session start that isn't known, fixed at the first render so that later
  // renders don't move it.
  const [firstUse] = useState(() => platformNow());
  const startsAt = sessionStartsAt ? Date.parse(sessionStartsAt) : firstUse;

  // Both belong to a player, and mean nothing to the next one.
  const [openFor, setOpenFor] = useState<string | null>(null);
  const [wagered, setWagered] = useState<{ playerId: string; cents: number } | null>(null);
  const [sessionSeconds, setSessionSeconds] = useState(0);
  const isOpen = playerId !== '' && openFor === playerId;

  useEffect(() => {
    if (!interval || isOpen || !playerId) return undefined;
    const periods = () => Math.floor((platformNow() - startsAt) / (interval * MINUTE_MS));
    // Starts from the intervals already over, so mounting at minute 47 with an interval of 15
    // gives 3 and nothing opens until the count reaches 4 at minute 60. Closing the notice runs
    // this again, which skips boundaries passed while it was open.
    let latest = periods();
    const timer = setInterval(() => {
      const now = periods();
      if (now <= 0 || now === latest) return;
      latest = now;
      // The last notice's amount is no longer true.
      setWagered(null);
      setOpenFor(playerId);
    }, SECOND_MS);
    return () => clearInterval(timer);
  }, [interval, isOpen, playerId, startsAt]);

  useEffect(() => {
    if (!isOpen) return undefined;
    const tick = () => setSessionSeconds(secondsSince(startsAt));
    // Run at once, or the notice would show the time from its last opening for a second.
    tick();
    const timer = setInterval(tick, SECOND_MS);
    return () => clearInterval(timer);
  }, [isOpen, startsAt]);

  // Reads the latest values without making them dependencies, so a new startsAt alone doesn't
  // start another read.
  const fetchWagered = useEffectEvent(() => {
    if (!isOpen || !jurisdictionCode) return;
    const player = playerScope.mark();
    fetchWagerTotal(jurisdictionCode, universe, playerId, startsAt).then(
      (cents) => {
        // The answer may arrive after the player has changed, and must then be neither shown nor
        // reported.
        if (!playerScope.isCurrent(player)) return;
        setWagered({ playerId, cents });
        if (interval !== null) {
          trackRealityCheckPopupTriggered(interval, secondsSince(startsAt), centsToDollars(cents));
        }
      },
      () => undefined,
    );
  });
  useEffect(() => fetchWagered(), [isOpen, playerId, universe, jurisdictionCode, interval]);

  return {
    isOpen,
    onClose: () => {
      // Its button can still be pressed while the notice fades away.
      if (!isOpen) return;
      setOpenFor(null);
      // Sent without waiting, and a failure is swallowed, so the game goes on either way.
      if (jurisdictionCode) void acknowledgeKeepPlaying(jurisdictionCode, { ...ids, sId: '' }).catch(() => undefined);
    },
    sessionSeconds,
    stateFullName: jurisdictionCode ? toJurisdictionDisplayName(jurisdictionCode) : '',
    /** Empty until it has been read once. */
    amountWagered: wagered?.playerId === playerId ? formatDollarDisplay(wagered.cents, jurisdictionCode) : '',
  };
}
