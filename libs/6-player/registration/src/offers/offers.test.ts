/*
 * Tests how a registration comes by its promo code, campaigns, choice of offers and referrer,
 * against a simulated platform that answers in place of fetch. The tests call the module's
 * functions and then look at the stores, at the results or at the requests sent. The stores
 * outlive a single test, so the hooks clear the offer and start a flow in "ms" before each one,
 * and reset the session afterwards.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import {
  captureGlobalParams,
  clearGlobalParams,
  getGlobalParams,
  hydrateGlobalParams,
} from '@varantis/sign-up-journey/attribution';
import {
  flowActions,
  ID,
  rafStatus$,
  registrationFlowState,
  registrationFormState,
  welcomeOffer$,
  welcomeOfferActions,
} from '@varantis/sign-up-journey/flow';
import { getWelcomeOfferCampaign, loadCampaigns } from '@varantis/identity/success';
import { createTestPlatform, type TestPlatform } from '../../../../../sandbox/testPlatform';
import { appliedOffer$ } from './appliedOffer';
import { validateBcParam } from './promoCodeApi';
import { resolveRaf } from './referral';
import { refineWelcomeOffers } from './refineWelcomeOffers';
import { resolveInitialPromo, setAppliedPromo, settlePromo, showBcFailureOverlay } from './startingPromo';

/**
 * Passed as the check for staleness: false means that the registration which asked is still the
 * current one.
 */
const current = () => false;
const formCode = () => registrationFormState.values[ID.PROMO].peek();

let platform: TestPlatform;

function moveTo(state: string) {
  jurisdiction$.jurisdictionCode.set(state);
}

beforeEach(() => {
  platform = createTestPlatform();
  // Needs the platform made just above, so each test counts its own requests and sets its own
  // rules.
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  setSettingsForTests({ contentServiceOrigin: 'https://content.example/sites/content' });
  moveTo('ms');
  welcomeOfferActions.clear();
  flowActions.initialize({ jurisdiction: 'ms' });
});
afterEach(() => {
  flowActions.resetSession();
  jest.restoreAllMocks();
  setSettingsForTests();
});

// A good code keeps the spelling of the link. Blanks count as no code at all and so carry no
// error, while a refused code and one that could not be checked are told apart.
it.each([
  ['boost25', { valid: true, promoCode: 'boost25' }],
  ['  ', { valid: false, promoCode: null }],
  ['NOPE', { valid: false, promoCode: null, error: 'invalid' }],
  ['OVERTIME', { valid: false, promoCode: null, error: 'error' }],
])('checks the code "%s" of a link', async (code, result) => {
  expect(await validateBcParam(code)).toEqual(result);
});

describe('the code that a registration starts with', () => {
  it('is the link’s, and goes to the form that the sign-up sends', async () => {
    await resolveInitialPromo('BOOST25', true, 'BOOST25', current);
    expect(formCode()).toBe('BOOST25');
    expect(appliedOffer$.get()?.homepageData?.homepageBannerHeadline).toBe('Five 25% Profit Boosts');
    // A good code from the link makes the default one needless, so it must not even be asked for.
    expect(platform.sent('/default-code/')).toHaveLength(0);
  });

  it('does not replace one that the player chose while it was on its way', async () => {
    // Left without await on purpose: the player's choice below has to land while this is still
    // under way.
    const start = resolveInitialPromo(null, false, null, current);
    setAppliedPromo('CREDITS20', 'deepLink');
    settlePromo();
    await start;
    expect(formCode()).toBe('CREDITS20');
    expect(welcomeOffer$.isPromoCodeLoading.peek()).toBe(false);
  });

  it('is replaced by a later link’s, together with all that the old one promised', async () => {
    await resolveInitialPromo(null, false, null, current);
    welcomeOfferActions.setRawBcParam('FRIENDS10');
    await resolveInitialPromo('FRIENDS10', true, 'FRIENDS10', current);
    expect(formCode()).toBe('FRIENDS10');
    // The details of the default offer must go with its code, or the new code would stand beside
    // the old promise.
    expect(welcomeOffer$.welcomeOfferDetails.peek()).toBeNull();
  });

  it('says what it promises also to a player who left before that was known', async () => {
    let hasLeft = false;
    // Staleness is asked through a function, so the change on the next line reaches the call that
    // is already running.
    const start = resolveInitialPromo('BOOST25', true, 'BOOST25', () => hasLeft);
    hasLeft = true;
    await start;
    await resolveInitialPromo('BOOST25', true, 'BOOST25', current);
    expect(appliedOffer$.get()?.homepageData?.homepageBannerHeadline).toBe('Five 25% Profit Boosts');
  });

  // A refused code goes, while one that could not be checked stays for another try. The affiliate
  // is kept in both cases.
  it.each([
    ['invalid', { ar: 'friend' }],
    ['error', { bc: 'NOPE', ar: 'friend' }],
  ] as const)('is forgotten on the device once it was told to be useless: %s', async (failure, kept) => {
    clearGlobalParams();
    await captureGlobalParams({ bc: 'NOPE', ar: 'friend' });
    showBcFailureOverlay('NOPE', failure);
    // Empties what is held in memory, so that the next line has to bring back what the device
    // stored.
    clearGlobalParams();
    await hydrateGlobalParams();
    expect(getGlobalParams()).toEqual(kept);
  });

  it('is looked for anew after a journey that ended', async () => {
    await resolveInitialPromo(null, false, null, current);
    flowActions.resetSession();
    flowActions.initialize({ jurisdiction: 'ms' });
    // Without this check, the code found at the end might be a leftover of the first journey.
    expect(welcomeOffer$.lastValidatedPromo.peek()).toBeNull();
    await resolveInitialPromo(null, false, null, current);
    expect(formCode()).toBe('WELCOME50');
  });
});

