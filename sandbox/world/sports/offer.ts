/*
 * Builds the betting offer of an event: which markets it has, and the groups, rows and columns in
 * which they are laid out. The functions at the end choose by the event's listing and format, and
 * the helpers above them turn forecasts of scores and players into markets and wrap these in
 * groups. Cells hold the very selections of the markets, so a price or a result has one source
 * wherever it is shown. Codes, keys and fixed lines are derived from the event, its rosters and
 * its opening state, not from the current score, so that building the offer again gives the same
 * ids.
 */
import { Dice, range } from './dice';
import { chanceAbove, expected, minus } from './forecast';
import {
  between,
  drawnOutcome,
  forSides,
  handicap,
  market,
  moneyline,
  overUnder,
  threeWay,
  yesNo,
  type Market,
  type MarketGroup,
  type MarketRow,
} from './markets';
import type { MatchState } from './matchState';
import { aheadChance, scoreOf, setChance, setsChance, totalOf, winChance, type Span } from './outlook';
import { countedStat, scoringStats, type PlayerStat } from './playerStats';
import { priceOfChance, signed } from './prices';
import { otherSide, RULES, type Format, type Side } from './scripts';
import type { SportEvent } from './SportEvent';

/**
 * Tabs that several formats share. Others, such as Halves, Innings or Sets, are named where their
 * groups are built.
 */
export const TABS = {
  lines: 'Game Lines',
  players: 'Player Props',
  game: 'Game Props',
  boosts: 'Boosts',
} as const;

type Heading = Pick<MarketGroup, 'key' | 'name' | 'tab'> & Partial<MarketGroup>;

/**
 * The key comes from the name, as "Total Odd or Even" gives "total-odd-or-even", so two groups of
 * one event must not share a name. What `more` holds wins over the rest.
 */
const heading = (tab: string, name: string, more?: Partial<MarketGroup>): Heading => ({
  key: name.toLowerCase().replace(/\W+/g, '-'),
  name,
  tab,
  ...more,
});
const POPULAR = { isPopular: true };
/**
 * Drops the hyphens and spaces, because a hyphen separates the parts of an id: "1st Half Result"
 * becomes "1sthalfresult".
 */
const codeOf = (name: string) => name.toLowerCase().replace(/\W+/g, '');

/** A row for each side, a column for each market. */
const sixPack = (event: SportEvent, head: Heading, columns: string[], markets: Market[]): MarketGroup => ({
  layout: 'alternative_six_pack',
  columns,
  markets,
  rows: event.sides.map((side, row) => ({
    side,
    label: event[side].name,
    cells: markets.map(({ selections }) => selections[row]!),
  })),
  ...head,
});

/** A row for each market, under its name if there are several. */
const fullWidth = (head: Heading, ...markets: Market[]): MarketGroup => ({
  layout: 'full_width_selections',
  markets,
  rows: markets.map(({ name, selections }) => ({ label: markets.length > 1 ? name : undefined, cells: selections })),
  ...head,
});

/** One market whose selections are listed column by column. */
function grid(head: Heading, columns: string[], one: Market): MarketGroup {
  // The selections must divide evenly among the columns, or the rows would miss some. Eight in two
  // columns give a height of 4, and the first row takes those at index 0 and 4.
  const height = one.selections.length / columns.length;
  const rows = range(height).map((row) => ({ cells: one.selections.filter((_, index) => index % height === row) }));
  return { layout: 'selection_grid', columns, markets: [one], rows, ...head };
}

/**
 * Each side of the market gets a row of its own. The market should have a `lineStep`, which is
 * what gives it lines to move between.
 */
const slider = (name: string, one: Market, more?: Partial<MarketGroup>): MarketGroup => ({
  layout: 'moving_lines_slider',
  markets: [one],
  rows: one.selections.map((selection) => ({ label: selection.name, side: selection.side, cells: [selection] })),
  ...heading(TABS.lines, name, more),
});

/**
 * The three cells follow the order of the market's selections; `threeWay` puts the draw between
 * the sides, under the middle column.
 */
const threePack = (head: Heading, one: Market): MarketGroup => ({
  layout: 'standard_three_pack',
  columns: ['Home', 'Draw', 'Away'],
  markets: [one],
  rows: [{ cells: one.selections }],
  ...head,
});

/**
 * Only the formats that differ from "Spread" and "Points" need an entry.
 */
