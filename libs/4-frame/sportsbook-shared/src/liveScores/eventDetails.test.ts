/*
 * Checks the way from a pushed record to what the page shows: first the matching of score entries
 * to the listed teams, then the details of play, then the whole box score. The recurring trap is
 * order, so the fixtures often list the hosts first in the feed while the page names the visitors
 * first. Fixtures at file level are shared between tests and are spread into new objects where a
 * test needs a variant, so they must not be changed in place.
 */
import { buildBoxScore } from './buildBoxScore';
import { configureCompetitors, transformLiveEventScores } from './competitors';
import { buildBoxScoreEventDetails, mapToEventDetails } from './eventDetails';
import type { LiveEventData } from './liveEventData';

/**
 * The two sides differ in role, goals and scorers, so a swap shows up in whichever of these a test
 * reads.
 */
const hosts = { team: 'Harbor', role: 'ROLE_HOME', goals: 2, scorers: ['Okafor', 'Lind'] };
const guests = { team: 'Summit', role: 'ROLE_AWAY', goals: 0 };

// The rows go from the strongest evidence to the weakest. A and B match no team of the feed, so
// there the word between them decides: "at" puts the visitors first, "vs" the hosts. "Summit FC"
// is unknown to the feed, but Harbor is known, which leaves Summit for the other place. With
// neither teams nor a name the feed's own order stands.
it.each([
  ['by name, over the roles', ['|Summit|', '|Harbor|'], 'Summit vs Harbor', 'Summit'],
  ['by role when the visitors are named first', [], '|A| |at| |B|', 'Summit'],
  ['by role when the hosts are named first', [], 'A vs B', 'Harbor'],
  ['by the one name that the feed knows', ['Summit FC', 'Harbor'], 'Summit FC vs Harbor', 'Summit'],
  ['by place when nothing else tells', [], undefined, 'Harbor'],
])('finds the first-named side %s', (_how, teams, name, first) => {
  // Here away is the side named first, whatever its role, and home the second.
  const { away, home } = configureCompetitors({ scores: [hosts, guests] }, teams, 'football', name);
  expect([away.team, home.team]).toEqual([first, first === 'Harbor' ? 'Summit' : 'Harbor']);
});

it.each([
  ['in capitals', { team: 'SUMMIT', points: 7 }, { team: 'HARBOR', points: 3 }],
  ['by short code', { teamShortCode: 'summit', points: 7 }, { teamShortCode: 'harbor', points: 3 }],
])('a feed that names the teams %s gives each its own score', (_how, summit, harbor) => {
  // Harbor leads in the feed and Summit in the listed teams, so pairing by position would give 3
  // and 7.
  const { away, home } = configureCompetitors({ scores: [harbor, summit] }, ['Summit', 'Harbor'], 'basketball');
  expect([away.score, home.score]).toEqual(['7', '3']);
});

it('knows no sides unless there are exactly two', () => {
  expect(configureCompetitors({ scores: [hosts, guests, guests] })).toEqual({ home: {}, away: {} });
});

it('scores tennis by sets, games of the last set and points, and marks the server', () => {
  // Gives set 1 with 6 games and set 2 with 3. The expected game is 3, the figure of the last set
  // and not the sum of 9. Berg has no figures at all and still gets zeros.
  const setPoints = [6, 3].map((points, index) => ({ set: index + 1, points }));
  const record = { server: 'Ito', scores: [{ team: 'Ito', matchPoints: 1, setPoints }, { team: 'Berg' }] };
  expect(configureCompetitors(record, ['Ito', 'Berg'], 'tennis')).toEqual({
    away: { team: 'Ito', score: { set: 1, game: 3, points: '0' }, possession: true },
    home: { team: 'Berg', score: { set: 0, game: 0, points: '0' }, possession: false },
  });
});

it('gives one side with its name, score and periods', () => {
  // Goals of 0 beside a period score of 2 keep the two sources apart: the score stays '0' while
  // the summary adds up the periods. Without a record the score is null, although the side itself
  // carries goals.
  const side = { ...guests, powerplay: true, periods: [{ period: 1, score: 2 }] };
  const asked = { data: side, sportId: 'icehockey', teamMetadata: { Summit: { teamName: 'Summit HC' } } };
  const known = { displayName: 'Summit HC', team: 'Summit', possession: true, sport: 'icehockey' };
  expect(transformLiveEventScores(asked)).toEqual({ ...known, score: null });
  expect(transformLiveEventScores({ ...asked, liveEventData: { scores: [hosts, side] } })).toEqual({
    ...known,
    score: '0',
    periodScores: [2, null, null],
    summaryScores: [2],
  });
});

