import { Auth } from './Auth';

/** The app's one instance. Start-up hands it the adapter of the player-account platform. */
export const authService = new Auth();
