export { GeniusPlayer, type GeniusMessage, type GeniusPlayerProps } from './GeniusPlayer';
export { HLSPlayer, NativeVideoPlayer } from './nativePlayers';
export { WebIframePlayer, WebViewPlayer } from './pagePlayers';
export { usePlaybackTracking, useVideoCache } from './playbackHooks';
export { shouldUseGenius, shouldUseHLS, shouldUseWebView, StreamingPlayer } from './StreamingPlayer';
export type { PlaybackStatus, VideoConfig } from './types';
export { useScreenProtection } from './useScreenProtection';
export { VideoErrorBoundary } from './VideoErrorBoundary';
export { WebVideoPlayer } from './WebVideoPlayer';
