/*
 * Plays video on the device through expo-video, with one component for HLS streams and one for
 * plain files. Each sets up its player as it is created, lets `useReports` turn the player's
 * events into status, error and keepalive calls, and draws it with `Picture`.
 */
import { sessionKeepalive } from '@varantis/core-auth';
import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useEffectEvent, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { SESSION_KEEPALIVE_INTERVAL_MS } from '../streamAvailability/constants';
import type { PlaybackStatus, VideoPlayerProps } from './types';

type Readiness = Pick<PlaybackStatus, 'isLoaded' | 'isBuffering'>;

/**
 * `readiness` is a function so that it is asked at the moment of a report, not when the component
 * renders.
 */
function useReports(
  player: VideoPlayer,
  { onPlaybackStatusUpdate, onError }: VideoPlayerProps,
  readiness: () => Readiness,
) {
  // An effect event sees the latest props, so the listeners stay attached when the parent passes
  // new callbacks. A status goes out only when playing changes; a `currentTime` of 12.5 is
  // reported as 12500.
  const reportPlaying = useEffectEvent((isPlaying: boolean) =>
    onPlaybackStatusUpdate?.({
      ...readiness(),
      isPlaying,
      positionMillis: player.currentTime * 1000,
      durationMillis: player.duration * 1000,
    }),
  );
  const reportError = useEffectEvent((message = 'The video could not be played') => onError?.({ message }));
  // The listeners belong to one player object. When another takes its place, the old subscriptions
  // are removed before the new ones are added.
  useEffect(() => {
    const subscriptions = [
      player.addListener('playingChange', ({ isPlaying }) => reportPlaying(isPlaying)),
      // Full screen is another window of Android, behind which the app's own timers stand still.
      player.addListener('timeUpdate', () => player.playing && sessionKeepalive.pingImmediate()),
      player.addListener('statusChange', ({ status, error }) => {
        if (status === 'error') reportError(error?.message);
      }),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [player]);
}

/**
 * The view fills its parent absolutely and adds no height itself, so the parent must have a size.
 */
function Picture({ player, showsTimecodes }: { player: VideoPlayer; showsTimecodes?: boolean }) {
  return (
    <VideoView
      // The web type check reads this file too, with the package's web types.
      player={player as ComponentProps<typeof VideoView>['player']}
      style={StyleSheet.absoluteFill}
      fullscreenOptions={{ enable: true }}
      allowsPictureInPicture
      showsTimecodes={showsTimecodes}
    />
  );
}

export function HLSPlayer(props: VideoPlayerProps) {
  const { loop = false, muted = false, positionMillis, shouldPlay, useNativeControls = true } = props.config ?? {};
  const player = useVideoPlayer(props.source.uri, (created) => {
    // The player takes seconds and the constant is in milliseconds. This sets the pace of
    // `timeUpdate` and so of the keepalive pings; at expo-video's default of 0 that event is not
    // sent.
    created.timeUpdateEventInterval = SESSION_KEEPALIVE_INTERVAL_MS / 1000;
    created.loop = loop;
    created.muted = muted;
    // This setup runs only when a player is created, so a later change of the config doesn't move
    // one that exists. The seek comes before `play`, so that playback begins at the given
    // position.
    if (positionMillis) created.currentTime = positionMillis / 1000;
    if (shouldPlay) created.play();
  });
  // Readiness is fixed, so the first change of playing already counts as loaded, and
  // StreamingPlayer takes it as the start.
  useReports(player, props, () => ({ isLoaded: true, isBuffering: false }));
  return (
    <View style={[{ width: '100%', height: 200 }, props.style]}>
      <Picture player={player} showsTimecodes={useNativeControls} />
    </View>
  );
}

export function NativeVideoPlayer(props: VideoPlayerProps) {
  const { loop = false, muted = false } = props.config ?? {};
  const player = useVideoPlayer(props.source.uri, (created) => {
    created.timeUpdateEventInterval = SESSION_KEEPALIVE_INTERVAL_MS / 1000;
    created.loop = loop;
    created.muted = muted;
  });
  // Read from the player at each report: a change while it is still loading goes out with
  // `isLoaded` false, which StreamingPlayer ignores.
  useReports(player, props, () => ({
    isLoaded: player.status === 'readyToPlay',
    isBuffering: player.status === 'loading',
  }));
  return (
    <View style={[{ width: '100%', height: 400 }, props.style]}>
      <Picture player={player} />
    </View>
  );
}
