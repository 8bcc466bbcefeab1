/**
 * Describes what a promotion banner can be given: its form and size, a value panel, a content
 * panel, a picture slot at either end and the handlers for its presses. Slots and assets are
 * unions told apart by their type field, which the drawing code checks before it reads the rest.
 */
export type BannerSize = 'sm' | 'md';
export type SlotPosition = 'leading' | 'trailing';

export interface BannerTeam {
  name: string;
  competitionType?: string;
}

export interface PromoBannerAthlete {
  name: string;
  /**
   * A plain string gives just the team's name. The object can also carry a competition, from which
   * the sport is derived when none is set.
   */
  team?: string | BannerTeam;
  sport?: string;
  gender?: string;
  /** "g" marks a goalie. */
  position?: string;
  /** A fixed pose, counted from 1. */
  pose?: number;
}

/**
 * The athlete of a competitor counts only with a headshotUrl; otherwise the team is drawn.
 */
export type PromoBannerAsset =
  | { type: 'competitor'; athlete?: { headshotUrl?: string; team?: string | BannerTeam }; team?: BannerTeam }
  | { type: 'token'; token: string }
  | { type: 'icon'; name: string; color?: string }
  | { type: 'avatar'; imageUrl: string };

export type PromoBannerSlot =
  | { type: 'silhouettes'; athletes: PromoBannerAthlete[] }
  | { type: 'assets'; assets: PromoBannerAsset[] };

export interface ValuePanelConfig {
  badge?: { icon?: string; text: string };
  title: string;
  description?: string;
  marketButton?: { id: string; odds: string; previousOdds?: string };
  /** Opt-in banners only. */
  icon?: { token: string; color?: string };
}

export interface PromoBannerCTAConfig {
  text: string;
  /**
   * Left out for an ordinary button that can be pressed.
   */
  state?: 'completed' | 'disabled' | 'pending';
}

export interface ContentPanelConfig {
  title?: { line1?: string; accentText?: string; line2?: string };
  detailItems?: string[];
  primaryCTA?: PromoBannerCTAConfig;
  secondaryCTA?: PromoBannerCTAConfig;
}

export interface PromoBannerProps {
  variant?: 'optin' | 'event';
  size?: BannerSize;
  valuePanel?: ValuePanelConfig;
  contentPanel?: ContentPanelConfig;
  leadingSlot?: PromoBannerSlot;
  trailingSlot?: PromoBannerSlot;
  /** Shifts the poses and swaps the colours, so that banners side by side differ. */
  silhouetteVariation?: number;
  onMarketButtonPress?: () => void;
  onPrimaryCTAPress?: () => void;
  onSecondaryCTAPress?: () => void;
}
