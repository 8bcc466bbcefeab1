/*
 * Shows BoxScore with sample matches from several sports. A match is a full set of props; three
 * functions derive from it the props for before, during and after play, and Phases stacks the
 * three results. The gallery's states are props for Phases: they pick a match by its key and
 * override single props of it. A state that names no match shows the football one.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { BoxScore } from './BoxScore';
import type { BoxScoreCompetitorData, BoxScoreEventDetails, BoxScoreProps } from './types';

/**
 * Makes both props required, so that the phases can spread the details and the extra innings can
 * map the competitors without a check.
 */
interface Match extends BoxScoreProps {
  competitors: BoxScoreCompetitorData[];
  eventDetails: BoxScoreEventDetails;
}

/**
 * Adds up the periods for the score, a null one counting as 0: [7, 10, 7, null] gives 24. What is
 * passed in more is spread last and replaces derived values, as the tennis sides do with a score
 * made of set, game and points.
 */
const side = (team: string, periodScores: (number | null)[], more?: BoxScoreCompetitorData): BoxScoreCompetitorData => {
  const score = periodScores.reduce<number>((sum, points) => sum + (points ?? 0), 0);
  return { team, displayName: team, score, periodScores, summaryScores: [score], ...more };
};

const QUARTERS = ['Q1', 'Q2', 'Q3', 'Q4'];

/**
 * The keys serve as state names and as values of Phases' match prop. Football has to stay first:
 * the gallery skips the first key, taking it for the default match.
 */
const matches: Record<string, Match> = {
  football: {
    sport: 'americanfootball',
    competitionType: 'nfl',
    competitors: [
      side('Portland Axemen', [7, 10, 7, null], { possession: true }),
      side('Austin Outriders', [3, 14, 0, null]),
    ],
    periodHeaders: QUARTERS,
    eventDetails: {
      gameState: 'Q3',
      gameTime: '05:32',
      downAndDistance: '2nd & 7',
      yardLine: 'Austin Outriders 12',
      redZone: true,
    },
  },
  basketball: {
    sport: 'basketball',
    competitionType: 'nba',
    competitors: [
      side('Seattle Evergreens', [28, 31, 24, 25]),
      side('Las Vegas Royals', [30, 22, 29, 23], { possession: true }),
    ],
    periodHeaders: QUARTERS,
    hasLiveStream: true,
    eventDetails: { gameState: 'Q4', gameTime: '01:08', lastScore: 'Marcus Holloway makes a three from the corner' },
  },
  baseball: {
    sport: 'baseball',
    competitionType: 'mlb',
    competitors: [
      side('Charleston Clippers', [0, 1, 0, 0, 2, 0, 1, null, null], { summaryScores: [4, 11, 0] }),
      side('Brooklyn Bridgemen', [0, 0, 3, 0, 0, 0, 0, null, null], { summaryScores: [3, 6, 1], possession: true }),
    ],
    eventDetails: {
      gameState: 'Bottom 7th',
      batterCount: '2-1',
      outs: 1,
      onBase: { first: true, third: true },
      currentPitcher: 'Caleb Rourke',
    },
  },
  hockey: {
    sport: 'icehockey',
    competitionType: 'nhl',
    competitors: [side('Anchorage Kodiaks', [1, 1, null]), side('Quebec Citadels', [0, 1, null])],
    eventDetails: { gameState: '2ND', gameTime: '12:34', powerPlay: 'Quebec Citadels Power Play' },
  },
  soccer: {
    sport: 'football',
    competitionType: 'soccer',
    competitors: [side('Ashworth United', [1, 3]), side('Kingsmere City', [0, 1])],
    periodHeaders: ['H1', 'H2'],
    eventDetails: {
      gameState: 'H2',
      gameTime: '67:10',
      goalScorers: { competitor1: "Okafor 12'\nVoss 55'\nDelacroix 58'\nVoss 64'", competitor2: "Navarro 61'" },
    },
  },
  tennis: {
    sport: 'tennis',
    competitors: [
      side('Elias Lindqvist', [6, 4, null], {
        score: { set: 1, game: 4, points: '40' },
        summaryScores: ['40'],
        possession: true,
      }),
      side('Rafael Escalante-Montoya', [3, 3, null], {
        score: { set: 0, game: 3, points: '15' },
        summaryScores: ['15'],
      }),
    ],
    eventDetails: { tennisSet: 2, tennisGame: 8 },
  },
};

/**
 * Nine innings become twelve. The two added ones are 0 and the last is null, so the scores of 4
 * and 3 copied from the baseball match still equal the sums.
 */
const extraInnings = matches.baseball!.competitors.map((competitor) => ({
  ...competitor,
  periodScores: [...(competitor.periodScores ?? []), 0, 0, null],
}));

/**
 * Each function returns a new object and leaves the shared match as it is. The order of the keys
 * is the order on screen.
 */
const phases: Record<string, (match: Match) => BoxScoreProps> = {
  // Empty details carry neither isLive nor isEnded, which leaves the date to tell the state. The
  // competitors keep their scores.
  before: (match) => ({ ...match, eventDetails: {}, date: '2026-09-10T20:20:00Z' }),
  during: (match) => ({ ...match, eventDetails: { ...match.eventDetails, isLive: true } }),
  // Builds the details anew, so that clock, possession texts and the like are gone. Only the goal
  // scorers outlast the match, and they are undefined for sports without them.
  after: (match) => ({ ...match, eventDetails: { isEnded: true, goalScorers: match.eventDetails.goalScorers } }),
};

/** A match before, during and after play. */
function Phases({ match = 'football', ...props }: BoxScoreProps & { match?: string }) {
  // The state's own props come after the phase's, so competitors or isLoading from a state apply
  // to all three boxes.
  return (
    <View className="w-full gap-xs">
      {Object.entries(phases).map(([name, phase]) => (
        <BoxScore key={name} {...phase(matches[match]!)} {...props} />
      ))}
    </View>
  );
}

export const gallery: GalleryEntry = {
  name: 'BoxScore',
  component: Phases,
  states: {
    ...Object.fromEntries(
      Object.keys(matches)
        .slice(1)
        .map((match) => [match, { match }]),
    ),
    vertical: { match: 'tennis', variant: 'vertical' },
    'nine innings': { match: 'baseball', variant: 'vertical' },
    'extra innings': { match: 'baseball', variant: 'vertical', competitors: extraInnings },
    minimal: { match: 'basketball', type: 'minimal', size: 'md', disablePagination: true },
    compact: { match: 'baseball', size: 'sm' },
    'event information': { title: 'Week 5', description: 'Riverside Field, Austin' },
    loading: { isLoading: true },
    failed: { hasFailed: true, failureStateMessage: 'Scores are unavailable' },
  },
};
