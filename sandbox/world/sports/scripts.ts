/*
 * Writes whole matches in advance: draws from the dice and an expected score for each side become
 * a list of timed plays, some of which score, with the periods and the end. The table at the
 * bottom pairs each format with its numbers and its writer. Sports with a clock share one loop,
 * which asks the sport's step function for each play and adds overtime where a draw isn't allowed;
 * baseball and tennis go on until their own rules give a winner. Writers keep the state of play in
 * local variables and draw in sequence, so an added or dropped draw shifts those that follow.
 */
import { MINUTE_MS } from '../clock';
import { range, sum, type Dice } from './dice';

export type Side = 'home' | 'away';
export type BySide<Value> = Record<Side, Value>;

/** In the order in which an American board lists them. */
const SIDES = ['away', 'home'] as const;
export const otherSide = (side: Side): Side => (side === 'home' ? 'away' : 'home');
export const bySide = <Value>(valueOf: (side: Side) => Value): BySide<Value> => ({
  away: valueOf('away'),
  home: valueOf('home'),
});

/** What a scoreboard shows beside the score. */
export interface Situation {
  /** Has the ball, bats, serves or is on the power play. */
  attacker?: Side;
  drive?: { down: number; toGo: number; yardsToGoal: number };
  atBat?: { balls: number; strikes: number; outs: number; bases: boolean[]; hits: BySide<number> };
  gamePoints?: BySide<string>;
}

export interface Play {
  atMs: number;
  period: number;
  /** In a sport without a clock: how many periods are behind us, with the fraction of this one. */
  progress?: number;
  /** `share`, from 0 up to 1, picks the scorer from the team. In tennis a won game is the score. */
  score?: { side: Side; points: number; period: number; share: number };
  situation: Situation;
}

interface TimedPeriod {
  startMs: number;
  lengthMs: number;
}

/** A whole match, written before it starts. Times count from its start. */
export interface Script {
  plays: Play[];
  /** Empty in a sport without a clock. */
  periods: TimedPeriod[];
  endMs: number;
}

interface Rules {
  periods: number;
  /** Of one side in one match. */
  averageScore: number;
  /** The variance of a score over its mean. 1 is that of goals. */
  spread: number;
  /** How much the stronger side scores above the average, at most. */
  widestEdge: number;
  write: (dice: Dice, expected: BySide<number>) => Script;
}

const BREAK_MS = MINUTE_MS;
export const HALF_TIME_MS = 4 * MINUTE_MS;

const scoreOf = (plays: Play[], side: Side) => sum(plays.map(({ score }) => (score?.side === side ? score.points : 0)));
const isTied = (plays: Play[]) => scoreOf(plays, 'home') === scoreOf(plays, 'away');

/**
 * Called once for each step, in order of time. What must carry over, such as who has the ball,
 * lives in the closure around it. No side, or 0 points, means that nobody scored.
 */
type Step = (isOvertime: boolean) => { situation: Situation; side?: Side; points?: number };

/** A match against the clock, which never stops within a period. The first score in overtime ends it. */
function timed(dice: Dice, format: { periods: number; minutes: number; stepMs: number; draws?: true }, step: Step) {
  const script: Script = { plays: [], periods: [], endMs: 0 };
  for (let period = 1; period <= format.periods || (!format.draws && isTied(script.plays)); period += 1) {
    // Half time comes before period 3 of 4 and period 2 of 2. With 3 periods the middle is 2.5,
    // which no period equals, so ice hockey has only the short breaks.
    const pauseMs = period === format.periods / 2 + 1 ? HALF_TIME_MS : BREAK_MS;
    const startMs = period === 1 ? 0 : script.endMs + pauseMs;
    const isOvertime = period > format.periods;
    const lengthMs = (isOvertime ? 5 : format.minutes) * MINUTE_MS;
    script.periods.push({ startMs, lengthMs });
    script.endMs = startMs + lengthMs;
    for (let atMs = startMs + format.stepMs / 2; atMs < script.endMs; atMs += format.stepMs) {
      const { situation, side, points } = step(isOvertime);
      const score = side && points ? { side, points, period, share: dice.next() } : undefined;
      script.plays.push({ atMs, period, score, situation });
      // Moving the end stops the inner loop, as the next step lies more than a second ahead. The
      // score is no longer level, which stops the outer one.
      if (score && isOvertime) script.endMs = atMs + 1000;
    }
  }
  return script;
}

function basketball(dice: Dice, expected: BySide<number>): Script {
  const POSSESSIONS = 96;
  let attacker: Side = 'home';
  return timed(dice, { periods: 4, minutes: 12, stepMs: 15_000 }, () => {
    const side = attacker;
    attacker = otherSide(side);
    // In regular time each side has 96 of the 192 steps, and a score is worth 0.08 × 1 + 0.6 × 2 +
    // 0.32 × 3 = 2.24 points on average. An expected 110 thus gives a chance of about 0.51.
    const scores = dice.happens(expected[side] / POSSESSIONS / 2.24);
    return { side, points: scores ? 1 + dice.weighted([8, 60, 32]) : 0, situation: { attacker } };
  });
}

