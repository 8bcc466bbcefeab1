/*
 * Sends raw promotions through normalizePromo before asking the progress and button rules, so the
 * defaults set there are tested along with them. The last two cases hold the list of statuses
 * against the buttons and look up countries.
 */
import { getDetailCtaDisplay, getListCtaDisplay, getWageringProgressConfig } from '.';
import { normalizePromo } from '../records';
import { PROMO_STATUSES, resolveCountryCode } from '../records/vocabulary';

/**
 * A cta in the fields makes the promotion static. The cast lets a row name only the fields it is
 * about.
 */
const promo = (rest: object) => normalizePromo({ bonusConfigurationId: 'a', ...rest } as never, 'cta' in rest);
const tiers = (threshold: number) => ({ lossback: { tiers: [{ threshold }] } });

// Percentages are expected as whole numbers: 0.5 of 100 gives 1, 333 of 1000 gives 33, and 99.5 of
// 100 gives 100. Null is expected once the goal is reached or when there is none. For a lossback
// the first tier's threshold counts, even at 0 with another requirement beside it.
it.each([
  [{ postWageringType: 'LOSSBACK', postWageringProgress: 125, ...tiers(500) }, [25, 'cash']],
  [{ postWageringType: 'LOSSBACK', postWageringProgress: 500, wageringRequirement: 9, ...tiers(500) }, null],
  [{ postWageringType: 'LOSSBACK', postWageringRequirement: 9, ...tiers(0) }, null],
  [
    { postWageringType: 'LOSSBACK_TIER_CREDITS', postWageringProgress: 50, postWageringRequirement: 200 },
    [25, 'tierCredits'],
  ],
  [{ postWageringType: 'casino', postWageringProgress: 0.5, postWageringRequirement: 100 }, [1, 'cash']],
  [{ postWageringRequirement: 0, wageringRequirement: 1000, wageringProgress: 333 }, [33, 'value']],
  [{ wageringRequirement: 100, wageringProgress: 99.5 }, [100, 'value']],
  [{ wageringRequirement: 100, wageringProgress: 100 }, null],
  [{}, null],
])('%j is so far', (fields, expected) => {
  const config = getWageringProgressConfig(promo(fields));
  expect(config && [config.progressPercent, config.type]).toEqual(expected);
});

const sports = { postWageringType: 'SPORTSBOOK', postWageringRequirement: 20 };
// The list doesn't look at progress, so a stake of 20 out of 20 still reads "Bet Now" there while
// the page says "Bet Placed". The type is matched by case: 'sportsbook' in small letters gets
// "Play".
it.each([
  [{ cta: { title: 'See Games', link: '/' }, status: 'ACTIVATED' }, 'See Games', 'See Games', false],
  [{ status: 'WAITING_DEPOSIT', bonusInstanceId: 'i' }, 'Play', 'Deposit', false],
  [{ status: 'WAITING_STAKE', ...sports, postWageringProgress: 5 }, 'Bet Now', 'Bet Now', false],
  [{ status: 'WAITING_STAKE', ...sports, postWageringProgress: 20 }, 'Bet Now', 'Bet Placed', true],
  [{ status: 'WAITING_TRACKING', ...sports, postWageringProgress: 20 }, 'Bet Now', 'Play', false],
  [{ status: 'WAITING_STAKE', postWageringType: 'sportsbook', bonusInstanceId: 'i' }, 'Play', 'Play', false],
  [{ status: 'CONCLUDED', bonusInstanceId: 'i' }, 'Play', '', false],
  [{}, '', '', false],
])('%j offers %p in the list and %p on its page', (fields, inList, onPage, disabled) => {
  expect(getListCtaDisplay(promo(fields)).ctaText).toBe(inList);
  expect(getDetailCtaDisplay(promo(fields))).toEqual({ ctaText: onPage, disabled });
});

// A status added to PROMO_STATUSES without a button of its own on the page turns up in this list
// and fails the test.
it('offers a way on from every state of a bonus but its ends', () =>
  expect(PROMO_STATUSES.filter((status) => !getDetailCtaDisplay(promo({ status })).ctaText)).toEqual([
    'CONCLUDED',
    'EXPIRED',
  ]));

// 'on-north' resolves like 'on', since only the first two characters are looked up.
it('finds the country of a jurisdiction, also of a part of one', () =>
  expect(['on', 'ab', 'on-north', 'nj'].map(resolveCountryCode)).toEqual(['ca', 'ca', 'ca', 'us']));
