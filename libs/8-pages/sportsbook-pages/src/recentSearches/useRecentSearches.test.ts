/*
 * Checks the recent searches through the hook and the persistent storage: how actions change the
 * list, what a damaged record yields, and who sees the list as players change. The list and its
 * queue live at module level and outlast a test, so each new mount must read the storage again to
 * replace what an earlier test left.
 */
import { act, renderHook } from '@testing-library/react-native';
import { authState } from '@varantis/core-auth';
import { clearStorageForTests, createPersistentStorage } from '@varantis/storage';
import { useRecentSearches, type RecentSearchAction } from './useRecentSearches';

const KEY = 'sportsbook_recent_searches';
const storage = createPersistentStorage();
/**
 * As many as the list may hold. No letter contains another, so adding `z` replaces none of them
 * and pushes out `j`.
 */
const ten = [...'abcdefghij'];

beforeEach(() => clearStorageForTests());

// Each action is dispatched before the stored list has been read.
it.each<[string, string[], RecentSearchAction, string[]]>([
  [
    'replaces longer and shorter forms',
    ['alpha beta', 'AL', 'gamma'],
    { type: 'add', query: 'Alpha' },
    ['Alpha', 'gamma'],
  ],
  ['drops the oldest of eleven', ten, { type: 'add', query: 'z' }, ['z', ...ten.slice(0, 9)]],
  ['ignores a blank text', ['new york'], { type: 'add', query: ' ' }, ['new york']],
  ['removes by exact case', ['Nets', 'nets'], { type: 'remove', query: 'nets' }, ['Nets']],
  ['clears', ['nets'], { type: 'clear' }, []],
])('%s', async (_title, stored, action, expected) => {
  await storage.set(KEY, JSON.stringify(stored));
  const { result } = renderHook(useRecentSearches);
  // Mounting has queued the read and the action queues behind it; awaiting `act` lets both finish
  // before the list and the record are compared.
  await act(async () => result.current[1](action));
  expect(result.current[0]).toEqual(expected);
  expect(await storage.get(KEY)).toBe(JSON.stringify(expected));
});

// The first text is not valid JSON, the second is not an array, and the third is an array whose
// entry is not a string.
it.each(['["half', '{"length":1}', '[1]'])('starts empty when %s is stored', async (text) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await storage.set(KEY, text);
  const { result } = renderHook(useRecentSearches);
  await act(async () => result.current[1]({ type: 'add', query: 'nets' }));
  expect(result.current[0]).toEqual(['nets']);
});

it('shows them to the player who made them alone, also when their session ended while the app was closed', async () => {
  const enter = (globalId?: string) => act(async () => authState.user.set(globalId ? ({ globalId } as never) : null));
  const { result } = renderHook(useRecentSearches);
  await act(async () => result.current[1]({ type: 'add', query: 'nets' }));
  await enter('ann');
  expect(result.current[0]).toEqual(['nets']);
  await act(async () => result.current[1]({ type: 'add', query: 'bulls' }));
  // The guest's `nets` had no owner, so `ann` kept it, and adding `bulls` made her the owner. The
  // others find her name on the record and see nothing, but reading leaves the record as it was,
  // so she gets both back.
  for (const [player, expected] of [
    [undefined, []],
    ['bob', []],
    ['ann', ['bulls', 'nets']],
  ] as const) {
    await enter(player);
    expect(result.current[0]).toEqual(expected);
  }
});
