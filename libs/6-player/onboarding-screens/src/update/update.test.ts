/*
 * Tests the check for a forced update from the comparison of versions up to the address that is
 * published for the player. The network client is mocked, so each case decides what the
 * configuration answer holds or how it fails. A forced update must both return true and fill the
 * shared address, while a failed or unusable answer must let the app start.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { checkForcedUpdate } from './checkForcedUpdate';
import { forcedUpdateUrl, getForcedUpdateUrl } from './forcedUpdateUrl';
import { isVersionLower } from './isVersionLower';

// All digit groups count, also those of a suffix: 4.12.0-rc2 reads as 4, 12, 0, 2 and so is higher
// than 4.12.0. A text without digits reads as no numbers at all, which makes "beta" equal to an
// empty version.
test.each([
  ['1.9.0', '1.10.0', true],
  ['1.10', '1.9', false],
  ['1.2', '1.2.0', false],
  ['1.2.0', '1.2', false],
  ['1.2', '1.2.1', true],
  ['4.12.0-rc2', '4.12.0', false],
  ['', '1', true],
  ['beta', '', false],
])('%p is lower than %p: %p', (one, other, result) => expect(isVersionLower(one, other)).toBe(result));

const PREFIX = 'forced-update-details';
/**
 * The second source is a plain string on purpose: the schema looks into the first one alone and
 * must accept anything behind it.
 */
const answer = (source: Record<string, unknown>) =>
  new Response(JSON.stringify({ propertySources: [{ source }, 'more'] }));

beforeEach(() => {
  setSettingsForTests({ mainWebOrigin: 'https://www.example' });
  // The address is module state that outlives a test. Without this reset, the cases that expect an
  // empty one would find what an earlier case had set.
  forcedUpdateUrl.set('');
});
afterAll(() => setSettingsForTests());

test.each([
  ['too low', { 'android-vrn-ms.enabled': 'true', 'android-vrn-ms.version': '2.0' }, true],
  ['switched on as a boolean', { 'android-vrn-ms.enabled': true, 'android-vrn-ms.version': 2 }, true],
  ['high enough', { 'android-vrn-ms.enabled': true, 'android-vrn-ms.version': '1.0' }, false],
  ['switched off', { 'android-vrn-ms.enabled': 'false', 'android-vrn-ms.version': '2.0' }, false],
  ['without a version', { 'android-vrn-ms.enabled': true }, false],
  ['another edition’s', { 'android-vrn.enabled': true, 'android-vrn.version': '2.0', nodot: 1 }, false],
])('a version that is %s', async (_what, entries, result) => {
  // With the prefix in front, "nodot" becomes a key that has a name but no field, which the parser
  // has to skip.
  const source = Object.fromEntries(Object.entries(entries).map(([key, value]) => [`${PREFIX}.${key}`, value]));
  jest.spyOn(ApiGatewayClient, 'get').mockResolvedValue(answer(source));
  expect(await checkForcedUpdate('1.0.0', 'ms')).toBe(result);
  expect(forcedUpdateUrl.peek()).toBe(result ? 'https://www.example/sportsbook-and-casino/ms/app-update' : '');
});

// The three fail at different depths: the request itself, the parsing of JSON, and the schema,
// which asks for at least one property source.
test.each([
  ['a refusal', () => Promise.reject(new ResponseNotOKError(new Response(null, { status: 500 })))],
  ['broken JSON', () => Promise.resolve(new Response('{'))],
  ['another document', () => Promise.resolve(new Response('{"propertySources":[]}'))],
])('%s lets the app start', async (_what, get) => {
  jest.spyOn(ApiGatewayClient, 'get').mockImplementation(get);
  expect(await checkForcedUpdate('0.1')).toBe(false);
});

test('brands have pages of their own, the poker app has none', () => {
  setSettingsForTests({ quenmarkWebOrigin: 'https://q.example', brockfieldWebOrigin: 'https://b.example' });
  // Here the jurisdiction becomes part of the path, whereas the address below keeps its fixed "us"
  // although "nv" is passed.
  expect(getForcedUpdateUrl('quenmark-online-casino', 'mi')).toBe('https://q.example/mi/app-update');
  expect(getForcedUpdateUrl('brockfield-nevada', 'nv')).toBe('https://b.example/us/app-update');
  expect(getForcedUpdateUrl('varantis-poker', 'nj')).toBe('');
});
