/*
 * Exercises the promotions client against a sandbox platform that answers in place of fetch.
 * Before each test a new platform, a signed-in session and a version 3 client are set up, and
 * reports to monitoring are caught so that tests can check what was reported. Some tests replace
 * the gateway's get to supply bodies of their own. The last ones need no server: they check how
 * errors are read and how promotions are sorted into categories.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';

import { createPromosClient, isServiceUnavailable, type PromosHttpService } from '.';
import { createTestPlatform, type TestPlatform } from '../../../../../sandbox/testPlatform';
import { getPromoCategory } from '../records/vocabulary';
import { AggregatePromoAndStaticError, PromotionNotCancellableError } from './errors';

const JERSEY = 'jersey@sandbox.test';
const region = { countryCode: 'us', stateCode: 'nj' };

let platform: TestPlatform;
let playerId: string;
let client: PromosHttpService;
let reports: jest.SpyInstance;

beforeEach(() => {
  platform = createTestPlatform();
  setSettingsForTests({ gatewayOrigin: 'https://gateway.example' });
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  // Swallows the reports but keeps their arguments, which the metrics helper and the "not
  // reported" checks read.
  reports = jest.spyOn(monitoring, 'captureError').mockImplementation(() => undefined);
  const session = platform.openSession(JERSEY);
  playerId = session.account.playerId;
  ApiGatewayClient.setAuthToken(session.token);
  client = createPromosClient({ region, useNewPromoDesign: false });
});
afterEach(() => {
  // The token and the settings live outside the mocks, so restoring the mocks would not reset them
  // for the next test.
  ApiGatewayClient.setAuthToken(null);
  setSettingsForTests();
  jest.restoreAllMocks();
});

/**
 * Drops the error itself and keeps the metric name with its context, which is parsed because it is
 * handed over as a JSON string.
 */
const metrics = () => reports.mock.calls.map(([, { metric, context }]) => [metric, JSON.parse(context)]);

it.each([false, true])('lists the offers and, once claimed, the player’s own (new design: %p)', async (isNew) => {
  client = createPromosClient({ region, useNewPromoDesign: isNew });
  // Asked without an account, the list may hold no instance id, since such an id exists only once
  // a player has claimed.
  expect((await client.getPromos()).map(({ bonusInstanceId }) => bonusInstanceId)).not.toContainEqual(
    expect.any(String),
  );
  const claimed = await client.claim(playerId, 'bc-4103');
  expect(claimed).toMatchObject({ status: 'WAITING_STAKE', category: 'EARN_AND_GET', postWageringProgress: 0 });
  const own = (await client.getPromos(playerId)).find(({ bonusConfigurationId }) => bonusConfigurationId === 'bc-4103');
  expect(own?.bonusInstanceId).toBe(claimed.bonusInstanceId);
  // Takes v3 or v4 out of each path; the set below folds the repeated list requests into one
  // value, so a single stray request to the other version would fail.
  const versions = platform.sent('/promotions').map(({ path }) => /v[34]/.exec(path)?.[0]);
  expect(new Set(versions)).toEqual(new Set([isNew ? 'v4' : 'v3']));
});

it('knows what the player holds, and held, also by ids that are numbers', async () => {
  const get = jest.spyOn(ApiGatewayClient, 'get');
  // Builds a new Response for each call, because a body can be read only once and two requests
  // follow.
  get.mockImplementation(async () => Response.json([{ bonusConfigurationId: 4103, bonusInstanceId: 77 }]));
  expect(await client.getPromos(playerId)).toMatchObject([{ bonusConfigurationId: '4103', bonusInstanceId: '77' }]);
  expect(await client.getPromoHistory(playerId)).toMatchObject([{ bonusInstanceId: '77' }]);
});

it('leaves out banners that can’t be shown, and reports only the broken one', async () => {
  const shown = (await client.getStaticPromos()).map(({ uid }) => uid);
  expect(shown).toEqual(['cb-901', 'cb-902', 'cb-903', 'cb-904', 'cb-905']);
  expect(reports).not.toHaveBeenCalled();
  jest
    .spyOn(ApiGatewayClient, 'get')
    .mockResolvedValueOnce(
      Response.json([
        { uid: 'a', title: 'A', bannerImage: '' },
        { uid: 'cb-999' },
        { uid: 'b', title: 'B' },
        { uid: 'c', title: 'C', bannerImage: 'c.png', bannerBackground: '' },
      ]),
    );
  // Of the four items, "a" stays although its image is an empty string, "b" is dropped silently
  // for having no image, and "cb-999" is dropped with a report for its missing title. The empty
  // background of "c" falls back to its image, c.png, while "a" has nothing to fall back on and
  // gets null.
  expect((await client.getStaticPromos()).map(({ uid, bannerBackground }) => [uid, bannerBackground])).toEqual([
    ['a', null],
    ['c', 'c.png'],
  ]);
  expect(metrics()).toEqual([
    ['static_item_parse_error', expect.objectContaining({ uid: 'cb-999', index: 1, firstPath: 'title' })],
  ]);
});