const WORDS: Partial<Record<Format, [spread: string, unit: string]>> = {
  baseball: ['Run Line', 'Runs'],
  icehockey: ['Puck Line', 'Goals'],
  football: ['Spread', 'Goals'],
  tennis: ['Game Spread', 'Games'],
};
const wordsOf = ({ format }: SportEvent) => WORDS[format] ?? ['Spread', 'Points'];

/**
 * The main group must stay first, since a listing with filler markets keeps that one alone. The
 * codes `spread`, `moneyline` and `total` are the ones that `linesOf` spells out for tests.
 */
function gameLines(event: SportEvent): MarketGroup[] {
  const [spreadName, unit] = wordsOf(event);
  // The spread and the total are built once and put into two groups, the main one and a slider.
  // Building them twice would give two markets with the same id. In soccer the main group has
  // neither, so the sliders alone show them.
  const spread = handicap(event, 'spread', spreadName, undefined, { lineStep: 1 });
  const total = overUnder(event, 'total', `Total ${unit}`, totalOf, { lineStep: 1 });
  const main =
    event.format === 'football'
      ? threePack(heading(TABS.lines, 'Match Result', POPULAR), threeWay(event, 'moneyline', 'Match Result'))
      : sixPack(
          event,
          heading(TABS.lines, 'Game Lines', { ...POPULAR, layout: 'standard_six_pack' }),
          [event.format === 'tennis' ? 'Spread' : spreadName, 'Money', 'Total'],
          [spread, moneyline(event, 'moneyline', 'Money Line'), total],
        );
  return [main, slider(`Alternate ${spreadName}`, spread, POPULAR), slider(`Alternate Total ${unit}`, total, POPULAR)];
}

/**
 * Each side's market counts its own score over the whole match, as no span is passed. The codes
 * are `hometotal` and `awaytotal`.
 */
function teamTotals(event: SportEvent): MarketGroup {
  const markets = event.sides.map((side) =>
    overUnder(event, `${side}total`, `${event[side].name} Total ${wordsOf(event)[1]}`, (state) => scoreOf(state, side)),
  );
  const rows = event.sides.map((side, row) => ({ side, label: event[side].name, cells: markets[row]!.selections }));
  return { layout: 'combined', columns: ['over', 'under'], markets, rows, ...heading(TABS.lines, 'Team Totals') };
}

/**
 * The span holds the first and the last period, both counted from 1 and both included. The name
 * makes the codes, so "1st Half" gives `1sthalfspread`, and it must differ from the other spans of
 * the event. With a span the handicap may go down to 0.5 even in baseball and hockey.
 */
function periodLines(event: SportEvent, tab: string, name: string, span: Span): MarketGroup {
  const code = codeOf(name);
  return sixPack(
    event,
    heading(tab, name),
    ['Spread', 'Money', 'Total'],
    [
      handicap(event, `${code}spread`, `${name} Spread`, span),
      moneyline(event, `${code}moneyline`, `${name} Money Line`, span),
      overUnder(event, `${code}total`, `${name} Total`, (state) => totalOf(state, span)),
    ],
  );
}

/**
 * Enough for four periods; a format with more would need further words here before it could use
 * `numberedPeriods`.
 */
const ORDINALS = ['1st', '2nd', '3rd', '4th'];

/**
 * The tab is the plural of the word, and each span is a single period: the second quarter is [2,
 * 2].
 */
const numberedPeriods = (event: SportEvent, word: string) =>
  range(RULES[event.format].periods).map((index) =>
    periodLines(event, `${word}s`, `${ORDINALS[index]} ${word}`, [index + 1, index + 1]),
  );

/**
 * Only for formats of four periods, as a half is taken to be two of them.
 */
const halvesAndQuarters = (event: SportEvent) => [
  periodLines(event, 'Halves', '1st Half', [1, 2]),
  periodLines(event, 'Halves', '2nd Half', [3, 4]),
  ...numberedPeriods(event, 'Quarter'),
];

const scorers = (event: SportEvent) => event.sides.flatMap((side) => scoringStats(event.format, event[side], side));

/** `usual` is what each player of a roster gets in a match, in the roster's order; 0 leaves one out. */
const counted = (event: SportEvent, name: string, usual: number[], each?: number): PlayerStat[] =>
  event.sides.flatMap((side) =>
    usual.flatMap((mean, index) =>
      mean > 0 ? countedStat(`${event.id}/${name}`, event[side].roster[index]!, side, mean, each) : [],
    ),
  );

