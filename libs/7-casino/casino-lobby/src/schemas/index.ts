/** What the casino's services answer to the lobby. */
export { V3FavoriteGamesResponseSchema } from '../favorites/schema';
export { GameInfoSchema } from '../gameInfo/schema';
export { GameCollectionSchema, LobbyGameSchema, LobbyResponseSchema } from '../lobby/schema';
export { SimilarGamesResponseSchema } from '../similarGames/schema';
