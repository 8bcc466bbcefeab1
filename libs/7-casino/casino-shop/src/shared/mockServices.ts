/*
 * Provides the shop's services with fixed data, after a short delay and without a network. Each
 * service passes its answers through the shared base class, where the current scenario decides
 * whether a call succeeds or throws the same CasinoShopError as the real calls. The data has the
 * schemas' types but isn't parsed by them. The navigation mock at the end goes nowhere.
 */
import type { ShopNavigationService } from '../navigation/shopNavigation';
import type { RedemptionService } from '../redemption/redemptionService';
import type { ShopLandingPage, ShopPicksListing, ShopSpinsListing, ShopSpinsListItem } from '../schemas';
import type { BonusType } from '../topics';
import { CasinoShopError } from './callShop';

interface MockOptions {
  /** "error-network" fails every call, "error-redeem-only" a purchase; all others succeed. */
  scenario: string;
  /**
   * 300 when left out.
   */
  delayMs?: number;
}

/** Answers without a shop behind it. */
class MockService {
  private scenario: string;
  private readonly delayMs: number;

  constructor({ scenario, delayMs = 300 }: MockOptions) {
    this.scenario = scenario;
    this.delayMs = delayMs;
  }

  setScenario(scenario: string): void {
    this.scenario = scenario;
  }

  /**
   * Waits first and reads the scenario afterwards, so failures take as long as answers, and a
   * setScenario during the wait still affects the pending call. By default only error-network
   * fails; redeem passes a longer list.
   */
  protected async answer<T>(data: T, { failsIn = ['error-network'], failure = 'Network error' } = {}): Promise<T> {
    await new Promise((resolve) => setTimeout(resolve, this.delayMs));
    if (failsIn.includes(this.scenario)) throw new CasinoShopError(failure);
    return data;
  }
}

/**
 * Draws a placeholder as an inline data URI. The caption enters the SVG unescaped, so it must hold
 * no special characters such as an ampersand.
 */
const picture = (width: number, height: number, caption: string) => {
  const text = `<text x="50%" y="50%" text-anchor="middle" fill="#fff">${caption}</text>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="#3d488c"/>${text}</svg>`;
  // Encoding is needed because a raw # in the fill colours would start a URL fragment and cut the
  // picture off.
  return `data:image/svg+xml,${encodeURIComponent(svg)}`;
};

const LANDING_PAGE: ShopLandingPage = {
  backgroundImageUrl: picture(800, 400, 'Shop Background'),
  logoImageUrl: picture(200, 80, 'Shop Logo'),
  introductoryImageUrl: picture(400, 300, 'Intro Image'),
  firstVisit: true,
  spinsAvailable: true,
  picksAvailable: true,
  picksListingId: 'picks-listing-001',
  featuredBonuses: [
    { id: 'featured-001', type: 'BONUS_SPINS', imageUrl: picture(300, 200, 'Featured Spins'), creditAmount: 500 },
    { id: 'featured-002', type: 'PICK_AND_WIN', imageUrl: picture(300, 200, 'Featured Picks'), creditAmount: 1000 },
  ],
};

export class ShopLandingMockService extends MockService {
  getLandingPage = (_playerId?: string): Promise<ShopLandingPage> => this.answer(LANDING_PAGE);
}

const spinsOf = (id: string, gameName: string, initials: string, creditAmount: number): ShopSpinsListItem => ({
  id,
  type: 'BONUS_SPINS',
  gameName,
  iconImageUrl: picture(80, 80, initials),
  creditAmount,
});
const SPINS_LIST = [
  spinsOf('game-001', 'Book of Dead', 'BOD', 500),
  spinsOf('game-002', 'Starburst', 'SB', 750),
  spinsOf('game-003', 'Mega Moolah', 'MM', 1000),
];

export class ShopSpinsListMockService extends MockService {
  getSpinsList = (_playerId: string): Promise<ShopSpinsListItem[]> => this.answer(SPINS_LIST);
}

/**
 * The stake is in cents and needs two digits for its text to be right: 10 gives $0.10 and 25 gives
 * $0.25.
 */
