import { useEffect, useRef } from 'react';
import { monitoring } from '../facade/monitoring';
import type { Attributes } from '../facade/types';

/** Times a screen from its mount until its content is ready; another `key` times it anew. */
export function useScreenRenderTiming(screen: string, ready: boolean, context: Attributes = {}, key?: string): void {
  const latestContext = useRef(context);
  const ended = useRef(false);

  // The order of the three effects matters: a view that is ready at once starts and ends together.
  useEffect(() => {
    latestContext.current = context;
  });
  useEffect(() => {
    ended.current = false;
    monitoring.startTiming(`${screen}.render`, key === undefined ? { screen } : { screen, key });
  }, [screen, key]);
  useEffect(() => {
    if (!ready || ended.current) return;
    ended.current = true;
    monitoring.endTiming(`${screen}.render`, latestContext.current);
  }, [ready, screen, key]);
}
