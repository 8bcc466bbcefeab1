/*
 * Checks buildShareLink together with registerSharedBet: what is posted, which link comes out and
 * when there is none. The network post is replaced by a spy, while jurisdiction and settings are
 * set through their test helpers. The first test also sends the link back through
 * redirectSystemPath, so building and resolving must agree on the parameter names.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { redirectSystemPath } from '../intent/redirectSystemPath';
import { buildShareLink } from './buildShareLink';

jest.mock('expo-router', () => ({ router: { navigate: jest.fn() } }));

const input = { deepLinkUrl: 'https://x.example/?a=1&shortCode=AB12', selectionIds: ['s1', 's2'] };
const ONE_LINK = 'https://go.varantis.example/Ab1C?deep_link_value=betslip&deep_link_sub5=AB12&af_channel=share_bet';
let post: jest.SpyInstance;

beforeEach(() => {
  resetJurisdictionForTests();
  post = jest.spyOn(ApiGatewayClient, 'post').mockResolvedValue({} as Response);
});
afterEach(() => setSettingsForTests());

test('registers the bet, and the link opens it', async () => {
  const shared = await buildShareLink({ ...input, playerId: 'p1', message: 'Look:', requestedLines: {} });
  expect(post).toHaveBeenCalledWith(
    'https://api.varantis.example/regions/us/locations/ms/brands/vrn/sb/v2/shareable-bet/AB12',
    '{"selectionIds":["s1","s2"]}',
    { PlayerId: 'p1' },
  );
  // The one-link address is expected, so the invite link, which is tried first, has to yield
  // nothing here.
  expect(shared).toEqual({ url: ONE_LINK, message: `Look: ${ONE_LINK}` });
  // "deep_link_sub5" returns as shortCode, and "af_channel" is gone because the betslip target
  // doesn't list it.
  expect(redirectSystemPath({ path: ONE_LINK, initial: true })).toBe('/betslip?shortCode=AB12');
});

test('other lines go along; a bet that the back-end refuses has no link', async () => {
  post.mockRejectedValue(new Error('HTTP 500'));
  await expect(buildShareLink({ ...input, requestedLines: { s1: '2.5' } })).rejects.toThrow('HTTP 500');
  // The first argument, the address, is skipped. A missing playerId is sent as an empty string.
  expect(post.mock.calls[0]?.slice(1)).toEqual([
    '{"selectionIds":["s1","s2"],"requestedLines":{"s1":"2.5"}}',
    { PlayerId: '' },
  ]);
});

// The search for "shortCode=" minds letter case and needs a value after it; without a code nothing
// may be posted.
test.each(['', 'https://x.example/?shortcode=AB12', 'https://x.example/?shortCode='])(
  '%j has no code',
  async (deepLinkUrl) => {
    expect(await buildShareLink({ ...input, deepLinkUrl })).toBeNull();
    expect(post).not.toHaveBeenCalled();
  },
);

// Registering needs a jurisdiction, but an empty selection list skips that step. With no one-link
// host either, the web link remains, with "nj" as its fallback region.
test('without a state only a bet without selections can be shared, by a web link', async () => {
  setCurrentJurisdiction(null);
  await expect(buildShareLink(input)).rejects.toThrow(
    'Unable to resolve registerShareBetUrl: no jurisdiction available',
  );
  setSettingsForTests({ oneLinkHost: '' });
  const url = 'https://sportsbook.varantis.example/us/nj/bet/?deep_link_value=betslip&shortCode=AB12';
  expect(await buildShareLink({ ...input, selectionIds: [], message: '' })).toEqual({ url, message: url });
});
