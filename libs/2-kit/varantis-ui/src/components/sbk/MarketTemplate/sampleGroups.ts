/*
 * Holds ready-made props for market templates, each under a readable key. Small builders turn an
 * id and a number into selections, or a shared list of players into rows; the groups are put
 * together from these, and several spread an earlier group and change a few fields. Everything is
 * built while the module loads, and the portraits read the settings then, so getSettings must
 * already work when this module is imported. Ids are a prefix plus a name or index, so two calls
 * with the same prefix give the same ids.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import type { CompetitorRecord, MarketRecord, MarketTemplateProps, SelectionRecord } from '../MarketData';

// One invented event with a group for every layout, shaped as the data layer shapes them. For the gallery and tests.

const [AWAY, HOME] = ['Denver Altitude', 'Miami Riptide'];
/**
 * Spread both into groups and into their eventDetails, so one change here reaches both.
 */
const league = { sport: 'basketball', competitionType: 'wnba' };
const startTime = '2031-06-14T23:30:00Z';

/**
 * The extra fields are spread last, so they can replace the id or price as well as add a line or
 * description.
 */
const price = (id: string, a: number, more?: Partial<SelectionRecord>): SelectionRecord => ({
  id,
  price: { a },
  ...more,
});
/**
 * The two prices add up to -220: the default -115 gives -105 for the under, and -105 gives -115.
 * The over comes first, which the Over and Under header labels and the slices in sixPack rely on.
 */
const total = (id: string, line: number, a = -115) => [
  price(`${id}-over`, a, { line, lineLabel: 'Over ' }),
  price(`${id}-under`, -220 - a, { line, lineLabel: 'Under ' }),
];
/**
 * Selections follow the order in which the keys are written, so 'Made 2' becomes shot-0 and Missed
 * shot-2. A key that is a plain whole number, such as '7', would jump to the front, as JavaScript
 * lists those first.
 */
const named = (id: string, prices: Record<string, number>) =>
  Object.entries(prices).map(([description, a], index) => price(`${id}-${index}`, a, { description }));

/**
 * The order matters: playerRows takes players from the top and gives them teams in turn, so moving
 * one name changes the team of those after it.
 */
const players = [
  ['Maya Holloway', 2],
  ['Tessa Trammell', 2],
  ['Noor Navarro', 10],
  ['Camille Mabry', 10],
  ['Kendall Langford', 21],
  ['Renata Vasquez', 21],
  ['Freya Zeller', 33],
  ['Talia Delacroix', 33],
  ['Monique Escalante', 13],
  ['Aaliyah Salcedo', 44],
] as const;

/**
 * A string pattern replaces the first space only, which is enough for names of two words: 'Maya
 * Holloway' becomes maya-holloway.svg.
 */
const portrait = (name: string) =>
  `${getSettings().gatewayOrigin}/varantis-ui-assets/portraits/${name.toLowerCase().replace(' ', '-')}.svg`;

/**
 * Even rows play for AWAY and odd ones for HOME. At most ten rows come back, however large the
 * count. An entry in more replaces fields of the competitor at the same index, but the portrait is
 * still looked up by the name in players. Rows beyond the end of more stay as they are.
 */
const playerRows = (count: number, selectionsOf: (index: number) => SelectionRecord[], more?: CompetitorRecord[]) =>
  players.slice(0, count).map(([displayName, jerseyNumber], index): MarketRecord => ({
    id: `row-${index}`,
    selections: selectionsOf(index),
    competitor: {
      displayName,
      jerseyNumber,
      team: index % 2 ? HOME : AWAY,
      useAvatar: true,
      avatar: { src: portrait(displayName), size: '2xl', border: 'none' },
      ...more?.[index],
    },
  }));

/**
 * The prices climb from step to step: a count of 3 gives -650, -240 and 105. Past the eighth step
 * the price is 0. With describe set, step 0 is labelled '1+'.
 */
const ladder = (id: string, count: number, describe = false) =>
  Array.from({ length: count }, (_, step) =>
    price(
      `${id}-${step}`,
      [-650, -240, 105, 230, 475, 900, 1600, 2800][step] ?? 0,
      describe ? { description: `${step + 1}+` } : {},
    ),
  );

const overUnder = { labels: [{ text: 'Over' }, { text: 'Under' }] };
/**
 * Written from the home side; the slider group turns the sign for the away side, so -6.5 faces
 * +6.5 at the same stop. Both odds lists there are read by the same index and need one entry for
 * each line.
 */
