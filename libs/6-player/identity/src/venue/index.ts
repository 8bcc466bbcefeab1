export { TetheredScreen } from './TetheredScreen';
export type { VenueEntry } from './locations';
