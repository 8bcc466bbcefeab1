/** The first page of the rewards tab. */
export { ForYou } from './ForYou';
export { CasinoForYou } from './CasinoForYou';
