/*
 * Tests promotions from the service's raw answer to the player's opt-in: the conversion of both
 * generations of answers, the addresses asked for, the filtered lists, and what an opt-in leaves
 * in optedInCampaigns$. Network calls are replaced at ApiGatewayClient, so the code between a hook
 * and the request runs for real. The query cache, the player scope and the opt-in store are shared
 * by all tests, hence the cleanup after each. The opt-in tests move time by hand and rely on fake
 * timers being on.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { ApiGatewayClient, RequestFailedError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { QueryClientProvider } from '@tanstack/react-query';
import { createElement, type ReactNode } from 'react';
import { useOptInToSportsbookPromotion, useSportsbookPromotions, type SportsbookPromotion } from '.';
import { applyOptedInState, enrichCampaignWithPromoDetails, transformV5Promos } from './transform';
import { getSportsbookPromotionDetails, optInToSportsbookPromotion } from './requests';
import { joinCampaign, optedInCampaigns$ } from './optIn';

/**
 * Jest lifts the mock below above the imports and lets its factory use outer variables only if
 * their names start with "mock".
 */
let mockPlayer = 'vera';
jest.mock('../growth/requests', () => ({
  ...jest.requireActual('../growth/requests'),
  // Reads the variable at each call, so a test can switch players by assigning it.
  getExternalId: () => mockPlayer,
}));

const promotion = (more: Partial<SportsbookPromotion>): SportsbookPromotion => ({
  uid: 'blt1',
  title: 'Offer',
  product_name: 'Offer',
  banner_thumbnail: '',
  banner_full_width: '',
  slug_url: 'offer',
  ...more,
});

const answer = (body: unknown) => new Response(JSON.stringify(body));
const wrapper = ({ children }: { children: ReactNode }) =>
  createElement(QueryClientProvider, { client: queryClient }, children);

// The store of joined campaigns lives outside the query cache. Its reset is registered with
// playerScope, so clearing the cache alone would leave campaigns joined for the next test.
afterEach(() => {
  jest.restoreAllMocks();
  queryClient.clear();
  playerScope.change();
});

describe('the newer service', () => {
  // In milliseconds. A whole day on either side of now keeps the time the test takes from changing
  // the result.
  const day = 86_400_000;
  // A relative path gets a host and exactly one slash, whether or not it began with one. A full
  // address stays as it is, and a missing picture gives an empty string.
  test.each([
    ['banners/a.png', /^https?:\/\/[^/]+\/banners\/a\.png$/],
    ['/banners/a.png', /^https?:\/\/[^/]+\/banners\/a\.png$/],
    ['https://pictures.example/a.png', /^https:\/\/pictures\.example\/a\.png$/],
    [undefined, /^$/],
  ])('finds the picture %s', (promoImageUrl, expected) => {
    const [promo] = transformV5Promos([{ collectionId: 'c1', promoImageUrl }], true);
    expect(promo?.banner_thumbnail).toMatch(expected);
    expect(promo?.banner_full_width).toBe(promo?.banner_thumbnail);
  });

  // A date that can't be read, or none at all, counts as not expired.
  test.each([
    [new Date(Date.now() - day).toISOString(), true],
    [new Date(Date.now() + day).toISOString(), false],
    ['soon', false],
    [undefined, false],
  ])('a boost that ends %s has expired: %s', (expiresAt, expected) => {
    const enrichment = { token: { multiplier: { expiresAt } } };
    expect(transformV5Promos([{ enrichment }], true)[0]?.expired).toBe(expected);
  });
});

test.each([null, {}, { entries: 'none' }, []])('a list that is none (%j) gives no promotions', (body) => {
  expect(transformV5Promos(body, false)).toEqual([]);
  // For a single promotion the same bodies give null instead of an empty list, the empty array
  // included.
  expect(transformV5Promos(body, false, 'detail')).toBeNull();
});

// Three outcomes, not two: "not-required" is neither open for joining nor joined, so both flags
// are false.
test.each([
  ['pending', { opt_in_available: true, customer_opted_in: false }],
  ['completed', { opt_in_available: false, customer_opted_in: true }],
  ['not-required', { opt_in_available: false, customer_opted_in: false }],
] as const)('a campaign whose opt-in is %s tells its promotions so', (optedIn, expected) => {
  const campaign = { id: 'c1', playerPromotionTracking: { optedIn }, entries: [promotion({})] };
  expect(enrichCampaignWithPromoDetails(campaign).entries?.[0]).toMatchObject({
    campaign_id: 'c1',
    opt_in_status: expected,
  });
});

