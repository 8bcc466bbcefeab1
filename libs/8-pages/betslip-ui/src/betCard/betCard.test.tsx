/*
 * Tests the rules behind the bet card mostly by calling its helper functions, and renders the
 * whole card where the result depends on time, state or several parts at once. The cases share one
 * open straight bet and spread their changes over a copy, so none of them alters it for the next.
 * Teams, box score, cash-out and clipboard are replaced, which keeps the expected values
 * independent of real team data and device features.
 */
import type { BetHistoryCard as Bet, BetHistoryLeg } from '@varantis/betslip-data/bets';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Background } from '@varantis/ui/Background';
import { setStringAsync } from 'expo-clipboard';

import { flattenLegs, legName } from './AvatarCarousel';
import { BetHistoryCard } from './BetHistoryCard';
import {
  abbreviateLocation,
  allSelectionsInBetslip,
  deduplicateBets,
  deriveBetHistoryCardProps,
  formatTaxItems,
  hasBoxScore,
  isMultiLeg,
} from './betHistory';
import { resolveLegAvatar } from './LegAvatar';
import { computeProgressPercent, getProgressBarStatus } from './MarketStatTracker';

// Jest lifts these mocks above the imports, so the modules under test load with the replacements
// already in place.
jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));
jest.mock('../cashout', () => ({ useCashoutButton: () => ({ state: 'hidden' }), CashOutButton: () => null }));
jest.mock('@varantis/ui/sbk/Teams', () => ({
  ...jest.requireActual<object>('@varantis/ui/sbk/Teams'),
  // Knows two teams and answers null for any other name. "Portland Axemen" gets the short name
  // "Axemen" from its second word. The empty colours object is still truthy, which is enough for a
  // coloured jersey.
  getTeamInfo: (name: string) =>
    /Axemen|Twisters/.test(name) ? { name, shortName: name.split(' ')[1], metadata: { colors: {} } } : null,
  // Returns the team's name as its colour, so a test can read from the colours which team came
  // first.
  useTeamColors: (name?: string) => ({ colors: [name] }),
}));
jest.mock('@varantis/sportsbook-shared/boxScore', () => {
  // Required inside the factory because the lifted mock runs before this file's imports can be
  // used.
  const { Text } = jest.requireActual('react-native');
  return {
    BoxScoreContainer: ({ event }: { event: { started: boolean } }) => <Text>{event.started ? 'live' : 'soon'}</Text>,
  };
});

/**
 * Amounts are in cents: 1000 is shown as $10.00 and 1909 as $19.09. There is no settledBetData,
 * which makes the bet open until a case adds it.
 */
const bet: Bet = {
  id: 'b1',
  betType: 'straight',
  betTitle: 'Bulls -3.5',
  betSubtitle: 'Spread | Bulls at Nets',
  totalStake: 1000,
  potentialReturns: 1909,
  price: { american: '-110', decimal: 1.909 },
  placedAt: '2026-01-02T03:04:00Z',
  universe: 'bq-ms',
  eventMetadata: { eventId: 'e1', eventName: 'Bulls at Nets' },
};
/**
 * Gives a fragment to spread over the bet, not a whole bet.
 */
const settled = (result: NonNullable<Bet['settledBetData']>['result'], payout: number) => ({
  settledBetData: { result, payout },
});

test('an open bet’s match goes live on its card when it begins', async () => {
  // The match starts 60 seconds ahead and the clock then moves 70, so the start is passed without
  // a new render from outside.
  const startTime = new Date(Date.now() + 60_000).toISOString();
  render(<BetHistoryCard bet={{ ...bet, eventMetadata: { ...bet.eventMetadata, startTime } }} />);
  expect(screen.getByText('soon')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(70_000));
  expect(screen.getByText('live')).toBeTruthy();
});

