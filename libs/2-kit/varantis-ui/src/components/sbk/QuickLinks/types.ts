import type { NavItemRecord, NavProps } from '../../core/Nav/types';

/** `leadingIcon` may also name one team, or two joined by "@". */
export interface QuickLinkItem extends NavItemRecord {
  team?: string;
  teams?: readonly string[];
  isLive?: boolean;
}

export interface QuickLinksProps extends Omit<NavProps, 'items'> {
  items: readonly QuickLinkItem[];
  /** Limits the look-up of `team` and `teams`. */
  competitionType?: string;
}
