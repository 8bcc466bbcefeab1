/*
 * Checks the pure venue helpers by tables of values, then two flows from end to end: sending
 * documents and looking for a beacon. For the flows, spies stand in for the geolocation store and
 * the gateway client, and a small object for the tethered service, so the outcome depends only on
 * the answers set here.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { GeoCompliance } from '@varantis/core-geolocation/store';
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { displayMetersInMilesOrFeet, sortAndAttachDistance } from './distance';
import { getAppsFilterKey, normalizeEntry } from './locations';
import { runBeaconCheck } from './runBeaconCheck';
import { submitTetheredDocuments } from './submitTetheredDocuments';
import { tetheredRegActions } from './tetheredReg';

// Half a foot (0.1524 m) rounds up to 1. Feet last until a full mile of 1609.344 m: 1609.3 m is
// about 5279.9 feet and so reads 5280. Miles round too: 2414.016 m is 1.5 miles and reads 2.
test.each([
  [0.1524, '1 foot away'],
  [804.672, '2640 feet away'],
  [1609.3, '5280 feet away'],
  [1609.344, '1 mile away'],
  [2414.016, '2 miles away'],
  [NaN, undefined],
])('%d m is "%s"', (meters, text) => expect(displayMetersInMilesOrFeet(meters)).toBe(text));

// The state is normally added to the key, but Mississippi gives the bare "vrn" and Nevada under
// the second brand the bare "bq". Outside Nevada that brand gets a "vrn" key as well.
test.each([
  ['varantis-mississippi', 'ms', 'vrn'],
  ['varantis-sportsbook', 'nv', 'vrn-nv'],
  ['brockfield-nevada', 'nv', 'bq'],
  ['brockfield-nevada', 'pr', 'vrn-pr'],
  ['varantis-sportsbook', 'wa-ov', 'vrn-wa-ov'],
])('%s in %s lists the venues of "%s"', (brand, state, key) => expect(getAppsFilterKey(brand, state)).toBe(key));

test('a venue needs a place, and the nearest comes first', () => {
  // A latitude given as text is refused, not parsed.
  expect(normalizeEntry({ uid: 'a', latitude: '32.3', longitude: -90 })).toBeUndefined();
  // Listed farthest first, so the sorted order below can't come from the input.
  const venues = [40, 33, 32].map((latitude) => normalizeEntry({ uid: String(latitude), latitude, longitude: -90 })!);
  expect(venues[0]).toMatchObject({ title: '', zipCode: '' });
  const sorted = sortAndAttachDistance(venues, { lat: 32.1, lng: -90 });
  expect(sorted.map(({ uid }) => uid)).toEqual(['32', '33', '40']);
});

// A 403 means out of range unless its body names an underlying reason, which then becomes the
// reason of the error. A 500 passes through as it came.
test.each([
  [403, {}, { name: 'TetheredOutOfRangeError', reason: 'submit-forbidden' }],
  [403, { details: { underlyingReason: 'prohibited' } }, { name: 'KycProhibitedError', reason: 'prohibited' }],
  [500, {}, { name: 'ResponseNotOKError' }],
])('pictures from a venue, refused with %d %j', async (status, body, error) => {
  jest.spyOn(GeoCompliance, 'setSession').mockReturnValue();
  // The spy answers at once with a packet unlike the previous token, so the header checked at the
  // end shows which of the two was sent.
  jest
    .spyOn(GeoCompliance, 'checkLocation')
    .mockImplementation((_reason, answer) => answer?.({ success: true, packet: 'new packet' } as never));
  const send = jest
    .spyOn(ApiGatewayClient, 'postFormData')
    .mockRejectedValue(new ResponseNotOKError(new Response(JSON.stringify(body), { status })));
  const details = { revShareCode: 'RS', location: 'Hall', beaconZone: 'Lounge' };
  const submission = submitTetheredDocuments({
    documentId: 'Passport',
    formData: new FormData(),
    previousGeoToken: 'old packet',
    universe: 'bq-nv',
    playerId: '1',
    authPlayerId: '1',
    sessionToken: 'token',
    tetheredService: { getRegistrationDetails: async () => ({ playerId: '1', universe: 'bq-nv', details }) } as never,
  });
  await expect(submission).rejects.toMatchObject(error);
  expect(send.mock.calls.at(-1)?.[2]).toEqual({ 'Geo-Token': 'new packet' });
});

// The bypass is on in all three rows, so the environment alone decides whether the real location
// is replaced.
test.each([
  ['test', 'dev-bypass'],
  ['internalprod', 'Hall'],
  ['prod', 'Hall'],
] as const)(
  'a developer who counts as at a venue is, in the environment "%s", at "%s"',
  async (runtimeEnv, location) => {
    setSettingsForTests({ runtimeEnv });
    jest.spyOn(GeoCompliance, 'setSession').mockReturnValue();
    jest
      .spyOn(GeoCompliance, 'checkLocation')
      .mockImplementation((_reason, answer) => answer?.({ success: true, packet: 'packet' } as never));
    tetheredRegActions.setDevBypassBeacon(true);
    const details = { revShareCode: 'RS', location: 'Hall', beaconZone: 'Lounge' };
    const tetheredService = { getRegistrationDetails: async () => ({ playerId: '1', universe: 'bq-nv', details }) };
    const visit = { universe: 'bq-nv', playerId: '1', authPlayerId: '1', sessionToken: 'token' };
    const { response } = await runBeaconCheck({ ...visit, tetheredService: tetheredService as never });
    expect(response.details?.location).toBe(location);
  },
);
