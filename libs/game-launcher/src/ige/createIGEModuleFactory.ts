/*
 * Adds the operator's controls to a launcher whose configuration has `ige`. It changes the shared
 * component map in place, then hands a store and the chosen services to a state machine. It must
 * run after the module that sets the plain game view, because it wraps whatever view the map holds
 * at that moment.
 */
import type { ComponentMap } from '../feature/componentMap';
import type { LauncherModule } from '../feature/config';
import { createBalanceService } from '../session/balanceService';
import { getIGEMenuBackground } from './backgrounds';
import { createIGEGameLaunch } from './createIGEGameLaunch';
import { createIGEMachine } from './igeMachine';
import { createIGEStore } from './igeStore';
import {
  HttpActiveBonusesService,
  HttpIGELeaderboardsService,
  MockActiveBonusesService,
  MockIGELeaderboardsService,
} from './services';

export type IGESlots = Partial<Pick<ComponentMap, 'IGEHeaderCenter'>>;

/** Puts the operator's own controls around a game, over the view that the launcher has chosen before. */
export const createIGEModuleFactory =
  (componentMap: ComponentMap, slots: IGESlots = {}, target = 'global'): LauncherModule =>
  async ({ featureConfiguration, addStateMachine }) => {
    const { ige, balanceService, leaderboardsApiV1Url, jurisdiction, brandHeader } = featureConfiguration;
    // Without `ige` the map keeps its views and no machine is added.
    if (!ige) return;
    const store = createIGEStore();
    // The old view is read before the new one is assigned, so the wrapper holds the plain view and
    // not itself.
    componentMap.GameView = createIGEGameLaunch(store, componentMap.GameView, { ige, componentMap });
    componentMap.IGEMenuBackground = getIGEMenuBackground();
    if (slots.IGEHeaderCenter) componentMap.IGEHeaderCenter = slots.IGEHeaderCenter;
    const bonusesService =
      balanceService.version === 'http'
        ? new HttpActiveBonusesService(balanceService.bonusBaseUrl, brandHeader)
        : new MockActiveBonusesService();
    // An empty address counts as none and gets the mock.
    const leaderboardsService = leaderboardsApiV1Url
      ? new HttpIGELeaderboardsService(leaderboardsApiV1Url, jurisdiction, brandHeader)
      : new MockIGELeaderboardsService();
    addStateMachine(
      createIGEMachine({
        store,
        bonusesService,
        leaderboardsService,
        balanceService: createBalanceService(balanceService),
        target,
      }),
    );
  };
