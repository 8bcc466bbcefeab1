/*
 * Checks how `HttpGameInfoService` builds its request and sorts the answers, with
 * `ApiGatewayClient.get` spied upon and one answer queued by each case before it asks. The cases
 * draw the line between a game that isn't offered and a question that got no usable answer, as
 * callers see it in the error's name and code.
 */
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { z } from 'zod';

import { MockGameInfoService } from '../guard/gameInfoService';
import { HttpGameInfoService } from '.';

let get: jest.SpyInstance;
beforeEach(() => (get = jest.spyOn(ApiGatewayClient, 'get')));

/**
 * The base URL ends in a slash on purpose: the service strips it, so the expected address has a
 * single one before `content/web`.
 */
const service = new HttpGameInfoService('https://casino/', 'content/web', 'Meridane', z.object({ name: z.string() }));
/**
 * A refusal under status 200: the body alone tells it from a game.
 */
const gone = () => get.mockResolvedValueOnce(Response.json({ errorCode: 'GONE' }));
const refuse = (status: number, body = {}) =>
  get.mockRejectedValueOnce(new ResponseNotOKError(Response.json(body, { status }) as never));

// `a/b` and `7&8` would break the path and the query if they weren't encoded. `hotness` isn't in
// the schema, so it's dropped from the result.
it('asks for one game, as its player', async () => {
  get.mockResolvedValueOnce(Response.json({ name: 'Lucky Reef', hotness: 3 }));
  expect(await service.getGameInfo('a/b', '7&8')).toEqual({ name: 'Lucky Reef' });
  expect(get.mock.lastCall).toEqual([
    'https://casino/content/web/lobby/game/a%2Fb?accountId=7%268',
    { 'X-AppBranding': 'Meridane' },
  ]);
});

// The numeric code 42 comes out as the string '42'. A 404 with an empty body has no code to pass
// on, hence the general one.
it.each([
  ['the casino says so', gone, 'GONE', 'Game unavailable: GONE'],
  ['it says so with a failure', () => refuse(500, { errorCode: 42 }), '42', 'Game unavailable: 42'],
  ['the game is unknown', () => refuse(404), 'GAME_UNAVAILABLE', 'Game 1 is unavailable'],
])('takes a game for unavailable when %s', async (_what, answer, errorCode, message) => {
  answer();
  await expect(service.getGameInfo('1')).rejects.toMatchObject({ name: 'GameUnavailableError', errorCode, message });
});

// 503 and 429 carry no `errorCode` here and so stay failures of the network. The empty object
// arrives with status 200 and fails on the schema instead.
it.each([
  ['a failure', () => refuse(503), 'NETWORK_ERROR'],
  ['a busy casino', () => refuse(429), 'NETWORK_ERROR'],
  ['a game without its name', () => get.mockResolvedValueOnce(Response.json({})), 'VALIDATION_ERROR'],
])('takes %s for no answer', async (_what, answer, code) => {
  answer();
  await expect(service.getGameInfo('1')).rejects.toMatchObject({ name: 'GameInfoServiceError', code });
});

it('has a stand-in that knows every game, in maintenance if need be', async () => {
  expect(await new MockGameInfoService({ inMaintenance: true }).getGameInfo('7')).toMatchObject({
    name: 'Mock Game 7',
    inMaintenance: true,
  });
});
