/*
 * Checks what the promotions offer and where they lead, without rendering anything. press runs the
 * first matching strategy against a context of fakes and returns its label followed by the effects
 * it had, in order. The other tests cover the end of an opt-in, the page for a bonus, editors'
 * links, the details route and the order of the kinds.
 */
import type { SportsbookPromotion, TrackingStep } from '@varantis/reward-center-data/promotions';
import { createRewardRoutes } from '@varantis/reward-center-data/routes';
import { getCtaType } from './ctaType';
import { resolveCtaLink, resolveMoreInfoRoute, resolveTokenRoute } from './links';
import { strategies, type PromoCtaContext } from './strategies';
import { verticalPills } from './usePromotionVerticals';

const routes = createRewardRoutes('/promos');

/**
 * A plain promotion without link, slug or campaign; each case adds just what it is about.
 */
const promotion = (more: Partial<SportsbookPromotion>): SportsbookPromotion => ({
  uid: 'blt1',
  title: 'Offer',
  product_name: 'Offer',
  banner_thumbnail: '',
  banner_full_width: '',
  slug_url: '',
  cta_text: '',
  ...more,
});

const steps = (...list: TrackingStep[]) => ({ playerPromotionTracking: { steps: list } });
const JOINABLE = { opt_in_status: { opt_in_available: true, customer_opted_in: false } };
const BONUS = { type: 'token', progress: 'completed', value: { id: 'b1', type: 'FreeBetToken' } } as const;
const DEPOSIT = { campaign_type: 'deposit', ...steps({ type: 'deposit', progress: 'pending' }) };
const BET = steps({ type: 'bet-placement', progress: 'pending' });

/**
 * Gives the label first, then one entry per effect: a joinable promotion of campaign c1 yields
 * "Opt In" and "join c1". If no strategy matches, the label is undefined and nothing follows,
 * which is how a promotion without a button reads.
 */
function press(promo: SportsbookPromotion, more: Partial<PromoCtaContext> = {}) {
  const done: string[] = [];
  // An effect called without a value is noted by its name alone, as in "join" for a promotion
  // without a campaign.
  const note = (what: string) => (value?: string) => void done.push([what, value].filter(Boolean).join(' '));
  const context: PromoCtaContext = {
    isPromoCard: true,
    isAuthenticated: true,
    isKycVerified: true,
    isOptingIn: false,
    hasOptedIn: false,
    isBonusPromo: false,
    tokenType: 'Default',
    location: '',
    primary_tab: 'for-you',
    router: { navigate: note('go'), replace: note('replace') },
    routes,
    // These two run what they are given at once, so whatever waits for the sheet to close is noted
    // within the same call.
    dismissDetailSheet: (then) => then(),
    persistAndHideForLogin: (then) => then(),
    optInCallback: note('join'),
    openRegistration: note('register'),
    openDeposit: note('deposit'),
    ...more,
  };
  // The first match wins, so the order of strategies is tested too: the registration case could
  // also be joined.
  const strategy = strategies.find(({ matches }) => matches(promo, context));
  strategy?.action(promo, context);
  return [strategy?.text(promo, context), ...done];
}

describe('the button of a promotion', () => {
  // Names no selections, so resolveTokenRoute falls back to the home page.
  const token = { qualifier: {} };
  // Each row is its name, changes to the promotion, changes to the context, and what press should
  // return.
  test.each<[string, Partial<SportsbookPromotion>, Partial<PromoCtaContext>, (string | undefined)[]]>([
    [
      'registration comes before opting in',
      { vertical: 'registration', cta_link: '/join?bc=W50', ...JOINABLE },
      {},
      ['Register', 'register W50'],
    ],
    ['joining', { campaign_id: 'c1', ...JOINABLE }, {}, ['Opt In', 'join c1']],
    ['joining while that runs', { ...JOINABLE }, { isOptingIn: true }, ['Opting In...', 'join']],
    ['joining, logged out', { ...JOINABLE }, { isAuthenticated: false }, ['Opt In', 'go /login']],
    ['joining, not verified', { ...JOINABLE }, { isKycVerified: false }, ['Opt In', 'go /verification/check']],
    ['a friend', { vertical: 'referral' }, {}, ['Refer a Friend', 'go /promos/refer']],
    [
      'a friend, with a link',
      { vertical: 'referral', cta_link: '/us/nj/bet/', cta_text: 'Look' },
      {},
      ['Look', 'go /'],
    ],
    ['a deposit', DEPOSIT, {}, ['Deposit Now', 'deposit']],
    ['a deposit that was made', { ...DEPOSIT, ...steps({ type: 'deposit', progress: 'completed' }) }, {}, [undefined]],
    ['a bet', BET, { token }, ['Bet Now', 'go /(home)']],
    ['a bet without a bonus to use', BET, {}, [undefined]],
    [
      'a bonus, in the sheet',
      steps(BONUS),
      { isPromoCard: false },
      ['View Your Bonus Bet', 'replace /(modals_reward_center)/promos/bonus/b1'],
    ],
    ['a bonus, on the card', steps(BONUS), {}, [undefined]],
    [
      'a free game, logged out',
      { vertical: 'games', game_provider: 'low6', cta_text: undefined },
      { isAuthenticated: false },
      ['Learn More', 'go /login?redirectTo=%2Ffree_to_play%3Fgame_provider%3Dlow6'],
    ],
  ])('%s', (_case, promo, context, expected) => {
    expect(press(promotion(promo), context)).toEqual(expected);
  });
});