const lines = [-6.5, -5.5, -4.5, -3.5, -2.5, -1.5, -0.5];

/**
 * Each row makes the same total and keeps one half, so the away row holds game-over and the home
 * row game-under. The money column shows a disabled price above a placeholder.
 */
const sixPack: MarketTemplateProps = {
  ...league,
  type: 'sixpack',
  hasSGP: true,
  showVersusDivider: true,
  marketHeader: { labels: [{ text: 'Spread' }, { text: 'Total' }, { text: 'Money' }] },
  eventDetails: { ...league, startTime, away: { team: AWAY }, home: { team: HOME } },
  markets: [
    {
      id: 'away',
      competitor: { team: AWAY },
      selections: [
        price('away-spread', -110, { line: '+3.5' }),
        ...total('game', 164.5).slice(0, 1),
        price('away-money', 140, { isDisabled: true }),
      ],
    },
    {
      id: 'home',
      competitor: { team: HOME },
      selections: [
        price('home-spread', -110, { line: '-3.5' }),
        ...total('game', 164.5).slice(1),
        { id: 'none', isPlaceholder: true },
      ],
    },
  ],
};

/**
 * Lines fall from 22.5 to 13.5 down the ten rows, while the over price repeats -105, -110, -115.
 * With showLimit at 3, there are more rows than the limit. The tiles and empty groups spread this
 * one, so a change here reaches them too.
 */
const playerPoints: MarketTemplateProps = {
  ...league,
  type: 'markettabs',
  header: { title: 'Player Points', collapsible: false },
  marketHeader: overUnder,
  filters: [`|${AWAY}|`, `|${HOME}|`],
  showLimit: 3,
  markets: playerRows(10, (index) => total(`points-${index}`, 22.5 - index, -105 - (index % 3) * 5)),
};

/**
 * The first market has a portrait and a context line and the second has neither. The condensed
 * group keeps just the first, so that one should stay complete.
 */
const micro: MarketTemplateProps = {
  ...league,
  type: 'micromarket',
  header: { title: 'Next Play' },
  markets: [
    {
      id: 'shot',
      team: AWAY,
      athleteImageUrl: portrait('Maya Holloway'),
      marketHeader: { title: 'Maya Holloway' },
      marketDescription: 'Result of her next shot',
      marketContext: '14 points, 5 of 9 from the field',
      selections: named('shot', { 'Made 2': 190, 'Made 3': 420, Missed: -125 }),
    },
    {
      id: 'possession',
      team: HOME,
      marketHeader: { title: 'Next Riptide Possession' },
      marketDescription: 'Will they score?',
      selections: named('possession', { Yes: -105, No: -125 }),
    },
  ],
};

/**
 * The satisfies check holds each group to MarketTemplateProps while the exact keys stay known to
 * callers. The scrolling columns have 3, 5 and 4 selections, so the first and last rows leave
 * empty cells under the five labels. The square prices are spread by a remainder: cell 0 is 6500,
 * cell 1 is 6500 + 7 * 300 = 8600, cell 2 is 6500 + 3 * 300 = 7400, and none passes 9500. In the
 * loading group, row 2 holds cells s3 and s4.
 */
