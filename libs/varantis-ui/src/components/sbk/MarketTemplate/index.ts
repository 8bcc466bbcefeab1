export {
  type MarketTemplateContextValue,
  MarketTemplateProvider,
  useMarketBatchContext,
  useMarketTemplate,
  useMarketTemplateContext,
} from './context';
export { groupMarketsByHeader } from './layouts/GroupedHorizontalLayout';
export { MarketBatch, type MarketBatchProps } from './MarketBatch';
export { MarketLayout } from './MarketLayout';
export { MarketMapper } from './MarketMapper';
export { MarketTemplate } from './MarketTemplate';
