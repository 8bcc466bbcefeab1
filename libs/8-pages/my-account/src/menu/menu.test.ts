/*
 * Holds the menu's tree to the links that lead into it, and checks the helpers that find, inject
 * and remove entries. Most trees here are tiny ones built by `entry`; the default menu serves
 * where real ids matter.
 */
import { ACCOUNT_PATHS, type AccountMenuItem } from '@varantis/account-flow/menu';
import { injectMenuItems, removeMenuItemById } from './editMenu';
import { injectResponsibleGamingBanner } from './injectResponsibleGamingBanner';
import { arrayToPath, generateAccountPaths, leadsToItem, pathToArray } from './menuPaths';
import { createDefaultMenuConfig } from './menuTree';

/**
 * The label repeats the id unless `more` replaces it, as it is spread last.
 */
const entry = (id: string, more: Partial<AccountMenuItem> = {}): AccountMenuItem => ({ id, label: id, ...more });

it('has every entry where the links to it say', () => {
  // `ACCOUNT_PATHS` may hold further paths, but an entry of the default menu that is missing there
  // or stands elsewhere fails.
  expect(ACCOUNT_PATHS).toMatchObject(generateAccountPaths(createDefaultMenuConfig()));
});

it('generates the paths of an entry, a section and a section without entries', () => {
  const items = [entry('my-account', { children: [entry('gaming-limits')] }), entry('log-out', { children: [] })];
  expect(generateAccountPaths({ items })).toEqual({
    myAccount: { _self: 'my-account', gamingLimits: 'my-account.gaming-limits' },
    logOut: 'log-out',
  });
});

it.each([
  ['preferences.app-appearance', true],
  ['preferences', true],
  ['app-appearance', false],
  ['support.app-appearance', false],
  ['preferences.nothing', false],
  ['', false],
])('finds "%s" in the menu: %s', (path, isFound) => {
  // An empty path splits into one empty id, not into no ids, and no entry has it.
  const ids = pathToArray(path);
  expect(leadsToItem(createDefaultMenuConfig().items, ids)).toBe(isFound);
  expect(arrayToPath(ids)).toBe(path);
});

it('merges an injected entry into the one that stands there, and appends new ones in their order', () => {
  const menu = [entry('a', { children: [entry('a1', { route: '/kept' }), entry('a2')] }), entry('b')];
  const result = injectMenuItems(menu, [
    { parentId: 'a', item: entry('a1', { label: 'new' }) },
    { parentId: 'a', item: entry('a3') },
    { parentId: 'b', item: entry('b1') },
    { parentId: 'nowhere', item: entry('x') },
  ]);
  // `a1` takes the new label but keeps its route, and `x` is dropped as its parent is unknown.
  expect(result).toEqual([
    entry('a', { children: [entry('a1', { label: 'new', route: '/kept' }), entry('a2'), entry('a3')] }),
    entry('b', { children: [entry('b1')] }),
  ]);
  // The menu passed in must stay as it was.
  expect(menu[0]?.children).toHaveLength(2);
});

it('removes an entry at every depth', () => {
  const menu = [entry('a', { children: [entry('x')] }), entry('x')];
  expect(removeMenuItemById(menu, 'x')).toEqual([entry('a', { children: [] })]);
});

it.each([
  ['nj', ['a', 'rg-banner', 'varantis-rewards']],
  ['NJ', ['a', 'varantis-rewards']],
])("%s: puts the state's helpline above the rewards, once", (code, ids) => {
  // The second run gets the result of the first, so a doubled banner would show. 'NJ' gets none:
  // codes are compared by case.
  const once = injectResponsibleGamingBanner([entry('a'), entry('varantis-rewards')], code);
  expect(injectResponsibleGamingBanner(once, code).map(({ id }) => id)).toEqual(ids);
});
