/*
 * Checks the hook at two moments in each case: once the stored choice has been read, and again
 * after a switched-on message. Of the hook's inputs only the flags are mocked here.
 */
import { act, renderHook } from '@testing-library/react-native';
import { messageBus, QUICK_PLAY_STORAGE_KEY, quickPlayFeatureEnabledTopic } from '@varantis/core-data-stream';
import { clearStorageForTests, createPersistentStorage } from '@varantis/storage';

import { useQuickPlayFeature } from './useQuickPlayFeature';

/**
 * Names the one flag that is off; undefined leaves both on. Jest lifts the mock factory above the
 * imports and lets it use this variable because of its mock prefix.
 */
let mockFlagOff: string | undefined;
jest.mock('@varantis/feature-flags', () => ({
  useFlag: (key: string) => ({ value: key !== mockFlagOff }),
  useCasinoFlag: () => mockFlagOff !== 'ff_casino',
}));

test.each([
  { stored: undefined, flagOff: undefined, atFirst: true, whenSwitchedOn: true },
  { stored: 'false', flagOff: undefined, atFirst: false, whenSwitchedOn: true },
  { stored: 'true', flagOff: 'ff_casino', atFirst: false, whenSwitchedOn: false },
  { stored: 'true', flagOff: 'ff_igamingQuickplayV2', atFirst: false, whenSwitchedOn: false },
])('quick play with $stored stored and $flagOff off', async ({ stored, flagOff, atFirst, whenSwitchedOn }) => {
  clearStorageForTests();
  if (stored) await createPersistentStorage().set(QUICK_PLAY_STORAGE_KEY, stored);
  mockFlagOff = flagOff;
  const { result } = renderHook(useQuickPlayFeature);
  // Lets the storage read settle first; otherwise a stored 'false' would still show the initial
  // true.
  await act(async () => {});
  expect(result.current.quickPlayEnabled).toBe(atFirst);
  await act(async () => messageBus.emit(quickPlayFeatureEnabledTopic, {}));
  expect(result.current.quickPlayEnabled).toBe(whenSwitchedOn);
});
