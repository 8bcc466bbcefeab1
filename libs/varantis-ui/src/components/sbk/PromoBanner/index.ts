export { ContentPanel, PromoBanner, ValuePanel } from './PromoBanner';
export type {
  ContentPanelConfig,
  PromoBannerAsset,
  PromoBannerAthlete,
  PromoBannerCTAConfig,
  PromoBannerProps,
  PromoBannerSlot,
  ValuePanelConfig,
} from './types';
