/*
 * Fetches a jurisdiction's quick links and turns them into the props of the home strip, each with
 * its press handler. The query stores the links as checked on arrival, while `select` rewrites,
 * filters, counts and transforms them on top. A changed switch or live count therefore gives new
 * items without another request. A press is tracked first and then leaves through the system's URL
 * opener or moves within the app through the router.
 */
import { authState, AuthStatus } from '@varantis/core-auth';
import { getSettings } from '@varantis/core-buildtime-config';
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { useCasinoFlag, useEnableRacebookExtensionFlag, useShowRacebookLinkFlag } from '@varantis/feature-flags';
import { useRouter } from 'expo-router';
import { useCallback } from 'react';
import { Platform } from 'react-native';
import { buildApiEndpoint, QuickLinkSchema, sbApiKeys, type QuickLink } from '../api';
import {
  FINDABILITY_METRICS,
  FINDABILITY_SCREENS,
  findabilityMeta,
  SportsbookPerformanceMonitoring,
} from '../findability';
import { useIsDesktopWeb } from '../page/useIsDesktopWeb';
import { convertEach } from '../queries/convertEach';
import { personalisationHeaders, useIsPersonalised } from '../queries/personalisation';
import { expectShape, getJson, useSportsbookQuery } from '../queries/sportsbookQuery';
import { useLiveCountQuery } from '../sportsMenu/sportsMenuQueries';
import { useHiddenTabs } from '../tabs';
import { trackQuickLinksClick } from '../tracking';
import { openExternalUrl } from './openExternalUrl';
import { transformQuickLinkProps } from './quickLinkItems';
import {
  filterInvalidQuickLinks,
  getQuickLinkRedirectPath,
  InternalQuickLinkPaths,
  QuickLinksType,
  rewriteFreeToPlayLinks,
  type QuickLinkSwitches,
} from './quickLinkRules';

/**
 * Gathers what the filter needs to know about flags, platform and the player's break. Both
 * racebook switches come from the same two flags, so at most one is on: a racebook shown but not
 * in the app gives internal false and external true. Blackjack follows the casino flag.
 */
function useSwitches(isOnBreak: boolean): QuickLinkSwitches {
  const isCasinoEnabled = useCasinoFlag();
  const hasRacebook = useShowRacebookLinkFlag();
  const isRacebookInApp = useEnableRacebookExtensionFlag();
  return {
    hiddenTabs: useHiddenTabs(),
    isCasinoEnabled,
    isBlackjackEnabled: isCasinoEnabled,
    isInternalRacebookEnabled: hasRacebook && isRacebookInApp,
    isExternalRacebookEnabled: hasRacebook && !isRacebookInApp,
    isZktrEnabled: getSettings().pokerLinksEnabled,
    isWeb: Platform.OS === 'web',
    isDesktopWeb: useIsDesktopWeb(),
    isOnBreak,
  };
}

/** A link decides where a press leads, and they are few: each is checked. */
const checkLink = (link: object): QuickLink => QuickLinkSchema.parse(link);

/**
 * The jurisdiction and personalisation shape the URL and the headers, so both belong in the key;
 * otherwise one player's variant could be served for another. Without a jurisdiction code the
 * query stays disabled.
 */
export const quickLinksOptions = (jurisdictionCode: string, isPersonalised: boolean) => ({
  queryKey: sbApiKeys.quickLinks(jurisdictionCode, isPersonalised),
  enabled: Boolean(jurisdictionCode),
  keepPrevious: true,
  meta: findabilityMeta(FINDABILITY_METRICS.QUICK_LINKS_CALL, FINDABILITY_SCREENS.HOME),
  queryFn: async ({ signal }: { signal: AbortSignal }) => {
    const body = await getJson(buildApiEndpoint(jurisdictionCode, 'v4/quick-links'), {
      signal,
      headers: personalisationHeaders(isPersonalised),
    });
    // The body is checked as a list first. After that each link is parsed on its own, so one that
    // breaks the schema does not cost the others.
    expectShape(Array.isArray(body), 'quick links');
    return convertEach(body, 'quick link', checkLink);
  },
});

/** The items of the home page's strip, for a jurisdiction or, given null, for the current one. */
export function useQuickLinksQuery(jurisdictionOverride: string | null, isOnBreak = false) {
  const effective = useEffectiveJurisdiction();
  // Only a null override falls back to the current jurisdiction. An empty one is kept, and then
  // disables the query.
  const jurisdictionCode = jurisdictionOverride ?? effective.jurisdictionCode;
  const isPersonalised = useIsPersonalised();
  const switches = useSwitches(isOnBreak);
  // Undefined until the count is known, and then a live link keeps the badge it came with.
  // Afterwards a count of 12 gives the badge "12", and 0 removes the badge.
  const liveCount = useLiveCountQuery(jurisdictionCode).data;
  const router = useRouter();

  // The query library runs `select` again when this function changes, so every value it closes
  // over from the render must be listed as a dependency. The login state is not listed because
  // `peek` reads it at the moment of the press.
  const select = useCallback(
    (links: QuickLink[]) => {
      const open = (link: QuickLink, index: number) => {
        trackQuickLinksClick({
          item: link,
          index,
          name: link.displayName,
          isPersonalizationEligible: isPersonalised,
          isAuthenticated: authState.status.peek() === AuthStatus.AUTHENTICATED,
        });
        SportsbookPerformanceMonitoring.quickLinkTapped(link.displayName);
        const target = getQuickLinkRedirectPath(link);
        // A link of an unknown type has an empty target, and in that case a press is tracked but
        // leads nowhere.
        if (link.type === QuickLinksType.EXTERNAL) openExternalUrl(target, { context: 'QuickLinks' });
        else if (target) router.navigate(target);
      };
      // The tab bar shows the same number below.
      const withCount = (link: QuickLink) =>
        link.path === InternalQuickLinkPaths.LIVE && liveCount !== undefined
          ? { ...link, badge: liveCount ? String(liveCount) : undefined }
          : link;
      // Rewriting has to come first, so that the filter judges a free-to-play link by what it has
      // become and not by its original URL.
      return rewriteFreeToPlayLinks(links)
        .filter(filterInvalidQuickLinks(switches))
        .map(withCount)
        .map(transformQuickLinkProps(open));
    },
    [switches, liveCount, isPersonalised, router],
  );

  return useSportsbookQuery({ ...quickLinksOptions(jurisdictionCode, isPersonalised), select });
}
