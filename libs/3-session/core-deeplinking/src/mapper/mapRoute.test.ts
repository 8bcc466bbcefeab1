/*
 * Follows a link from its text to a mapping result and on to the app's current state. The first
 * table covers normalizing alone, the second the region prefix with no mappings present, and the
 * next test adds two mappings of its own. The last two apply regions to the jurisdiction state.
 * Settings and session token are shared between tests, so those that change them put them back at
 * the end.
 */
import { act, renderHook } from '@testing-library/react-native';
import { authState } from '@varantis/core-auth';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction, resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useIsJurisdictionFromLink } from './jurisdictionFromLink';
import { createRouteMapper, mapRoute } from './mapRoute';
import { extractQueryParams, normalizePath } from './normalizePath';
import { resolveDeeplinkJurisdiction } from './resolveDeeplinkJurisdiction';

// Decoding comes before the outer slashes are cut, so the "%2F" in the fourth row goes too. A path
// that can't be decoded, as with "%ZZ", keeps its text.
test.each([
  ['https://web.example/US/NJ/Bet/Sports/', 'us/nj/bet/sports', null],
  ['app://Betslip/X?y=1', 'betslip/x', 'y=1'],
  ['https://web.example', '', null],
  ['/%2Fsport%20a/', 'sport a', null],
  ['/Broken%ZZ/', 'broken%zz', null],
  ['betslip?a=b?c', 'betslip', 'a=b?c'],
])('"%s" is "%s" with the query %s', (url, path, query) => {
  expect(normalizePath(url)).toEqual({ path, query });
  expect(normalizePath(url, { preserveQuery: false }).query).toBeNull();
});

test.each([
  ['/US/NJ/Bet/Sports/', 'sports', 'nj', true],
  ['us/nj/bet', '', 'nj', true],
  ['us/nj/casino', '', 'nj', true],
  ['us/wa-ov/bet/x', 'x', 'wa-ov', true],
  ['us/nj/registration/step', 'registration/step', 'nj', true],
  ['us/nj/promos', 'promos', 'nj', true],
  ['us/nj/sports', 'us/nj/sports', null, false],
  ['usa/nj/bet', 'usa/nj/bet', null, false],
  ['us/nj/better', 'us/nj/better', null, false],
])('"%s" leaves "%s" and names %s', (path, normalizedPath, regionCode, wasMapped) => {
  // With no mappings, only a region can make wasMapped true. "us/nj/better" keeps its prefix
  // because "bet" must be followed by a slash or the end.
  expect(mapRoute(path, [])).toEqual({
    originalPath: path,
    target: null,
    wasMapped,
    queryParams: null,
    mappingParams: null,
    normalizedPath,
    regionCode,
  });
});

test('the first mapping that matches wins, and may make parameters of the path', () => {
  const mappings = [
    {
      match: (path: string) => path.startsWith('old/'),
      target: 'new',
      // The region is gone by now: "us/nj/bet/old/7" arrives as "old/7", and cutting four
      // characters leaves "7".
      params: (path: string) => `id=${path.slice(4)}`,
    },
    { match: () => true, target: 'other' },
  ];
  const mapper = createRouteMapper(mappings);
  expect(mapper.getMappings()).toBe(mappings);
  expect(mapper.map('us/nj/bet/old/7?x=1')).toMatchObject({
    target: 'new',
    mappingParams: 'id=7',
    queryParams: 'x=1',
    regionCode: 'nj',
  });
  // An empty query becomes null in the result, though extractQueryParams still tells it from a
  // missing one.
  expect(mapper.map('x?')).toMatchObject({ target: 'other', mappingParams: null, queryParams: null });
  expect(extractQueryParams('x?')).toBe('');
});

test('a link changes the state to one that the edition serves, in a shop to any, and never under a session', () => {
  resetJurisdictionForTests();
  expect(resolveDeeplinkJurisdiction('nj')).toBe(false);
  expect(resolveDeeplinkJurisdiction('')).toBe(false);
  expect(resolveDeeplinkJurisdiction('MS')).toBe(true);
  expect(getCurrentJurisdiction()?.jurisdictionCode).toBe('ms');
  setSettingsForTests({ retailMode: true });
  expect(resolveDeeplinkJurisdiction('nj')).toBe(true);
  expect(getCurrentJurisdiction()?.jurisdictionCode).toBe('nj');
  authState.sessionToken.set('of a player in New Jersey');
  // Retail mode is still on, but the session is checked before the state is set: "pa" differs from
  // the current "nj", so nothing changes.
  expect(resolveDeeplinkJurisdiction('pa')).toBe(false);
  expect(getCurrentJurisdiction()?.jurisdictionCode).toBe('nj');
  authState.sessionToken.set(null);
  setSettingsForTests();
});

test('a state counts as named by a link until the player chooses another', () => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  const { result } = renderHook(useIsJurisdictionFromLink);
  const seen = [
    () => resolveDeeplinkJurisdiction('nj'),
    () => setCurrentJurisdiction('pa'),
    () => setCurrentJurisdiction('nj'),
  ];
  // The last step returns to the link's own code and still gives false, because the change to "pa"
  // has already cleared the mark.
  expect(seen.map((change) => (act(() => void change()), result.current))).toEqual([true, false, false]);
  setSettingsForTests();
});
