import type { EventStatus } from '@varantis/core-data-stream/sportsbook';
import { useEffect, useEffectEvent, useRef } from 'react';

const MAX_DELAY_SECONDS = 5;

interface LiveStatusOptions extends EventStatus {
  isLoading: boolean;
  isUninitialized: boolean;
  refetch: () => unknown;
}

/**
 * Loads the event again after it goes live, is suspended or is taken off the book, and after the reverse.
 * Everyone who has it open hears of that at once, so the requests are spread over a few seconds.
 */
export function useRefetchOnLiveStatusChange(options: LiveStatusOptions): void {
  const { started, active, display, isLoading, isUninitialized } = options;
  const isKnown = !isLoading && !isUninitialized && started !== undefined;
  const status = isKnown ? [started, active !== false, display !== false].join() : undefined;
  const refetch = useEffectEvent(() => void options.refetch());

  const previous = useRef(status);
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  useEffect(() => {
    if (previous.current && status && previous.current !== status) {
      const seconds = Math.floor(Math.random() * MAX_DELAY_SECONDS) + 1;
      timers.current.push(setTimeout(() => refetch(), seconds * 1000));
    }
    previous.current = status;
  }, [status]);
  useEffect(() => {
    const pending = timers.current;
    return () => pending.forEach(clearTimeout);
  }, []);
}
