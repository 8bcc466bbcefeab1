import type { LiveSport } from '@varantis/core-data-stream/sportsbook';
import { normalizeSport } from './sportInfo';

interface SportLooks {
  /** Sets, games and points stand side by side, which takes more room than one score: `ScoreAsTennis` draws them. */
  hasThreeFigures: boolean;
  /** In a box score: what the line of the state of play is made of. */
  stateOfPlay: 'clock' | 'inning' | 'set';
  /** How many lines the play takes below the score. */
  spotlightLines: 0 | 1 | 2;
  /** The names of the columns after the periods. */
  summaryHeaders: readonly string[];
  /** Whether these say something once the match is over. */
  keepsSummary: boolean;
  /** The name of the one column where nothing but the score is known. */
  scoreHeader: string;
  /** A match is offered with three outcomes, the draw between the teams. */
  canDraw: boolean;
  /** A box score shows the teams by their helmets until the match begins. */
  hasHelmets: boolean;
  /** What a helmet is drawn as where a player's row asks for one. It does so whenever he has a number. */
  helmet: 'football' | 'hockey' | 'none';
  /** In the smallest box score: how large a crest is in a large box, and in others. */
  crestSizes: readonly [large: number, other: number];
  /** A team without a short form of its own gets one made of its name. */
  shortensNames: boolean;
  /** In which of the teams' colours a box score is painted. */
  teamColors: 'primary' | 'secondary';
}

const USUAL: SportLooks = {
  hasThreeFigures: false,
  stateOfPlay: 'clock',
  spotlightLines: 1,
  summaryHeaders: ['T'],
  keepsSummary: true,
  scoreHeader: 'T',
  canDraw: false,
  hasHelmets: false,
  helmet: 'football',
  crestSizes: [62, 48],
  shortensNames: false,
  teamColors: 'primary',
};

const looks: Record<LiveSport, SportLooks> = {
  americanfootball: { ...USUAL, hasHelmets: true },
  baseball: { ...USUAL, stateOfPlay: 'inning', summaryHeaders: ['R', 'H', 'E'], helmet: 'none' },
  basketball: { ...USUAL, helmet: 'none' },
  // Soccer, whose scorers stand below each side.
  football: {
    ...USUAL,
    spotlightLines: 2,
    canDraw: true,
    crestSizes: [54, 40],
    shortensNames: true,
    teamColors: 'secondary',
  },
  icehockey: { ...USUAL, helmet: 'hockey', shortensNames: true },
  // The points of a tennis game say nothing once the match is over: the sets do.
  tennis: {
    ...USUAL,
    hasThreeFigures: true,
    stateOfPlay: 'set',
    spotlightLines: 0,
    summaryHeaders: ['Pts'],
    keepsSummary: false,
    scoreHeader: 'Sets',
  },
};

const rugby: SportLooks = { ...USUAL, shortensNames: true };

const all: Readonly<Record<string, SportLooks>> = { ...looks, rugbyleague: rugby, rugbyunion: rugby };

/** How a sport's matches and scores are drawn. */
export function looksOf(sport = ''): SportLooks {
  const id = normalizeSport(sport);
  return Object.hasOwn(all, id) ? all[id]! : USUAL;
}
