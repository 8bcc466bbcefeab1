/*
 * Plays a file in the browser's video element and reports in the same shape as the native players.
 * One handler serves the loading, time, play, pause and buffering events and reads all its values
 * from the element, so no playback state is kept here.
 */
import { useEffect, useRef, type SyntheticEvent } from 'react';
import { View } from 'react-native';
import type { VideoPlayerProps } from './types';

/**
 * These are values of the element's `readyState`. At 2 it has data for the current position only,
 * so a report says both loaded and buffering; from 3 on it is no longer buffering.
 */
const HAVE_CURRENT_DATA = 2;
const HAVE_FUTURE_DATA = 3;

/** The browser's own video element; for the web build only. */
export function WebVideoPlayer({ source, config = {}, onPlaybackStatusUpdate, onError, style }: VideoPlayerProps) {
  const { loop = false, muted = false, positionMillis, shouldPlay = false, useNativeControls = true } = config;
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // The element counts in seconds, so 90000 seeks to 90. Zero or undefined leaves the position
    // alone.
    if (positionMillis && video.current) video.current.currentTime = positionMillis / 1000;
  }, [positionMillis]);

  // `duration` is NaN until the metadata is known and Infinity for an unbounded stream, and
  // `durationMillis` passes either on.
  const report = ({ currentTarget: { readyState, currentTime, duration, paused } }: SyntheticEvent<HTMLVideoElement>) =>
    onPlaybackStatusUpdate?.({
      isLoaded: readyState >= HAVE_CURRENT_DATA,
      positionMillis: currentTime * 1000,
      durationMillis: duration * 1000,
      isPlaying: !paused,
      isBuffering: readyState < HAVE_FUTURE_DATA,
    });

  return (
    <View style={[{ width: '100%', height: 400 }, style]}>
      <video
        ref={video}
        src={source.uri}
        aria-label="Live video"
        controls={useNativeControls}
        controlsList="nodownload"
        autoPlay={shouldPlay}
        muted={muted}
        loop={loop}
        playsInline
        onLoadedData={report}
        onTimeUpdate={report}
        onPlay={report}
        onPause={report}
        onWaiting={report}
        onCanPlay={report}
        onError={({ currentTarget }) =>
          onError?.({ message: currentTarget.error?.message || 'The video could not be played' })
        }
        style={{ width: '100%', height: '100%' }}
      />
    </View>
  );
}
