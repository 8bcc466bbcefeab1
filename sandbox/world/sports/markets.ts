import type { Athlete } from '../leagues';
import { Dice, sum } from './dice';
import { chanceAbove, chanceBelow, chanceBetween, expected, type Forecast } from './forecast';
import type { MatchState } from './matchState';
import { aheadChance, drawChance, leadOf, scoreOf, winChance, type Span } from './outlook';
import type { Price } from './prices';
import type { Side } from './scripts';
import type { SportEvent } from './SportEvent';

/** `line` is the market's, which for a handicap is the home side's. */
type Chance = (state: MatchState, line: number) => number;

export interface Selection {
  id: string;
  name: string;
  type: Side | 'draw' | 'over' | 'under' | 'generic';
  /** As a leg of a quick pick reads, where the name alone would not tell. */
  legName?: string;
  side?: Side;
  athlete?: Athlete;
  /** One rule gives the price and the result: once the match is over, the chance is 1 or 0. */
  chance: Chance;
  /** Stands whatever the chance, as a boost does. */
  fixedPrice?: Price;
}

export interface Market {
  id: string;
  /** Unique within its event, and the same in every event. */
  code: string;
  name: string;
  kind: 'winner' | 'handicap' | 'total';
  selections: Selection[];
  lineAt?: (state: MatchState) => number;
  /** The distance between its moving lines, if it has any. */
  lineStep?: number;
  /** Asked when the match is over: the stake comes back. */
  refund?: (state: MatchState, line: number) => 'push' | 'void' | undefined;
  isPreMatchOnly?: boolean;
  /** It can't be combined with another market of its event. */
  standsAlone?: boolean;
  isBoost?: boolean;
  athlete?: Athlete;
  /** The number that a player's market is about. */
  stat?: (state: MatchState) => Forecast;
}

type SelectionDraft = Omit<Selection, 'id' | 'type'> & { key: string | number; type?: Selection['type'] };
type Traits = Partial<Omit<Market, 'id' | 'code' | 'name' | 'selections'>>;

export function market(
  event: SportEvent,
  code: string,
  name: string,
  drafts: SelectionDraft[],
  traits?: Traits,
): Market {
  const id = `${event.id}-${code}`;
  const selections = drafts.map(({ key, ...draft }): Selection => ({ id: `${id}-${key}`, type: 'generic', ...draft }));
  return { id, code, name, kind: 'winner', selections, ...traits };
}

const halfLine = (value: number) => Math.floor(value) + 0.5;

export const forSides = (event: SportEvent, chanceOf: (side: Side) => Chance): SelectionDraft[] =>
  event.sides.map((side) => ({ key: side, type: side, side, name: event[side].name, chance: chanceOf(side) }));

const pushesOn = (forecast: Forecast, line: number) => (forecast.soFar === line ? 'push' : undefined);

export const moneyline = (event: SportEvent, code: string, name: string, span?: Span): Market =>
  market(
    event,
    code,
    name,
    forSides(event, (side) => (state) => winChance(state, side, span)).map((draft) => ({
      ...draft,
      legName: `${draft.name} to Win`,
    })),
    { refund: (state) => pushesOn(scoreOf(state, 'home', span), scoreOf(state, 'away', span).soFar) },
  );

export function threeWay(event: SportEvent, code: string, name: string, span?: Span): Market {
  const [first, second] = forSides(event, (side) => (state) => aheadChance(state, side, span)).map((draft) => ({
    ...draft,
    legName: `${draft.name} to Win`,
  }));
  const draw: SelectionDraft = { key: 'draw', type: 'draw', name: 'Draw', chance: (state) => drawChance(state, span) };
  return market(event, code, name, [first!, draw, second!]);
}

export function handicap(event: SportEvent, code: string, name: string, span?: Span, traits?: Traits): Market {
  const covers =
    (side: Side): Chance =>
    (state, line) =>
      (side === 'home' ? chanceAbove : chanceBelow)(leadOf(state, span), -line);
  // Runs and pucks are traditionally offered at one and a half.
  const least = !span && ['baseball', 'icehockey'].includes(event.format) ? 1.5 : 0.5;
  return market(event, code, name, forSides(event, covers), {
    kind: 'handicap',
    lineAt: (state) => {
      const line = -halfLine(expected(leadOf(state, span)));
      return Math.sign(line) * Math.max(least, Math.abs(line));
    },
    refund: (state, line) => pushesOn(leadOf(state, span), -line),
    ...traits,
  });
}

type Forecaster = (state: MatchState) => Forecast;

export const overUnder = (event: SportEvent, code: string, name: string, of: Forecaster, traits?: Traits): Market =>
  market(
    event,
    code,
    name,
    [
      { key: 'over', type: 'over', name: 'Over', chance: (state, line) => chanceAbove(of(state), line) },
      { key: 'under', type: 'under', name: 'Under', chance: (state, line) => chanceBelow(of(state), line) },
    ],
    {
      kind: 'total',
      lineAt: (state) => halfLine(expected(of(state))),
      refund: (state, line) => pushesOn(of(state), line),
      ...traits,
    },
  );

export const yesNo = (event: SportEvent, code: string, name: string, yes: Chance, traits?: Traits): Market =>
  market(
    event,
    code,
    name,
    [
      { key: 'yes', name: 'Yes', legName: name, chance: yes },
      { key: 'no', name: 'No', legName: `${name}: No`, chance: (state, line) => 1 - yes(state, line) },
    ],
    traits,
  );

export const between =
  (of: Forecaster, lowest: number, highest = Infinity): Chance =>
  (state) =>
    chanceBetween(of(state), lowest, highest);

/** One of several outcomes that no scoreboard shows. Gives the chance of each, by its index. */
export function drawnOutcome(seed: string, weights: number[]): (index: number) => Chance {
  const drawn = new Dice(seed).weighted(weights);
  return (index) => (state) => (state.phase === 'ended' ? Number(index === drawn) : weights[index]! / sum(weights));
}

/** Markets as they are laid out together. */
export interface MarketGroup {
  /** Unique within its event. */
  key: string;
  name: string;
  layout:
    | 'standard_six_pack'
    | 'alternative_six_pack'
    | 'standard_three_pack'
    | 'moving_lines_slider'
    | 'market_tabs'
    | 'selection_tabs'
    | 'combined'
    | 'stacked'
    | 'full_width_selections'
    | 'selection_grid'
    | 'single_row_scroll'
    | 'alt_player_prop'
    | 'squares'
    | 'microbetting'
    | 'standard';
  /** The event page's tab. */
  tab: string;
  /** It is also on the first tab. */
  isPopular?: boolean;
  markets: Market[];
  columns?: string[];
  rows: MarketRow[];
  hasTiles?: boolean;
  hasInjuryProtection?: boolean;
  conditions?: string;
}

export interface MarketRow {
  label?: string;
  side?: Side;
  athlete?: Athlete;
  team?: string;
  description?: string;
  footer?: string;
  cells: Selection[];
}
