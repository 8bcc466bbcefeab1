/*
 * Prepares the extra controls around a game when `ige` is configured: it makes their store, wraps
 * the game view in the shared component map and adds a machine that works on the same store. The
 * map is changed in place, so a renderer that looks up its views while drawing finds the wrapped
 * one.
 */
import type { ComponentMap } from '../feature/componentMap';
import type { LauncherModule } from '../feature/config';
import { MissingIGEDepositConfigError } from '../guard/errors';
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

/** Puts the operator's own controls around a game, over the view that the launcher has chosen before. */
export const createIGEModuleFactory =
  (componentMap: ComponentMap, target = 'global'): LauncherModule =>
  async ({ featureConfiguration, addStateMachine }) => {
    const { ige, balanceService, leaderboardsApiV1Url, jurisdiction, brandHeader } = featureConfiguration;
    if (!ige) return;
    // Asked for in both modes, 'deposit' and 'menu', and before anything is changed: a failed
    // start leaves the component map as it was.
    if (!componentMap.DepositView) throw new MissingIGEDepositConfigError();
    const store = createIGEStore();
    // The present `GameView` is passed in before the assignment replaces it, so the wrapper draws
    // the former view and not itself.
    componentMap.GameView = createIGEGameLaunch(store, componentMap.GameView, { ige, componentMap });
    componentMap.IGEMenuBackground = getIGEMenuBackground();
    const bonusesService =
      balanceService.version === 'http'
        ? new HttpActiveBonusesService(balanceService.bonusBaseUrl, brandHeader)
        : new MockActiveBonusesService();
    // An absent or empty URL means mock leaderboards, independently of which bonuses service was
    // chosen.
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
