/**
 * Builds the cache keys of all rewards data, so that the hooks that read and the functions that
 * invalidate agree on them. A key goes from the general to the particular: the group, often the
 * kind of data, then whose it is or which one. The `all` entries are the bare beginnings. Each
 * function spells its beginning out again, so both must change together, or an invalidation would
 * miss its entries without any error.
 */
type Id = string | null;

/** Every piece of rewards data in the shared cache. Invalidating a key reaches all that begin with it. */
export const rewardCenterQueryKeys = {
  bonuses: {
    all: ['bonuses'],
    sportsbook: (userId: string | undefined) => ['bonuses', 'sportsbook', userId],
    casino: (jurisdictionCode: Id, playerId: Id) => ['bonuses', 'casinoBonuses', jurisdictionCode, playerId],
    picks: (jurisdictionCode: Id, playerId: Id) => ['bonuses', 'bonusPicks', jurisdictionCode, playerId],
  },
  promos: {
    all: ['sportsbookPromos'],
    allLists: ['sportsbookPromos', 'list'],
    // The sign-in state is part of the key, so a guest's list never passes for a player's.
    list: (isAuthenticated: boolean, externalId: Id) => ['sportsbookPromos', 'list', isAuthenticated, externalId],
    // Opting in changes the key, so the campaign is fetched anew and the answer from before isn't
    // shown for it.
    campaignFromCollectionId: (campaignId: Id, collectionId: Id, externalId: Id, isOptedIn: boolean) => [
      'sportsbookPromos',
      'campaign-from-collection-id',
      campaignId,
      collectionId,
      externalId,
      isOptedIn,
    ],
    // Keyed by whatever the page was opened with: the same campaign by uid and by slug makes two
    // entries.
    campaignFromDetail: (uidOrSlug: Id, externalId: Id) => [
      'sportsbookPromos',
      'campaign-from-detail',
      uidOrSlug,
      externalId,
    ],
    // Beginnings are compared element by element, so `['sportsbookPromos', 'campaign']` doesn't
    // reach the "campaign-from-detail" keys.
    campaign: (campaignId: Id, externalId: Id, isOptedIn: boolean) => [
      'sportsbookPromos',
      'campaign',
      campaignId,
      externalId,
      isOptedIn,
    ],
  },
  referral: {
    banner: (userId: string | undefined) => ['referral', 'banner', userId],
    campaign: (userId: string | undefined) => ['referral', 'campaign', userId],
    status: (userId: string | undefined) => ['referral', 'status', userId],
  },
  varantisRewards: {
    account: (owner: string) => ['varantisRewards', 'account', owner],
    // Without an owner, so all players share one entry.
    tierBenefits: () => ['varantisRewards', 'tierBenefits'],
    pendingCredits: (accountNumber: string) => ['varantisRewards', 'pendingCredits', accountNumber],
  },
  casinoBonusBalance: {
    allCachedUsers: ['casinoBonusBalance'],
    // React Query sorts an object's fields before comparing, so their order doesn't matter.
    // Switching the casino on or off leads to another entry.
    singleUser: (owner: { playerId: string | undefined; isCasinoEnabled: boolean }) => ['casinoBonusBalance', owner],
  },
  welcomeOffer: {
    all: ['welcomeOffer'],
    status: (userId: string | undefined) => ['welcomeOffer', 'status', userId],
    campaign: (promoCode: string, userId: string | undefined) => ['welcomeOffer', 'campaign', promoCode, userId],
  },
  welcomeOfferBanner: {
    all: ['welcomeOfferBanner'],
    singleUser: (userId: string | undefined) => ['welcomeOfferBanner', userId],
  },
  growthApi: {
    all: ['growth-api'],
    freeToPlay: (jurisdictionCode: Id, playerId: Id, slugUrl: string | undefined, entryId: string | undefined) => [
      'growth-api',
      'free-to-play',
      jurisdictionCode,
      playerId,
      slugUrl,
      entryId,
    ],
  },
  rewardsCenterInfo: {
    all: ['rewardsCenterInfo'],
    list: (jurisdictionCode: Id) => ['rewardsCenterInfo', 'list', jurisdictionCode],
  },
  staticBanners: {
    all: ['staticBanners'],
    list: (jurisdictionCode: Id, externalId: Id) => ['staticBanners', 'list', jurisdictionCode, externalId],
  },
} as const;

/**
 * These begin with "growth-api" as well: `all` reaches banners and free-to-play games,
 * `allBanners` only the banners.
 */
export const growthApiQueryKeys = {
  all: rewardCenterQueryKeys.growthApi.all,
  allBanners: ['growth-api', 'banners'],
  /** `sport` is a sport's key or "homepage". */
  banners: (jurisdictionCode: Id, sport: string, competitionId: Id, playerId: Id) => [
    'growth-api',
    'banners',
    jurisdictionCode,
    sport,
    competitionId,
    playerId,
  ],
} as const;
