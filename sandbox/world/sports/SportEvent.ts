import { MINUTE_MS, type Clock } from '../clock';
import type { League } from '../leagues';
import { Dice, range, sum } from './dice';
import type { Market, MarketGroup, Selection } from './markets';
import { beforeStart, stateOfScript, withCorrection, type MatchState } from './matchState';
import { nextScoreGroup, nthScoreMarkets } from './nextScore';
import { boostsOffered, linesOffered, propsOffered } from './offer';
import { priceOfChance, type Price } from './prices';
import type { Competitor, Listing } from './programme';
import { bySide, RULES, type BySide, type Format, type Script, type Side } from './scripts';

/** What a test fixed by hand about an event, a market or a selection. */
export interface Steering {
  active?: boolean;
  display?: boolean;
  line?: number;
  price?: Price;
}

export interface SelectionQuote {
  selection: Selection;
  active: boolean;
  display: boolean;
  price: Price;
}

interface MarketQuote {
  market: Market;
  active: boolean;
  display: boolean;
  line?: number;
  selections: SelectionQuote[];
}

export type Result = 'won' | 'lost' | 'push' | 'void';

/** Nobody is offered a certainty, or what can't happen. */
const isOpenChance = (chance: number) => chance > 0.003 && chance < 0.985;

const isDecided = (chances: number[]) => chances.every((chance) => chance === 0 || chance === 1);

const SUSPENSION_MS = 6000;

/** One match or outright. It runs no timer: everything about it follows from the clock when it is asked. */
export class SportEvent {
  readonly id: string;
  readonly league: League;
  readonly competitors: Competitor[];
  readonly home: Competitor;
  readonly away: Competitor;
  readonly format: Format;
  /** In the order of the event's name. */
  readonly sides: readonly [Side, Side];
  /** The match before its start, as the book saw it first. */
  readonly opening: MatchState;
  startsAtMs: number;
  isRemoved = false;

  private readonly steerings: Map<string, Steering>;
  private readonly corrections: { period: number; points: BySide<number> }[] = [];
  private stopped?: { atMs: number; elapsedMs: number };
  private moment?: { atMs: number; state: MatchState; quotes: Map<Market, MarketQuote> };
  private writtenScript?: Script;
  private readonly offered = new Map<typeof linesOffered, MarketGroup[]>();
  /** By their codes, as far as they were built. */
  private readonly markets = new Map<string, Market>();

  constructor(
    readonly listing: Listing,
    private readonly clock: Clock,
    private readonly worldBeganAtMs: number,
    private readonly onChange: () => void,
  ) {
    ({ id: this.id, league: this.league, competitors: this.competitors, startsAtMs: this.startsAtMs } = listing);
    [this.home, this.away] = listing.competitors as [Competitor, Competitor];
    this.steerings = new Map(Object.entries(listing.steerings ?? {}));
    const { sportId } = listing.league;
    this.format = listing.title ? 'field' : sportId in RULES ? (sportId as Format) : 'duel';
    const isAmerican = ['basketball', 'americanfootball', 'baseball', 'icehockey'].includes(this.format);
    this.sides = isAmerican ? ['away', 'home'] : ['home', 'away'];
    this.opening = beforeStart(this.format, listing.expected ?? this.inventExpectedScores(), this.inventPace());
  }

  get name(): string {
    if (this.listing.title) return `${this.league.name} ${this.listing.title}`;
    return this.sides.map((side) => this[side].name).join(this.sides[0] === 'away' ? ' at ' : ' vs ');
  }

  /** Only such a match is traded in play. */
  get hasLiveScores(): boolean {
    return this.format !== 'duel' && this.format !== 'field';
  }

  get hasBoosts(): boolean {
    return this.id.startsWith('1') || new Dice(this.id, 'boost').happens(0.15);
  }

  get phase(): MatchState['phase'] {
    return this.state().phase;
  }

  get isActive(): boolean {
    const isTraded = this.phase === 'upcoming' || (this.phase === 'live' && this.hasLiveScores);
    return isTraded && !this.isRemoved && this.steerings.get(this.id)?.active !== false;
  }

  /** A finished match stays for a while, so that whoever watches it sees the final score. */
  get isDisplayed(): boolean {
    if (this.isRemoved || this.steerings.get(this.id)?.display === false) return false;
    if (this.phase !== 'ended') return true;
    return this.clock.now() < (this.stopped?.atMs ?? this.startsAtMs + this.script.endMs) + 2 * MINUTE_MS;
  }

