import { type EventObject, fromCallback } from 'xstate';
import { reportError } from './failures';

type Unsubscribe = () => void;

/**
 * What a machine listens to while a state, or the machine itself, lasts:
 *
 *   invoke: { src: listen<Event>((send) => [messageBus.on(closedTopic, () => send({ type: 'CLOSED' }))]) }
 */
export const listen = <Event extends EventObject>(
  subscribe: (send: (event: Event) => void) => readonly (Unsubscribe | undefined)[],
) =>
  fromCallback<EventObject>(({ sendBack }) => {
    const subscriptions = subscribe(sendBack as (event: Event) => void);
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe?.();
    };
  });

/** An error thrown by an action ends its machine for good, so calls into the app go through this. */
export function attempt(metric: string, work: () => unknown): void {
  const report = (error: unknown) => reportError(error, metric);
  try {
    const result = work();
    if (result instanceof Promise) result.catch(report);
  } catch (error) {
    report(error);
  }
}
