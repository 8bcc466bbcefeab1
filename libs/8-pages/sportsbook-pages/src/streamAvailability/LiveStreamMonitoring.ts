/*
 * Sends live stream events to monitoring: a player's start as a user event, and failures as
 * captured errors whose metric begins with "livestream." The failure methods come from one
 * factory, so they differ only in their metric and in the fields that they demand.
 */
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import type { StreamType } from './providers';

type Failure<Fields> = Fields & { error: Error };

function reporter<Fields extends object>(name: string) {
  // The error is split off because JSON.stringify would write a plain Error as {}; only the other
  // fields become the context.
  return ({ error, ...fields }: Failure<Fields>): void =>
    monitoring.captureError(error, {
      domain: DOMAIN.BETTING,
      metric: `livestream.${name}`,
      context: JSON.stringify(fields),
    });
}

export const LiveStreamMonitoring = {
  playerStarted(fields: { eventId: string; sportId: string; streamType: StreamType }): void {
    monitoring.captureUserEvent({
      domain: DOMAIN.BETTING,
      metric: 'livestream.player_started',
      context: JSON.stringify(fields),
    });
  },
  playerError: reporter<{ eventId: string; streamType: StreamType }>('player_error'),
  fetchStreamFailed: reporter<{ streamId: string; streamType: StreamType }>('fetch_stream_failed'),
  fetchTokenFailed: reporter<{ endpoint: string; streamType: StreamType }>('fetch_token_failed'),
  fetchFixtureFailed: reporter<{ eventId: string; streamType: StreamType }>('fetch_fixture_failed'),
  dmaValidationFailed: reporter<{ eventId: string }>('dma_validation_failed'),
};
