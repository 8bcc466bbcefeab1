/*
 * Builds a launcher module that does nothing unless the configuration has an `ige` part. Otherwise
 * it creates one store and gives it both to the view around the game and to the state machine,
 * which is how the two work together. It changes the shared component map in place, so it has to
 * run after GameView has been set.
 */
import type { ComponentMap } from '../feature/componentMap';
import type { LauncherModule } from '../feature/config';
import { MissingIGEDepositConfigError } from '../guard/errors';
import { HttpBalanceService } from '../session/balanceService';
import { getIGEMenuBackground } from './backgrounds';
import { createIGEGameLaunch } from './createIGEGameLaunch';
import { createIGEMachine } from './igeMachine';
import { createIGEStore } from './igeStore';
import { HttpActiveBonusesService, HttpIGELeaderboardsService } from './services';

/** Puts the operator's own controls around a game, over the view that the launcher has chosen before. */
export const createIGEModuleFactory =
  (componentMap: ComponentMap, target = 'global'): LauncherModule =>
  async ({ featureConfiguration, addStateMachine }) => {
    const { ige, balanceService, leaderboardsApiV1Url, jurisdiction, brandHeader } = featureConfiguration;
    if (!ige) return;
    if (!componentMap.DepositView) throw new MissingIGEDepositConfigError();
    const store = createIGEStore();
    // The old GameView is read before the new one is assigned, so the wrapper holds the earlier
    // view and not itself.
    componentMap.GameView = createIGEGameLaunch(store, componentMap.GameView, { ige, componentMap });
    componentMap.IGEMenuBackground = getIGEMenuBackground();
    addStateMachine(
      createIGEMachine({
        store,
        bonusesService: new HttpActiveBonusesService(balanceService.bonusBaseUrl, brandHeader),
        leaderboardsService: new HttpIGELeaderboardsService(leaderboardsApiV1Url, jurisdiction, brandHeader),
        balanceService: new HttpBalanceService(balanceService),
        target,
      }),
    );
  };
