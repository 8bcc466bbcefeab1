/** Where a launcher finds the casino's services. */
export { casinoContentPath, casinoContentUrl, casinoServiceUrl, gameLauncherConfig } from './launcherConfig';
