import type { ModuleFactory } from '@varantis/casino-bridge/runner';
import { ViewAllTextButton } from '@varantis/casino-ui/promoCarousel';
import { isCasinoOnly } from '@varantis/core-buildtime-config';

import { LegacyPromoHistoryCard } from '../cards/LegacyPromoHistoryCard';
import { PromoCardComponent } from '../cards/PromoCardComponent';
import { createPromosClient } from '../client';
import type { PromosConfig } from '../config';
import { resolveNavigationService } from '../navigation';
import { FluidColumnList, ThreeColumnList } from './columnLists';
import { ListComponentMap } from './componentMap';
import { createListMachine } from './listMachine';
import { initListStore } from './store';

/** The module of every list and carousel. The last one to start decides what all of them look like. */
export const createListModuleFactory =
  (): ModuleFactory<PromosConfig> =>
  async ({ featureConfiguration, addStateMachine }) => {
    const store = initListStore();
    store.setTitle(featureConfiguration.title);
    ListComponentMap.ColumnList = featureConfiguration.columnLayout === 'fluid' ? FluidColumnList : ThreeColumnList;
    ListComponentMap.Card = PromoCardComponent;
    ListComponentMap.HistoryCard = LegacyPromoHistoryCard;
    if (isCasinoOnly) ListComponentMap.ViewAllButton = ViewAllTextButton;
    addStateMachine(
      createListMachine({
        service: createPromosClient(featureConfiguration),
        store,
        navigationService: resolveNavigationService(featureConfiguration.navigation),
      }),
    );
  };
