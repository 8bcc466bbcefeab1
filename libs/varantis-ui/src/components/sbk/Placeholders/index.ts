export { EventHeader, MarketFixture } from './Placeholders';
