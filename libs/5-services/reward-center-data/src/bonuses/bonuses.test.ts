/*
 * Checks what tiles are given for sportsbook and casino bonuses: names, amounts, days left, events
 * and icons. Records go through the real transforms, with the clock held at one moment so that
 * dates and day counts can be compared exactly. Several cases feed in incomplete or wrongly typed
 * records, which must still give something that can be shown.
 */
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';

import { BetPlacementType, BONUS_CAMPAIGN_REWARD_TYPES, labelsByBonusType } from './bonusModel';
import { selectAvailablePicks, transformCasinoBonus } from './casinoBonuses';
import type { CasinoBonusesResponse, SportsbookBonus } from './records';
import { resolveSportIcon } from './sportIcons';
import { transformBonus } from './transformBonus';

/**
 * Expected dates are all reckoned from this moment; a case that read the real clock would change
 * its result from day to day.
 */
const NOW = Date.parse('2025-03-10T12:00:00Z');
const HOUR = 3_600_000;
const after = (hours: number) => new Date(NOW + hours * HOUR).toISOString();

// `void` drops the object that the call returns, so the hook itself returns nothing.
beforeEach(() => void jest.useFakeTimers({ now: NOW }));
afterEach(() => void jest.useRealTimers());

/**
 * Keeps the three values that the table below compares, in the order of its expected tuples.
 */
const shown = (bonus: SportsbookBonus) => {
  const { displayName, formattedAmount, daysUntilExpiration } = transformBonus(bonus);
  return [displayName, formattedAmount, daysUntilExpiration];
};

// Amounts are in cents, so 2500 shows as $25 and 5 as $0.05. Days round up: 1.5 hours count as 1
// day and 30 hours as 2, while an end in the past gives 0, not a negative number. An empty
// `bonusName` counts as no name, and a record without a known type is called "Bonus".
it.each<[string, SportsbookBonus, ReturnType<typeof shown>]>([
  ['a free bet', { type: 'FreeBetToken', token: { amount: 2500 } }, ['$25 Bonus Bet', '$25', undefined]],
  ['odd cents', { type: 'VrnFreeBetToken', token: { amount: 5 } }, ['$0.05 Bonus Bet', '$0.05', undefined]],
  ['a boost', { type: 'ProfitBoostToken', token: { bonusPercent: 12.5 } }, ['12.5% Profit Boost', '12.5%', undefined]],
  ['a boost without its token', { type: 'ProfitBoostToken' }, ['0% Profit Boost', '0%', undefined]],
  ['a name of its own', { type: 'ProfitBoostToken', bonusName: 'Derby Day' }, ['Derby Day', '0%', undefined]],
  ['an escalator', { type: 'TieredProfitBoostToken', bonusName: '' }, ['Parlay Escalator', '', undefined]],
  [
    'a multiplier',
    { type: 'TierCreditsMultiplierToken', token: { value: 2 } },
    ['2x Tier Credits Multiplier', '2x', undefined],
  ],
  ['an unnamed reset', { type: 'BetReset' }, ['Bonus', '', undefined]],
  ['90 minutes left', { expiresAt: after(1.5) }, ['Bonus', '', 1]],
  ['a day and a moment left', { expiresAt: after(24.001) }, ['Bonus', '', 2]],
  ['an end in the past', { expiresAt: after(-1) }, ['Bonus', '', 0]],
  ['no date', { expiresAt: 'soon' }, ['Bonus', '', undefined]],
  ['the end of its campaign', { type: 'CampaignToken', endDate: after(30) }, ['0% Profit Boost', '0%', 2]],
])('shows %s', (_what, bonus, expected) => expect(shown(bonus)).toEqual(expected));

it('counts in Canadian dollars where they are paid', () => {
  // The setting outlasts this test, so the last line moves the following cases to another
  // jurisdiction.
  setCurrentJurisdiction('on');
  expect(shown({ type: 'FreeBetToken', token: { amount: 1999 } })[0]).toBe('C$19.99 Bonus Bet');
  setCurrentJurisdiction('ms');
});

const football = { id: 'AmericanFootball', name: 'Football' };
/**
 * The default type is anything but "all-sports", which would skip the list of sports. The cast
 * lets cases pass partial records.
 */
const bonusFor = (sports: object[], type = 'selections') =>
  transformBonus({ token: { qualifier: { promoTrading: { type, sports } } } } as SportsbookBonus);

it('names the one match that a bonus is for, and its teams', () => {
  // One sport, one competition and one event: only such a chain fills in all the event details.
  const events = [{ event: { id: '1', name: '|Bay City| |at| |Harbor Town|' } }];
  const competitions = [{ competition: { id: 'c', name: 'NFL Preseason' }, events }];
  const bonus = bonusFor([{ sport: football, competitions }]);
  expect(bonus.eventDetails).toEqual({
    sportId: 'americanfootball',
    competitionName: 'NFL Preseason',
    teams: ['Bay City', 'Harbor Town'],
  });
  // The pieces between the bars are joined with single spaces, and the word between the teams
  // stays here.
  expect(bonus.eligibleEvents[0]?.events).toEqual(['Bay City at Harbor Town']);
  expect(bonus.sportIcon).toBe('brand_nfl');
});