/**
 * The athlete's id loses its hyphens for the same reason as the name: they would blur where the
 * code ends and the selection's key begins.
 */
const playerCode = (name: string, { athlete }: PlayerStat) => `${codeOf(name)}_${athlete.id.replaceAll('-', '')}`;

/**
 * Both lists must have the same order and length, since a player's market is found by position.
 */
function playerRows(stats: PlayerStat[], markets: Market[]): MarketRow[] {
  return stats.map(({ athlete, side }, row) => ({
    athlete,
    side,
    label: athlete.name,
    cells: markets[row]!.selections,
  }));
}

function playerTotals(event: SportEvent, name: string, stats: PlayerStat[], more?: Partial<MarketGroup>): MarketGroup {
  // One forecast serves as the price's source and as the player's number on the market, so the two
  // can't drift apart. The line follows it too, as `overUnder` sets it by default.
  const markets = stats.map((stat) => {
    const { athlete, forecast } = stat;
    return overUnder(event, playerCode(name, stat), `${athlete.name} ${name}`, forecast, { athlete, stat: forecast });
  });
  const rows = playerRows(stats, markets);
  return { layout: 'market_tabs', columns: ['over', 'under'], markets, rows, ...heading(TABS.players, name, more) };
}

/** For each player three, five or four lines about the usual number, `step` apart. Each is a market with only an over. */
function milestones(event: SportEvent, head: Heading, unit: string, stats: PlayerStat[], step: number): MarketGroup {
  const ladders = stats.map((stat, player) => {
    const { athlete, forecast } = stat;
    // Counted from the opening, so the lines stay put during the match. With 24 points expected
    // and a step of 5, floor(4.8) - 1 = 3, and three lines stand at 15, 20 and 25. The lowest is
    // never under one step.
    const lowest = Math.max(1, Math.floor(expected(forecast(event.opening)) / step) - 1);
    return range([3, 5, 4][player % 3]!).map((index) => {
      const least = (lowest + index) * step;
      // Half a point below the milestone, so that reaching it exactly wins and no stake is pushed:
      // 15+ is over 14.5. This replaces the moving line of `overUnder`.
      const traits = { athlete, stat: forecast, lineAt: () => least - 0.5 };
      // The milestone is part of the code, because one player has several of these markets. It
      // also keeps them apart from the player's ordinary total.
      const both = overUnder(event, playerCode(`${unit}${least}`, stat), `${athlete.name} ${unit}`, forecast, traits);
      // `overUnder` lists the over first.
      return { ...both, selections: both.selections.slice(0, 1) };
    });
  });
  const rows = stats.map(({ athlete, side }, row) => ({
    athlete,
    side,
    label: athlete.name,
    cells: ladders[row]!.flatMap(({ selections }) => selections),
  }));
  return { layout: 'alt_player_prop', markets: ladders.flat(), rows, ...head };
}

/**
 * Both selections of a player can win: two goals settle 1+ as well as 2+. They have no upper
 * bound, as `between` goes up to Infinity by default.
 */
function toScore(event: SportEvent, name: string, unit: string): MarketGroup {
  const stats = scorers(event);
  const markets = stats.map((stat) => {
    const { athlete, side, forecast } = stat;
    const counts = [1, 2].map((least) => ({
      key: least,
      name: `${least}+`,
      legName: `${athlete.name} ${least}+ ${unit}`,
      athlete,
      side,
      chance: between(forecast, least),
    }));
    return market(event, playerCode(name, stat), `${athlete.name} ${unit}`, counts, { athlete, stat: forecast });
  });
  const head = heading(TABS.players, name, { ...POPULAR, columns: ['1+', '2+'], hasTiles: true });
  return { layout: 'selection_tabs', markets, rows: playerRows(stats, markets), ...head };
}

