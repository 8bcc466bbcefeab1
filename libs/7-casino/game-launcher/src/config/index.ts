/** Where a launcher finds the casino's services. */
export { casinoContentPath, casinoContentUrl, gameLauncherConfig } from './launcherConfig';
