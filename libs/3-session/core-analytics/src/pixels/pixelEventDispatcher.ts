/*
 * Delivers pixel events through a configurable send function, with retries and a queue in memory.
 * An event that keeps failing for a passing reason is queued, and the next dispatch gives the
 * queue another round before sending its own event. Nothing else starts a drain, so queued events
 * wait until another event comes. Errors that a retry can't cure go back to the caller, or are
 * reported if the event came from the queue.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { retryPause } from '@varantis/platform';
import { debugLog } from '../debug/debugLog';

export type SendPixelEvent = (eventType: string, body: object, jurisdiction: string) => Promise<unknown>;

interface PixelEvent {
  eventType: string;
  body: object;
  jurisdiction: string;
}

const TAG = '[PixelEventDispatcher]';
/**
 * Counts the tries after the first, so a round has four attempts.
 */
const MAX_RETRIES = 3;
const QUEUE_LIMIT = 50;

/**
 * Stands until configureSendFn is called. Its plain Error isn't retryable, so a dispatch before
 * that rejects at once.
 */
let send: SendPixelEvent = async () => {
  throw new Error(`${TAG} send function not configured. Call configureSendFn() first.`);
};
let queue: PixelEvent[] = [];

const log = (text: string): void => debugLog(`${TAG} ${text}`);

/**
 * A request that failed without a response and a 5xx status are worth another try; a 400 or a
 * failed check is not.
 */
const isRetryable = (error: unknown): boolean =>
  error instanceof RequestFailedError || (error instanceof ResponseNotOKError && error.response.status >= 500);

export function configureSendFn(next: SendPixelEvent): void {
  send = next;
}

export const getQueueSize = (): number => queue.length;

/** The send function stays. */
export function resetDispatcher(): void {
  queue = [];
}

async function sendWithRetries({ eventType, body, jurisdiction }: PixelEvent): Promise<'sent' | 'exhausted'> {
  // The loop has no end condition: it is left by success, by an error that isn't retryable, or at
  // attempt 3.
  for (let attempt = 0; ; attempt += 1) {
    try {
      await send(eventType, body, jurisdiction);
      return 'sent';
    } catch (error) {
      if (!isRetryable(error)) throw error;
      if (attempt === MAX_RETRIES) {
        log(`${eventType} exhausted ${MAX_RETRIES} retries`);
        return 'exhausted';
      }
      const delay = retryPause(attempt);
      log(`${eventType} attempt ${attempt + 1} failed, retrying in ${delay}ms`);
      await new Promise((resolve) => setTimeout(resolve, delay));
    }
  }
}

function append(event: PixelEvent): void {
  // Making room before the push keeps the queue at 50 or fewer; the oldest event gives way.
  if (queue.length >= QUEUE_LIMIT) log(`Queue full, dropped oldest event: ${queue.shift()?.eventType}`);
  queue.push(event);
  log(`Queued ${event.eventType} (queue size: ${queue.length})`);
}

function reportDropped(eventType: string, reason: string, error: Error): void {
  monitoring.captureError(error, {
    domain: DOMAIN.APP_PERFORMANCE,
    metric: 'pixel_service.event_dropped',
    context: createEventContext({ eventType, reason }),
  });
}

/** A queued event gets one more round of attempts and is never queued again. */
async function drain(): Promise<void> {
  // Emptied in one step: no event can be taken by two dispatches.
  const events = queue;
  queue = [];
  // One after another, so the oldest goes first and the caller's new event waits for the whole
  // round. Events queued meanwhile land in the new array and are left for a later drain.
  for (const event of events) {
    const { eventType } = event;
    try {
      if ((await sendWithRetries(event)) === 'sent') continue;
      log(`Dropping queued ${eventType} after retry exhaustion`);
      const dropped = new Error(`Pixel event ${eventType} dropped after retry exhaustion (queued)`);
      reportDropped(eventType, 'retry_exhaustion_queued', dropped);
    } catch (error) {
      // Caught for each event, so a refused old one neither stops the rest nor fails the dispatch
      // that started the drain.
      log(`Dropping queued ${eventType} due to non-retryable error`);
      if (error instanceof Error) reportDropped(eventType, 'non_retryable', error);
    }
  }
}

/** Completes when the event was sent or queued; fails when the service refuses it. */
export async function dispatchPixelEvent(eventType: string, body: object, jurisdiction: string): Promise<void> {
  if (queue.length > 0) await drain();
  const event = { eventType, body, jurisdiction };
  // Only exhausted retries lead to the queue; other errors pass through to the caller, and that
  // event isn't kept.
  if ((await sendWithRetries(event)) === 'exhausted') append(event);
}