function winningMargin(event: SportEvent, firsts: number[]): MarketGroup {
  const bands = event.sides.flatMap((side) =>
    firsts.map((first, index) => {
      // A band ends just before the next one starts, and the last has no end. From 1, 6, 11 and 16
      // come 1-5, 6-10, 11-15 and 16+.
      const last = (firsts[index + 1] ?? Infinity) - 1;
      // The set merges equal ends, so a band of one number reads "2" and not "2-2".
      const band = last === Infinity ? `${first}+` : [...new Set([first, last])].join('-');
      // The lead is seen from the selection's own side, so only the winner's bands can be reached.
      // A level score lies in none of them.
      const lead = (state: MatchState) => minus(scoreOf(state, side), scoreOf(state, otherSide(side)));
      const name = `${event[side].shortName} by ${band}`;
      return { key: `${side}${first}`, name, side, chance: between(lead, first, last) };
    }),
  );
  const columns = event.sides.map((side) => event[side].shortName);
  return grid(heading(TABS.game, 'Winning Margin'), columns, market(event, 'margin', 'Winning Margin', bands));
}

function totalBands(event: SportEvent, width: number): MarketGroup {
  const name = `Total ${wordsOf(event)[1]} Bands`;
  // Puts the expected total in the fifth of eight bands. For 223 points and a width of 10,
  // round(22.3) - 4 = 18, so the bands start at 180 and 223 falls into 220-229. Low totals start
  // at 0 instead.
  const lowest = Math.max(0, Math.round(expected(totalOf(event.opening)) / width) - 4) * width;
  const bands = range(8).map((index) => {
    const [first, last] = [lowest + index * width, lowest + (index + 1) * width - 1];
    const label = index === 7 ? `${first}+` : [...new Set([first, last])].join('-');
    // The first band reaches down to 0 and the last up without end, so the eight cover every total
    // with no gap or overlap, and just one of them wins. The name of the first says so, as in "189
    // or Fewer", unless it holds 0 alone.
    return {
      key: index,
      name: index === 0 && last > 0 ? `${last} or Fewer` : label,
      chance: between(totalOf, index === 0 ? 0 : first, index === 7 ? Infinity : last),
    };
  });
  const one = market(event, 'bands', name, bands);
  return fullWidth(heading(TABS.game, name, { layout: 'single_row_scroll' }), one);
}

function correctScore(event: SportEvent): MarketGroup {
  // Five home wins, five draws and five away wins, in the order in which `grid` fills its three
  // columns. In each key the home goals come first. Other scores, such as 4-0, can't be picked.
  const scores = '10 20 21 30 31 00 11 22 33 44 01 02 12 03 13'.split(' ').map((key) => {
    const goals = (side: Side, count: number) => between((state) => scoreOf(state, side), count, count);
    const [home, away] = [goals('home', Number(key[0])), goals('away', Number(key[1]))];
    // Treats the goals of the two sides as independent and multiplies their chances. At the end
    // both factors are 1 or 0, so only the exact score gives 1. The line of 0 is a filler, as
    // `between` ignores it.
    return { key, name: [...key].join('-'), chance: (state: MatchState) => home(state, 0) * away(state, 0) };
  });
  const columns = [event.home.shortName, 'Draw', event.away.shortName];
  return grid(heading(TABS.game, 'Correct Score'), columns, market(event, 'score', 'Correct Score', scores));
}

/** How often a football score ends in each digit, in percent. */
const LAST_DIGITS = [17, 10, 4, 12, 15, 4, 8, 18, 7, 5];

function squares(event: SportEvent): MarketGroup {
  // Until the end the chance comes from the table whatever the score is, which suits a market that
  // is offered before the match only.
  const endsIn = (state: MatchState, side: Side, digit: number) =>
    state.phase === 'ended' ? Number(state.score[side] % 10 === digit) : LAST_DIGITS[digit]! / 100;
  const cells = range(100).map((cell) => {
    // The home digit picks the row and the away digit the column, but the key names the away digit
    // first: cell 37 is home 3 and away 7, with the key "73".
    const [home, away] = [Math.floor(cell / 10), cell % 10];
    return {
      key: `${away}${home}`,
      name: `${event.away.shortName} ${away}, ${event.home.shortName} ${home}`,
      // The rarest squares would be too long to be offered.
      chance: (state: MatchState) => {
        const chance = endsIn(state, 'away', away) * endsIn(state, 'home', home);
        // The floor must not apply after the end, where a losing square has to be exactly 0.
        // Before it, two digits of 4 percent give 0.0016, which is raised to 0.005.
        return state.phase === 'ended' ? chance : Math.max(0.005, chance);
      },
    };
  });
  const one = market(event, 'squares', 'Final Score Squares', cells, { isPreMatchOnly: true, standsAlone: true });
  return {
    layout: 'squares',
    markets: [one],
    rows: range(10).map((row) => ({ cells: one.selections.slice(row * 10, row * 10 + 10) })),
    conditions: "The last digit of each team's final score",
    ...heading('Squares', one.name),
  };
}