it('finds a promotion by a slug with a blank and a slash, and keeps an id inside its segment', async () => {
  expect((await client.getPromoDetail('20 spins/lucky reef', playerId)).bonusConfigurationId).toBe('bc-4107');
  await expect(client.getPromoDetailByInstance('../../claim', playerId)).rejects.toThrow(ResponseNotOKError);
  // The slashes must arrive as %2F, otherwise the id would climb out of its path segment and reach
  // the claim address.
  expect(platform.sent('/bonusInstance')[0]?.path).toContain('/bonusInstance/..%2F..%2Fclaim/account/');
});

it('tells the refusals of a claim and of a cancellation apart', async () => {
  // This bonus has to be held first: it is the old bonus that makes the next claim hit the limit.
  const { bonusInstanceId } = await client.claim(playerId, 'bc-4101');
  await expect(client.claim(playerId, 'bc-4102')).rejects.toMatchObject({
    errorCode: 'DEPOSIT_BONUS_LIMIT_REACHED',
    details: { oldBonus: { bonusInstanceId }, newBonus: { bonusConfigurationId: 'bc-4102' } },
  });
  const { world } = platform.operator;
  const account = world.accountByUsername(JERSEY)!;
  // With a round open the server refuses the cancellation, and the game's name is read out of its
  // message.
  world.casinoBonuses.leaveRoundOpen(account, 'Lucky Reef');
  await expect(client.cancel(playerId, bonusInstanceId!)).rejects.toMatchObject({ gameName: 'Lucky Reef' });
  // Neither refusal is reported, so the one report expected at the end belongs to the 500 answer,
  // whose unreadable body gives the code UNKNOWN.
  expect(reports).not.toHaveBeenCalled();
  platform.rule({ path: '/claim', times: 1, status: 500, body: 'no json' });
  await expect(client.claim(playerId, 'bc-4108')).rejects.toThrow(ResponseNotOKError);
  expect(metrics()).toEqual([['claim.api_error', { statusCode: 500, errorCode: 'UNKNOWN' }]]);
});

// The marker is found in any letter case and the text after it is trimmed. With two markers the
// split gives an empty part, "A " and "B", and the second part wins, hence "A".
it.each([
  ['x unfinished game= Lucky Reef ', 'Lucky Reef'],
  ['Unfinished Game=A Unfinished Game=B', 'A'],
  ['no marker', ''],
  [undefined, ''],
])('reads the open game from %p', (message, game) =>
  expect(new PromotionNotCancellableError(message).gameName).toBe(game),
);

it('takes the service for unavailable when one of the lists says so', () => {
  const answered = (status: number) => new ResponseNotOKError(new Response(null, { status }));
  const lost = new RequestFailedError();
  const cases = [answered(503), answered(502), new AggregatePromoAndStaticError([lost, answered(503)])];
  // A 502 doesn't count. One 503 among the collected errors is enough, even beside a request that
  // got no answer.
  expect(cases.map(isServiceUnavailable)).toEqual([true, false, true]);
  expect(isServiceUnavailable(new AggregatePromoAndStaticError([lost, answered(500)]))).toBe(false);
});

// For a deposit the stage decides, and no stage means DEPOSIT_AND_GET. Free spins keep their
// category even with a lossback stage, whereas cash with one becomes LOSSBACK. The lower-case row
// shows that types are matched exactly and that unknown ones end up as STANDARD.
it.each([
  ['DEPOSIT', null, 'DEPOSIT_AND_GET'],
  ['DEPOSIT', 'CASINO', 'EARN_AND_GET'],
  ['DEPOSIT', 'SPORTSBOOK', 'BET_AND_GET'],
  ['FREESPIN', 'LOSSBACK', 'FREESPIN'],
  ['CASH', 'LOSSBACK_TIER_CREDITS', 'LOSSBACK'],
  ['CASH', undefined, 'BONUS_CASH'],
  ['deposit', null, 'STANDARD'],
])('%s with %p is %s', (bonusType, stage, category) => expect(getPromoCategory(bonusType, stage)).toBe(category));