test.each<[string, Partial<Bet>, object]>([
  ['an open bet', {}, { stake: '$10.00', paysLabel: 'To Pay', payout: '$19.09', marketName: 'Spread', odds: '-110' }],
  ['a lost bet', settled('lost', 0), { settled: true, paysLabel: 'Paid', payout: '$0.00' }],
  ['a cash-out', settled('cashed out', 700), { paysLabel: 'Cashed Out', payout: '$7.00' }],
  [
    'a boosted bet',
    { profitBoost: { preBoostPotentialReturns: 1500, boostType: 'tiered-profit-boost' } },
    { paysStrikethrough: '$15.00', boostType: 'tiered-profit-boost' },
  ],
  ['a bonus bet', { wagerType: 'Bonus Bet' }, { isBonus: true }],
  ['a void bet', settled('void', 1000), { paysLabel: 'Refunded', payout: '$10.00' }],
  ['a void bonus bet, which comes back itself', settled('void', 0), { result: 'void', payout: undefined }],
  ['a bet in Ontario', { universe: 'bq-on' }, { stake: 'C$10.00', payout: 'C$19.09' }],
  ['credits', { rewardCreditsTotal: 500 }, { rewardCreditsUsed: '$5.00' }],
  [
    'a bet of which nothing is known',
    { totalStake: null, price: null, potentialReturns: undefined },
    { stake: undefined, odds: undefined, payout: undefined },
  ],
])('what the card says of %s', (_, more, expected) => {
  // Compares only the listed properties, so each case names just what its change affects.
  expect(deriveBetHistoryCardProps({ ...bet, ...more }, 'american')).toMatchObject(expected);
});

test('only a wager tax that was charged and kept stands as it is', () => {
  const tax = { taxName: 'Wager Tax', taxAmount: 25, taxApplied: true };
  // In order: no word on a refund, expressly not refunded, refunded, and never applied. The last
  // two are struck out.
  const taxPassthroughs = [tax, { ...tax, refunded: false }, { ...tax, refunded: true }, { ...tax, taxApplied: false }];
  const struck = formatTaxItems({ ...bet, taxPassthroughs }).map(({ strikethroughRow }) => strikethroughRow);
  expect(struck).toEqual([false, false, true, true]);
});

test('small rules about bets', () => {
  // The state code is not always the last part: "bq-wa-ov" gives WA, while "bq-ca-on" gives ON.
  expect(['bq-ms', 'bq-ca-on', 'bq-wa-ov', null].map(abbreviateLocation)).toEqual(['MS', 'ON', 'WA', '']);
  expect(deduplicateBets([bet, { ...bet, id: 'b2' }, bet]).map(({ id }) => id)).toEqual(['b1', 'b2']);
  // Further selections in the betslip do not matter, as long as those of the bet are there.
  expect(allSelectionsInBetslip({ selectionIds: ['a'] }, [{ selectionId: 'a' }, { selectionId: 'b' }])).toBe(true);
  // A bet without selections must give false, although a plain check of every element would be
  // true for an empty list.
  expect(allSelectionsInBetslip({ selectionIds: [] }, [])).toBe(false);
  expect([isMultiLeg(bet), isMultiLeg({ ...bet, betType: 'sgp', parlayLegs: [{}] })]).toEqual([false, true]);
  // Only the open bet with an event has a box score. Settling it or emptying its event metadata
  // takes that away.
  expect([
    hasBoxScore(bet),
    hasBoxScore({ ...bet, ...settled('won', 1) }),
    hasBoxScore({ ...bet, eventMetadata: {} }),
  ]).toEqual([true, false, false]);
});

/**
 * Full names that the mocked getTeamInfo recognises.
 */
const TEAMS = { home: 'Portland Axemen', away: 'Tulsa Twisters' };
// The cases follow the order of the checks in resolveLegAvatar. The first also has a number and a
// team, which shows that the photo beats the jersey, and the matchup names the away team first in
// its text but expects home as team.
test.each<[string, BetHistoryLeg, object]>([
  ['a headshot', { playerImageUrl: 'https://x/1', jerseyNumber: 7, teamName: TEAMS.home }, { type: 'playerHeadshot' }],
  ['a jersey', { jerseyNumber: 7, teamName: TEAMS.home }, { type: 'jerseyColorized', team: TEAMS.home }],
  ['a jersey of nobody', { jerseyNumber: 0, teamName: 'Nobody' }, { type: 'jerseyNeutral', jerseyNumber: 0 }],
  [
    'the known one of two teams',
    { titleIcon: { type: 'team', teamName: 'Nobody' }, teamName: TEAMS.away },
    { type: 'teamLogo', team: TEAMS.away },
  ],
  [
    'both teams',
    { eventMetadata: { eventName: `${TEAMS.away} at ${TEAMS.home}` } },
    { type: 'teamMatchup', team: TEAMS.home, team2: TEAMS.away },
  ],
  ['the sport', { eventMetadata: { sportId: 'rugbyunion' } }, { type: 'sportIcon', icon: 'icon_sports_rugby_union' }],
  ['it by another name', { eventMetadata: { sportId: 'soccer' } }, { type: 'sportIcon', icon: 'icon_sports_soccer' }],
  ['a silhouette', {}, { type: 'personSilhouette' }],
])('a leg shows %s', (_, leg, choice) => {
  expect(resolveLegAvatar(leg)).toMatchObject(choice);
});

