/*
 * Checks the loyalty pages' pure rules with tables of cases: progress towards the next tier, which
 * tiers are unlocked, which amounts may be converted, and how a barcode is encoded. The tier cases
 * combine a short made-up list of tiers with the app's real TIER_ORDER, so a change to that order
 * can alter their results.
 */
import { TIER_ORDER } from '@varantis/global-header';

import { encodeCode128 } from '@varantis/ui/Barcode';
import { problemWith } from './RewardsCreditConverterPage';
import type { TierBenefit } from './tierBenefits';
import { isTierUnlocked, tierProgress } from './tierRules';

/**
 * The benefits stay empty because these rules need just a tier's name and its threshold.
 */
const tier = (name: string, from: number): TierBenefit => ({
  tier: name,
  credit_threshold: from,
  additional_benefit_links: [],
  sportsbook_benefits: { benefit_section_title: '', bet_benefits: [] },
  varantis_benefits: { benefit_section_title: '', benefits: [] },
});
const TIERS = [tier('Gold', 0), tier('Platinum', 5000), tier('Zenith Crest', 150_000)];

// 2,500 of 5,000 is 50 percent. A negative score counts as 0, and a score past the threshold stops
// at 100 percent with 0 needed, though Platinum is still named as next. With no next tier the bar
// is full.
it.each([
  ['Gold', 2500, { progress: 50, creditsNeeded: 2500, tierScore: 2500 }, 'Platinum'],
  ['GOLD', -3, { progress: 0, creditsNeeded: 5000, tierScore: 0 }, 'Platinum'],
  ['Gold', 6000, { progress: 100, creditsNeeded: 0 }, 'Platinum'],
  ['Zenith Crest', 200_000, { progress: 100, creditsNeeded: 0 }, undefined],
  ['Seven Stars', 10, { progress: 100, creditsNeeded: 0 }, undefined],
  // The next tier is not described.
  ['Platinum', 5100, { progress: 100, creditsNeeded: 0 }, undefined],
])('%s with %d tier credits', (name, tierScore, expected, next) => {
  const progress = tierProgress({ tier: name, tierScore }, TIERS, TIER_ORDER);
  expect(progress).toMatchObject(expected);
  expect(progress.nextTier?.tier).toBe(next);
});

// Diamond is the member's tier, so Gold below it is open and Auren above it is locked. The
// differing case of the names doesn't matter.
it('unlocks the tiers up to the own one, and those that nobody knows', () => {
  const open = ['Gold', 'diamond', 'Auren', 'Founders'].map((name) => isTierUnlocked(name, 'DIAMOND', TIER_ORDER));
  expect(open).toEqual([true, true, false, true]);
});

// Both limits are allowed: 100, the least amount, and 1,250, the whole balance. An empty field
// isn't a problem yet, and a thousands comma is accepted.
it.each([
  ['', undefined],
  ['100', undefined],
  ['1250', undefined],
  ['1,000', undefined],
  ['ten', 'Enter a whole number.'],
  ['99', 'Redeem at least 100 Reward Credits.'],
  ['1251', 'You have 1,250 Reward Credits.'],
  ['100.5', 'Enter a whole number.'],
  ['-500', 'Enter a whole number.'],
])('judges "%s" of 1,250 credits', (text, problem) => expect(problemWith(text, 1250)).toBe(problem));

// Five patterns are expected: start, two characters, check sum and stop. The stop has seven widths
// where the others have six.
it('writes a barcode as the standard does', () => {
  // "A1" between start B, the sum (104 + 33 + 2 * 17) mod 103 = 68, and the stop.
  expect(encodeCode128('A1').join('')).toBe(['211214', '111323', '123221', '141221', '2331112'].join(''));
  // Code set B has no "é", so encoding must throw instead of leaving the character out.
  expect(() => encodeCode128('é')).toThrow(RangeError);
});
