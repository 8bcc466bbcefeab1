/*
 * Tests the referral texts, colours and percentages against a fixed clock, and how the status
 * schema treats odd answers. `entry` gives a valid pending referral, of which each case overrides
 * what it is about. Dates are both built and read in local time, so the expected texts don't hang
 * on the time zone of the machine.
 */
import {
  addAwardMilestones,
  getExpirationColor,
  getExpirationCopy,
  getMilestoneLabel,
  getProgressPercent,
} from './presentation';
import { type ReferralEntry, type ReferralProgress, ReferralStatusResponseSchema } from './records';

/**
 * Month 2 is March. The late hour matters: 01:00 on the 11th is just two and a half hours away and
 * must still read as tomorrow, while 23:00 on the 10th is today.
 */
const NOW = new Date(2025, 2, 10, 22, 30);
const at = (day: number, hour = 12) => new Date(2025, 2, day, hour).toISOString();

beforeEach(() => void jest.useFakeTimers({ now: NOW }));
afterEach(() => void jest.useRealTimers());

const entry = (fields: Partial<ReferralEntry>): ReferralEntry => ({
  awardCompletedAt: null,
  customerName: { firstName: 'Nora', lastName: 'Hale' },
  expirationDate: at(20),
  progress: 'Pending',
  milestones: [],
  ...fields,
});

// The last two rows differ in the award date: with it, the award is told although the end has
// passed; without it, the text says expired, yet the colour stays moderate because the referral is
// complete.
it.each<[string, string, Partial<ReferralEntry>]>([
  ['Expires Today', 'text-fg-moderate', { expirationDate: at(10, 23) }],
  ['Expires Tomorrow', 'text-fg-moderate', { expirationDate: at(11, 1) }],
  ['2 Days Left', 'text-fg-moderate', { expirationDate: at(12) }],
  ['7 Days Left', 'text-fg-moderate', { expirationDate: at(17) }],
  ['Expires on 03/18', 'text-fg-moderate', { expirationDate: at(18) }],
  ['', 'text-fg-moderate', { expirationDate: null }],
  ['Expired on 03/09', 'text-status-negative', { expirationDate: at(9) }],
  ['Awarded on 03/07', 'text-fg-moderate', { progress: 'Complete', awardCompletedAt: at(7), expirationDate: at(8) }],
  ['Expired on 03/08', 'text-fg-moderate', { progress: 'Complete', expirationDate: at(8) }],
])('says "%s" in %s', (copy, color, fields) => {
  expect([getExpirationCopy(entry(fields)), getExpirationColor(entry(fields))]).toEqual([copy, color]);
});

const C = 'Complete';
const P = 'Pending';

// A gap ends the line, so Complete, Pending, Complete fills nothing. Three done of four reach
// index 2 of 3, which is 200 / 3 and no exact decimal, hence the comparison by closeness.
it.each<[number, ReferralProgress[]]>([
  [0, []],
  [0, [C]],
  [0, [C, P, C]],
  [50, [C, C, P]],
  [200 / 3, [C, C, C, P]],
  [100, [C, C]],
])('fills %d percent of %j', (percent, steps) => {
  const milestones = steps.map((progress) => ({ msType: 'x', name: 'x', completedDt: null, progress }));
  expect(getProgressPercent(milestones)).toBeCloseTo(percent);
});

it('ends every referral with its award', () => {
  // Parsed by the schema first, so the awards are added to the same shape that the app gets from a
  // request.
  const status = ReferralStatusResponseSchema.parse({
    referralCode: 'RAF-1',
    referral: null,
    referees: [entry({}), entry({ description: 'Award on its way' }), entry({ progress: 'Complete' })],
  });
  const { referral, referees } = addAwardMilestones(status);
  expect(referral).toBeNull();
  expect(referees.map(({ milestones }) => getMilestoneLabel(milestones.at(-1)!))).toEqual([
    'Award Pending',
    'Award on its way',
    'Awarded',
  ]);
});

it('leaves out a friend whose status it does not know, and takes a player without friends', () => {
  expect(ReferralStatusResponseSchema.parse({ referralCode: 'RAF-1' }).referees).toEqual([]);
  // The first friend has a state outside the enum; the second must survive it unchanged.
  const referees = [{ ...entry({}), progress: 'Winning' }, entry({})];
  expect(ReferralStatusResponseSchema.parse({ referralCode: 'RAF-1', referees }).referees).toEqual([entry({})]);
});
