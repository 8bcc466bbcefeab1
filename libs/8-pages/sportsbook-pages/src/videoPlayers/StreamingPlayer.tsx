import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Platform, type StyleProp, type ViewStyle } from 'react-native';
import { GeniusPlayer, type GeniusMessage, type GeniusPlayerProps } from './GeniusPlayer';
import { HLSPlayer, NativeVideoPlayer } from './nativePlayers';
import { WebIframePlayer, WebViewPlayer } from './pagePlayers';
import { usePlaybackTracking, useVideoCache } from './playbackHooks';
import type { PlaybackStatus, PlayerErrorHandler, VideoConfig } from './types';
import { useScreenProtection } from './useScreenProtection';
import { VideoErrorBoundary } from './VideoErrorBoundary';

const shouldUseWebView = (type: string): boolean => type === 'imgArena';
const shouldUseHLS = (type: string): boolean => type === 'hls' || type === 'betRadar';
const shouldUseGenius = (type: string): boolean => type === 'genius' || type === 'betGenius';

const START_TIMEOUT_MS = 20_000;

interface StreamingPlayerProps {
  /** Chooses the player. An unknown type is played as a plain video file. */
  streamType: string;
  /** For a Genius stream, the fixture's id. */
  streamId: string;
  /** The URL of the video or of its page. A Genius stream has `genius` instead. */
  source?: string;
  genius?: Pick<GeniusPlayerProps, 'customerId' | 'config' | 'onGeniusMessage'>;
  config?: VideoConfig;
  /** Drawn over a player that starts by itself, until it has. */
  whileStarting?: ReactNode;
  /** The player failed, or one that starts by itself has not started in time. */
  onError?: PlayerErrorHandler;
  style?: StyleProp<ViewStyle>;
}

/** Plays any stream, with screen capture blocked and playback reported. Key it by its stream. */
export function StreamingPlayer({
  streamType,
  streamId,
  source = '',
  genius,
  config,
  whileStarting,
  onError,
  style,
}: StreamingPlayerProps) {
  useScreenProtection();
  const { handleStatusUpdate } = usePlaybackTracking(streamType, streamId);
  const { savedPosition, savePosition } = useVideoCache();
  const [resumeAtMillis, setResumeAtMillis] = useState(config?.positionMillis);
  const wasPlaying = useRef(false);

  const [hasStarted, setHasStarted] = useState(false);
  const startsByItself = shouldUseGenius(streamType) || (shouldUseHLS(streamType) && config?.shouldPlay);
  const giveUp = useEffectEvent(() => onError?.({ message: 'The stream did not start' }));
  useEffect(() => {
    if (hasStarted || !startsByItself) return undefined;
    const timer = setTimeout(() => giveUp(), START_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [hasStarted, startsByItself]);

  function onStatus(status: PlaybackStatus) {
    if (!status.isLoaded) return;
    setHasStarted(true);
    savePosition(status.positionMillis ?? 0);
    // A browser sends its status several times a second.
    if (status.isPlaying !== wasPlaying.current) handleStatusUpdate(status);
    wasPlaying.current = status.isPlaying;
  }

  function onGeniusMessage(message: GeniusMessage) {
    if (message.type === 'player_started') setHasStarted(true);
    genius?.onGeniusMessage?.(message);
  }

  const PagePlayer = Platform.OS === 'web' ? WebIframePlayer : WebViewPlayer;
  const VideoPlayer = shouldUseHLS(streamType) ? HLSPlayer : NativeVideoPlayer;
  return (
    <VideoErrorBoundary onError={() => setResumeAtMillis(savedPosition)}>
      {shouldUseGenius(streamType) && genius ? (
        <GeniusPlayer
          {...genius}
          fixtureId={streamId}
          onGeniusMessage={onGeniusMessage}
          onError={onError}
          style={style}
        />
      ) : shouldUseWebView(streamType) ? (
        <PagePlayer source={source} style={style} />
      ) : (
        <VideoPlayer
          source={{ uri: source }}
          config={{ ...config, positionMillis: resumeAtMillis }}
          onPlaybackStatusUpdate={onStatus}
          onError={onError}
          style={style}
        />
      )}
      {startsByItself && !hasStarted && whileStarting}
    </VideoErrorBoundary>
  );
}
