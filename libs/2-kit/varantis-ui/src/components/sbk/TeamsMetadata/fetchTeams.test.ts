/*
 * Runs the download of the teams file against a fake `fetch` and a fake clock, then tries the
 * parsers on hand-made input. Unless a case queues something else, the server answers 304, so only
 * the responses that matter are spelled out, in the order of the calls. What was really stored is
 * read back through the team lookup by means of an abbreviation. The poll timer and the validators
 * live in the tested module and outlast a single call, which is why each case ends by stopping the
 * poll.
 */
import { setTeamsMap } from '../../../setup/dataMaps';
import { getTeamInfo } from '../Teams';
import { startTeams } from '.';
import { fetchTeams, getTeamsMapVersion, stopTeamsPolling } from './fetchTeams';
import {
  getCompetitionTypeKeys,
  parseCompetitionsData,
  parseCompetitionTypeData,
  parseSportData,
  parseTeamsData,
} from './parsers';

const server = jest.fn<Promise<Response>, [unknown, RequestInit?]>();
const answer = (response: Response) => server.mockResolvedValueOnce(response);
const lastHeaders = () => server.mock.lastCall?.[1]?.headers;
const abbreviation = () => getTeamInfo('Tampa Tritons')?.abbreviation;

/**
 * The letters tell which download is in store, and the tag follows the version: `file(2, 'TPA')`
 * carries the ETag "v2".
 */
const file = (version: number, letters = 'TAM') =>
  Response.json(
    { version, teams: { nba: { tam: { name: 'Tampa Tritons', abbreviation: letters } } } },
    { headers: { ETag: `"v${version}"` } },
  );

beforeEach(() => {
  // These stay real so that promises and response bodies can settle while timeouts and intervals
  // wait for the clock to be moved by hand.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  // A 304 must be built with a null body, since the `Response` constructor throws for any other.
  // Each call gets a new object.
  server.mockReset().mockImplementation(async () => new Response(null, { status: 304 }));
  jest.spyOn(globalThis, 'fetch').mockImplementation(server);
  // With nothing stored the version counts as 0, so a file of version 1 is new again in every
  // case.
  setTeamsMap(undefined);
});

