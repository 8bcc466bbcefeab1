/*
 * Plays one match of each league with live scores from start to end and checks at every step that
 * the app's shared library reads it correctly. The output of `eventSummary` and `liveScore` goes
 * through the app's own parser and box score builder, and the result is compared with
 * `event.state()`. The matches come from one operator and are moved along by `event.start`.
 */
import { buildBoxScore, configureLiveEventDetails, parseLiveEventData } from '@varantis/sportsbook-shared/liveScores';
import { getCompetitorsFromEvent, getTeamsFromEvent } from '@varantis/sportsbook-shared/teams';
import { createOperator } from '../../operator';
import { liveScore } from './liveScore';
import { eventSummary } from './records';

/**
 * 47 doesn't divide 60, so successive steps land on different seconds of the match clock.
 */
const STEP_MS = 47_000;

/** What the app must read as the state of play, and a detail that each match shows at some time. */
const SPORTS: Record<string, [states: RegExp, detail: string]> = {
  basketball: [/^([QH][1-4]|HALFTIME|OT)$/, 'lastScore'],
  americanfootball: [/^(Q[1-4]|HALFTIME|OT\d?)$/, 'downAndDistance'],
  baseball: [/^(Top|Bottom) \d+(st|nd|rd|th)$/, 'batterCount'],
  icehockey: [/^(1ST|2ND|3RD|OT)$/, 'powerPlay'],
  football: [/^(H1|HALFTIME|H2)$/, 'gameTime'],
  tennis: [/^$/, 'tennisGame'],
};

/**
 * Made while the file loads, because `it.each` needs the matches before any test runs.
 */
const { catalogue } = createOperator({ frozen: true }).world;
/**
 * A later event of the same league replaces an earlier one.
 */
const oneOfEachLeague = new Map(
  catalogue.listed().flatMap((event) => (event.hasLiveScores ? [[event.league.id, event] as const] : [])),
);

// Fails both for a format missing from `SPORTS` and for an entry that no match has.
it('has a match for every sport with live scores', () => {
  expect(new Set([...oneOfEachLeague.values()].map(({ format }) => format))).toEqual(new Set(Object.keys(SPORTS)));
});

it.each([...oneOfEachLeague])('the app reads a whole match of %s as it is played', (_league, event) => {
  const [states, detail] = SPORTS[event.format]!;
  const shownDetails = new Set<string>();
  const mainScore = (score: unknown) => Number((score as { set?: number }).set ?? score);

  // The second condition lets the first step run whatever phase the event is in. The step that
  // ends the match is still checked before the loop stops.
  for (let elapsedMs = 0; event.phase !== 'ended' || elapsedMs === 0; elapsedMs += STEP_MS) {
    event.start(elapsedMs);
    const summary = eventSummary(event);
    const liveEventData = parseLiveEventData(liveScore(event));
    const teams = getTeamsFromEvent(summary);
    const box = buildBoxScore(summary, getCompetitorsFromEvent(summary.name, summary.sportId, teams), liveEventData);
    const { away, home } = configureLiveEventDetails({ event: summary, teams, liveEventData });
    const { score, period, periodScores, phase } = event.state();

    const standing = event.sides.map((side) => [event[side].name, score[side], periodScores[side]]);
    expect(
      box.competitors!.map((side) => [side.team, mainScore(side.score), side.periodScores!.filter((n) => n !== null)]),
    ).toEqual(standing);
    expect([away, home].map((side) => mainScore(side!.score))).toEqual(event.sides.map((side) => score[side]));
    expect(box.gameState ?? '').toMatch(phase === 'live' ? states : /^Final$/);
    // Periods count from 1 and columns from 0, so period 3 is column 2.
    expect(box.activeColumnIndex).toBe(phase === 'live' ? period - 1 : null);
    // Finds gaps that were pasted into texts, since JSON itself drops undefined fields and writes
    // NaN as null.
    expect(JSON.stringify(box)).not.toMatch(/undefined|NaN/);
    for (const [name, value] of Object.entries(box.eventDetails!)) if (value) shownDetails.add(name);
    // No column of regular time stays empty, as it would if the two disagreed on halves and quarters.
    if (phase === 'ended' && event.format !== 'tennis') expect(box.periodHeaders).toHaveLength(period);
  }
  expect(shownDetails).toContain(detail);
});
