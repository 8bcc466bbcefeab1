import { logLivescoresDiffusion as log, useLivescoresSubscription } from '@varantis/core-data-stream/sportsbook';
import { useEffect, useState } from 'react';
import { type LiveEventData, type Maybe, parseLiveEventData } from './liveEventData';

/**
 * The last sound live-score record of a started event. It stays while the page is covered and its
 * subscription rests, so that the score doesn't blink when the player comes back.
 */
export function useLiveEventData(event: {
  id?: Maybe<string>;
  sportId?: Maybe<string>;
  started?: Maybe<boolean>;
}): LiveEventData | undefined {
  const { id, sportId, started } = event;
  const message$ = useLivescoresSubscription({ id, sportId, started });
  const [held, setHeld] = useState<{ id: Maybe<string>; record: LiveEventData }>();
  useEffect(
    () =>
      message$.onChange(({ value }) => {
        if (!value) return;
        try {
          setHeld({ id, record: parseLiveEventData(value) });
        } catch (err) {
          log('error building livescores snapshot', { eventId: id, err });
        }
      }),
    [message$, id],
  );
  return held?.id === id ? held?.record : undefined;
}
