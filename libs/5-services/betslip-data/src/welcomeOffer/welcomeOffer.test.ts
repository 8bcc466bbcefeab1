/*
 * Tests the welcome offer's store through its public functions: chains of events, hydration from a
 * status, and giving way to another bonus. State and badge are compared as one string, so a case
 * fails if either is off.
 */
import {
  cancelWelcomeOfferForBonus,
  checkWelcomeOfferConflict,
  getWelcomeOfferBadgeType,
  hydrateFromCampaign,
  hydrateFromStatus,
  resetWelcomeOffer,
  restoreWelcomeOfferOnBonusClear,
  transitionWelcomeOffer,
  welcomeOfferStore$,
} from './welcomeOfferStore';
import type { WelcomeOfferEvent } from './transitions';

/**
 * The arguments come in the order of the table's first two columns below.
 */
const status = (shouldFetchWelcomeOffer: boolean, hasMadeFirstTimeDeposit: boolean) => ({
  promoCode: 'HELLO',
  claimedAt: null,
  shouldFetchWelcomeOffer,
  hasMadeFirstTimeDeposit,
});
const look = () => `${welcomeOfferStore$.state.peek()} ${getWelcomeOfferBadgeType()}`;

// The store is a module-level object shared by the tests, so each must start from 'idle'.
beforeEach(resetWelcomeOffer);

// Refused events leave the offer as it was: 'eligible' lists neither BONUS_APPLIED nor BET_PLACED,
// so the third row ends like the second.
it.each<[WelcomeOfferEvent[], string]>([
  [['LOGGED_OUT'], 'idle notRendered'],
  [['STATUS_FETCHED'], 'eligible depositRequired'],
  [['STATUS_FETCHED', 'BONUS_APPLIED', 'BET_PLACED'], 'eligible depositRequired'],
  [['STATUS_FETCHED', 'FTD_CONFIRMED'], 'available applied'],
  [['STATUS_FETCHED', 'FTD_CONFIRMED', 'BET_PLACED'], 'applied activated'],
  [['STATUS_FETCHED', 'FTD_CONFIRMED', 'BET_PLACED', 'OFFER_EXPIRED'], 'applied activated'],
  [['STATUS_FETCHED', 'FTD_CONFIRMED', 'BONUS_APPLIED'], 'cancelled cancelled'],
  [['STATUS_FETCHED', 'FTD_CONFIRMED', 'BONUS_APPLIED', 'BONUS_REMOVED'], 'available applied'],
  [['STATUS_FETCHED', 'FTD_CONFIRMED', 'BONUS_APPLIED', 'OFFER_EXPIRED'], 'expired notRendered'],
])('after %j the offer is %s', (events, expected) => {
  events.forEach(transitionWelcomeOffer);
  expect(look()).toBe(expected);
});

it.each([
  [false, true, 'idle notRendered', 'none'],
  [true, false, 'eligible depositRequired', 'wouldCancelWelcomeOffer'],
  [true, true, 'available applied', 'wouldCancelWelcomeOffer'],
])(
  'a status of %s and %s makes it %s, and another bonus a conflict of "%s"',
  (fetches, deposited, expected, conflict) => {
    hydrateFromStatus(status(fetches, deposited));
    expect(look()).toBe(expected);
    expect(checkWelcomeOfferConflict()).toBe(conflict);
  },
);

it('makes room for another bonus once, comes back with it gone, and keeps its words all the while', () => {
  hydrateFromStatus(status(true, true));
  const betslipData = { betslipBannerHeadline: 'Get $50' };
  hydrateFromCampaign({ uid: 'c1', promoCode: 'HELLO', brand: 'vrn', betslipData });
  // Nothing to restore yet: the offer is 'available', not 'cancelled'.
  expect(restoreWelcomeOfferOnBonusClear()).toBe(false);
  // Elements run in order: the first call cancels, the second finds 'cancelled', which refuses
  // BONUS_APPLIED.
  expect([cancelWelcomeOfferForBonus(), cancelWelcomeOfferForBonus()]).toEqual([true, false]);
  expect(checkWelcomeOfferConflict()).toBe('none');
  expect(restoreWelcomeOfferOnBonusClear()).toBe(true);
  // A transition copies the old context, so the campaign's headline survives both changes.
  expect(welcomeOfferStore$.bannerHeadline.peek()).toBe('Get $50');
});
