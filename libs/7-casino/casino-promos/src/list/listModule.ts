/*
 * Prepares a list or carousel from its feature configuration. It takes the shared store, chooses
 * the components that the views will use, and then adds the state machine that fills the store.
 * Title and component map are shared and changed in place, so a later start overwrites the choices
 * of an earlier one.
 */
import type { ModuleFactory } from '@varantis/casino-bridge/runner';
import { ViewAllTextButton } from '@varantis/casino-ui/promoCarousel';
import { isCasinoOnly } from '@varantis/core-buildtime-config';

import { LegacyPromoHistoryCard } from '../cards/LegacyPromoHistoryCard';
import { PromoCardComponent } from '../cards/PromoCardComponent';
import { PromoFlipperCardComponent } from '../cards/PromoFlipperCardComponent';
import { RevampedPromoHistoryCard } from '../cards/RevampedPromoHistoryCard';
import { createPromosClient } from '../client';
import type { PromosConfig } from '../config';
import { resolveNavigationService } from '../navigation';
import { FluidColumnList, ThreeColumnList } from './columnLists';
import { ListComponentMap } from './componentMap';
import { createListMachine } from './listMachine';
import { PromoCardSkeleton, PromoTileSkeleton } from './pieces';
import { initListStore } from './store';

/** The module of every list and carousel. The last one to start decides what all of them look like. */
export const createListModuleFactory =
  (): ModuleFactory<PromosConfig> =>
  async ({ featureConfiguration, addStateMachine }) => {
    const store = initListStore();
    store.setTitle(featureConfiguration.title);
    // Every layout other than 'fluid', a missing one included, gives three columns.
    ListComponentMap.ColumnList = featureConfiguration.columnLayout === 'fluid' ? FluidColumnList : ThreeColumnList;
    // One flag picks card, history card and skeleton together, so that the placeholders match the
    // cards that replace them.
    const hasTiles = featureConfiguration.useNewPromoDesign;
    ListComponentMap.hasTiles = hasTiles;
    ListComponentMap.Card = hasTiles ? PromoFlipperCardComponent : PromoCardComponent;
    ListComponentMap.HistoryCard = hasTiles ? RevampedPromoHistoryCard : LegacyPromoHistoryCard;
    ListComponentMap.Skeleton = hasTiles ? PromoTileSkeleton : PromoCardSkeleton;
    // Only ever set, never put back: in other builds the map keeps the button it already has.
    if (isCasinoOnly) ListComponentMap.ViewAllButton = ViewAllTextButton;
    addStateMachine(
      createListMachine({
        service: createPromosClient(featureConfiguration),
        store,
        navigationService: resolveNavigationService(featureConfiguration.navigation),
      }),
    );
  };
