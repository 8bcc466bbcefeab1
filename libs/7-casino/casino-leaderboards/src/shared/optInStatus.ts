import { messageBus } from '@varantis/core-data-stream';

import type { PlayerBoardStats } from '../api/records';
import { optInDismissed, optInFailed, optInStarted, optInSuccess } from '../topics';

/** What a button that joins a board shows: a request that runs, has succeeded or has failed. */
export type OptInStatus = 'pending' | 'completed' | 'alert';

export type OptInEvent =
  | { type: 'OPT_IN_PENDING' | 'OPT_IN_FAILED' | 'OPT_IN_DISMISSED'; boardId: string }
  | { type: 'OPT_IN_SUCCESS'; boardId: string; stats?: PlayerBoardStats };

/** Tells a machine how joining goes, whichever button began it. */
export const followOptIns = (send: (event: OptInEvent) => void): (() => void)[] => [
  messageBus.on(optInStarted, ({ boardId }) => send({ type: 'OPT_IN_PENDING', boardId })),
  messageBus.on(optInSuccess, ({ boardId, stats }) => send({ type: 'OPT_IN_SUCCESS', boardId, stats })),
  messageBus.on(optInFailed, ({ boardId }) => send({ type: 'OPT_IN_FAILED', boardId })),
  messageBus.on(optInDismissed, ({ boardId }) => send({ type: 'OPT_IN_DISMISSED', boardId })),
];
