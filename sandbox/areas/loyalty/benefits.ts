/*
 * Builds the content entry that describes the loyalty tiers. Names and thresholds come from TIERS,
 * the texts and bet values from COPY, and the two are joined by the tier's name.
 */
import type { TierBenefits } from '@varantis/reward-center/loyalty';
import { TIERS, type Tier } from '../../world/loyalty/Loyalty';

/**
 * Ties the keys of COPY to the tier names. A tier without an entry there would make tierBenefits
 * throw when it reads the bets.
 */
type Name = Tier['name'];

/** What editors promise the members of each tier. */
const COPY: Record<Name, { bets: [value: number, name: string][]; benefits: string[] }> = {
  Gold: {
    bets: [[5, 'birthday Bonus Bet']],
    benefits: ['Earn Reward Credits in over 50 destinations', 'Member rates on hotel stays', 'Free self-parking'],
  },
  Platinum: {
    bets: [
      [25, 'monthly Bonus Bet'],
      [10, 'birthday Bonus Bet'],
    ],
    benefits: ['15% off the best available room rate', 'Priority line at the sportsbook', 'Free valet parking'],
  },
  Diamond: {
    bets: [
      [50, 'monthly Bonus Bet'],
      [25, 'birthday Bonus Bet'],
    ],
    benefits: ['No resort fees', 'A $100 celebration dinner each year', 'Diamond lounges with a guest'],
  },
  Auren: {
    bets: [
      [75, 'monthly Bonus Bet'],
      [50, 'birthday Bonus Bet'],
    ],
    benefits: ['A free night at three resorts a year', 'Late check-out at 4 PM', 'Two show tickets each season'],
  },
  Virelle: {
    bets: [
      [150, 'monthly Bonus Bet'],
      [100, 'birthday Bonus Bet'],
    ],
    benefits: ['A host of your own', 'Room upgrades when you arrive', 'A $500 travel credit each year'],
  },
  'Zenith Crest': {
    bets: [
      [300, 'monthly Bonus Bet'],
      [250, 'birthday Bonus Bet'],
    ],
    benefits: ['Invitation-only events and tables', 'Airport transfers', 'A suite for your anniversary'],
  },
};

/**
 * Keeps the order of TIERS. Each pair in COPY becomes an object, so [5, 'birthday Bonus Bet']
 * turns into value 5 with that name. The benefits lists are COPY's own arrays, so callers must not
 * change them.
 */
export const tierBenefits = (): TierBenefits['entry'] => ({
  uid: 'loyalty-tiers',
  title: 'Loyalty tiers',
  tier_benefits: TIERS.map(({ name, from }) => ({
    tier: name,
    credit_threshold: from,
    additional_benefit_links: [],
    sportsbook_benefits: {
      benefit_section_title: 'Sportsbook Benefits',
      bet_benefits: COPY[name].bets.map(([value, text]) => ({ value, name: text })),
    },
    varantis_benefits: { benefit_section_title: 'Varantis Rewards Benefits', benefits: COPY[name].benefits },
  })),
});
