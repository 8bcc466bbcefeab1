/** What the game needs all the time: the line to its vendor, the player's data, and the ways to its page. */
export { TierGame } from './TierGame';