test('a group without legs is a leg itself, named by its team', () => {
  const legs = flattenLegs({
    parlayLegs: [{ title: 'L' }],
    superParlayLegs: [
      { parlayLegs: [{ title: 'A1' }, { title: 'A2' }] },
      { title: 'B', icon: { type: 'team', teamName: TEAMS.home } },
    ],
  });
  // The last group has the title "B", yet its team's short name wins.
  expect(legs.map(legName)).toEqual(['L', 'A1', 'A2', 'Axemen']);
});

test.each([
  ['of two matches names the match of each', 'e2', ['Bulls at Nets', 'Suns vs Jazz']],
  ['of one match leaves that to the title', 'e1', []],
])('a parlay %s', (_which, eventId, names) => {
  const leg = (id: string, eventName: string) => ({ title: 'Over 9', eventMetadata: { eventId: id, eventName } });
  // The event names differ in both cases and only the id changes, so with "e1" twice the legs
  // count as one match whatever their names say.
  const parlayLegs = [leg('e1', 'Bulls at Nets'), leg(eventId, 'Suns vs Jazz')];
  // The subtitle is cleared because its "Bulls at Nets" would match the search below too.
  render(<BetHistoryCard bet={{ ...bet, betType: 'parlay', betSubtitle: null, parlayLegs }} />);
  expect(screen.queryAllByText(/ at | vs /).map((node) => node.props.children)).toEqual(names);
});

test.each([
  ['over', 2.5, 3, 96, 'positive'],
  ['under', 2.5, 3, 96, 'negative'],
  ['under', 2.5, 0, 0, 'positive'],
  ['over', 0, 3, 0, 'positive'],
  ['over', 2, 2, 80, 'default'],
])('%s %s with %s fills %s percent', (type, line, stat, percent, status) => {
  // 3 against a line of 2.5 is 1.2 times the line, and 1.2 times 80 gives 96. A line of 0 gives 0
  // percent instead of a division by zero, though the status can still be positive.
  expect(computeProgressPercent(stat, line)).toBe(percent);
  expect(getProgressBarStatus(type, line, stat, true)).toBe(status);
  // The same numbers stay neutral while the bet is open, even with the line already passed.
  expect(getProgressBarStatus(type, line, stat, false)).toBe('default');
});

test.each([
  ['Axemen vs Twisters', ['Axemen', 'Twisters']],
  ['Twisters at Axemen', ['Twisters', 'Axemen']],
])('a card on "%s" has the colours in the order of its teams', (eventName, teams) => {
  // Home and away stay the same in both cases, so only the order in the event's name can change
  // the order of the colours.
  const eventMetadata = { eventId: 'e1', eventName, homeTeamName: 'Axemen', awayTeamName: 'Twisters' };
  render(<BetHistoryCard bet={{ ...bet, eventMetadata }} />);
  const { primaryColor, secondaryColor } = screen.UNSAFE_getByType(Background).props;
  expect([primaryColor, secondaryColor]).toEqual(teams);
});

test('the details of one bet stay closed for the next one in the same card', () => {
  render(<BetHistoryCard bet={bet} />);
  fireEvent.press(screen.getByLabelText('Expand details'));
  expect(screen.getByText('Bet Type:')).toBeTruthy();
  // The same mounted card receives another bet, so details opened for "b1" would still show if
  // their state were not tied to the bet.
  screen.rerender(<BetHistoryCard bet={{ ...bet, id: 'b2' }} />);
  expect(screen.queryByText('Bet Type:')).toBeNull();
  // Copying must use the new bet's id too, not one kept from the first render.
  fireEvent.press(screen.getByLabelText('Copy bet ID'));
  expect(setStringAsync).toHaveBeenCalledWith('b2');
});
