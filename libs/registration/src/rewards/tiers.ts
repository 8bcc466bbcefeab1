const tiers = [
  { name: 'Gold', color: '#A9975B' },
  { name: 'Platinum', color: '#838787' },
  { name: 'Diamond', color: '#BCBCB7' },
  { name: 'Auren', color: '#3E4243' },
  { name: 'Virelle', color: '#752533' },
  { name: 'Zenith Crest', color: '#892031' },
] as const;

type Tier = number | null | undefined;

/** The loyalty programme's name for a level. An unknown one counts as the first. */
export const mapTierIntegerToName = (tier: Tier): string => (tiers[tier ?? 0] ?? tiers[0]).name;
