/*
 * Checks the namespace rules and the store operations together with the jurisdiction module:
 * activation, the rewritten base address, the history's order, and refusals by environment and
 * brand. Each test begins with an empty store in the test environment, and some call start again
 * for another one. The network is mocked, so the health check gets whatever answer a test sets.
 */
import { type RuntimeEnv, setSettingsForTests } from '@varantis/core-buildtime-config';
import {
  getActiveTempSbkUniverse,
  getCurrentJurisdiction,
  resetJurisdictionForTests,
} from '@varantis/core-jurisdiction';
import { validateNamespace } from './namespaceRules';
import {
  activateTempSbk,
  deactivateTempSbk,
  ensureBuildtimeConfigInHistory,
  removeTempSbkHistoryEntry,
} from './tempSbkOperations';
import { getEffectivePamBaseUrl, getTempSbkStore, tempSbk$ } from './tempSbkStore';

const answer = jest.fn();
const warn = () => jest.spyOn(console, 'warn').mockImplementation(() => {});
/**
 * Writes the history as short texts, front first, with a star on active entries, so one comparison
 * covers both order and state.
 */
const history = () => tempSbk$.history.peek().map(({ universe, active }) => (active ? `*${universe}` : universe));

function start(runtimeEnv: RuntimeEnv, more = {}) {
  setSettingsForTests({
    edition: 'varantis-sportsbook',
    runtimeEnv,
    testOrigin: 'http://t',
    certOrigin: 'http://c',
    ...more,
  });
  // The current jurisdiction is kept apart from the store, so it needs its own reset; otherwise a
  // region activated by one test would carry over.
  resetJurisdictionForTests();
  tempSbk$.set({ active: false, namespace: '', code: '', environment: 'test', history: [] });
}

beforeEach(() => {
  answer.mockReset().mockResolvedValue({ ok: true, status: 200 });
  globalThis.fetch = answer;
  jest.spyOn(console, 'info').mockImplementation(() => {});
  start('test');
});
afterAll(() => setSettingsForTests());

// The cases sit on the limits: 3 and 20 characters pass, 2 and 21 are refused.
test.each([
  ['ab', 'Namespace must be at least 3 characters'],
  ['a-b', undefined],
  ['-abc', expect.stringContaining('must start and end with')],
  ['abc_def', expect.stringContaining('must start and end with')],
  ['a'.repeat(20), undefined],
  ['a'.repeat(21), 'Namespace must not exceed 20 characters'],
])('the namespace "%s"', (namespace, errorMessage) => {
  expect(validateNamespace(namespace)).toEqual(errorMessage ? { isValid: false, errorMessage } : { isValid: true });
});

test('one namespace at a time is active, known ones are not listed twice', async () => {
  const told = warn();
  // A 404 leads to a warning and nothing else; the namespace is active all the same.
  answer.mockResolvedValue({ ok: false, status: 404 });
  activateTempSbk('abc', 'nj');
  expect(getActiveTempSbkUniverse()).toBe('abc-gpt-nj');
  expect(getCurrentJurisdiction()?.jurisdictionCode).toBe('nj');
  // The namespace goes into the pam segment, and the rest of the path is kept.
  expect(getEffectivePamBaseUrl('http://t/pam/identity')).toBe('http://t/pam-abc/identity');
  expect(answer).toHaveBeenCalledWith('http://t/regions/us/locations/abc-gpt-nj/brands/vrn/sb/health', {
    signal: expect.any(AbortSignal),
  });
  // Activation doesn't wait for the health check. Advancing by 0 ms lets its pending promises
  // settle, so the warning is there to be seen.
  await jest.advanceTimersByTimeAsync(0);
  expect(told).toHaveBeenCalledWith('[TempSBK] ⚠ Health check failed for abc-gpt-nj (404). Environment may not exist.');

  activateTempSbk('xyz', 'pa');
  // The second activation of abc adds no second entry: abc stands once, in front of xyz, and xyz
  // has lost its star.
  activateTempSbk('abc', 'nj');
  expect(history()).toEqual(['*abc-gpt-nj', 'xyz-gpt-pa']);
  // Removing an idle entry leaves the active namespace alone, while removing the active one below
  // also switches it off and brings back the plain base address.
  removeTempSbkHistoryEntry('xyz-gpt-pa');
  expect(getActiveTempSbkUniverse()).toBe('abc-gpt-nj');
  removeTempSbkHistoryEntry('abc-gpt-nj');
  expect([getActiveTempSbkUniverse(), history()]).toEqual([null, []]);
  expect(getEffectivePamBaseUrl('http://t/pam')).toBe('http://t/pam');
});

test('production and brands without the tool refuse, the namespace is looked at first', () => {
  start('prod');
  // 'ab' would be refused for the environment too; the message about length proves that the
  // namespace is checked first.
  expect(() => activateTempSbk('ab', 'nj')).toThrow('at least 3 characters');
  expect(() => activateTempSbk('abc', 'nj')).toThrow('TempSBK is not available in production environments');
  // The store exists in production as well, with its enabled flag off.
  expect(getTempSbkStore()?.enabled).toBe(false);
  start('test', { edition: 'quenmark-online-casino' });
  expect(() => activateTempSbk('abc', 'nj')).toThrow('TempSBK is not available for this brand');
  // The refused activations stop before the health check is sent.
  expect(answer).not.toHaveBeenCalled();
});

test('acceptance tests may switch it on; switching off there clears the namespace and keeps the entry', () => {
  const told = warn();
  start('uat');
  activateTempSbk('abc', 'nj');
  // The call throws, yet the active namespace is gone afterwards, while its history entry keeps
  // the star.
  expect(() => deactivateTempSbk()).toThrow('production');
  expect([getActiveTempSbkUniverse(), history()]).toEqual([null, ['*abc-gpt-nj']]);

  activateTempSbk('abc', 'nj');
  // Removal is refused here without an exception: the entry stays, and the test sees one warning
  // in all.
  removeTempSbkHistoryEntry('abc-gpt-nj');
  expect(history()).toEqual(['*abc-gpt-nj']);
  expect(told).toHaveBeenCalledTimes(1);
});

test("a build's own namespace goes to the front", () => {
  // The cert environment has the suffix usc, so both universes below carry it.
  start('cert', { tempSbkNamespace: 'own', tempSbkCode: 'mi', tempSbkEnvironment: 'cert' });
  activateTempSbk('abc', 'nj');
  // The build's own namespace takes the front place and the star from abc, and the current
  // jurisdiction moves from nj to mi with it.
  ensureBuildtimeConfigInHistory();
  expect([history(), getCurrentJurisdiction()?.jurisdictionCode]).toEqual([['*own-usc-mi', 'abc-usc-nj'], 'mi']);
});
