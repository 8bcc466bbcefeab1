/*
 * Holds two independent hooks for StreamingPlayer: one keeps the playback position as state at a
 * limited rate, the other sends play and pause events to monitoring.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { useEffect, useRef, useState } from 'react';
import type { PlaybackStatus } from './types';

const SAVE_INTERVAL_MS = 1000;

/** The position changes many times a second; it is saved at most once a second, and always the latest. */
export function useVideoCache(): { savedPosition: number; savePosition: (position: number) => void } {
  const [savedPosition, setSavedPosition] = useState(0);
  // Minus infinity makes the first wait negative, so the first position is saved at once.
  const savedAt = useRef(Number.NEGATIVE_INFINITY);
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pending.current), []);

  function savePosition(position: number) {
    // A new position replaces the pending one, but the wait counts from the last save, so steady
    // calls can't put it off for ever. After a save at 0 ms, a call at 300 waits 700 and one at
    // 900 waits 100.
    clearTimeout(pending.current);
    const save = () => {
      savedAt.current = performance.now();
      setSavedPosition(position);
    };
    const waitMs = savedAt.current + SAVE_INTERVAL_MS - performance.now();
    if (waitMs <= 0) save();
    else pending.current = setTimeout(save, waitMs);
  }

  return { savedPosition, savePosition };
}

export function usePlaybackTracking(streamType: string, streamId: string) {
  function trackPlaybackEvent(name: string, status: PlaybackStatus): void {
    monitoring.captureUserEvent({
      domain: DOMAIN.APP_PERFORMANCE,
      metric: `video_playback.${name}`,
      context: createEventContext({
        stream_type: streamType,
        stream_id: streamId,
        position_ms: status.positionMillis ?? 0,
        duration_ms: status.durationMillis ?? 0,
        is_playing: status.isPlaying,
      }),
    });
  }

  function handleStatusUpdate(status: PlaybackStatus): void {
    // Repeats are not filtered here, so the caller must pass on only the changes of `isPlaying`.
    if (status.isLoaded) trackPlaybackEvent(status.isPlaying ? 'play' : 'pause', status);
  }

  return { handleStatusUpdate, trackPlaybackEvent };
}
