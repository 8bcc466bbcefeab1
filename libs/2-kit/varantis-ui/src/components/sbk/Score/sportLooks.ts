import type { LiveSport } from '@varantis/core-data-stream/sportsbook';

interface SportLooks {
  /** Sets, games and points stand side by side, which takes more room than one score. */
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
}

const USUAL: SportLooks = {
  hasThreeFigures: false,
  stateOfPlay: 'clock',
  spotlightLines: 1,
  summaryHeaders: ['T'],
  keepsSummary: true,
  scoreHeader: 'T',
};

const looks: Record<LiveSport, SportLooks> = {
  americanfootball: USUAL,
  baseball: { ...USUAL, stateOfPlay: 'inning', summaryHeaders: ['R', 'H', 'E'] },
  basketball: USUAL,
  // Soccer, whose scorers stand below each side.
  football: { ...USUAL, spotlightLines: 2 },
  icehockey: USUAL,
  // The points of a tennis game say nothing once the match is over: the sets do.
  tennis: {
    hasThreeFigures: true,
    stateOfPlay: 'set',
    spotlightLines: 0,
    summaryHeaders: ['Pts'],
    keepsSummary: false,
    scoreHeader: 'Sets',
  },
};

const isLiveSport = (sport: string): sport is LiveSport => Object.hasOwn(looks, sport);

/** How a sport's scores are drawn. */
export const looksOf = (sport = ''): SportLooks => (isLiveSport(sport) ? looks[sport] : USUAL);
