export { WebVideoPlayer as HLSPlayer, WebVideoPlayer as NativeVideoPlayer } from './WebVideoPlayer';