const clock = (minutes: number) => ({ gameTime: { minutes, seconds: 0 } });
const drive = { quarter: 3, ...clock(5), downAndDistance: '2nd & 7', fieldPosition: 'Harbor 12' };
const driven = { gameState: 'Q3', gameTime: '05:00', downAndDistance: '2nd & 7', yardLine: 'Harbor 12' };
const atBat = { inning: { number: 7, onBase: { secondBaseOccupied: true }, count: { balls: 2, outs: 1 } } };

// The third item lists what a row adds to, or changes in, a live result. The second basketball row
// of period 0 is not live and has no state text, while the finished hockey match has "Final" and
// no clock. At half time both the clock and the last play are left out. The baseball record has no
// scores, so its label lacks the half of the inning, and its missing strikes count as 0.
it.each<[string, LiveEventData, object]>([
  ['americanfootball', { ...drive, redZone: false }, driven],
  ['americanfootball', { ...drive, redZone: true }, { ...driven, redZone: 'Harbor 12' }],
  ['basketball', { period: 2, ...clock(0), lastPlay: 'Dunk' }, { gameState: 'HALFTIME' }],
  ['basketball', { period: 0, ...clock(12) }, { isLive: false }],
  ['icehockey', { period: 3, ...clock(0), postMatch: true }, { isLive: false, gameState: 'Final' }],
  ['tennis', { currentSet: 2, currentGame: 5, suspended: true }, { tennisSet: 2, tennisGame: 5, isSuspended: true }],
  [
    'baseball',
    atBat,
    {
      gameState: '7th',
      onBase: { first: false, second: true, third: false },
      batterCount: { balls: 2, strikes: 0 },
      outs: 1,
    },
  ],
])('maps %s %j', (sport, record, details) => {
  // toEqual passes over keys that are undefined, so a startTime without a value needs no mention
  // in the rows.
  expect(mapToEventDetails(record, sport)).toEqual({ sport, isLive: true, ...details });
});

it('hands the box score the count as a text and the red zone as a flag', () => {
  expect(buildBoxScoreEventDetails(atBat, 'baseball').batterCount).toBe('2-0');
  expect(buildBoxScoreEventDetails({ ...drive, redZone: true }, 'americanfootball').redZone).toBe(true);
  // Without a record the given start time is all that is left.
  expect(buildBoxScoreEventDetails(undefined, 'baseball', '', 'soon')).toEqual({ startTime: 'soon' });
});

describe('buildBoxScore', () => {
  const event = { name: '|Summit| at |Harbor|', sportId: 'football' };
  const sides = [{ team: 'Summit' }, { team: 'Harbor' }];

  it('puts scores and scorers beside their team when the feed lists the other first', () => {
    // The feed has Harbor first with 2 goals, the page has Summit first, so every part must be
    // turned round: home is the left side and gets Summit's '0', and the scorers go to
    // competitor2. Period 2 is the column with index 1.
    expect(buildBoxScore(event, sides, { period: 2, scores: [hosts, guests] })).toMatchObject({
      competitors: [
        { team: 'Summit', score: '0' },
        { team: 'Harbor', score: '2' },
      ],
      eventDetails: {
        home: { score: '0' },
        away: { score: '2' },
        goalScorers: { competitor1: undefined, competitor2: 'Okafor\nLind' },
      },
      activeColumnIndex: 1,
    });
  });

  it('shows the score of interrupted play, which is not over', () => {
    // No period is given, so suspended is the one sign that play has begun.
    const record = { suspended: true, scores: [hosts, guests] };
    const { competitors, eventDetails } = buildBoxScore(event, sides, record);
    expect([competitors?.map(({ score }) => score), eventDetails?.isLive]).toEqual([['0', '2'], true]);
  });

  it('shows no score before play, though the record carries one', () => {
    // Compared with the record above, this one has period 0 and no suspension, and the competitors
    // come back just as they were handed in.
    const { competitors, eventDetails } = buildBoxScore(event, sides, { period: 0, scores: [hosts, guests] });
    expect([competitors, eventDetails]).toEqual([sides, { isLive: false }]);
  });

  it('calls a finished tennis match final', () => {
    // The live tennis row further up has no gameState, yet a finished match must get one.
    const { eventDetails } = buildBoxScore({ sportId: 'tennis' }, sides, { currentSet: 3, postMatch: true });
    expect(eventDetails).toMatchObject({ isEnded: true, gameState: 'Final' });
  });
});
