/** Joining a board, for features of other libraries that show one. */
export { createLeaderboardsOptInModuleFactory } from './module';
