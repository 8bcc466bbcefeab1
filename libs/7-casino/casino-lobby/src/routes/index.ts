/** The pages of the casino's tab. */
export { CategoryFallbackRoute } from '../lobby/CollectionScreen';
export { CollectionRoute, GameDeeplinkRoute, GameInfoRoute, LobbyRoute } from './casinoRoutes';
