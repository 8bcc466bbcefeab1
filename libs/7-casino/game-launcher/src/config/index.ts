/** Where a launcher finds the casino's services. */
export { casinoContentUrl, casinoServiceUrl, gameLauncherConfig } from './launcherConfig';