function americanFootball(dice: Dice, expected: BySide<number>): Script {
  let attacker: Side = 'away';
  let drive = { down: 1, toGo: 10, yardsToGoal: 75 };
  const handOver = (yardsToGoal: number) => {
    attacker = otherSide(attacker);
    // A new object each time, because plays already written hold the old one.
    drive = { down: 1, toGo: Math.min(10, yardsToGoal), yardsToGoal };
  };
  return timed(dice, { periods: 4, minutes: 15, stepMs: 25_000 }, () => {
    const side = attacker;
    const { down, toGo, yardsToGoal } = drive;
    // Three plays in ten gain nothing. The others follow an exponential curve, whose mean for an
    // expected score of 23 is 4.1 + 5 = 9.1 yards. A draw of 0 is harmless, as the logarithm is
    // then that of 1.
    const gain = dice.happens(0.3) ? 0 : Math.round(-Math.log(1 - dice.next()) * (4.1 + expected[side] / 4.6));
    let points = 0;
    if (down === 4) {
      points = yardsToGoal <= 38 && dice.happens(0.85) ? 3 : 0;
      // Without a field goal the ball lands 40 yards further on: from 70 yards out, the other side
      // starts 70 from its goal instead of 30. The cap of 80 applies from closer than 60.
      handOver(points ? 75 : Math.min(80, 140 - yardsToGoal));
    } else if (dice.happens(0.02)) handOver(100 - yardsToGoal);
    else if (gain >= yardsToGoal) {
      points = 7;
      handOver(75);
    } else if (gain >= toGo)
      drive = { down: 1, toGo: Math.min(10, yardsToGoal - gain), yardsToGoal: yardsToGoal - gain };
    else drive = { down: down + 1, toGo: toGo - gain, yardsToGoal: yardsToGoal - gain };
    return { side, points, situation: { attacker, drive } };
  });
}

/** Both kinds of match take 180 steps. */
const goalOf = (dice: Dice, expected: BySide<number>, pace = 1) => ({
  side: SIDES.find((side) => dice.happens((pace * expected[side]) / 180)),
  points: 1,
});

function iceHockey(dice: Dice, expected: BySide<number>): Script {
  let powerPlay: { side?: Side; steps: number } = { steps: 0 };
  return timed(dice, { periods: 3, minutes: 20, stepMs: 20_000 }, (isOvertime) => {
    const goal = goalOf(dice, expected, isOvertime ? 5 : 1);
    // A goal ends the power play, and no other begins in that step. Without a goal the count drops
    // first, so one that starts at 6 shows for six steps, or two minutes, before new ones are
    // drawn.
    if (goal.side || (powerPlay.steps -= 1) <= 0) {
      const side = goal.side ? undefined : SIDES.find(() => dice.happens(0.02));
      powerPlay = { side, steps: side ? 6 : 0 };
    }
    return { ...goal, situation: { attacker: powerPlay.side } };
  });
}

const soccer = (dice: Dice, expected: BySide<number>): Script =>
  timed(dice, { periods: 2, minutes: 45, stepMs: 30_000, draws: true }, () => ({
    ...goalOf(dice, expected),
    situation: {},
  }));

function baseball(dice: Dice, expected: BySide<number>): Script {
  const PITCH_MS = 18_000;
  const plays: Play[] = [];
  const runs = { home: 0, away: 0 };
  const hits = { home: 0, away: 0 };
  for (let period = 1; period <= 9 || runs.home === runs.away; period += 1) {
    for (const side of SIDES) {
      let [balls, strikes, outs, bases] = [0, 0, 0, [false, false, false]];
      const note = (points: number) => {
        runs[side] += points;
        // The hits are copied because their object keeps changing, while the bases are a new array
        // after each pitch. An out adds a sixth to the progress: home in inning 3 with one out is
        // at 3 - 0.5 + 1/6, about 2.67.
        plays.push({
          atMs: plays.length * PITCH_MS,
          period,
          progress: period - (side === 'away' ? 1 : 0.5) + outs / 6,
          score: points ? { side, points, period, share: dice.next() } : undefined,
          situation: { attacker: side, atBat: { balls, strikes, outs, bases, hits: { ...hits } } },
        });
      };
      // From the ninth inning on, home wins as soon as it leads. If it leads before its half
      // begins, that half gets no plays.
      const isWon = () => period >= 9 && side === 'home' && runs.home > runs.away;
      if (!isWon()) note(0);
      while (outs < 3 && !isWon()) {
        const pitch = (['ball', 'strike', 'contact'] as const)[dice.weighted([39, 36, 25])];
        let runners = bases;
        if (pitch === 'ball' && balls < 3) balls += 1;
        else if (pitch === 'strike' && strikes < 2) strikes += 1;
        else {
          [balls, strikes] = [0, 0];
          if (pitch === 'ball') {
            // A walk moves only runners who are forced. With first and third taken, second is the
            // first free base and nobody scores; with all three taken, the fourth place is filled,
            // which is a run.
            const firstFree = [...bases, false].indexOf(false);
            runners = [...bases, false].map((isTaken, base) => isTaken || base === firstFree);
          } else if (pitch === 'contact' && dice.happens(0.2 + expected[side] / 32)) {
            hits[side] += 1;
            // Puts the batter in front and shifts the runners along. With first and third taken, a
            // double gives [false, true, true, false, true]: three bases, and beyond them one
            // runner who scores.
            runners = [...range(dice.weighted([62, 21, 2, 15])).map(() => false), true, ...bases];
          } else outs += 1;
        }
        bases = runners.slice(0, 3);
        // The third out gets no play of its own; if another half follows, its opening play shows
        // the change.
        if (outs < 3) note(runners.slice(3).filter(Boolean).length);
      }
    }
  }
  return { plays, periods: [], endMs: plays.length * PITCH_MS };
}

