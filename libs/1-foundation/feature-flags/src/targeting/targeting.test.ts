import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { buildContextState } from './contextState';

afterEach(() => setSettingsForTests());

it.each([
  ['varantis-mississippi', 'nj', 'nj'],
  ['varantis-mississippi', 'on', 'ca-on'],
  ['brockfield-nevada', 'nj', 'nj-bq'],
  ['brockfield-nevada', 'on', 'ca-on'],
  ['quenmark-online-casino', 'mi', 'mi-qmk'],
  ['quenmark-online-casino', 'nj', 'nj'],
] as const)('%s targets %s as %s', (edition, code, state) => {
  setSettingsForTests({ edition });
  expect(buildContextState(code)).toBe(state);
});