/**
 * The product of each side's chance of at least one goal: 0.8 and 0.7 give 0.56. The span limits
 * both to the same periods.
 */
const bothScore = (event: SportEvent, name: string, span?: Span) =>
  yesNo(
    event,
    codeOf(name),
    name,
    (state) => chanceAbove(scoreOf(state, 'home', span), 0) * chanceAbove(scoreOf(state, 'away', span), 0),
  );

const oddOrEven = (event: SportEvent) =>
  fullWidth(
    heading(TABS.game, 'Total Odd or Even'),
    market(
      event,
      'parity',
      'Total Odd or Even',
      ['Even', 'Odd'].map((name, rest) => ({
        key: codeOf(name),
        name,
        // `rest` is the index in the list of names, so Even must come first. A total of 0 counts
        // as even.
        chance: (state) => (state.phase === 'ended' ? Number(totalOf(state).soFar % 2 === rest) : 0.5),
      })),
    ),
  );

const STAR_PROPS = { ...POPULAR, hasTiles: true, hasInjuryProtection: true };

/**
 * Functions, so that an event's markets are built only when asked for. The lists of numbers below
 * go by roster position, so changing the order of a roster changes who gets which.
 */
const PROPS: Partial<Record<Format, (event: SportEvent) => MarketGroup[]>> = {
  basketball: (event) => [
    playerTotals(event, 'Points', scorers(event), STAR_PROPS),
    milestones(event, heading(TABS.players, 'Alternate Points', POPULAR), 'Points', scorers(event), 5),
    playerTotals(event, 'Rebounds', counted(event, 'rebounds', [4, 4.5, 6, 8.5, 11])),
    playerTotals(event, 'Assists', counted(event, 'assists', [8, 4.5, 3.5]), { layout: 'stacked' }),
    ...halvesAndQuarters(event),
    winningMargin(event, [1, 6, 11, 16]),
    totalBands(event, 10),
    oddOrEven(event),
  ],
  americanfootball: (event) => {
    // Shared by the totals and the milestones, so that both follow the same forecast of a player.
    const receiving = counted(event, 'receiving', [0, 0, 0, 74, 55, 34, 42], 12);
    return [
      toScore(event, 'Touchdown Scorer', 'Touchdowns'),
      playerTotals(event, 'Passing Yards', counted(event, 'passing', [240], 11), {
        ...POPULAR,
        layout: 'stacked',
        hasInjuryProtection: true,
      }),
      playerTotals(event, 'Rushing Yards', counted(event, 'rushing', [18, 68, 30], 5)),
      playerTotals(event, 'Receiving Yards', receiving),
      milestones(event, heading(TABS.players, 'Alternate Receiving Yards'), 'Receiving Yards', receiving, 20),
      ...halvesAndQuarters(event),
      winningMargin(event, [1, 7, 13, 19]),
      totalBands(event, 7),
      oddOrEven(event),
      squares(event),
    ];
  },
  baseball: (event) => [
    toScore(event, 'Runs Batted In', 'RBIs'),
    playerTotals(event, 'Strikeouts', counted(event, 'strikeouts', [6]), { ...POPULAR, layout: 'stacked' }),
    playerTotals(event, 'Hits', counted(event, 'hits', [0, 0, 0, 0, 1.2, 0.9, 1.1, 1, 1])),
    periodLines(event, 'Innings', 'First 3 Innings', [1, 3]),
    periodLines(event, 'Innings', 'First 5 Innings', [1, 5]),
    periodLines(event, 'Innings', 'First 7 Innings', [1, 7]),
    winningMargin(event, [1, 2, 3, 5]),
    totalBands(event, 2),
    oddOrEven(event),
  ],
  icehockey: (event) => [
    toScore(event, 'Goal Scorer', 'Goals'),
    playerTotals(event, 'Shots on Goal', counted(event, 'shots', [3.6, 3, 2.8, 2.4, 1.8]), POPULAR),
    playerTotals(event, 'Saves', counted(event, 'saves', [0, 0, 0, 0, 0, 0, 27]), { layout: 'stacked' }),
    ...numberedPeriods(event, 'Period'),
    winningMargin(event, [1, 2, 3, 4]),
    totalBands(event, 1),
    oddOrEven(event),
  ],
  football: (event) => [
    fullWidth(
      heading(TABS.game, 'Both Teams to Score', POPULAR),
      bothScore(event, 'Both Teams to Score'),
      bothScore(event, 'Both to Score in the 1st Half', [1, 1]),
    ),
    fullWidth(heading(TABS.lines, 'Draw No Bet'), moneyline(event, 'drawnobet', 'Draw No Bet')),
    fullWidth(
      heading(TABS.lines, 'Double Chance'),
      market(
        event,
        'doublechance',
        'Double Chance',
        event.sides.map((side) => ({
          key: side,
          side,
          name: `${event[side].shortName} or Draw`,
          // A side is covered unless the other one is ahead, so a draw settles both selections as
          // won.
          chance: (state) => 1 - aheadChance(state, otherSide(side)),
        })),
      ),
    ),
    toScore(event, 'Goal Scorer', 'Goals'),
    playerTotals(event, 'Shots', counted(event, 'shots', [3.2, 2.6, 1.6, 1.4])),
    ...[1, 2].map((half) => {
      // In soccer a period is a half, so each result spans one period.
      const name = `${ORDINALS[half - 1]} Half Result`;
      return threePack(heading('Halves', name), threeWay(event, codeOf(name), name, [half, half]));
    }),
    correctScore(event),
    totalBands(event, 1),
  ],
};

