export { MarketBatch } from './MarketBatch';
export { MarketTemplate } from './MarketTemplate';
