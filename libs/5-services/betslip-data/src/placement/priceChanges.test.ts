import type { ParlayModel } from '../store/models';
import { deriveAutoAcceptState, handlePriceAndLineChanges } from './priceChanges';
import { straight } from './testing/fakeBook';

const newValue = { americanOdds: '+300', f: '3/1', d: 4 };
const parlay = (id: string, changes: Partial<ParlayModel> = {}): ParlayModel => ({ ...straight(id), id, ...changes });

it.each([
  ['-3.5', { hasOddsChange: false, hasLineChange: true }, -3.5],
  ['PICK', { hasOddsChange: false, hasLineChange: false }, -2.5],
])('reads the line "%s"', (line, changes, expected) => {
  let line$ = -2.5;
  const errors = [{ selectionId: 'a', details: { line } }];
  const set = ([next]: { line?: number }[]) => void (line$ = next!.line!);
  expect(handlePriceAndLineChanges(errors, [straight('a', { line: -2.5 })], set)).toEqual(changes);
  expect(line$).toBe(expected);
});

it.each([
  ['/bets/1', [undefined, '+300'], undefined],
  ['/bets/0/betLegs/1', undefined, [undefined, 4]],
  ['/bets/0/betLegs/0', undefined, [undefined, undefined]],
  ['/bets/0/legs/1', undefined, undefined],
])('finds the bet at %s', (pointer, parlays, betLegs) => {
  const superParlay = parlay('p0', {
    betLegs: [
      { type: 'standard', legRefs: ['a'] },
      { type: 'leg-group', legRefs: ['b', 'c'] },
    ],
  });
  const setParlays = jest.fn();
  const setSuperParlay = jest.fn();
  const bets = [undefined, parlay('p1')];
  handlePriceAndLineChanges(
    [{ pointer, details: { newValue } }],
    [],
    jest.fn(),
    bets,
    setParlays,
    superParlay,
    setSuperParlay,
  );
  const [changed] = setParlays.mock.lastCall ?? [];
  expect(changed?.map((one?: ParlayModel) => one?.odds?.american)).toEqual(parlays);
  const [changedSuper] = setSuperParlay.mock.lastCall ?? [];
  expect(changedSuper?.betLegs.map(({ price }: { price?: { decimal: number } }) => price?.decimal)).toEqual(betLegs);
});

it.each([
  ['acceptAll', true, true, 'down', null],
  ['acceptAllLongerOdds', true, false, 'up', null],
  ['acceptAllLongerOdds', true, false, 'down', 'oddsChanged'],
  ['acceptAllLongerOdds', true, true, 'up', 'lineAndOddsChanged'],
  ['default', false, true, 'none', 'lineChange'],
  ['notYetSelected', true, false, 'up', 'oddsChanged'],
] as const)(
  'with "%s", odds %s, line %s, %s: asks about %s',
  (preference, hasOddsChange, hasLineChange, direction, state) => {
    expect(deriveAutoAcceptState({ hasOddsChange, hasLineChange }, preference, direction)).toBe(state);
  },
);