test('an opt-in completes its step on promotions that were fetched before', () => {
  const steps = [
    { type: 'opted-in', progress: 'pending' },
    { type: 'bet-placement', progress: 'pending' },
  ] as const;
  const promo = promotion({ campaign_id: 'c1', playerPromotionTracking: { steps: [...steps] } });
  // toBe asks for the very same object: a promotion whose campaign isn't in the list is handed
  // back uncopied.
  expect(applyOptedInState(promo, ['c2'])).toBe(promo);
  const joined = applyOptedInState(promo, ['c1']);
  expect(joined.opt_in_status?.customer_opted_in).toBe(true);
  // Only the opt-in step is completed; the bet still has to be placed.
  expect(joined.playerPromotionTracking?.steps?.map(({ progress }) => progress)).toEqual(['completed', 'pending']);
});

// 'a&b=c' would otherwise add a second parameter, and '../logout' would lead to another path. An
// id such as 'blt7' is looked up by uid, other text by slug.
test('an id from an address stays one segment and one value', async () => {
  const get = jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () => answer({ entries: [] }));
  const post = jest.spyOn(ApiGatewayClient, 'post').mockImplementation(async () => new Response());
  await getSportsbookPromotionDetails('a&b=c');
  await getSportsbookPromotionDetails('blt7');
  await optInToSportsbookPromotion('../logout');
  expect(get.mock.calls.map(([url]) => url.split('/contentstack/')[1])).toEqual([
    'promo?slug_url=a%26b%3Dc',
    'promo?uid=blt7',
  ]);
  expect(post.mock.calls[0]?.[0]).toMatch(/\/v3\/promos\/opt-in\/\.\.%2Flogout$/);
});

test('questions are found by their vertical or title, and what is hidden or over is left out', async () => {
  const entries = [
    promotion({ uid: 'question', vertical: 'faq' }),
    promotion({ uid: 'titled', vertical: 'sports', title: 'Boost FAQ' }),
    promotion({ uid: 'sport', vertical: 'sports' }),
    promotion({ uid: 'hidden', vertical: 'faq', is_hidden: true }),
    promotion({ uid: 'over', vertical: 'faq', expired: true }),
  ];
  const get = jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () => answer({ entries }));
  const list = renderHook(() => [useSportsbookPromotions('faq').data, useSportsbookPromotions().data], { wrapper });
  await waitFor(() => expect(list.result.current[0]?.map(({ uid }) => uid)).toEqual(['question', 'titled']));
  // Without a vertical nothing is filtered, so the hidden and the expired entry are among the
  // five. Both hooks read one answer.
  expect(list.result.current[1]).toHaveLength(5);
  expect(get).toHaveBeenCalledTimes(1);
});

test('an opt-in that is answered after the logout joins nobody', async () => {
  // Does nothing until a post is made, which replaces it with the function that answers that very
  // request.
  let release = (_response: Response) => {};
  jest.spyOn(ApiGatewayClient, 'post').mockImplementation(() => new Promise((resolve) => (release = resolve)));
  const { result } = renderHook(useOptInToSportsbookPromotion, { wrapper });
  const join = async (isLoggedOutMeanwhile: boolean) => {
    const joining = result.current.mutateAsync('c1');
    // Lets the post go out first. Released any earlier, the answer would reach the empty function
    // or the previous request, and this one would stay open.
    await act(() => jest.advanceTimersByTimeAsync(10));
    // The player changes between request and answer. The join still resolves, but its outcome
    // isn't "done", so the campaign isn't marked.
    if (isLoggedOutMeanwhile) playerScope.change();
    release(new Response());
    await act(() => joining);
  };
  await join(true);
  expect(optedInCampaigns$.peek()).toEqual([]);
  // Opt-ins belong to the id that getExternalId gives, so this is another player's attempt at the
  // same campaign.
  mockPlayer = 'noah';
  await join(false);
  expect(optedInCampaigns$.peek()).toEqual(['c1']);
});

test('an opt-in without an answer waits for the campaign to show it', async () => {
  // The failure carries no answer, so it doesn't tell whether the player has joined. The
  // campaign's own steps have to decide.
  const post = jest.spyOn(ApiGatewayClient, 'post').mockRejectedValue(new RequestFailedError());
  // The mocked get reads this at each call, so changing it later changes what the next look at the
  // campaign finds.
  let progress = 'pending';
  jest
    .spyOn(ApiGatewayClient, 'get')
    .mockImplementation(async () => answer({ playerPromotionTracking: { steps: [{ type: 'opted-in', progress }] } }));
  const joined = jest.fn();
  // Not awaited, because it can't settle before the clock is moved below.
  void joinCampaign('c2').then(joined);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(joined).not.toHaveBeenCalled();
  progress = 'completed';
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(joined).toHaveBeenCalled();
  expect(optedInCampaigns$.peek()).toContain('c2');
  // Waiting only reads the campaign again; the opt-in itself is not sent a second time.
  expect(post).toHaveBeenCalledTimes(1);
});
