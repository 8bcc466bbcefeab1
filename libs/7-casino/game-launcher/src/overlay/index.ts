/** Games, full screen on a page of their own or inside another view. */
export { GameLauncherOverlay } from './GameLauncherOverlay';
export { GamePlayScreen } from './GamePlayScreen';
export { getGameLauncherEntry } from './registry';
