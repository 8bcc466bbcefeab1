/*
 * Turns the state of a match into the live score record that the app reads. `liveScore` takes the
 * state once and gives it to both `detailsOf`, for the clock and the situation, and `entryOf`, for
 * each side's score, so the two describe the same moment. Both switch on the event's format,
 * because every sport has field names of its own.
 */
import type { LiveEventData } from '@varantis/sportsbook-shared/liveScores';
import { isoTime, MINUTE_MS } from '../../world/clock';
import type { MatchState } from '../../world/sports/matchState';
import { scorerOf } from '../../world/sports/playerStats';
import { HALF_TIME_MS, otherSide, type Side } from '../../world/sports/scripts';
import type { SportEvent } from '../../world/sports/SportEvent';

type Entry = NonNullable<LiveEventData['scores']>[number];

const ORDINALS = ['1st', '2nd', '3rd', '4th'];
const BASKETS = ['makes a free throw', 'makes a jump shot', 'makes a three-pointer'];

/**
 * 754,000 ms gives 12 minutes and 34 seconds. Minutes don't wrap at an hour.
 */
const gameTime = (ms: number) => ({ minutes: Math.floor(ms / MINUTE_MS), seconds: Math.floor(ms / 1000) % 60 });

function goalScorers(event: SportEvent, { scoringPlays, scoredAtMs }: MatchState, side: Side): string[] {
  // Goes through the plays of both sides, because `scoredAtMs` is read by the index in the whole
  // list. Filtering by side first would shift it.
  return scoringPlays.flatMap((play, index) => {
    if (play.side !== side) return [];
    // Takes the half-time break off for goals of the second period. Rounding up makes a goal after
    // 61 seconds one of minute 2.
    const minute = Math.ceil((scoredAtMs[index]! - (play.period - 1) * HALF_TIME_MS) / MINUTE_MS);
    return `${scorerOf(event.format, event[side], play)?.lastName ?? 'Own goal'} ${minute}'`;
  });
}

function entryOf(event: SportEvent, state: MatchState, side: Side): Entry {
  const { attacker, atBat, gamePoints } = state.situation;
  // Neither side keeps possession or a power play once the match has ended.
  const isAttacking = state.phase === 'live' && attacker === side;
  const score = state.score[side];
  const named = { team: event[side].name, role: side === 'home' ? 'ROLE_HOME' : 'ROLE_AWAY' };
  const periods = state.periodScores[side].map((points, index) => ({ period: index + 1, score: points }));
  switch (event.format) {
    case 'tennis': {
      // The same numbers as `periods`, under the names used for tennis sets.
      const setPoints = periods.map(({ period, score: points }) => ({ set: period, points }));
      return { ...named, matchPoints: score, setPoints, gamePoints: gamePoints?.[side] ?? '0' };
    }
    case 'baseball':
      return { ...named, runs: score, hits: atBat?.hits[side] ?? 0, errors: 0, possession: isAttacking, periods };
    case 'icehockey':
      return { ...named, goals: score, powerplay: isAttacking, periods };
    case 'football':
      return { ...named, goals: score, scorers: goalScorers(event, state, side), periods };
    default:
      return { ...named, points: score, possession: isAttacking, periods };
  }
}

function detailsOf(event: SportEvent, state: MatchState): LiveEventData {
  const { period, clock, situation } = state;
  // The default gives the lookups of a server or a pitcher a side even when nobody is attacking.
  const { attacker = 'home', drive, atBat } = situation;
  const timeLeft = clock && gameTime(clock.lengthMs - clock.playedMs);
  switch (event.format) {
    case 'americanfootball': {
      // Without a drive there is no down or field position to tell, and a finished match leaves
      // them out too.
      if (!drive || state.phase === 'ended') return { quarter: period, gameTime: timeLeft };
      const { down, toGo, yardsToGoal } = drive;
      // More than 50 yards to go means the attacker's own half: 65 reads as its own 35, and 20 as
      // the opponent's 20.
      const half = event[yardsToGoal > 50 ? attacker : otherSide(attacker)].team?.abbreviation;
      // When the line to gain is at or beyond the goal line, the distance reads "Goal": second
      // down, 8 to go and 6 yards from goal is "2nd & Goal".
      return {
        quarter: period,
        gameTime: timeLeft,
        downAndDistance: `${ORDINALS[down - 1]} & ${toGo >= yardsToGoal ? 'Goal' : toGo}`,
        fieldPosition: `${half} ${Math.min(yardsToGoal, 100 - yardsToGoal)}`,
        redZone: yardsToGoal <= 20,
      };
    }
    case 'basketball': {
      const play = state.scoringPlays.at(-1);
      // When no scorer is found, the last player of the scoring side's roster stands in, so the
      // text always has a subject. Points from 1 to 3 pick the phrase from `BASKETS`, and before
      // the first basket there is no last play.
      const scorer = play && (scorerOf(event.format, event[play.side], play) ?? event[play.side].roster.at(-1));
      return { period, gameTime: timeLeft, lastPlay: play && `${scorer?.name} ${BASKETS[play.points - 1]}` };
    }
    case 'baseball': {
      const { balls = 0, strikes = 0, outs = 0, bases = [] } = atBat ?? {};
      const [firstBaseOccupied, secondBaseOccupied, thirdBaseOccupied] = bases;
      // The pitcher belongs to the side that isn't attacking. The first in its roster pitches up
      // to the sixth inning, the third from the seventh on.
      return {
        inning: {
          number: period,
          onBase: { firstBaseOccupied, secondBaseOccupied, thirdBaseOccupied },
          count: { balls, strikes, outs },
          currentPitcher: event[otherSide(attacker)].roster[period > 6 ? 2 : 0]?.name,
        },
      };
    }
    case 'tennis': {
      // The games both sides have won in the latest set, plus the one in play: at 3-2 it is game
      // 6.
      const currentGame = state.periodScores.home.at(-1)! + state.periodScores.away.at(-1)! + 1;
      return { currentSet: period, currentGame, setsPerMatch: 3, server: event[attacker].name };
    }
    case 'football': {
      const { playedMs, lengthMs } = clock!;
      // A first half whose clock has run out is half-time. With halves of 45 minutes, ten minutes
      // into the second reads 55:00.
      const strPeriod = period > 1 ? 'SECOND_HALF' : playedMs === lengthMs ? 'HALF_TIME' : 'FIRST_HALF';
      // The one clock that counts up.
      return { period, strPeriod, gameTime: gameTime((period - 1) * lengthMs + playedMs) };
    }
    default:
      return { period, gameTime: timeLeft };
  }
}

/** Nothing before the start. The home side comes first, whatever the order in the event's name. */
export function liveScore(event: SportEvent): LiveEventData | undefined {
  const state = event.state();
  if (!event.hasLiveScores || state.phase === 'upcoming') return undefined;
  return {
    startTime: isoTime(event.startsAtMs),
    postMatch: state.phase === 'ended',
    ...detailsOf(event, state),
    scores: [entryOf(event, state, 'home'), entryOf(event, state, 'away')],
  };
}
