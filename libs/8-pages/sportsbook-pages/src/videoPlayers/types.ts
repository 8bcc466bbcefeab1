/*
 * The shapes that the players share, which let StreamingPlayer swap one for another. Positions and
 * durations are in milliseconds, and the players convert them from and to seconds.
 */
import type { PageMessage } from '@varantis/platform';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PlaybackStatus {
  /**
   * While this is false, StreamingPlayer ignores the whole status, its position included.
   */
  isLoaded: boolean;
  positionMillis?: number;
  durationMillis?: number;
  isPlaying: boolean;
  isBuffering: boolean;
}

export interface VideoConfig {
  loop?: boolean;
  muted?: boolean;
  /**
   * Where a player reads this, 0 is the same as leaving it out.
   */
  positionMillis?: number;
  shouldPlay?: boolean;
  useNativeControls?: boolean;
}

export type PlayerErrorHandler = (error: { message: string }) => void;

export interface VideoPlayerProps {
  source: { uri: string };
  config?: VideoConfig;
  onPlaybackStatusUpdate?: (status: PlaybackStatus) => void;
  /** The media can't be loaded or decoded. */
  onError?: PlayerErrorHandler;
  style?: StyleProp<ViewStyle>;
}

export interface PagePlayerProps {
  source: string;
  onMessage?: (message: PageMessage) => void;
  style?: StyleProp<ViewStyle>;
}
