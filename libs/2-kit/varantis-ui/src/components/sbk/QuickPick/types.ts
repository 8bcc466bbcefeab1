import type { GestureResponderEvent } from 'react-native';
import type { Leg } from '../BetLeg/Legs';

export type QuickPickLeg = Leg;
export type QuickPickBadge = 'qp' | 'sgp' | 'flex';

export interface QuickPickProps {
  id?: string;
  /** "4 Leg Parlay" when absent. */
  title?: string | null;
  suppressDefaultTitle?: boolean;
  sponsorName?: string;
  legs?: readonly QuickPickLeg[];
  /** As shown, in the player's odds format. */
  price?: string;
  badge?: QuickPickBadge;
  showBadge?: boolean;
  /** The header's picture: a URL or an icon string. A team or league in it also gives the header its colours. */
  promo?: { image: string } | null;
  team?: string;
  teams?: readonly string[];
  competitionType?: string;
  isLive?: boolean;
  disabled?: boolean;
  selected?: boolean;
  editable?: boolean;

  /** A flex parlay's payout is an upper bound. Follows `badge` when absent. */
  isFlex?: boolean;
  /** Whole cents. The payout line shows only with both. */
  potentialPayout?: number | null;
  potentialPayoutStake?: number | null;

  variant?: 'default' | 'minimal';
  /** "expandable" folds a list of more than three legs. */
  height?: 'expandable' | 'auto';
  /** The folded list is cut by legs, not by height: this is its least height, up to three legs, which evens out a row. */
  maxHeight?: number;
  fullHeight?: boolean;
  fluid?: boolean;
  skeleton?: boolean;
  /** The skeleton's pulse. */
  animation?: boolean;

  /** A press on the price. */
  onClick?: (event: GestureResponderEvent | undefined, id: string) => void;
  onEditClick?: () => void;
  /** `isExpandable` is whether the card was open before the press. */
  onExpandClick?: (press: { id: string | undefined; isExpandable: boolean }) => void;
  /** The show-more button only reports its press. */
  disableShowMoreClick?: boolean;
  setExpandedState?: (isExpanded: boolean) => void;
  testID?: string;
}
