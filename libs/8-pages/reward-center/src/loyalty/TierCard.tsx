/*
 * Draws a tier's card as SVG. TierCard looks up the tier's colours, draw sets them and the tier's
 * name into the markup, and Drawing renders it at the wanted size.
 */
import { Drawing } from '@varantis/casino-shop/artwork';
import { View } from 'react-native';

interface Look {
  /**
   * Start of the gradient, at the top left; "to" is its end, at the bottom right.
   */
  from: string;
  to: string;
  /** Of the lettering. */
  ink: string;
}

/** By the tier's name in upper case. */
const LOOKS: Readonly<Record<string, Look>> = {
  GOLD: { from: '#F1D58A', to: '#A97C2B', ink: '#2E2006' },
  PLATINUM: { from: '#EEF2F5', to: '#8B98A5', ink: '#1F2730' },
  DIAMOND: { from: '#CDEFFB', to: '#4E93B4', ink: '#0B2C3A' },
  AUREN: { from: '#F8D3B6', to: '#B3673A', ink: '#35170A' },
  VIRELLE: { from: '#EDE6FF', to: '#8E78CE', ink: '#25174D' },
  'ZENITH CREST': { from: '#7B3FE4', to: '#250B5C', ink: '#F3ECFF' },
};

/**
 * Drawn in small units; draw scales it by 2.1 and moves it by 172 and 16, so the point 9, 20 lands
 * at 190.9, 58.
 */
const LAUREL =
  'M9 20C5 18 3 14 4 8M15 20c4-2 6-6 5-12M4 8c2 0 3 1.5 3 3.5M20 8c-2 0-3 1.5-3 3.5M4.5 13c2 0 3.5 1 4 3M19.5 13c-2 0-3.5 1-4 3M9 20h6M7 4.5C7 6.5 6 7.5 4 8M17 4.5c0 2 1 3 3 3.5';

/**
 * Names longer than 8 characters get the smaller lettering: "PLATINUM" has 8 and keeps 25, "ZENITH
 * CREST" has 12 and gets 20. The name goes into the markup as it stands, so a new key in LOOKS
 * must be valid XML text.
 */
const draw = (tier: string, { from, to, ink }: Look) =>
  `<svg viewBox="0 0 240 160"><defs><linearGradient id="%card" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect x="1" y="1" width="238" height="158" rx="14" fill="url(#%card)" stroke="#FFF" stroke-opacity=".5" stroke-width="2"/><path d="M0 118C70 92 150 150 240 96v50a14 14 0 0 1-14 14H14a14 14 0 0 1-14-14Z" fill="${ink}" fill-opacity=".12"/><path d="M120 0 240 74V14A14 14 0 0 0 226 0Z" fill="#FFF" fill-opacity=".16"/><g transform="translate(172 16) scale(2.1)" fill="none" stroke="${ink}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"><path d="${LAUREL}"/></g><text x="18" y="40" font-family="sans-serif" font-size="15" font-weight="bold" letter-spacing="3" fill="${ink}">VARANTIS</text><text x="18" y="58" font-family="sans-serif" font-size="11" letter-spacing="4" fill="${ink}">REWARDS</text><text x="18" y="136" font-family="sans-serif" font-size="${tier.length > 8 ? 20 : 25}" font-weight="bold" letter-spacing="2" fill="${ink}">${tier}</text></svg>`;

interface TierCardProps {
  /** In upper case; a name that is no tier's draws nothing. */
  tier: string;
  /**
   * The drawing measures 240 by 160, and the defaults of 120 by 80 keep that ratio.
   */
  width?: number;
  height?: number;
}

/** The card that members of a tier carry. */
export function TierCard({ tier, width = 120, height = 80 }: TierCardProps) {
  // Object.hasOwn keeps inherited names such as "constructor" from passing as a tier. "Gold" is
  // not found either, so callers convert to upper case first.
  const look = Object.hasOwn(LOOKS, tier) ? LOOKS[tier] : undefined;
  if (!look) return null;
  // Hidden from screen readers, so a caller whose card carries meaning has to give it a label.
  return (
    <View
      testID="rewards-tier-card"
      style={{ width, height }}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
    >
      <Drawing xml={draw(tier, look)} width={width} height={height} />
    </View>
  );
}
