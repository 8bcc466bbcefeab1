export { clearConversions, getEventConversions, storeEventConversion } from './conversions';
export { trackSportsbookSearchConversion } from './trackSportsbookSearchConversion';