const spinsOffer = (spinsValue: number, denominationValue: number, creditAmount: number) => ({
  spinsText: `${spinsValue} Spins`,
  spinsValue,
  denominationText: `$0.${denominationValue}`,
  denominationValue,
  creditAmount,
});
/**
 * Two stakes by two numbers of spins, each pair present once, so each combination finds an offer:
 * 20 spins at 25 cents cost 1100. The listing is the same whichever bonus was asked for.
 */
const SPINS_LISTING: ShopSpinsListing = {
  id: 'game-001',
  gameId: 'game-001',
  gameName: 'Book of Dead',
  supplierName: 'Studio',
  aboutThisGame: '<p>Free spins begin with three books.</p>',
  featuredImageUrl: picture(400, 200, 'Book of Dead'),
  screenshotImageUrls: [picture(300, 200, 'Base Game'), picture(300, 200, 'Free Spins')],
  offers: [spinsOffer(10, 10, 250), spinsOffer(20, 10, 450), spinsOffer(10, 25, 600), spinsOffer(20, 25, 1100)],
};
const PICKS_LISTING: ShopPicksListing = {
  id: 'picks-listing-001',
  aboutThisGame: '<p>Each pick opens one box.</p>',
  featuredImageUrl: picture(400, 200, 'Bonus Picks'),
  screenshotImageUrls: [],
  remainingPicks: 3,
  offers: [
    { picksText: 'One Bonus Pick', picksValue: 1, creditAmount: 500 },
    { picksText: 'Three Bonus Picks', picksValue: 3, creditAmount: 1200 },
    { picksText: 'Five Bonus Picks', picksValue: 5, creditAmount: 1800 },
  ],
};
const TERMS = '<p>Spins expire after seven days. <a href="https://varantis.example/terms">Full terms</a></p>';
/**
 * The balance is fixed and doesn't follow the price: a purchase for 250 and one for 1100 both
 * answer 9500.
 */
const SPINS_RESULT = {
  newRewardsBalance: 9500,
  playNow: { gameId: 'game-001', gameName: 'Book of Dead', supplierGameId: 'bod' },
};
const PICKS_RESULT = {
  newRewardsBalance: 9000,
  remainingPicks: 2,
  playNow: { bannerId: 'banner-001', slug: 'bonus-picks', title: 'Bonus Picks' },
};

/**
 * Implements the type derived from the real factory, so a changed method there must be changed
 * here too. The methods are arrow fields that read isSpins when called, after the constructor has
 * set it.
 */
export class ShopRedemptionMockService extends MockService implements RedemptionService {
  private readonly isSpins: boolean;

  constructor({ bonusType, ...options }: MockOptions & { bonusType: BonusType }) {
    super(options);
    this.isSpins = bonusType === 'BONUS_SPINS';
  }

  getListing: RedemptionService['getListing'] = () =>
    this.answer(
      this.isSpins ? { type: 'BONUS_SPINS', listing: SPINS_LISTING } : { type: 'PICK_AND_WIN', listing: PICKS_LISTING },
    );
  getTerms: RedemptionService['getTerms'] = () => this.answer(TERMS);
  redeem: RedemptionService['redeem'] = () => {
    // Adds error-redeem-only to the failing scenarios, so that the listing and terms still load
    // and just the purchase fails.
    const refusal = { failsIn: ['error-network', 'error-redeem-only'], failure: 'Redemption failed' };
    return this.isSpins ? this.answer(SPINS_RESULT, refusal) : this.answer(PICKS_RESULT, refusal);
  };
}

const goNowhere = () => {};

/**
 * isShown stays true, so code that waits for the page to be seen, such as leaveAtLogout, doesn't
 * wait here.
 */
export const createMockShopNavigationService = (): ShopNavigationService => ({
  isShown: () => true,
  navigateToLanding: goNowhere,
  navigateToBonusCash: goNowhere,
  navigateToSpinsList: goNowhere,
  navigateToSelection: goNowhere,
  navigateToMoreVarantis: goNowhere,
  navigateToForYou: goNowhere,
  navigateBack: goNowhere,
  navigateBackAndThen: goNowhere,
});
