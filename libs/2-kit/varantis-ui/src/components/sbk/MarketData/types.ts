import type { ReactElement } from 'react';
import type { CardProps } from '../../core/Card';
import type { IconProps } from '../../core/Icon';
import type { EventDetailsData } from '../EventDetails';
import type {
  IsSelectedBuilder,
  MarketButtonMetadata,
  MarketButtonProps,
  PriceDisplayFormatter,
} from '../MarketButton';
import type { TeamInfo } from '../Teams';

export const MARKET_TEMPLATE_TYPES = [
  'sixpack',
  'standard',
  'markettabs',
  'selectiontabs',
  'combined',
  'stacked',
  'rowgrouped',
  'slider',
  'squares',
  'scrollable',
  'micromarket',
] as const;

export type MarketTemplateType = (typeof MARKET_TEMPLATE_TYPES)[number];
export type ScrollType = 'row' | 'col';
export type TemplateViewName = 'slider view' | 'list view' | 'grid view';

/** The words with which a price button says what it is a bet on. */
export interface SelectionMetadata extends MarketButtonMetadata {
  columnHeader?: string;
}

/** One price button. The whole record is spread onto `MarketButton` and comes back with a press. */
export interface SelectionRecord extends MarketButtonProps {
  lineType?: string;
}

/** Whom a market is about. The whole record is spread onto `Competitor`. */
export interface CompetitorRecord {
  team?: string | null;
  displayName?: string;
  description?: string;
  country?: string;
  competitionType?: string;
  rank?: string;
  jerseyNumber?: string | number;
  logoType?: 'helmet';
  useAvatar?: boolean;
  useTeamColor?: boolean;
  avatar?: { src?: string | null; size?: '2xl'; border?: 'none'; competitionType?: string };
  /** The team that it plays, so that both names are shortened alike. */
  opponent?: string;
  sync?: unknown;
}

/** A text that begins with "[SGP]" is marked as `hasSGP` marks a record. */
export type MarketLabelEntry = string | { text?: string; label?: string; hasSGP?: boolean };

export interface MarketHeaderRecord {
  labels?: MarketLabelEntry[];
  type?: string;
  title?: string;
  description?: string;
  hasSGP?: boolean;
  useSideSGPLabel?: boolean;
  isOddsBoost?: boolean;
}

export interface TemplateHeaderRecord {
  title?: string;
  description?: string;
  collapsible?: boolean;
  leadingIcon?: ReactElement;
  trailingIcon?: Partial<IconProps>;
  paddingClasses?: string;
  showActiveAndHoverState?: boolean;
}

export type UpdateMarket = (...args: never[]) => void;

/** One row of a template, or one card of its grid. */
export interface MarketRecord {
  id?: string;
  selections?: SelectionRecord[];
  competitor?: CompetitorRecord;
  /** Both sides of a head-to-head market. */
  competitors?: CompetitorRecord[];
  competitionType?: string;
  name?: string;
  /** The header of the section that starts at this market; a micro market's title. */
  marketHeader?: MarketHeaderRecord;
  buttonOnly?: boolean;
  hideCompetitor?: boolean;
  useSingleSelection?: boolean;
  scrollType?: ScrollType;
  canSelectMarkets?: boolean;
  selectedSelectionIds?: string[];
  initialScrolledSelectionIndex?: number;
  updateMarket?: UpdateMarket;
  cardDescription?: string;
  cardOdds?: string;
  cardImageType?: 'team';
  // Micro markets only.
  marketTemplateType?: MarketTemplateType;
  variant?: 'standard' | 'condensed';
  cardBodyClasses?: string;
  marketDescription?: string;
  marketContext?: string;
  team?: string;
  athleteImageUrl?: string;
}

export type CardMarket = MarketRecord & { id: string; type: 'card' };

export interface TemplateEventDetails extends EventDetailsData {
  /** The teams stand in the rows, so the card does not name the event. */
  hideEventName?: boolean;
}

export type FilterLabel = string | { id?: number; label?: string; team?: string };

export interface FilterItem {
  /** 0 is "All". */
  id: number;
  label: string;
  value: string;
  teamInfo: TeamInfo | null;
  iconData: { team: string; sport?: string; competitionType?: string; primaryColor?: string } | null;
}

export interface CompetitorEntry {
  id: string;
  marketIndex: number;
  competitorIndex: number;
  team?: string;
  sport?: string;
  resolvedTeamInfo: TeamInfo | null;
  /** The id of the filter that names this competitor's team. */
  filterGroup: number | null;
  sync?: unknown;
}

export interface SelectionClickContext {
  templateType: MarketTemplateType;
  templateView?: TemplateViewName;
}

export interface SelectionPress {
  e?: unknown;
  id: string;
  selection: SelectionRecord;
  updateMarket?: UpdateMarket;
  /** Only for a press inside a template. */
  context?: SelectionClickContext;
}

/** What a page hands to everything that draws price buttons. */
export interface SelectionWiring {
  onSelectionClick?: (press: SelectionPress) => void;
  isSelectedBuilder?: IsSelectedBuilder;
  priceDisplayFormatter?: PriceDisplayFormatter;
}

interface AllowableSelections {
  type: 'total' | 'per-market';
  value: number;
}

export interface MarketTemplateProps
  extends SelectionWiring, Pick<CardProps, 'showBorder' | 'borderWidth' | 'borderColor' | 'bg'> {
  /** Anything but a known type draws as "standard". */
  type?: MarketTemplateType | (string & {});
  scrollType?: ScrollType;
  markets: MarketRecord[];
  marketHeader?: MarketHeaderRecord | null;
  header?: TemplateHeaderRecord | null;
  hasSGP?: boolean;
  hasFirebets?: boolean;
  isOddsBoost?: boolean;
  injuryProtectionEligible?: boolean;
  boostLogoType?: 'full' | 'compact';
  sport?: string;
  league?: string;
  competitionType?: string;
  eventDetails?: TemplateEventDetails;
  filters?: FilterLabel[];
  /** Rows before the show-more control; anything but a number shows all. */
  showLimit?: number | 'all';
  initiallyOpen?: boolean;
  supportsGridView?: boolean;
  gridColumns?: number;
  /** Rows of cards before the show-more control; null shows all. */
  gridShowLimit?: number | null;
  mode?: 'light' | 'dark';
  showVersusDivider?: boolean;
  /** The label in the corner of a squares grid. */
  corner?: string;
  /** Where scrolling markets open when they name no selection of their own. */
  scrollingMarketsInitialAnchor?: 'start' | 'center' | 'end';
  showBottomBorder?: boolean;
  scrollableAutoCenterSelected?: boolean;
  forceScrollableNav?: boolean;
  /** The selection field that labels the slider's stops. */
  sliderKeyBy?: 'line' | 'odds' | 'description' | 'lineLabel';
  sliderKeyFrom?: 'first' | 'second';
  allowableSelections?: AllowableSelections;

  onTemplateClick?: () => void;
  onEventHeaderClick?: () => void;
  onHeaderClick?: (toggle: { isOpen: boolean }) => void;

  className?: string;
  paddingClasses?: string;
  hasLivestream?: boolean;
  animation?: boolean;
  /** Draws the group's rows as loading placeholders. */
  skeleton?: boolean;
  /** Draws the type's light skeleton for the first frame. */
  enableInternalSkeleton?: boolean;
}

export interface TemplateState {
  isOpen: boolean;
  /** Null is "All". In a slider, 1 is the list view. */
  activeFilter: number | null;
  showLimit: number | 'all';
  selectionMode: 'grid' | 'list';
  gridExpanded: boolean;
}
