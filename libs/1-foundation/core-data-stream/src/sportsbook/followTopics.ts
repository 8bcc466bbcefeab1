import type { Observable } from '@varantis/state';

import type { StreamHandler, Unsubscribe } from '../stream/StreamAdapter';
import { getStreamManager } from '../stream/streamManagers';
import type { StreamState } from './streams';

interface FollowOptions {
  manager: string;
  state$: Observable<StreamState>;
  topics: string | string[];
  onMessage: StreamHandler;
  onSubscribed?: () => void;
  onRejected?: (error: unknown) => void;
  /** The subscription was ready only after its owner had gone; it is released already. */
  onLate?: () => void;
}

/**
 * Follows topics outside the React tree until the returned function is called. The subscription
 * waits for its stream: streams connect when the app is idle, often after the first screen has its
 * data. From then on the adapter carries it over every reconnection.
 */
export function followTopics(options: FollowOptions): () => void {
  const { manager, state$, topics, onMessage, onSubscribed, onRejected, onLate } = options;
  let wanted = true;
  let asked = false;
  let release: Unsubscribe | undefined;

  const subscribe = () => {
    asked = true;
    getStreamManager(manager)
      .subscribe(topics, (topic, value) => {
        if (wanted) onMessage(topic, value);
      })
      .then(
        (unsubscribe) => {
          if (wanted) {
            release = unsubscribe;
            onSubscribed?.();
          } else {
            unsubscribe();
            onLate?.();
          }
        },
        (error: unknown) => {
          // The next connection may take what this one refused.
          asked = false;
          if (wanted) onRejected?.(error);
        },
      );
  };

  const follow = (isConnected: boolean) => {
    if (isConnected && wanted && !asked) subscribe();
  };
  // A plain listener: a list that scrolls makes dozens a second, and an observer costs ten times as much.
  const stopWaiting = state$.isConnected.onChange(({ value }) => follow(value));
  follow(state$.isConnected.peek());
  return () => {
    wanted = false;
    stopWaiting();
    release?.();
  };
}