  state(): MatchState {
    return this.now().state;
  }

  get mainGroup(): MarketGroup {
    return this.offer(linesOffered)[0]!;
  }

  get boosts(): MarketGroup[] {
    return this.offer(boostsOffered);
  }

  /** The main lines come first. */
  groups(): MarketGroup[] {
    const micro = nextScoreGroup(this);
    return [
      this.mainGroup,
      ...(micro ? [micro] : []),
      ...this.offer(linesOffered).slice(1),
      ...this.offer(propsOffered),
      ...this.boosts,
    ];
  }

  /** By its id or its code. */
  market(idOrCode: string): Market | undefined {
    const code = idOrCode.startsWith(`${this.id}-`) ? idOrCode.slice(this.id.length + 1) : idOrCode;
    const nth = Number(/^next(\d+)(team|player)$/.exec(code)?.[1]);
    if (
      !this.markets.has(code) &&
      this.phase !== 'upcoming' &&
      nth >= 1 &&
      nth <= this.state().scoringPlays.length + 1
    ) {
      for (const one of nthScoreMarkets(this, nth)) if (!this.markets.has(one.code)) this.markets.set(one.code, one);
    }
    for (const build of [linesOffered, boostsOffered, propsOffered]) if (!this.markets.has(code)) this.offer(build);
    return this.markets.get(code);
  }

  /** A market as it stands now, at its main line or at another. */
  quote(market: Market, line?: number): MarketQuote {
    const { quotes } = this.now();
    const main = quotes.get(market) ?? this.priceMarket(market, this.mainLine(market), true);
    quotes.set(market, main);
    return line === undefined || line === main.line ? main : this.priceMarket(market, line, false);
  }

  /** The main line and three to either side, lowest first; none for a market without moving lines. */
  movingLines(market: Market): number[] {
    const { line } = this.quote(market);
    const { lineStep } = market;
    if (line === undefined || !lineStep) return [];
    return [-3, -2, -1, 0, 1, 2, 3]
      .map((steps) => line + steps * lineStep)
      .filter((one) => market.kind !== 'total' || one > 0);
  }

  /** How a selection taken at a line (the home side's) ended. Nothing while it can still go either way. */
  resultOf(market: Market, selection: Selection, line?: number): Result | undefined {
    const state = this.state();
    if (this.isRemoved) return 'void';
    if (state.phase === 'upcoming') return undefined;
    if (market.lineAt && line === undefined) throw new Error(`${market.id} is settled at a line`);
    if (state.phase === 'live' && !isDecided(market.selections.map(({ chance }) => chance(state, line ?? 0)))) {
      return undefined;
    }
    return market.refund?.(state, line ?? 0) ?? (selection.chance(state, line ?? 0) > 0.5 ? 'won' : 'lost');
  }

  /** Fixes something about the event, a market or a selection, until it is released. */
  steer(id: string, steering: Steering): void {
    this.steerings.set(id, { ...this.steerings.get(id), ...steering });
    this.changed();
  }

  release(id: string): void {
    this.steerings.delete(id);
    this.changed();
  }

  /** Starts the match now, or as if it had started so long ago. */
  start(elapsedMs = 0): void {
    this.startsAtMs = this.clock.now() - elapsedMs;
    this.stopped = undefined;
    this.corrections.length = 0;
    this.changed();
  }

  /** The match plays on from this score. In tennis it is in sets. */
  setScore(score: BySide<number>): void {
    if (this.phase === 'upcoming') this.start();
    const state = this.state();
    this.corrections.push({ period: state.period, points: bySide((side) => score[side] - state.score[side]) });
    this.changed();
  }

  /** A match with a score on the board ends as it stands; any other as it would have. */
  end(score?: BySide<number>): void {
    const atMs = this.clock.now();
    const endsAsItStands = this.phase === 'live' && this.hasLiveScores;
    this.stopped ??= { atMs, elapsedMs: endsAsItStands ? atMs - this.startsAtMs : Infinity };
    this.startsAtMs = Math.min(this.startsAtMs, atMs);
    this.moment = undefined;
    if (score) this.setScore(score);
    else this.changed();
  }

  /** Takes it off the book, which voids its bets. */
  remove(): void {
    this.isRemoved = true;
    this.changed();
  }

  private changed(): void {
    this.moment = undefined;
    this.onChange();
  }

  private get script(): Script {
    return (this.writtenScript ??= RULES[this.format].write(new Dice(this.id, 'plays'), this.opening.expected));
  }

