/*
 * Checks which merchant IDs a registration is credited to, by edition and jurisdiction, reading
 * them from the URL of the mocked request.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { BasicClient } from '@varantis/core-networking';
import { sendAffiliatePostback } from './affiliatePostbackService';

afterEach(() => setSettingsForTests());

// An empty list means that no request may go out at all. The 'PA' row shows that capital letters
// in the jurisdiction are accepted.
it.each([
  ['varantis-sportsbook', 'nj', ['2']],
  ['varantis-orlenza-online', 'nj', ['45']],
  ['varantis-orlenza-online', 'PA', ['49']],
  ['varantis-orlenza-online', 'az', []],
  ['quenmark-online-casino', 'nj', ['61']],
  ['brockfield-nevada', 'nj', []],
  ['varantis-mississippi', 'ms', []],
] as const)('credits a registration of %s in %s to the merchants %j', async (edition, jurisdiction, merchants) => {
  setSettingsForTests({ edition, affiliatePostbackEndpoint: 'https://affiliates.example/postback' });
  const get = jest.spyOn(BasicClient, 'get').mockResolvedValue(new Response());
  // Both codes are given, so the stored link parameters aren't consulted.
  await sendAffiliatePostback({ player_id: '7', type: 'registration', jurisdiction, arCode: 'a-1', promoCode: 'P' });
  expect(get.mock.calls.map(([url]) => new URL(url).searchParams.get('merchant_id'))).toEqual(merchants);
});
