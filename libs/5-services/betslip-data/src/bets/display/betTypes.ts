/**
 * Builds the table from bet type codes to the names that players read, and puts such names in a
 * fixed order of kinds. Families that differ only by a number are generated from ranges that
 * include both ends; the others are written out. Sorting looks at the words of a name and not at
 * its code, so codes go through the table first, and rewording a name there can move it to another
 * group or drop it.
 */
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

type Row = [code: string, name: string];

/** For so many selections, the sizes of the parlays that a round robin is made of. */
const ROUND_ROBINS: [selections: number, largest: number][] = [
  [3, 2],
  [4, 3],
  [5, 4],
  [6, 5],
  [7, 6],
  [8, 7],
  [9, 3],
  [10, 3],
];

/**
 * A round robin row such as [5, 4] gives 2F5, 3F5 and 4F5, while [3, 2] gives 2F3 alone.
 */
export const BET_TYPE_DISPLAY_NAMES: Readonly<Record<string, string>> = Object.fromEntries<string>([
  ['SGL', 'Straight Bet'],
  ['DBL', '2-Leg Parlay'],
  ['TBL', '3-Leg Parlay'],
  ...range(4, 25).map((legs): Row => [`${legs}F`, `${legs}-Leg Parlay`]),
  ['TSR', 'Teaser'],
  ...range(2, 8).map((legs): Row => [`TSR${legs}`, `${legs}-Leg Teaser`]),
  ['BYO', 'Same Game Parlay'],
  ['FC', 'Forecast'],
  ['RFC', 'Reverse Forecast'],
  ['TC', 'Tricast'],
  ['CFC', 'Combination Forecast'],
  ['CTC', 'Combination Tricast'],
  ...ROUND_ROBINS.flatMap(([selections, largest]) =>
    range(2, largest).map((legs): Row => [`${legs}F${selections}`, `RR by ${legs}'s from ${selections}`]),
  ),
  ['TRX', "RR by 2,3's"],
  ['PAT', 'Full Cover from 3'],
  ['YAN', "RR by 2,3,4's"],
  ['L15', 'Full Cover from 4'],
  ['CAN', "RR by 2,3,4,5's"],
  ['L31', 'Full Cover from 5'],
  ['HNZ', "RR by 2,3,4,5,6's"],
  ['L63', 'Full Cover from 6'],
  ['SHNZ', "RR by 2,3,4,5,6,7's"],
  ['GOL', "RR by 2,3,4,5,6,7,8's"],
]);

export const getBetTypeDisplayName = (code: string): string | undefined => BET_TYPE_DISPLAY_NAMES[code];

/**
 * Compared as a number, 10 legs come after 3; as text they would come before.
 */
const legCount = (name: string) => Number(/^(\d+)-leg/i.exec(name)?.[1] ?? 0);

/** Straights, same-game parlays, parlays by their legs, teasers by theirs. Other kinds are left out. */
export function sortEligibleBetTypes(names: readonly string[]): string[] {
  const having = (words: string) => names.filter((name) => name.toLowerCase().includes(words));
  // The filter inside `having` makes a new array, so sorting in place leaves the caller's list as
  // it was.
  const byLegs = (words: string) => having(words).sort((one, other) => legCount(one) - legCount(other));
  return [
    ...(having('straight').length > 0 ? ['Straight Bet'] : []),
    ...(having('same game parlay').length > 0 ? ['Same Game Parlay'] : []),
    ...byLegs('leg parlay'),
    ...byLegs('leg teaser'),
  ];
}

/**
 * An unknown code becomes an empty array, which flatMap drops.
 */
export const mapAndSortBetTypeCodes = (codes: readonly string[]): string[] =>
  sortEligibleBetTypes(codes.flatMap((code) => getBetTypeDisplayName(code) ?? []));
