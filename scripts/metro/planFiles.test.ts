/*
 * Runs `planFiles` on a small made-up graph of modules and checks which files each `import()`
 * would fetch. The plan is made once, from the roots `entry` and `layout`, and the tests only read
 * it, except one that makes its own plan with a spare module. Sizes are picked to fall clearly on
 * either side of the planner's limits.
 */
import { planFiles } from './planFiles';

/**
 * One such module leaves a portion of the page open, below 600,000 bytes, and a second fills it.
 */
const LARGE = 500_000;
const entry = (size: number, now: string[] = [], later: string[] = []) => ({ size, now, later });

/**
 * `entry` and `framework` import each other, so the walk must also end on a circle.
 */
const modules = new Map(
  Object.entries({
    entry: entry(LARGE, ['framework'], ['layout', 'login', 'cashier', 'casino', 'forms']),
    framework: entry(LARGE, ['entry']),
    layout: entry(100, ['kit']),
    kit: entry(LARGE, ['framework']),
    login: entry(100, ['kit', 'forms', 'money']),
    cashier: entry(100, ['forms', 'cards'], ['receipt']),
    casino: entry(100, ['money', 'games']),
    receipt: entry(100, ['money']),
    forms: entry(LARGE, ['fields']),
    fields: entry(100, ['kit']),
    cards: entry(LARGE),
    games: entry(LARGE),
    money: entry(100),
  }),
);
/**
 * `layout` is a root and a later import at once; as it comes with the page, it gets no list of
 * files.
 */
const { first, filesOf } = planFiles(modules, ['entry', 'layout']);
const fetchedFor = (target: string) =>
  filesOf
    .get(target)
    ?.flatMap((file) => file.modules)
    .sort();

test('the page brings the roots and what they need, in several files, the entry in the first', () => {
  expect(first.flat().sort()).toEqual(['entry', 'framework', 'kit', 'layout']);
  // `entry`, `layout` and `framework` add up to 1,000,100 bytes, so `kit` opens a second file.
  expect(first.length).toBeGreaterThan(1);
  expect(first[0]).toContain('entry');
});

test('code that a start hardly runs comes with the page too, in files of its own', () => {
  const plan = planFiles(modules, ['entry', 'layout'], (path) => path === 'framework');
  expect(plan.spare).toEqual([['framework']]);
  expect(plan.first.flat().sort()).toEqual(['entry', 'kit', 'layout']);
});

test.each([
  ['login', ['fields', 'forms', 'login', 'money']],
  ['cashier', ['cards', 'cashier', 'fields', 'forms']],
  ['casino', ['casino', 'games', 'money']],
  ['receipt', ['money', 'receipt']],
  ['forms', ['fields', 'forms']],
  ['layout', undefined],
])('%s fetches all that it needs beyond the page, and nothing else', (target, expected) => {
  expect(fetchedFor(target)).toEqual(expected);
});

test('large shared code is one file for all its users, small shared code costs no request', () => {
  // `forms` and `fields` have the same three users and travel as one shared file; the file of its
  // own that `forms` would have had is empty and dropped.
  const [forms] = filesOf.get('forms') ?? [];
  // Compares by identity: both lists must hold the very same object, not a copy.
  expect(filesOf.get('login')).toContain(forms);
  expect(filesOf.get('cashier')).toContain(forms);
  // `money` has several users but only 100 bytes, so it is copied into casino's own file.
  expect(filesOf.get('casino')).toHaveLength(1);
});
