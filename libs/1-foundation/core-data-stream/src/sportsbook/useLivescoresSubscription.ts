/*
 * Follows the live-score topic of one event and puts each object message, as it came, into the
 * returned observable. The feature, the sport, the started mark and the sync pause decide together
 * whether there is a topic; the effect depends on that topic, so any change of it ends the old
 * subscription before the next begins.
 */
import { useObservable, type Observable } from '@varantis/state';
import { useEffect } from 'react';

import { followTopics } from './followTopics';
import { isSportEligibleForLiveScores } from './sports';
import { LIVESCORES_DIFFUSION_MANAGER, livescoresDiffusionState$, logLivescoresDiffusion as log } from './streams';
import { useIsSyncPaused } from '../stream/SyncPauseContext';
import { buildLivescoresTopic } from './topicPaths';
import { useLivescoresFeature } from './useStreamFeatures';

type LivescoreMessage = Record<string, unknown>;

/** The last live-score message of an event, unchanged. */
export function useLivescoresSubscription({
  id,
  sportId,
  started,
}: {
  id: string | null | undefined;
  sportId: string | null | undefined;
  started: boolean | null | undefined;
}): Observable<LivescoreMessage | undefined> {
  const score$ = useObservable<LivescoreMessage | undefined>(undefined);
  const isOffered = useLivescoresFeature();
  const isPaused = useIsSyncPaused();
  // An event whose started is null or undefined is not followed.
  const isFollowed = isOffered && isSportEligibleForLiveScores(sportId) && started === true && !isPaused;
  const topic = isFollowed && id ? buildLivescoresTopic(id) : undefined;

  useEffect(() => {
    // Comes before the check of the topic, so the old score also disappears when following ends or
    // pauses, and a reused view never keeps the score of another event.
    score$.set(undefined);
    if (!topic) return;
    const stop = followTopics({
      manager: LIVESCORES_DIFFUSION_MANAGER,
      state$: livescoresDiffusionState$,
      topics: topic,
      onMessage: (_topic, message) => {
        // Null and primitive values are skipped and leave the last score in place.
        if (typeof message !== 'object' || message === null) return;
        score$.set(message as LivescoreMessage);
        log('useLivescoresSubscription snapshot emitted', { message, _topic });
      },
      onSubscribed: () => log('useLivescoresSubscription subscribe complete', { topic }),
      onRejected: (err) => log('useLivescoresSubscription subscribe rejected', { topic, err }),
      onLate: () => log('useLivescoresSubscription subscribe cancelled', { topic }),
    });
    return () => {
      log('useLivescoresSubscription cleanup', { topic });
      stop();
    };
  }, [topic, score$]);

  return score$;
}
