/** The games in which the player holds free spins. */
export { freespinGameIds$ } from './freespins';
