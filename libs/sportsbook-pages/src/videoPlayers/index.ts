export { GeniusPlayer, type GeniusMessage } from './GeniusPlayer';
export { HLSPlayer, NativeVideoPlayer } from './nativePlayers';
export { WebIframePlayer, WebViewPlayer } from './pagePlayers';
export { usePlaybackTracking, useVideoCache } from './playbackHooks';
export { shouldUseGenius, shouldUseHLS, shouldUseWebView, StreamingPlayer } from './StreamingPlayer';
export { useScreenProtection } from './useScreenProtection';
export { VideoErrorBoundary } from './VideoErrorBoundary';
export { WebVideoPlayer } from './WebVideoPlayer';
