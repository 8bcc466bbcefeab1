import type { ReactElement, ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { PriceRecord } from '../Odds/formatOdds';

/** What the button needs of an observable; any observable of such a value fits. */
export interface Watched<T> {
  peek(): T;
  onChange(changed: () => void): () => void;
}

/** The pushed state of a selection. A field that is missing leaves the button's own prop in force. */
export interface LiveSelection {
  price?: PriceRecord | null;
  /** As shown, in the selection's own terms: "+3.5" for one side and "-3.5" for the other. */
  line?: string | number | null;
  isDisabled?: boolean;
}

export type SelectionSync = Watched<LiveSelection | undefined>;
export type IsSelectedBuilder = (id: string) => Watched<boolean>;
// Taken from a method so that a formatter may name the feed's own, narrower price type.
export type PriceDisplayFormatter = { format(price: PriceRecord): string | null | undefined }['format'];

type MarketButtonVariant = 'large' | 'boost' | 'boostpromo' | 'boostPromo' | 'promo' | 'fixed';
type MarketButtonAnimation = 'default' | 'reduced' | 'off';
export type PlaceholderType = 'default' | 'branded-vrn' | 'branded-bq';

/** What a screen reader hears before the price. */
export interface MarketButtonMetadata {
  marketTemplateTitle?: string;
  marketName?: string;
  displayName?: string;
  team?: string;
  /** Spoken only when it is a string. */
  columnHeader?: unknown;
}

export interface MarketButtonTooltipProps {
  text: string;
  orientation?: 'top' | 'bottom';
}

export interface MarketButtonProps {
  id: string;
  /** In the player's format. A live price comes before it, `price` after it. */
  odds?: string | null;
  price?: PriceRecord | null;
  priceDisplayFormatter?: PriceDisplayFormatter;
  /** The odds before a boost. */
  previousOdds?: string;
  line?: string | number | null;
  /** "Over ", "Under " or "PICK". */
  lineLabel?: string | null;
  description?: string;
  icon?: ReactNode;
  /** Keeps the description to one line, with `line` at its end. */
  truncateDescription?: boolean;
  /** Spoken in place of `description`, where only a column header tells the buttons of a row apart. */
  spokenName?: string;
  metadata?: MarketButtonMetadata;

  variant?: MarketButtonVariant;
  compact?: boolean;
  fluid?: boolean;
  fullHeight?: boolean;
  /** "off" shows no movement arrows and no pulse while loading. */
  animation?: MarketButtonAnimation;

  isSelected?: boolean;
  isSelectedBuilder?: IsSelectedBuilder;
  /** The selection was closed when its page was loaded. `sync` may open it again. */
  isDisabled?: boolean;
  /** Closed by the caller, whatever `sync` says: a suspended group, a limit on picks. */
  isLocked?: boolean;
  isInactive?: boolean;
  isMuted?: boolean;
  isStrikethrough?: boolean;
  isLoading?: boolean;
  isPlaceholder?: boolean;
  placeholderType?: PlaceholderType;
  sync?: SelectionSync;

  /** For the "promo" variant; `{ bet }` shows what that stake wins. */
  promoText?: string | ReactElement | { bet: number | null };
  currencySymbol?: string;
  /** The number of winning legs on which a flex parlay pays out. */
  minWinLegs?: number;
  tooltip?: MarketButtonTooltipProps;

  filterGroup?: string;
  dataQa?: { marketButton?: string; marketButtonWrapper?: string };
  'data-event'?: string;
  'data-market'?: string;
  'data-outcome'?: string;
  /** Never called while the button is closed, loading or without a price. */
  onClick?: (event: GestureResponderEvent | undefined, id: string) => void;
}

export interface PressSurfaceProps {
  className: string;
  /** Without a label the surface is an empty cell, hidden from screen readers. */
  label: string | undefined;
  selected: boolean;
  busy: boolean;
  /** Absent while closed. The surface then still takes the press, or it would reach the row behind. */
  onPress: ((event: GestureResponderEvent) => void) | undefined;
  testID: string | undefined;
  'data-event': string | undefined;
  'data-market': string | undefined;
  'data-outcome': string | undefined;
  children: ReactNode;
}