function tennisSets(event: SportEvent): MarketGroup[] {
  // The sets that the winner lost are 0 or 1, as the match goes to two sets. Each side's pair
  // stands together, which gives `grid` two rows.
  const finals = event.sides.flatMap((side) =>
    [0, 1].map((lost) => ({
      key: `${side}${lost}`,
      side,
      name: `${event[side].shortName} 2-${lost}`,
      // `setsChance` takes the final sets by home and away, so the winner's 2 has to go to the
      // right side.
      chance: (state: MatchState) =>
        setsChance(state, side === 'home' ? { home: 2, away: lost } : { home: lost, away: 2 }),
    })),
  );
  const winners = [1, 2].map((set) =>
    market(
      event,
      `set${set}`,
      `${ORDINALS[set - 1]} Set Winner`,
      forSides(event, (side) => (state) => (side === 'home' ? setChance(state, set) : 1 - setChance(state, set))),
      { refund: ({ progress }) => (progress < set ? 'void' : undefined) },
    ),
  );
  const columns = event.sides.map((side) => event[side].shortName);
  return [
    grid(heading('Sets', 'Set Betting', POPULAR), columns, market(event, 'sets', 'Set Betting', finals)),
    fullWidth(heading('Sets', 'Set Winner', POPULAR), ...winners),
  ];
}

function duel(event: SportEvent): MarketGroup[] {
  const head = heading(TABS.lines, 'Winner', { ...POPULAR, layout: 'standard_six_pack' });
  const main = sixPack(event, head, ['Winner'], [moneyline(event, 'moneyline', 'Winner')]);
  const methods = { ufcmma: ['Decision', 'KO/TKO', 'Submission'], boxing: ['Decision', 'KO/TKO'] }[
    event.league.sportId
  ];
  if (!methods) return [main];
  // One draw serves both markets below, so their results agree: the fight goes the distance
  // exactly when the method is a decision. The weights are divided by their sum, so without the
  // third a decision has 46 / 80 = 0.575 rather than 0.46.
  const by = drawnOutcome(`${event.id}/method`, [46, 34, 20].slice(0, methods.length));
  const victories = event.sides.flatMap((side) =>
    methods.map((method, index) => ({
      key: `${side}${index}`,
      side,
      name: `${event[side].shortName} by ${method}`,
      // The winner and the method are taken as independent: 0.6 to win and 0.46 for a decision
      // give 0.276.
      chance: (state: MatchState) => winChance(state, side) * by(index)(state, 0),
    })),
  );
  const columns = event.sides.map((side) => event[side].shortName);
  const [method, distance] = ['Method of Victory', 'To Go the Distance'];
  return [
    main,
    grid(heading('Fight Props', method, POPULAR), columns, market(event, 'method', method, victories)),
    fullWidth(heading('Fight Props', distance, POPULAR), yesNo(event, 'distance', distance, by(0))),
  ];
}

