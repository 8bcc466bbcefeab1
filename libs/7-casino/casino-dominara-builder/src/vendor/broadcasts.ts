import { messageBus, type TopicPayload } from '@varantis/core-data-stream';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';

import { ZiqniBroadcastError } from './errors';
import type { Line } from './stompLine';
import { ziqniBroadcastReceivedTopic, type ziqniBroadcastSubscribeTopic } from './topics';

/** What the vendor tells everybody, by the interface that sends it. */
const STREAMS: Record<string, readonly string[]> = {
  JackpotsBroadcastApiWs: ['jackpotValues', 'jackpotWins'],
};

/** Under which the vendor keeps an operator's channels. Null unless both halves are known. */
export function toZiqniRealm(first?: string, second?: string): string | null {
  const halves = [first, second].map((half) => (half ?? '').trim());
  return halves.every(Boolean) ? halves.join('-').toUpperCase() : null;
}

function reportBroadcastUnavailable(message: string, cause?: unknown): void {
  monitoring.captureError(new ZiqniBroadcastError(message, { cause }), {
    domain: DOMAIN.CASINO,
    metric: 'core_ziqni.broadcast_unavailable',
  });
}

export type BroadcastRequest = TopicPayload<typeof ziqniBroadcastSubscribeTopic>;

/** Listens to what was asked for. A stream that doesn't exist is reported, and the others are heard all the same. */
export function applyBroadcastSubscription(
  line: Pick<Line, 'listen'>,
  request: BroadcastRequest | undefined,
  realm: string | null,
): void {
  if (!request) return;
  const { api, topic, spaceName, streams } = request;
  if (realm === null) return reportBroadcastUnavailable('Broadcast realm unavailable');
  const known = Object.hasOwn(STREAMS, api) ? STREAMS[api] : undefined;
  if (!known) return reportBroadcastUnavailable(`Broadcast API "${api}" not registered`);
  try {
    for (const stream of streams) {
      if (known.includes(stream)) {
        line.listen(`/topic/${realm}/${spaceName}/${topic}/${stream}`, (data) =>
          messageBus.emit(ziqniBroadcastReceivedTopic, { api, stream, data }),
        );
      } else reportBroadcastUnavailable(`Broadcast stream "${stream}" not found on "${api}"`);
    }
  } catch (error) {
    reportBroadcastUnavailable('Broadcast subscribe failed', error);
  }
  return undefined;
}
