/** The levels of the loyalty programme, as the services number them. */
enum Tiers {
  Gold,
  Platinum,
  Diamond,
  Auren,
  Virelle,
  ZenithCrest,
}

const tiers: Record<Tiers, { name: string; color: string }> = {
  [Tiers.Gold]: { name: 'Gold', color: '#A9975B' },
  [Tiers.Platinum]: { name: 'Platinum', color: '#838787' },
  [Tiers.Diamond]: { name: 'Diamond', color: '#BCBCB7' },
  [Tiers.Auren]: { name: 'Auren', color: '#3E4243' },
  [Tiers.Virelle]: { name: 'Virelle', color: '#752533' },
  [Tiers.ZenithCrest]: { name: 'Zenith Crest', color: '#892031' },
};

type Tier = number | null | undefined;

const NEUTRAL = '#1a1a1a';
const find = (tier: Tier) =>
  typeof tier === 'number' && Object.hasOwn(tiers, tier) ? tiers[tier as Tiers] : undefined;

/** An unknown level goes by the first one's name, but not by its colour. */
export const mapTierIntegerToName = (tier: Tier): string => (find(tier) ?? tiers[Tiers.Gold]).name;

export const getTierIconName = (tier: Tier): string =>
  `brand_vrn_rewards_${mapTierIntegerToName(tier).replace(' ', '_').toLowerCase()}_color`;

/** From the top of a page to its bottom. */
export function getTierGradientColors(tier: Tier): [string, string] {
  const color = find(tier)?.color;
  return color ? [color, 'rgba(1, 1, 1, 0.80)'] : [NEUTRAL, NEUTRAL];
}

// What the programme knows of its member shows in part, so that they recognise it.
export const obscurePhone = (digits: string): string => `***-***-${digits}`;
export const obscureDob = (year: string): string => `**/**/${year}`;
