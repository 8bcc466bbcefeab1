import { createViewFeature } from '@varantis/casino-bridge/runner';

import { PromosConfigSchema, type PromosConfigInput } from '../config';
import { CarouselRenderer, type CarouselRendererProps } from '../list/CarouselRenderer';
import { createListModuleFactory } from '../list/listModule';
import { PromoList } from '../list/PromoList';

const listFeature = { schema: PromosConfigSchema, modules: [createListModuleFactory()], needsModules: true };

export const createPromosListFeature = () => (configuration: PromosConfigInput) =>
  createViewFeature({ ...listFeature, name: 'Casino Promos — List', Component: PromoList })(configuration);

export const createPromosCarouselFeature =
  ({ useTransparentSeeMore = false, casinoHeader = false } = {}) =>
  (configuration: PromosConfigInput) => {
    const Carousel = createViewFeature<typeof PromosConfigSchema, CarouselRendererProps>({
      ...listFeature,
      name: 'Casino Promos — Carousel',
      Component: CarouselRenderer,
    })(configuration);
    return function WrappedFeature(props: CarouselRendererProps) {
      return <Carousel {...props} useTransparentSeeMore={useTransparentSeeMore} casinoHeader={casinoHeader} />;
    };
  };
