/**
 * Names the kinds of market display and the small fixed vocabularies that go with them: odds
 * types, signs, market types, special odds and selection types. The display ids at the top are
 * also the keys of `templateTypes`, where several ids share one template.
 * `marketDisplayGroupTypeMap` exposes that table to lookups by arbitrary strings. The `as const`
 * objects double as sources of literal types, so changing a value changes the types derived from
 * it.
 */
export const STANDARD_SIX_PACK = 'standard_six_pack';
export const ALTERNATIVE_SIX_PACK = 'alternative_six_pack';
export const PLAYER_SIX_PACK = 'player_six_pack';
export const STANDARD_THREE_PACK = 'standard_three_pack';
export const ALTERNATIVE_THREE_PACK = 'alternative_three_pack';
export const SLIDER = 'slider';
export const MOVING_LINES_SLIDER = 'moving_lines_slider';
export const SQUARES = 'squares';
export const SELECTION_TABS = 'selection_tabs';
export const FULL_WIDTH_SELECTIONS = 'full_width_selections';
export const MARKET_TABS = 'market_tabs';
export const SELECTION_GRID = 'selection_grid';
export const COMBINED = 'combined';
export const STACKED = 'stacked';
export const SINGLE_ROW_SCROLL = 'single_row_scroll';
export const ALT_PLAYER_PROP = 'alt_player_prop';
export const MICROBETTING = 'microbetting';

/**
 * Both six packs and three packs map to 'sixpack'. An id without an entry, such as
 * `ALT_PLAYER_PROP`, reads as undefined, which the exported map's type makes callers handle.
 */
const templateTypes = {
  [STANDARD_SIX_PACK]: 'sixpack',
  [ALTERNATIVE_SIX_PACK]: 'sixpack',
  [PLAYER_SIX_PACK]: 'sixpack',
  [STANDARD_THREE_PACK]: 'sixpack',
  [ALTERNATIVE_THREE_PACK]: 'sixpack',
  [SLIDER]: 'slider',
  [MOVING_LINES_SLIDER]: 'slider',
  [SQUARES]: 'squares',
  [SELECTION_TABS]: 'selectiontabs',
  [FULL_WIDTH_SELECTIONS]: 'rowgrouped',
  [MARKET_TABS]: 'markettabs',
  [SELECTION_GRID]: 'rowgrouped',
  [COMBINED]: 'combined',
  [STACKED]: 'stacked',
  [SINGLE_ROW_SCROLL]: 'scrollable',
  [MICROBETTING]: 'micromarket',
  standard: 'standard',
} as const;

/** The kit's template that draws each display type. */
export const marketDisplayGroupTypeMap: Readonly<
  Record<string, (typeof templateTypes)[keyof typeof templateTypes] | undefined>
> = templateTypes;

/** Not the player's preference, which says "fractional": see `toSportsbookOddsType`. */
export const ODDS_TYPE = { AMERICAN: 'american', DECIMAL: 'decimal', FRACTION: 'fraction' } as const;
/**
 * Resolves to 'american' | 'decimal' | 'fraction', so a new entry in `ODDS_TYPE` widens it by
 * itself.
 */
export type OddsType = (typeof ODDS_TYPE)[keyof typeof ODDS_TYPE];

export const SIGN = { PLUS: '+', MINUS: '-', PICK: 'PICK' } as const;

export const MARKET_TYPE = {
  TWO_WAY_HANDICAP: 'two-way-handicap',
  STANDARD_MARKET_TEMPLATE: 'standard-market-template',
  OVER_UNDER: 'over-under',
  THREE_WAY_HANDICAP: 'three-way-handicap',
} as const;

export const SPECIAL_ODDS = { SUSP: 'SUSP', SP: 'SP', EVS: 'EVS' } as const;

export const SELECTION_TYPES = {
  HOME: 'home',
  DRAW: 'draw',
  AWAY: 'away',
  GENERIC: 'generic',
  OVER: 'over',
  UNDER: 'under',
} as const;

/**
 * `NAME` is `TEMPLATE_NAME` without its pipes. The three strings all differ, so a comparison must
 * use the one that matches the form of the value at hand.
 */
export const ODDS_BOOST_MARKET = {
  NAME: 'Odds Boost',
  TEMPLATE_ID: '_7cOdds_20Boost_7c',
  TEMPLATE_NAME: '|Odds Boost|',
} as const;