export const sampleGroups = {
  'six-pack': sixPack,
  'live six-pack': {
    ...sixPack,
    eventDetails: {
      ...league,
      isLive: true,
      gameState: 'Q3',
      gameTime: '5:32',
      away: { team: AWAY, score: '58', possession: true },
      home: { team: HOME, score: '61' },
    },
  },
  'three-pack': {
    type: 'sixpack',
    sport: 'football',
    competitionType: 'soccer',
    showVersusDivider: true,
    marketHeader: { labels: ['Home', 'Tie', 'Away'] },
    eventDetails: { startTime },
    markets: [
      {
        id: 'match',
        competitors: [{ team: 'Ashworth United' }, { team: 'Westmoor Albion' }],
        selections: [price('first', 135), price('draw', 240), price('second', 195)],
      },
    ],
  },
  players: playerPoints,
  tiles: { ...playerPoints, type: 'selectiontabs', supportsGridView: true, gridShowLimit: 2 },
  stacked: {
    ...league,
    type: 'stacked',
    header: { title: 'Player Rebounds' },
    hasSGP: true,
    injuryProtectionEligible: true,
    showBottomBorder: true,
    marketHeader: { ...overUnder, description: 'Includes overtime. The player must take part.' },
    markets: playerRows(2, (index) => total(`rebounds-${index}`, 7.5 + index)),
  },
  boost: {
    ...league,
    isOddsBoost: true,
    eventDetails: { eventName: `${AWAY} @ ${HOME}`, startTime },
    markets: [
      {
        id: 'a',
        competitor: {},
        name: 'Maya Holloway and Tessa Trammell each to score 20+ points and the game to go to overtime',
        selections: [price('boost-a', 2200)],
      },
      { id: 'b', competitor: {}, name: 'Riptide to win every quarter', selections: [price('boost-b', 850)] },
    ],
  },
  'row-grouped': {
    ...league,
    type: 'rowgrouped',
    header: { title: 'Winning Margin' },
    marketHeader: { labels: ['Altitude', { text: 'Riptide', hasSGP: true }] },
    markets: [
      { id: 'a', competitor: {}, selections: named('near', { 'By 1-5': 520, 'By 1-6': 410 }) },
      { id: 'b', competitor: {}, selections: named('far', { 'By 6+': 290, 'By 7+': 165 }) },
      {
        id: 'c',
        competitor: {},
        marketHeader: { title: 'First Half' },
        selections: named('half', { 'By 1-4': 480, 'By 1-3': 450 }),
      },
    ],
  },
  'scrolling rows': {
    ...league,
    type: 'scrollable',
    scrollType: 'row',
    header: { title: 'Threes Made' },
    markets: playerRows(3, (index) => ladder(`threes-${index}`, 8, true)),
  },
  'scrolling columns': {
    ...league,
    header: { title: 'Alternate Assists' },
    marketHeader: { labels: ['2+', '4+', '6+', '8+', '10+'] },
    markets: playerRows(3, (index) => ladder(`assists-${index}`, [3, 5, 4][index] ?? 0), [
      { displayName: 'Maya Alexandria Holloway-Montgomery de la Cruz', description: 'Current: 1' },
    ]),
  },
  slider: {
    ...league,
    type: 'slider',
    header: { title: 'Alternate Spread' },
    sliderKeyBy: 'line',
    markets: [
      {
        id: 'away',
        competitor: { team: AWAY },
        selections: lines.map((line, stop) => ({
          id: `away-${stop}`,
          line: `+${-line}`,
          odds: ['-170', '-150', '-130', '-110', '+105', '+120', '+135'][stop],
        })),
      },
      {
        id: 'home',
        competitor: { team: HOME },
        selections: lines.map((line, stop) => ({
          id: `home-${stop}`,
          line: `${line}`,
          odds: ['+135', '+120', '+105', '-110', '-130', '-150', '-170'][stop],
        })),
      },
    ],
  },
  squares: {
    ...league,
    type: 'squares',
    header: { title: 'Final Score Squares' },
    marketHeader: { title: 'The last digit of each score' },
    corner: 'Final',
    markets: [
      {
        id: 'squares',
        competitors: [{ team: AWAY }, { team: HOME }],
        selections: Array.from({ length: 100 }, (_, cell) => price(`square-${cell}`, 6500 + ((cell * 7) % 11) * 300)),
      },
    ],
  },
  'micro markets': micro,
  'condensed micro market': {
    ...micro,
    markets: micro.markets.slice(0, 1).map((market) => ({ ...market, variant: 'condensed' })),
  },
  'unknown type': {
    ...league,
    type: 'carousel_of_wonders',
    marketHeader: { title: 'Team Totals', ...overUnder },
    markets: [
      { id: 'a', competitor: { team: AWAY }, selections: total('away-total', 80.5) },
      {
        id: 'b',
        competitor: { team: 'Tri-County Associated Amateur Basketball Club of Greater Riverside' },
        selections: [{ id: 'no-price' }],
      },
    ],
  },
  empty: { ...playerPoints, markets: [] },
  loading: {
    skeleton: true,
    showBorder: false,
    paddingClasses: 'px-sm',
    markets: [1, 2, 3].map((row) => ({
      id: `skeleton-${row}`,
      competitor: { displayName: ' ', team: null },
      selections: [row * 2 - 1, row * 2].map((cell) => ({ id: `s${cell}`, odds: '' })),
    })),
  },
} satisfies Record<string, MarketTemplateProps>;