/** The best of three sets. */
function tennis(dice: Dice, expected: BySide<number>): Script {
  const POINT_MS = 20_000;
  const plays: Play[] = [];
  const sets = { home: 0, away: 0 };
  let server: Side = 'home';
  for (let period = 1; sets.home < 2 && sets.away < 2; period += 1) {
    const games = { home: 0, away: 0 };
    for (let isSetOver = false; !isSetOver;) {
      const isTieBreak = games.home === 6 && games.away === 6;
      const points = { home: 0, away: 0 };
      const called = (side: Side) => {
        if (isTieBreak) return String(points[side]);
        return points[side] > 3 && points[side] > points[otherSide(side)]
          ? 'AD'
          : (['0', '15', '30'][points[side]] ?? '40');
      };
      for (let isGameOver = false; !isGameOver;) {
        // Negative when the weaker side serves. An expected 13 against 9.5 gives 0.05, so the
        // server wins 67% of the points, or 55% in a tie-break.
        const edge = (expected[server] - expected[otherSide(server)]) / 70;
        const side: Side = dice.happens((isTieBreak ? 0.5 : 0.62) + edge) ? server : otherSide(server);
        points[side] += 1;
        isGameOver = points[side] >= (isTieBreak ? 7 : 4) && points[side] - points[otherSide(side)] >= 2;
        if (isGameOver) {
          games[side] += 1;
          server = otherSide(server);
          // At 6:5 neither test passes, so the set goes on to 7:5, or to 6:6 and a tie-break that
          // makes it 7:6.
          isSetOver = games[side] === 7 || (games[side] === 6 && games[otherSide(side)] <= 4);
          if (isSetOver) sets[side] += 1;
        }
        // Between sets the play already belongs to the next set, while its score stays with the
        // set in which the game was won.
        const goesOn = isSetOver && sets[side] < 2;
        plays.push({
          atMs: (plays.length + 1) * POINT_MS,
          period: goesOn ? period + 1 : period,
          progress: isSetOver ? period : period - 1 + Math.min(0.9, Math.max(games.home, games.away) / 6.5),
          score: isGameOver ? { side, points: 1, period, share: 0 } : undefined,
          situation: { attacker: server, gamePoints: bySide(isGameOver ? () => '0' : called) },
        });
      }
    }
  }
  return { plays, periods: [], endMs: plays.at(-1)!.atMs };
}

/** Nothing is reported until it is over; then the winner has one point. */
const unreported =
  (minutes: number): Rules['write'] =>
  (dice, expected) => {
    const endMs = minutes * MINUTE_MS;
    // The weights must stand in the order of SIDES, since the drawn index picks from it.
    const side = SIDES[dice.weighted([expected.away, expected.home])]!;
    const score = { side, points: 1, period: 1, share: 0 };
    return { plays: [{ atMs: endMs, period: 1, score, situation: {} }], periods: [], endMs };
  };

export const RULES = {
  basketball: { periods: 4, averageScore: 110, spread: 1.1, widestEdge: 0.04, write: basketball },
  americanfootball: { periods: 4, averageScore: 23, spread: 3.8, widestEdge: 0.17, write: americanFootball },
  baseball: { periods: 9, averageScore: 4.3, spread: 2, widestEdge: 0.16, write: baseball },
  icehockey: { periods: 3, averageScore: 3, spread: 1, widestEdge: 0.16, write: iceHockey },
  football: { periods: 2, averageScore: 1.4, spread: 1, widestEdge: 0.4, write: soccer },
  tennis: { periods: 3, averageScore: 11.3, spread: 1, widestEdge: 0.14, write: tennis },
  /** Two people, one winner. */
  duel: { periods: 1, averageScore: 0.5, spread: 1, widestEdge: 0.5, write: unreported(25) },
  /** Many entrants, one winner. */
  field: { periods: 1, averageScore: 0.5, spread: 1, widestEdge: 0, write: unreported(240) },
} satisfies Record<string, Rules>;

/** How a match is played and priced: by the rules of a sport with live scores, or in one of two plain ways. */
export type Format = keyof typeof RULES;