function outright(event: SportEvent, title: string): MarketGroup {
  // Seeded by the event, so teams fall into the same order each time. That matters because the
  // place is both the selection's key and what decides its weight. Entrants without a team keep
  // the order they come in.
  const dice = new Dice(event.id, 'field');
  const entrants = event.competitors[0]?.team ? dice.shuffled(event.competitors) : event.competitors;
  // The weights fall slowly, from 1/3 to 1/4 to 1/5. In a field of three the first would have
  // about 0.43.
  const wins = drawnOutcome(
    `${event.id}/winner`,
    entrants.map((_, place) => 1 / (place + 3)),
  );
  const drafts = entrants.map(({ name, athlete }, place) => ({ key: place, name, athlete, chance: wins(place) }));
  const one = market(event, 'winner', title, drafts, { standsAlone: true });
  const rows = entrants.map(({ name, team, athlete }, place) => ({
    label: name,
    team: team?.name,
    athlete,
    cells: [one.selections[place]!],
  }));
  return { layout: 'standard', columns: ['Winner'], markets: [one], rows, ...heading(TABS.lines, title, POPULAR) };
}

const BOOSTED_FEAT: Partial<Record<Format, [least: number, text: string]>> = {
  basketball: [25, 'to Score 25+ Points'],
  americanfootball: [1, 'to Score a Touchdown'],
  baseball: [1, 'to Drive in a Run'],
  icehockey: [1, 'to Score'],
  football: [1, 'to Score'],
};

/**
 * The conditions come first because a boost needs a feat for its format, and a listing with filler
 * markets gets none.
 */
export function boostsOffered(event: SportEvent): MarketGroup[] {
  const feat = BOOSTED_FEAT[event.format];
  if (!feat || !event.hasBoosts || event.listing.fillerMarkets !== undefined) return [];
  const markets = event.sides.map((side) => {
    const { athlete, forecast } = scoringStats(event.format, event[side], side)[0]!;
    // In soccer a draw must not count as a win.
    const wins = event.format === 'football' ? aheadChance : winChance;
    const chance = (state: MatchState) => wins(state, side) * between(forecast, feat[0])(state, 0);
    // Taken from the opening, so the old price in the name and the boosted one stay fixed. The
    // chance itself still follows the match and gives the result.
    const usual = chance(event.opening);
    const name = `${event[side].shortName} to Win & ${athlete.name} ${feat[1]} (Was ${signed(priceOfChance(usual))})`;
    // Pricing a smaller chance pays more: 0.25 is priced as if it were 0.20.
    const selection = { key: 'yes', name, side, athlete, chance, fixedPrice: priceOfChance(usual * 0.8) };
    const traits = { isBoost: true, isPreMatchOnly: true, standsAlone: true };
    return market(event, `boost${side}`, 'Odds Boost', [selection], traits);
  });
  const rows = markets.map(({ selections }) => ({ label: selections[0]!.name, cells: selections }));
  return [{ layout: 'standard', markets, rows, ...heading(TABS.boosts, 'Odds Boosts') }];
}

/** Ten markets to a group. */
function filler(event: SportEvent, count: number): MarketGroup[] {
  // For 25 markets there are three groups, and the last is cut to 25 - 20 = 5. The same players
  // come back in each, so the group's number in the name keeps their codes apart.
  return range(Math.ceil(count / 10)).map((group) => {
    const stats = counted(event, `filler${group}`, [12, 11, 10, 9, 8]).slice(0, count - group * 10);
    return playerTotals(event, `Fantasy Score ${group + 1}`, stats, POPULAR);
  });
}

/** What lists need: the main lines first, and the groups that share their markets. */
export function linesOffered(event: SportEvent): MarketGroup[] {
  const { title, fillerMarkets } = event.listing;
  if (title) return [outright(event, title)];
  if (event.format === 'duel') return duel(event);
  // An undefined end makes `slice` keep the whole list.
  return gameLines(event).slice(0, fillerMarkets === undefined ? undefined : 1);
}

/** The rest, which is most of the work. */
export function propsOffered(event: SportEvent): MarketGroup[] {
  const { fillerMarkets } = event.listing;
  // A count of 0 is also a filler listing, which then has no props at all.
  if (fillerMarkets !== undefined) return filler(event, fillerMarkets);
  if (event.format === 'tennis') return tennisSets(event);
  const props = PROPS[event.format];
  // A duel ends up here without an entry and gets nothing, as its groups are all among the lines.
  return props ? [teamTotals(event), ...props(event)] : [];
}
