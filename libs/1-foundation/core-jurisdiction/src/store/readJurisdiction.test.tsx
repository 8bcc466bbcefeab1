/*
 * Checks what readers of the store get: hooks that follow a change yet hand back the same record
 * while nothing changed, and the sorted list of jurisdictions on offer.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { act, renderHook } from '@testing-library/react-native';
import {
  getSortedJurisdictionOptions,
  resetJurisdictionForTests,
  setCurrentJurisdiction,
  useCurrentJurisdiction,
  useEffectiveJurisdiction,
} from '../index';

beforeEach(() => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  resetJurisdictionForTests();
});
afterAll(() => setSettingsForTests());

test('hooks follow the store and keep their record while its values stay', () => {
  const { result, rerender } = renderHook(() => [useCurrentJurisdiction(), useEffectiveJurisdiction()] as const);
  expect(result.current[0].jurisdictionCode).toBeNull();
  // Only the code falls back, here to "nj"; the display name stays the store's empty one.
  expect(result.current[1]).toEqual({ jurisdictionCode: 'nj', isNational: true, jurisdictionDisplay: '' });

  act(() => setCurrentJurisdiction('pa'));
  const [current, effective] = result.current;
  expect(effective).toEqual({ jurisdictionCode: 'pa', isNational: false, jurisdictionDisplay: 'Pennsylvania' });

  // Neither a new render nor setting the same code may build new records. The array around them is
  // new each time, so its two entries are compared by identity.
  rerender({});
  act(() => setCurrentJurisdiction('pa'));
  expect(result.current[0]).toBe(current);
  expect(result.current[1]).toBe(effective);
});

test('the multi-state edition offers its jurisdictions by name, those with own apps too, without test codes', () => {
  const options = getSortedJurisdictionOptions();
  expect(options.slice(0, 3).map(({ label }) => label)).toEqual(['Alberta', 'Arizona', 'Colorado']);
  const codes = options.map(({ code }) => code);
  // The list joins two sources, and a code found in both would show up twice.
  expect(codes).toHaveLength(new Set(codes).size);
  expect(codes).toEqual(expect.arrayContaining(['ms', 'wa-ov']));
  for (const code of ['dge', 'gli', 'rpt-dge', 'rpt-gli']) expect(codes).not.toContain(code);
});