it('names everything else that a bonus is for', () => {
  // Covers three depths: a whole sport, a whole competition that has no name and so borrows its
  // sport's, and a sport with nothing listed. The null list of events adds no entry.
  const bonus = bonusFor([
    { sport: football, type: 'all-competitions' },
    { sport: { id: 'basketball', name: 'Basketball' }, competitions: [{ type: 'all-events' }, { events: null }] },
    { sport: { id: 'golf' } },
  ]);
  expect(bonus.eligibleEvents.map(({ events }) => events)).toEqual([
    ['All Football Games'],
    ['All Basketball Games'],
    [],
  ]);
  // With three sports there is no single one to name, so the id is empty and the icon is the
  // grouped one.
  expect([bonus.eventDetails.sportId, bonus.sportIcon]).toEqual(['', 'icon_sports_sports_grouped']);
  expect(bonusFor([], 'all-sports').eligibleEvents).toEqual([{ sportId: 'allsports', events: ['All Sports'] }]);
});

it('bears answers that hold other things than they should', () => {
  const odd = { type: 7, token: null, expiresAt: null } as unknown as SportsbookBonus;
  expect(transformBonus(odd)).toMatchObject({ displayName: 'Bonus', eligibleEvents: [] });
  // Text has a length too, so a check for length alone would let this through as a list.
  const sports = { sports: 'all' } as unknown as object[];
  expect(bonusFor(sports).eligibleEvents).toEqual([]);
});

// The competition may be part of a longer name, as in "WNBA Finals", but must be a word of its
// own: "NBAX" gets the general basketball icon.
it.each([
  ['WNBA Finals', 'icon_sports_basketball_wnba'],
  ['NBA', 'brand_nba'],
  ['NBAX', 'icon_sports_basketball'],
  [undefined, 'icon_sports_basketball'],
])('gives basketball of %s its icon', (competition, icon) =>
  expect(resolveSportIcon('basketball', competition)).toBe(icon),
);

it('shows spins with their game, and without a date when none was sent', () => {
  const game = { id: 'g1', name: 'Lucky Lanterns', brands: [] };
  // 25 hours are 90,000 seconds, a little over one day, hence the 2 days expected below.
  const spins = { game, imageUrl: 'a.png', expiresInSeconds: 25 * 3600, pickAmount: 20 };
  expect(transformCasinoBonus(spins)).toMatchObject({
    id: 'g1',
    displayName: 'Lucky Lanterns',
    expiresAt: after(25),
    daysUntilExpiration: 2,
    formattedAmount: '20',
    gameId: 'g1',
  });
  // With no game, the id comes from the slug and the name from the title.
  const { expiresAt, daysUntilExpiration, ...rest } = transformCasinoBonus({ slug: 'picks', title: 'Ten Spins' });
  expect([expiresAt, daysUntilExpiration]).toEqual([undefined, undefined]);
  expect(rest).toMatchObject({ id: 'picks', displayName: 'Ten Spins', gameId: undefined });
});

it('offers the picks that are left', () => {
  const pick = { bannerId: 'b1', pickAmount: 3, expiresInSeconds: 60, imageUrl: 'a.png' };
  // Each of the last three spoils one condition: picks left, a banner id, a known end. Only the
  // first survives, and its missing slug becomes empty text.
  const rewards = [pick, { ...pick, pickAmount: 0 }, { ...pick, bannerId: '' }, { ...pick, expiresInSeconds: null }];
  expect(selectAvailablePicks({ rewards } as unknown as CasinoBonusesResponse)).toEqual([
    { id: 'b1', imageUrl: 'a.png', expiresAt: new Date(NOW + 60_000).toISOString(), slug: '' },
  ]);
  // A bare list has no `rewards`, so it counts as an answer without any.
  expect(selectAvailablePicks([] as unknown as CasinoBonusesResponse)).toEqual([]);
});

it('knows campaigns by the words in which they are sent, and says when a bonus ends', () => {
  // The comparison also depends on the order in which the constants are declared.
  expect([...Object.values(BONUS_CAMPAIGN_REWARD_TYPES), ...Object.values(BetPlacementType)]).toEqual([
    'tiered-profit-boost',
    'profit-boost',
    'vrn-free-bet',
    'free-bet',
    'credit-reward',
    'tier-credits-multiplier',
    'reward-credits-multiplier',
    'range',
    'cumulative',
  ]);
  expect(labelsByBonusType.expiringInDays(3)).toBe('Expiring in 3 days');
});