it('loads the campaigns of the state at hand, also when the old state’s come late', async () => {
  const headline = async () => (await getWelcomeOfferCampaign('WELCOME50')).homepageData?.homepageBannerHeadline;
  // Starts loading for "ms" and is not awaited until "pa" has its own campaigns, so the old answer
  // must not replace the new ones.
  const late = loadCampaigns();
  moveTo('pa');
  expect(await headline()).toBe('Two $25 Bonus Bets');
  await late;
  expect(welcomeOffer$.campaignsRegion.peek()).toBe('PA');
  moveTo('ms');
  expect(await headline()).toBe('Get $50 in Bonus Bets');
  await headline();
  // One request for the late "ms", one for "pa" and one for the return to "ms". The repeated call
  // at the end adds none, since the state has not changed.
  expect(platform.sent('/promotion_v1/')).toHaveLength(3);
});

describe('the offers to choose from', () => {
  const everybodys = ['mississippi-welcome', 'boost-pack', 'credits-start'];
  // Gives the campaigns' names in the order of the offers, since the order is part of what is
  // tested.
  const offered = async (promoCode: string | null, ar: string | null) => {
    const { entries } = await loadCampaigns();
    return (await refineWelcomeOffers({ campaigns: entries, promoCode, ar })).map(({ uid }) => uid);
  };

  // "BoostPack" is raised to "BOOSTPACK", which leads to a campaign whose own offer code is
  // another, so that campaign stands alone. With an affiliate it just moves to the front. The
  // invitation is hidden from the list, so it stands alone even with an affiliate.
  it.each([
    ['no code', null, null, everybodys],
    [
      'a campaign’s own code, which comes first',
      'BOOST25',
      null,
      ['boost-pack', 'mississippi-welcome', 'credits-start'],
    ],
    ['another code of a campaign', 'BoostPack', null, ['boost-pack']],
    ['the same through an affiliate', 'BOOSTPACK', 'partner', ['boost-pack', 'mississippi-welcome', 'credits-start']],
    ['an invitation', 'BOXSEAT', 'partner', ['club-invitation']],
    ['a code of another state', 'JERSEY100', null, everybodys],
  ])('with %s', async (_case, promoCode, ar, uids) => {
    expect(await offered(promoCode, ar)).toEqual(uids);
  });

  it('are none when one of their codes can’t be checked', async () => {
    // One failed check empties all the verdicts, so no campaign passes the filter and the function
    // throws.
    platform.rule({ path: '/CREDITS20/validate', status: 500 });
    await expect(offered(null, null)).rejects.toThrow('No valid welcome offers found');
  });
});

describe('who sent the player', () => {
  // The mark of a friend's code is in capitals, so "raf-partner-site-7" counts as an affiliate: it
  // gets no status and is cut to its first 12 characters.
  it.each([
    ['RAF-VERA2026', 'valid', 'RAF-VERA2026', undefined],
    ['RAF-OLDPALS', 'invalid', undefined, 'invalid-raf'],
    ['RAF-OVERTIME', 'invalid', undefined, 'raf-error'],
    ['raf-partner-site-7', null, 'raf-partner-', undefined],
  ])('%s is %s, kept as %s, and the player is told of %s', async (ar, status, kept, overlay) => {
    await resolveRaf(ar, current);
    expect([rafStatus$.peek(), registrationFormState.values[ID.AR].peek()]).toEqual([status, kept]);
    expect(registrationFlowState.activeOverlay.peek()?.kind).toBe(overlay);
  });

  it('does not count for the next registration', async () => {
    await resolveRaf('RAF-VERA2026', current);
    flowActions.resetSession();
    expect([rafStatus$.peek(), welcomeOffer$.rawArParam.peek()]).toEqual([null, null]);
  });
});
