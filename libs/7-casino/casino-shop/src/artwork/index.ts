/** Pictures that the shop and the loyalty page share. */
export { BetslipArtwork } from './BetslipArtwork';
export { Artwork } from './Artwork';
export { Drawing } from './Drawing';
