/** The loyalty tiers, lowest first. Look a player's tier up in lower case. */
export const TIER_ORDER = ['gold', 'platinum', 'diamond', 'auren', 'virelle', 'zenith crest'] as const;

/** Colour tokens. */
export const TIER_COLORS: Readonly<Record<string, string>> = {
  gold: 'rewards-gold',
  platinum: 'rewards-platinum',
  diamond: 'rewards-diamond',
  auren: 'rewards-auren',
  virelle: 'rewards-virelle',
  'zenith crest': 'rewards-zenith-crest',
};
