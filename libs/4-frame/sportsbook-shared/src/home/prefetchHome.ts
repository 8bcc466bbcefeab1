import { getFlag } from '@varantis/feature-flags';
import { isPersonalisedNow } from '../queries/personalisation';
import { currentJurisdictionCode, prefetchSportsbookQuery as prefetch } from '../queries/sportsbookQuery';
import { quickLinksOptions } from '../quickLinks/useQuickLinksQuery';
import { HOMEPAGE_SPORT, quickPicksOptions } from '../quickPicks/quickPickQueries';
import { homeOptions, homeTabsOptions } from './homeQueries';

/** Sends the home page's requests while the splash stands. Call it once the flags are known. */
export function prefetchHome(): void {
  const code = currentJurisdictionCode();
  // The player may be about to choose one.
  if (!code) return;
  const isPersonalised = isPersonalisedNow();
  const hasTabs = getFlag('ff_homePageV5');
  void (hasTabs ? prefetch(homeTabsOptions(code, isPersonalised)) : prefetch(homeOptions(code, isPersonalised)));
  void prefetch(quickLinksOptions(code, isPersonalised));
  if (!hasTabs) void prefetch(quickPicksOptions(HOMEPAGE_SPORT, code));
}