test('an opt-in is asked for until its end', () => {
  const at = (ms: number) => ({ opt_in_status: { endDate: new Date(Date.now() + ms).toISOString() } });
  const pending = steps({ type: 'opted-in', progress: 'pending' });
  // One hour ahead the pending opt-in is the next action; one hour past, it is over, and with no
  // bonus step nothing is left.
  expect(getCtaType(promotion({ ...pending, ...at(3_600_000) }))).toBe('CTA_TYPE_OPT_IN');
  expect(getCtaType(promotion({ ...pending, ...at(-3_600_000) }))).toBe('CTA_TYPE_NONE');
});

describe('the page for a bonus', () => {
  const game = (id: string) => ({ event: { id } });
  const competition = (...events: object[]) => ({ competition: { id: 'nba' }, events });
  const sport = (type: string, ...competitions: object[]) => ({ type, sport: { id: 'BASKETBALL' }, competitions });
  // The page gets less exact as the choice gets wider: one game opens its event, two games their
  // competition, a whole sport its page, and two sports home. The last two rows are malformed and
  // must end at home without throwing.
  test.each([
    [[sport('selections', competition(game('7')))], 'sport/basketball/event/7'],
    [[sport('selections', competition(game('7'), game('8')))], 'sport/basketball?competitionId=nba'],
    [[sport('all-competitions', competition())], 'sport/basketball'],
    [[sport('selections'), sport('selections')], '/(home)'],
    [[null], '/(home)'],
    ['all', '/(home)'],
  ])('%j: %s', (sports, expected) => {
    const token = { qualifier: { promoTrading: { type: 'selections', sports } } };
    expect(resolveTokenRoute(token as never)).toBe(expected);
  });
});

// An old start page matches only as a whole, so one with more path behind it is mapped as usual;
// the query of a link survives.
test.each([
  ['https://sports.example/us/nj/bet/', '/'],
  ['https://sports.example/us/nj/bet/promos/refer', '/promos/refer'],
  ['/box-seats?from=mail', '/box-seats?from=mail'],
])('the link %s leads to %s', (link, expected) => {
  const navigate = jest.fn();
  resolveCtaLink(link, { navigate });
  expect(navigate).toHaveBeenCalledWith(expected);
});

test("a card leads to the details that its service knows, and the casino's articles to its own page", () => {
  const promo = promotion({ slug_url: 'a/b', campaign_id: 'c1' });
  const base = '/(modals_reward_center)/promos/promo';
  expect(resolveMoreInfoRoute(promo, routes)).toEqual({ pathname: `${base}/a%2Fb`, params: { campaignId: 'c1' } });
  // With the migration on, the uid names the page and the campaign isn't sent along.
  expect(resolveMoreInfoRoute(promo, routes, true)).toEqual({ pathname: `${base}/collectionid/blt1` });
  expect(resolveMoreInfoRoute({ ...promo, faqType: 'casino' }, routes).pathname).toBe(
    '/promos/casino/promo/static/id/a%2Fb',
  );
});

test('kinds of promotions stand in order, and those with a place of their own are left out', () => {
  const promotions = ['registration', 'free_bets', 'faq', 'sports', undefined].map((vertical) => ({ vertical }));
  const labels = (isAuthenticated: boolean, hasCasino: boolean) =>
    verticalPills(promotions, { isAuthenticated, hasCasino }).map(({ label }) => label);
  // Neither faq nor the promotion without a kind gets a pill. Registration goes once the player is
  // logged in, and the casino's pill needs hasCasino.
  expect(labels(false, true)).toEqual(['Sports', 'Casino', 'Registration', 'Free Bets']);
  expect(labels(true, false)).toEqual(['Sports', 'Free Bets']);
});