afterEach(() => {
  // Comes before the real timers return, because the interval was made by the fake clock and has
  // to be cleared there.
  stopTeamsPolling();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('only a newer file is taken, unless the update is forced', async () => {
  answer(file(1));
  expect(await fetchTeams()).toEqual({ success: true, updated: true, version: 1 });
  expect(await fetchTeams()).toEqual({ success: true, updated: false, version: 1 });
  expect(lastHeaders()).toEqual({ 'If-None-Match': '"v1"' });

  answer(file(2, 'TPA'));
  await fetchTeams();
  expect(abbreviation()).toBe('TPA');
  // Version 1 is below the stored 2, so the teams stay and the result reports 2. Forced, the same
  // file is taken: the request then carries no validators and the abbreviation goes back to "TAM".
  answer(file(1));
  expect(await fetchTeams()).toEqual({ success: true, updated: false, version: 2 });

  answer(file(1));
  await fetchTeams({ forceUpdate: true });
  expect([lastHeaders(), getTeamsMapVersion(), abbreviation()]).toEqual([{}, 1, 'TAM']);
});

const headers = { ETag: '"bad"' };
/**
 * Stands for an answer whose headers arrive in order while its body breaks off or hangs.
 */
const withBody = (json: () => Promise<never>) => Object.assign(new Response('', { headers }), { json });

// The last column is the tag sent with the next check. A download that fails, hangs or can't be
// parsed leaves "v1" in place. JSON that arrives whole but has the wrong structure does hand over
// its tag.
test.each<[error: string, respond: () => Promise<Response>, nextTag: string]>([
  ['Network error', () => Promise.reject(new TypeError('offline')), '"v1"'],
  ['Network error', async () => withBody(() => Promise.reject(new TypeError('broken off'))), '"v1"'],
  ['Request timed out', () => new Promise(() => undefined), '"v1"'],
  ['Request timed out', async () => withBody(() => new Promise(() => undefined)), '"v1"'],
  ['HTTP 503: Unavailable', async () => new Response('', { status: 503, statusText: 'Unavailable', headers }), '"v1"'],
  ['Invalid JSON response', async () => new Response('{"version": 2, "te', { headers }), '"v1"'],
  ['Invalid teams data structure', async () => Response.json({ version: 2 }, { headers }), '"bad"'],
])('"%s" keeps the stored teams (%#)', async (error, respond, nextTag) => {
  answer(file(1));
  await fetchTeams();
  server.mockImplementationOnce(respond);
  // Not awaited yet: the hanging answers settle only when the clock has moved by the 30 seconds of
  // the timeout.
  const check = fetchTeams();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await check).toEqual({ success: false, updated: false, error });
  expect(abbreviation()).toBe('TAM');

  await fetchTeams();
  expect(lastHeaders()).toEqual({ 'If-None-Match': nextTag });
});

test('there is one poll, at most once a minute, until it is stopped', async () => {
  // The interval of 1000 is raised to 60,000, so 150 seconds hold two checks, at 60 and 120. A
  // second poll left running beside the first would make it four, and one that survived `stop`
  // would add more.
  await fetchTeams({ polling: true, interval: 1000 });
  const { stop } = await fetchTeams({ polling: true, interval: 1000 });
  server.mockClear();
  await jest.advanceTimersByTimeAsync(150_000);
  stop?.();
  await jest.advanceTimersByTimeAsync(150_000);
  expect(server).toHaveBeenCalledTimes(2);
});

test('an app that starts without a network gets its teams later', async () => {
  // The first try fails and the second stores version 1, which ends the retries. The poll that
  // follows waits a day by default, so ten minutes see just two requests.
  server.mockRejectedValueOnce(new TypeError('offline'));
  answer(file(1));
  startTeams();
  await jest.advanceTimersByTimeAsync(600_000);
  expect(abbreviation()).toBe('TAM');
  expect(server).toHaveBeenCalledTimes(2);
});

test('unusable teams are left out, and a version that is no number counts as 1', () => {
  const rugby = [
    7,
    { city: 'Nameless' },
    { name: 'Odd', abbreviation: {} },
    { name: 'Avonlea', alternateNames: ['Saxons', 3] },
  ];
  // The version "2" is text and therefore counts as 1. One bad alternate name costs only that
  // name, not the team: Avonlea stays findable as "saxons".
  const { version, data } = parseTeamsData({ version: '2', teams: { rugby, nba: null } });
  const record = { n: 'Avonlea', l: 'rugby' };
  expect([version, data]).toEqual([1, { rugby: { avonlea: record, 'rugby-avonlea': record, saxons: record } }]);
  expect([getCompetitionTypeKeys({ version, data }), getCompetitionTypeKeys(null)]).toEqual([['rugby'], []]);
});

test('a competition is filed under each of its names, and needs an abbreviation', () => {
  const map = parseCompetitionsData({
    Crown: { name: 'Crown League', abbreviation: 'ECL', sport: 'Soccer' },
    cup: { name: 'Cup' },
  });
  // The record's own key keeps its capital, while the abbreviation, the name and the pair of sport
  // and abbreviation are put in lower case.
  expect(Object.keys(map)).toEqual(['Crown', 'ecl', 'crown league', 'soccer-ecl']);
});

test('sports go by all their names, types of competition by one', () => {
  const soccer = { name: 'Soccer', alternateNames: ['Football'] };
  expect(parseSportData({ a: soccer, b: { alternateNames: ['x'] } })).toEqual({ Soccer: soccer, Football: soccer });
  const college = { name: 'collegeFootball', sport: 'americanfootball', competition: 'college' };
  expect(parseCompetitionTypeData({ a: college, b: null })).toEqual({ collegeFootball: college });
  expect([parseSportData(undefined), parseCompetitionTypeData(7)]).toEqual([{}, {}]);
});
