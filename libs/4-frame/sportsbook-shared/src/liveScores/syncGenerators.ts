import { replaceEqualDeep } from '@tanstack/react-query';
import {
  buildLivescoresTopic,
  buildPlayerStatsTopic,
  followTopics,
  LIVESCORES_DIFFUSION_MANAGER,
  livescoresDiffusionState$,
  logLivescoresDiffusion as log,
  streamValue,
} from '@varantis/core-data-stream/sportsbook';
import type { Observable } from '@varantis/state';
import { configureLiveEventDetails, type LiveEvent, type LiveScoreSnapshot, MATCH_OVER } from './eventDetails';
import { type Maybe, parseLiveEventData } from './liveEventData';

interface PlayerStatSnapshot {
  description?: string;
}

interface SnapshotOptions<Snapshot> {
  topic: string;
  /** What else `build` depends on. */
  variant?: string;
  build: (message: unknown) => Snapshot;
  logged: { generator: string; about: Record<string, unknown>; equal: string; emitted: string; failed: string };
}

/** The values on screen. A refetch starts from them, or every score would blink until its topic is sent again. */
const shown = new Map<string, () => object>();

/** A topic as an observable that is subscribed while it is observed, and changes only when its value does. */
function snapshotsOf<Snapshot extends object>({ topic, variant = '', build, logged }: SnapshotOptions<Snapshot>) {
  const { generator, about } = logged;
  const key = `${topic} ${variant}`;
  let lastSnapshot = { ...shown.get(key)?.() } as Snapshot;
  const read = () => lastSnapshot;
  return streamValue<Snapshot>(lastSnapshot, (set) => {
    shown.set(key, read);
    const stop = followTopics({
      manager: LIVESCORES_DIFFUSION_MANAGER,
      state$: livescoresDiffusionState$,
      topics: topic,
      onMessage: (_topic, message) => {
        let value: Snapshot;
        try {
          value = build(message);
        } catch (err) {
          return log(logged.failed, { ...about, err });
        }
        // By value: the competitors are new records in every message.
        if (replaceEqualDeep(lastSnapshot, value) === lastSnapshot) {
          return log(logged.equal, { ...about, lastSnapshot, value });
        }
        lastSnapshot = value;
        set(value);
        log(logged.emitted, { ...about, value, topic, message });
      },
      onSubscribed: () => log(`${generator} subscribe complete`, { ...about, topic }),
      onRejected: (err) => log(`${generator} subscribe rejected`, { ...about, err }),
    });
    return () => {
      log(`${generator} cleanup`, about);
      if (shown.get(key) === read) shown.delete(key);
      stop();
    };
  });
}

/** The `sync` of an event's details: empty before the match. `teams` are in the order shown. */
export function livescoresSyncGenerator(
  event: Maybe<LiveEvent>,
  teams: readonly string[] = [],
  competitorsOnly = false,
): Observable<LiveScoreSnapshot> | undefined {
  if (!event?.id) return undefined;
  return snapshotsOf<LiveScoreSnapshot>({
    topic: buildLivescoresTopic(event.id),
    variant: [competitorsOnly, ...teams].join(),
    build: (message) => {
      if (message == null) return {};
      const record = parseLiveEventData(message);
      const details = configureLiveEventDetails({ event, teams, liveEventData: record });
      if (!details.isLive && !record?.postMatch) return {};
      // Sides without a team would lie over the names that the page came with.
      const { home, away, ...state } = details;
      const sides = home?.team && away?.team ? { home, away } : {};
      return competitorsOnly ? sides : { ...(details.isLive ? state : MATCH_OVER), ...sides };
    },
    logged: {
      generator: 'livescoresSyncGenerator',
      about: { eventId: event.id, eventName: event.name },
      equal: 'observable snapshot equal (no emit)',
      emitted: `>>> livescoresSyncGenerator snapshot emitted for ${event.name}`,
      failed: 'error building livescores snapshot',
    },
  });
}

/** The `sync` of a player's row: the statistic that the market is about, as it stands. */
export function playerStatSyncGenerator(marketId: Maybe<string>): Observable<PlayerStatSnapshot> | undefined {
  if (!marketId) return undefined;
  return snapshotsOf<PlayerStatSnapshot>({
    topic: buildPlayerStatsTopic(marketId),
    build: (message) => {
      const stat = (message as Maybe<{ stat?: unknown }>)?.stat;
      return typeof stat === 'number' || (typeof stat === 'string' && stat) ? { description: `Current: ${stat}` } : {};
    },
    logged: {
      generator: 'playerStatSyncGenerator',
      about: { marketId },
      equal: 'playerStatSyncGenerator snapshot equal (no emit)',
      emitted: 'playerStatSyncGenerator snapshot emitted',
      failed: 'playerStatSyncGenerator error building snapshot',
    },
  });
}
