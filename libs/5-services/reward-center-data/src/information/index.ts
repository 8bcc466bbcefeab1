/** Articles and banners that the casino's editors write for the rewards pages. */
import { useQuery } from '@tanstack/react-query';
import { authState, parseSessionToken, useAuthState } from '@varantis/core-auth';
import { casinoLobbyBrandConfig, casinoServiceUrl } from '@varantis/core-buildtime-config';
import { getCountry, getCurrentJurisdiction, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import { listOf } from '@varantis/core-networking/answers';
import { useCasinoFlag } from '@varantis/feature-flags';
import { queryClient } from '@varantis/sportsbook-shared';
import { useMemo } from 'react';
import { z } from 'zod';
import { rewardCenterQueryKeys } from '../growth/queryKeys';
import type { SportsbookPromotion } from '../promotions/promotion';

/**
 * Used as `staleTime` and as `gcTime`: a page opened again within that time shows the cached
 * answer without a request, and an entry that no page uses is dropped after it.
 */
const FIVE_MINUTES = 300_000;

/**
 * Null and missing both become an empty string, so readers need no check. `uid` and `title` don't
 * use it and must be there.
 */
const text = z
  .string()
  .nullish()
  .transform((value) => value ?? '');

/** Articles and banners alike. Editors leave out what they don't need. */
export const RewardsCenterInfoSchema = listOf(
  z.object({
    uid: z.string(),
    title: z.string(),
    shortTitle: text,
    description: text,
    bannerImage: text,
    slug: text,
    priority: z
      .number()
      .nullish()
      .transform((value) => value ?? 0),
    type: text,
    cta: z
      .object({ title: z.string(), link: z.string() })
      .nullish()
      .transform((cta) => cta ?? null),
  }),
);

/**
 * An entry once the schema has filled its gaps: texts may be empty, and only `cta` can be null.
 */
interface InformationItem {
  uid: string;
  title: string;
  shortTitle: string;
  description: string;
  bannerImage: string;
  slug: string;
  /**
   * 0 where the editors gave none.
   */
  priority: number;
  /**
   * The entry's `type` under another name. `toPromotion` doesn't pass it on, so only readers of
   * the items see it.
   */
  bonusType: string;
  cta: { title: string; link: string } | null;
}

/**
 * Copies field by field, so a field that is added to the schema reaches the pages only once it is
 * named here and in `InformationItem`.
 */
const toItem = ({
  uid,
  title,
  shortTitle,
  description,
  bannerImage,
  slug,
  priority,
  type,
  cta,
}: z.infer<typeof RewardsCenterInfoSchema>[number]): InformationItem => ({
  uid,
  title,
  shortTitle,
  description,
  bannerImage,
  slug,
  priority,
  bonusType: type,
  cta,
});

/** In the shape of a promotion, so that the same lists and cards show it. */
const toPromotion = (item: InformationItem): SportsbookPromotion => ({
  uid: item.uid,
  title: item.title,
  product_name: item.title,
  banner_full_width: item.bannerImage,
  banner_thumbnail: item.bannerImage,
  product_description: item.shortTitle || item.description,
  slug_url: item.slug,
  cta_link: item.cta?.link ?? '',
  cta_text: item.cta?.title ?? '',
  sort_priority: item.priority,
  vertical: 'faq',
  faqType: 'casino',
  is_hidden: false,
  expired: false,
  campaign_id: '',
  campaigns: {},
  segments: {},
  states: [],
  opt_in_status: { opt_in_available: false, customer_opted_in: false },
});

/**
 * Takes a function because the version stands before the state in the path: with "on", the
 * articles are at casino-content/api/v1/on/rewards-center/info. The jurisdiction is read at the
 * time of the request and is empty if there is none, but then the hooks below don't ask.
 */
function contentUrl(path: (stateCode: string) => string): string {
  const stateCode = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  return casinoServiceUrl({ countryCode: getCountry(stateCode), stateCode }, `casino-content/api/${path(stateCode)}`);
}

const buildRewardsCenterInfoUrl = (): string => contentUrl((state) => `v1/${state}/rewards-center/info`);

/**
 * `peek` reads the session without subscribing to it, which suits a request. Hooks that must
 * follow a sign-in use `useAuthState`.
 */
const currentAccountId = () => parseSessionToken(authState.sessionToken.peek()).externalId;

/**
 * With account "42" the path ends in static-banners/account/42, without one in static-banners. A
 * null account stays null, as the default replaces only undefined.
 */
const buildStaticBannersUrl = (accountId: string | null = currentAccountId()): string =>
  contentUrl((state) => `v3/${state}/static-banners${accountId ? `/account/${pathSegment(accountId)}` : ''}`);

// These services refuse a session that is not theirs, so the gateway's token stays out.
const withoutSession = { Authorization: '' };
const brandHeader = () => ({ 'X-AppBranding': casinoLobbyBrandConfig.brandHeader });

async function fetchRewardsCenterInfo(): Promise<InformationItem[]> {
  const response = await ApiGatewayClient.get(buildRewardsCenterInfoUrl(), { ...brandHeader(), ...withoutSession });
  // `parse` throws when the answer doesn't fit, so the query fails and the page gets an empty list
  // instead of odd entries.
  return RewardsCenterInfoSchema.parse(await response.json()).map(toItem);
}

async function fetchStaticBanners(): Promise<InformationItem[]> {
  // Read once for both address and headers. With two reads, a sign-out in between could pair a
  // player's address with the headers for guests.
  const accountId = currentAccountId();
  // With an account the gateway's token goes along. For guests it is blanked, as for the articles.
  const headers = accountId ? brandHeader() : { ...brandHeader(), ...withoutSession };
  const response = await ApiGatewayClient.get(buildStaticBannersUrl(accountId), headers);
  return RewardsCenterInfoSchema.parse(await response.json()).map(toItem);
}

/**
 * Defined out here so that `select` stays the same function from render to render, and React Query
 * needn't map the same banners again.
 */
const toPromotions = (items: InformationItem[]) => items.map(toPromotion);

/**
 * One shared array each, since a new `[]` per render would look like new data to `useMemo` and to
 * the lists. Nobody may change them.
 */
const NO_ITEMS: InformationItem[] = [];
const NO_PROMOTIONS: SportsbookPromotion[] = [];

/** The articles as they came, and whether they are still on their way. */
export function useRewardsCenterInfoItems(isEnabled = false): { data: InformationItem[]; isLoading: boolean } {
  // An empty code becomes null, which keeps the query off and matches the type of the key.
  const jurisdictionCode = useCurrentJurisdiction().jurisdictionCode || null;
  const isCasinoOn = useCasinoFlag();
  const { data = NO_ITEMS, isLoading } = useQuery({
    queryKey: rewardCenterQueryKeys.rewardsCenterInfo.list(jurisdictionCode),
    queryFn: fetchRewardsCenterInfo,
    enabled: isEnabled && isCasinoOn && jurisdictionCode !== null,
    staleTime: FIVE_MINUTES,
    gcTime: FIVE_MINUTES,
  });
  // A query that is off still hands out what another page has fetched.
  return { data: isEnabled ? data : NO_ITEMS, isLoading };
}

export function useRewardsCenterInfo(isEnabled = false): SportsbookPromotion[] {
  const { data } = useRewardsCenterInfoItems(isEnabled);
  // Mapped again only when the articles change, so cards get the same objects on other renders.
  return useMemo(() => toPromotions(data), [data]);
}

export function useStaticBanners(isEnabled = false): SportsbookPromotion[] {
  const jurisdictionCode = useCurrentJurisdiction().jurisdictionCode || null;
  const isCasinoOn = useCasinoFlag();
  // Subscribes to the session, so signing in or out renders anew, changes the key and fetches the
  // banners of the new account. `fetchStaticBanners` reads the same claim for itself.
  const { externalId } = parseSessionToken(useAuthState().sessionToken);
  const { data } = useQuery({
    queryKey: rewardCenterQueryKeys.staticBanners.list(jurisdictionCode, externalId),
    queryFn: fetchStaticBanners,
    enabled: isEnabled && isCasinoOn && jurisdictionCode !== null,
    staleTime: FIVE_MINUTES,
    gcTime: FIVE_MINUTES,
    select: toPromotions,
  });
  // Empty while loading, after a first load that failed, and when switched off, even if another
  // page has filled the cache.
  return (isEnabled && data) || NO_PROMOTIONS;
}

export function invalidateRewardsCenterInfo(): void {
  // The key names no jurisdiction, so the articles of all of them become stale. Those on screen
  // are fetched at once, even within the five minutes.
  void queryClient.invalidateQueries({ queryKey: rewardCenterQueryKeys.rewardsCenterInfo.all });
}

export function invalidateStaticBanners(): void {
  // Reaches the banners of guests and of each account alike.
  void queryClient.invalidateQueries({ queryKey: rewardCenterQueryKeys.staticBanners.all });
}
