export { PlainMap as VenueMap } from './PlainMap';