  /** Builds a part of the offer when it is first needed. */
  private offer(build: typeof linesOffered): MarketGroup[] {
    const known = this.offered.get(build);
    if (known) return known;
    const groups = build(this);
    this.offered.set(build, groups);
    for (const market of groups.flatMap(({ markets }) => markets)) this.markets.set(market.code, market);
    return groups;
  }

  private inventExpectedScores(): BySide<number> {
    const dice = new Dice(this.id, 'form');
    const { averageScore, widestEdge } = RULES[this.format];
    const isLowScoring = ['wnba', 'collegeBasketball'].includes(this.league.competitionType);
    const average = averageScore * dice.between(0.94, 1.06) * (isLowScoring ? 0.72 : 1);
    const edge = widestEdge * dice.between(-0.7, 1);
    return { home: average * (1 + edge), away: average * (1 - edge) };
  }

  /** Some start strongly, others finish so: without it every quarter would have the same prices. */
  private inventPace(): BySide<number[]> {
    const dice = new Dice(this.id, 'pace');
    const { periods, averageScore, spread } = RULES[this.format];
    // Few goals fall less evenly than many points.
    const sway = 0.3 * Math.sqrt(spread / averageScore);
    return bySide(() => {
      const parts = range(periods).map(() => dice.between(1 - sway, 1 + sway));
      return parts.map((part) => (part * periods) / sum(parts));
    });
  }

  /** The match moves on in whole seconds, so that one response or one round of pushes prices each market once. */
  private now() {
    const atMs = this.startsAtMs + Math.floor((this.clock.now() - this.startsAtMs) / 1000) * 1000;
    if (this.moment?.atMs !== atMs) this.moment = { atMs, state: this.stateAt(atMs), quotes: new Map() };
    return this.moment;
  }

  private stateAt(atMs: number): MatchState {
    const opening = { ...this.opening, expected: this.opinion() };
    if (atMs < this.startsAtMs) return opening;
    const played = stateOfScript(opening, this.script, this.stopped?.elapsedMs ?? atMs - this.startsAtMs);
    const state = this.corrections.reduce((soFar, { period, points }) => withCorrection(soFar, period, points), played);
    return this.stopped ? { ...state, phase: 'ended' } : state;
  }

  /** The money that comes in sways the book a little, so that prices also move before the start. */
  private opinion(): BySide<number> {
    const dice = new Dice(this.id, 'sway');
    const minutes = (this.clock.now() - this.worldBeganAtMs) / MINUTE_MS;
    const { averageScore, spread } = RULES[this.format];
    const sway = () => 0.035 * Math.sqrt(averageScore * spread) * Math.sin(minutes * dice.between(-1.5, 1.5));
    const [lead, total] = [sway(), sway()];
    return { home: this.opening.expected.home + total + lead, away: this.opening.expected.away + total - lead };
  }

  /** A line follows the score, but not the sway. */
  private mainLine(market: Market): number | undefined {
    return this.steerings.get(market.id)?.line ?? market.lineAt?.({ ...this.state(), expected: this.opening.expected });
  }

  /** After a score the traders need a moment. In basketball and tennis only now and then. */
  private isSuspended(): boolean {
    const { scoredAtMs } = this.state();
    const everyNth = { basketball: 12, tennis: 4 }[this.format as string] ?? 1;
    const sinceMs = this.now().atMs - this.startsAtMs - (scoredAtMs.at(-1) ?? -Infinity);
    return scoredAtMs.length % everyNth === 0 && sinceMs < SUSPENSION_MS;
  }

  private priceMarket(market: Market, line: number | undefined, isMainLine: boolean): MarketQuote {
    const state = this.state();
    const chances = market.selections.map(({ chance }) => chance(state, line ?? 0));
    const isOver =
      state.phase === 'ended' || (state.phase === 'live' && market.isPreMatchOnly === true) || isDecided(chances);
    const steering = this.steerings.get(market.id);
    const display = !isOver && !this.isRemoved && steering?.display !== false;
    return {
      market,
      line,
      display,
      active: display && this.isActive && (steering?.active ?? !this.isSuspended()),
      selections: market.selections.map((selection, index) => {
        const own = this.steerings.get(selection.id);
        const chance = chances[index]!;
        return {
          selection,
          active: own?.active ?? isOpenChance(chance),
          display: own?.display ?? true,
          price: (isMainLine ? own?.price : undefined) ?? selection.fixedPrice ?? priceOfChance(chance),
        };
      }),
    };
  }
}
