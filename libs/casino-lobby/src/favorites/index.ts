/** The games that a player has marked with a heart. */
export { casinoFavoritesConfig, createCasinoFavoritesFeature, useFavoritesFeature } from './feature';
export { createFavoritesMachine } from './machine';
export { createMachineLogger } from './machineLogger';
export { CasinoFavoritesError, V3FavoritesService } from './service';
export { favoritesChangedTopic, favoritesEnabledTopic, favoritesGamesTopic, favoritesToggleTopic } from './topics';
