import type { HeaderBackground } from '@varantis/ui/GlobalHeader';

export type PageHeaderBackground = HeaderBackground;

/** How the header looks while a screen is focused. */
export interface PageHeaderConfig {
  /** The edition's logo in place of a title. */
  showLogo?: boolean;
  showBackButton?: boolean;
  title?: string;
  titleIcon?: string;
  titleIconSize?: string;
  /** The title opens a chooser. */
  showTitleDropdown?: boolean;
  /** Keep it the same function between renders: each new one is published. */
  onTitlePress?: () => void;
  background?: PageHeaderBackground;
  /** The header layer that the page belongs to. */
  layerId?: string;
}
