/*
 * Holds the texts and pictures that explain how a bonus is used, and picks among them. A token
 * type from the data is first mapped to a bonusType, which then selects the header, the picture
 * and the page copy; unknown types end in the general explanation. For a promotion, the reward of
 * its last step decides what the second button says and does.
 */
import { getBrand, sportsbookConfig } from '@varantis/core-buildtime-config';
import type { SportsbookPromotion } from '@varantis/reward-center-data/promotions';
import type { RewardRoutes } from '@varantis/reward-center-data/routes';

/**
 * The app's own names for the kinds, not the token types in the data. A new one needs a header
 * below, which the compiler demands, while picture and page copy fall back to the general ones.
 */
type HowToUseBonusType = 'profit-boost' | 'parlay-escalator' | 'bonus-bet' | 'bet-reset' | 'multiplier' | 'default';

/** Which explanation to show. */
export interface HowToUse {
  bonusType: HowToUseBonusType;
  stepType: 'inline' | 'bet-reset' | 'multiplier';
}

/**
 * Keyed by token type. The undefined in the value type makes callers handle a type that isn't
 * listed.
 */
const bonusIconCopy: Readonly<Record<string, string | undefined>> = {
  CampaignToken: 'How to Use A Profit Boost',
  ProfitBoostToken: 'How to Use A Profit Boost',
  TieredProfitBoostToken: 'How to Use A Parlay Escalator',
  VrnFreeBetToken: 'How to Use A Bonus Bet',
  FreeBetToken: 'How to Use A Bonus Bet',
  BetReset: 'How Bet Reset Works',
  Default: 'How to Use A Bonus',
};

/** The heading over a bonus of this type. */
export const getBonusIconText = (type: string | undefined): string =>
  bonusIconCopy[type ?? 'Default'] ?? 'How to Use A Bonus';

/**
 * Several token types share one explanation. None leads to the multiplier, which
 * getPromoDetailSecondaryCTAButtonProps asks for by itself.
 */
const kinds: Readonly<Record<string, HowToUse | undefined>> = {
  CampaignToken: { bonusType: 'profit-boost', stepType: 'inline' },
  ProfitBoostToken: { bonusType: 'profit-boost', stepType: 'inline' },
  TieredProfitBoostToken: { bonusType: 'parlay-escalator', stepType: 'inline' },
  BetReset: { bonusType: 'bet-reset', stepType: 'bet-reset' },
  FreeBetToken: { bonusType: 'bonus-bet', stepType: 'inline' },
  VrnFreeBetToken: { bonusType: 'bonus-bet', stepType: 'inline' },
};

/**
 * A missing type looks up the empty string, finds no entry and gets the default, as an unlisted
 * type does.
 */
export const getHowToUseDetailsPropsForBonusType = (type: string | undefined): HowToUse =>
  kinds[type ?? ''] ?? { bonusType: 'default', stepType: 'inline' };

const bonusDetailHeaderCopy: Readonly<Record<HowToUseBonusType, string>> = {
  'profit-boost': 'How to Use A Profit Boost',
  'parlay-escalator': 'How to Use A Parlay Escalator',
  'bonus-bet': 'How to Use A Bonus Bet',
  'bet-reset': 'How Bet Reset Works',
  multiplier: 'How A Multiplier Works',
  default: 'How to Use A Bonus',
};

export const getHowToUseDetailsHeader = (type: HowToUseBonusType): string =>
  bonusDetailHeaderCopy[type] ?? bonusDetailHeaderCopy.default;

/**
 * Kinds without an entry share the general picture chosen in getDetailPageAssetPath.
 */
const PICTURES: Partial<Record<HowToUseBonusType, string>> = {
  'bet-reset': 'apply-bonus-101-reset-token.webp',
  multiplier: 'apply-bonus-101-multiplier.png',
};

/** The picture's address on the sportsbook's own host. */
export function getDetailPageAssetPath(type: HowToUseBonusType): string {
  // For the brand tested below, "apply-bonus-101-reset-token.webp" becomes
  // "apply-bonus-101-reset-token-bq.webp". The multiplier's name ends in .png, so the pattern
  // doesn't match and the name stays the same.
  const name = PICTURES[type] ?? 'how-to-use-a-bonus.webp';
  // The former brand drew its own; the multiplier's is the same for all.
  const file = getBrand() === 'brockfield-nevada' ? name.replace(/\.webp$/, '-bq.webp') : name;
  return `${sportsbookConfig.bannerAssetBaseUrl}/assets/common/my-promos/${file}`;
}

const PICTURE_OF_THE_SLIP =
  'User selects the bonus button from the betslip, chooses a bonus, and applies the bonus to their bet.';

/**
 * Every entry has the same fields, so that views can read them without checking the kind. An empty
 * copy2 is filtered out by HowToUseDetails and leaves no blank paragraph.
 */
const pageCopy = {
  'bet-reset': {
    imgAlt: 'How to use a Bet Reset illustration',
    copy1: 'Before you place a wager, check your bet slip or Rewards for any available Bet Reset tokens.',
    copy2:
      "When you apply a Bet Reset token, if your bet loses, we'll refund your stake as a Bonus Bet up to a maximum amount (check your bonus for details).",
    copy3: 'Cannot be combined with other tokens. Limit of one token per bet.',
    btnCta: 'Got it',
  },
  multiplier: {
    imgAlt: PICTURE_OF_THE_SLIP,
    copy1:
      'Once activated, the multiplier will be applied to credits earned on qualifying wagers placed and settled during the promotion earning period.',
    copy2: 'Multiplied earnings will be awarded within 24 hours of bet settlement. Maximum earnings apply.',
    copy3: 'See promotion details for more information.',
    btnCta: 'Got It',
  },
  other: {
    imgAlt: PICTURE_OF_THE_SLIP,
    copy1: 'When wagering, check for available bonuses in your betslip like bonus bets, profit boosts, and more!',
    copy2: '',
    copy3: 'Limit of one bonus per bet.',
    btnCta: 'Got It',
  },
} as const;

/**
 * Only two kinds have a page of their own; "profit-boost", for example, gets the copy under
 * "other".
 */
export const getHowToUseDetailsPageCopy = (type: HowToUseBonusType) =>
  pageCopy[type === 'bet-reset' || type === 'multiplier' ? type : 'other'];

interface SecondaryButton {
  promo: SportsbookPromotion;
  router: { navigate(path: string): void };
  routes: Pick<RewardRoutes, 'rewards'>;
  setHowToUse(howToUse: HowToUse): void;
}

/** The second button under a promotion's details follows from what its last step gives. */
export function getPromoDetailSecondaryCTAButtonProps({ promo, router, routes, setHowToUse }: SecondaryButton): {
  text: string;
  onClick: () => void;
} {
  // Without tracking, without steps or with an empty list this is undefined, and the last return
  // supplies the general button.
  const reward = promo.playerPromotionTracking?.steps?.at(-1)?.type;
  if (reward === 'multiplier') {
    // The const assertion keeps the literal types; as plain strings the two fields wouldn't fit
    // HowToUse.
    const explanation = { bonusType: 'multiplier', stepType: 'multiplier' } as const;
    return { text: bonusDetailHeaderCopy.multiplier, onClick: () => setHowToUse(explanation) };
  }
  // The only case that leaves the page; the other two hand an explanation to setHowToUse and stay.
  if (reward === 'credit')
    return { text: 'View Your Varantis Rewards', onClick: () => router.navigate(routes.rewards) };
  return {
    text: bonusDetailHeaderCopy.default,
    onClick: () => setHowToUse({ bonusType: 'default', stepType: 'inline' }),
  };
}
