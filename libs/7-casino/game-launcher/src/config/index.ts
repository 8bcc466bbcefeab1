/** Where a launcher finds the casino's services. */
export { casinoServiceUrl, gameLauncherConfig } from './launcherConfig';
