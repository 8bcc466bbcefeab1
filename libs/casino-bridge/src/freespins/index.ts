/** The games in which the player holds free spins. */
export { freespinGameIds$, freespinGamesStore, useHasFreespins } from './freespins';
