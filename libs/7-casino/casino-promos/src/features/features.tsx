/*
 * Builds the components by which a host shows promotions. Most factories take their options first
 * and the host's configuration second, and return what createViewFeature() makes of a schema, a
 * root component and modules. The modules for details, opt-in and cancel create a service and a
 * store and hand both to a state machine, while the root component draws. List, carousel and lobby
 * data provider share one base and so the same list module. The lobby bonus carousel has no module
 * and depends on one of those three having run.
 */
import { createViewFeature } from '@varantis/casino-bridge/runner';
import { z } from 'zod';

import { PromosConfigSchema, type PromosConfigInput } from '../config';
import { CarouselRenderer, type CarouselRendererProps } from '../list/CarouselRenderer';
import { createCancelMachine, initCancelStore, CancelRoot } from '../cancel';
import { createPromosClient, PromosHttpService } from '../client';
import { createDetailsMachine, type DetailPlace, initDetailsStore, PromoDetailRoot } from '../details';
import { createListModuleFactory } from '../list/listModule';
import { PromoList } from '../list/PromoList';
import { resolveNavigationService } from '../navigation';
import { useIsListStoreInitialized } from '../list/store';
import {
  createOptInMachine,
  createOptInRoot,
  initOptInStore,
  LegacyDepositLimitModal,
  LegacyLossbackOverlapModal,
  RevampedDepositLimitModal,
  RevampedLossbackOverlapModal,
} from '../optin';

/**
 * createListModuleFactory() is called once, on import, so the three features that spread this
 * object hand over the very same module factory. Calling it inside each of them would give every
 * feature its own.
 */
const listFeature = { schema: PromosConfigSchema, modules: [createListModuleFactory()], needsModules: true };

export const createPromosListFeature = () => (configuration: PromosConfigInput) =>
  createViewFeature({ ...listFeature, name: 'Casino Promos — List', Component: PromoList })(configuration);

export const createPromosCarouselFeature =
  ({ useTransparentSeeMore = false, casinoHeader = false } = {}) =>
  (configuration: PromosConfigInput) => {
    // Created once for each configuration, outside the wrapper. Inside WrappedFeature it would be
    // a new component type on every render, and React would unmount the carousel and lose its
    // state each time.
    const Carousel = createViewFeature<typeof PromosConfigSchema, CarouselRendererProps>({
      ...listFeature,
      name: 'Casino Promos — Carousel',
      Component: CarouselRenderer,
    })(configuration);
    return function WrappedFeature(props: CarouselRendererProps) {
      // The two options stand after the spread, so what the factory was given wins over props of
      // the same name.
      return <Carousel {...props} useTransparentSeeMore={useTransparentSeeMore} casinoHeader={casinoHeader} />;
    };
  };

/** Keeps the list up to date and draws nothing: any number of bonus carousels below it show that one list. */
export const createPromosLobbyDataProvider = () => (configuration: PromosConfigInput) =>
  createViewFeature({ ...listFeature, name: 'Casino Promos — Lobby Data Provider', Component: () => null })(
    configuration,
  );

/** No feature of its own: it shows once a list, a carousel or the data provider has run. */
export const createPromosLobbyBonusCarousel = ({ useTransparentSeeMore = false } = {}) =>
  function BonusCarousel({ filterConfigIds }: Pick<CarouselRendererProps, 'filterConfigIds'>) {
    // CarouselRenderer reads the list store as soon as it renders, so it must not be mounted
    // before there is one. The check is a hook, which lets the carousel appear later without help
    // from its parent.
    if (!useIsListStoreInitialized()) return null;
    return (
      <CarouselRenderer filterConfigIds={filterConfigIds} hideSeeMore useTransparentSeeMore={useTransparentSeeMore} />
    );
  };

/** The page of one promotion. */
export const createPromosDetailsFeature =
  ({ promoId, isStatic, bonusInstanceId }: Omit<DetailPlace, 'bonusInstanceId'> & { bonusInstanceId?: string }) =>
  (configuration: PromosConfigInput) =>
    createViewFeature({
      schema: PromosConfigSchema,
      name: 'Casino Promos — Details',
      needsModules: true,
      Component: PromoDetailRoot,
      modules: [
        async ({ featureConfiguration, addStateMachine }) => {
          const service = createPromosClient(featureConfiguration);
          const navigationService = resolveNavigationService(featureConfiguration.navigation);
          // Replaces the shared store, so a page starts without the promotion of the page before
          // it. The machine gets this very store, the one getDetailsStore() returns from now on.
          const store = initDetailsStore();
          addStateMachine(
            createDetailsMachine({
              service,
              store,
              navigationService,
              promoId,
              isStatic,
              bonusInstanceId: bonusInstanceId ?? null,
            }),
          );
        },
      ],
    })(configuration);

/**
 * Both opt-in roots are built once, on import, so each design keeps one component type however
 * often the feature is configured. They differ only in their two modals.
 */
const LegacyOptInRoot = createOptInRoot({
  DepositLimitModal: LegacyDepositLimitModal,
  LossbackOverlapModal: LegacyLossbackOverlapModal,
});
/**
 * The feature chooses between the roots by the configuration as the host passed it. If
 * useNewPromoDesign is left out there, the legacy root is used.
 */
const RevampedOptInRoot = createOptInRoot({
  DepositLimitModal: RevampedDepositLimitModal,
  LossbackOverlapModal: RevampedLossbackOverlapModal,
});

/** Claims what lists and pages ask for. */
export const createPromosOptInFeature = () => (configuration: PromosConfigInput) =>
  createViewFeature({
    schema: PromosConfigSchema,
    name: 'Casino Promos — Opt-In',
    needsModules: true,
    Component: configuration.useNewPromoDesign ? RevampedOptInRoot : LegacyOptInRoot,
    modules: [
      async ({ featureConfiguration, addStateMachine }) =>
        addStateMachine(
          createOptInMachine({ service: createPromosClient(featureConfiguration), store: initOptInStore() }),
        ),
    ],
  })(configuration);

/**
 * Cancelling is on unless the host turns it off. The factory takes the schema's input type, so
 * enableCancel may be left out and is true once parsed.
 */
const cancelFeatureConfigSchema = PromosConfigSchema.extend({ enableCancel: z.boolean().default(true) });

/** Gives up a bonus from its page. */
export const createPromosCancelFeature = () => (configuration: z.input<typeof cancelFeatureConfigSchema>) =>
  createViewFeature({
    schema: cancelFeatureConfigSchema,
    name: 'Casino Promos — Cancel',
    needsModules: true,
    Component: CancelRoot,
    modules: [
      async ({ featureConfiguration, addStateMachine }) => {
        // When cancelling is turned off, the module ends here: no cancel store is created and no
        // machine is added.
        if (!featureConfiguration.enableCancel) return;
        addStateMachine(
          createCancelMachine({ service: new PromosHttpService(featureConfiguration), store: initCancelStore() }),
        );
      },
    ],
  })(configuration);
