import type { EventDetailsData } from '../EventDetails';
import type { ScoreValue } from '../Score';
import type { PeriodScore } from '../Scoreboard';

export interface BoxScoreCompetitorData {
  /** The name that the team is looked up by. */
  team?: string;
  /** Of a list, the first is shown. */
  displayName?: string | readonly string[];
  name?: string;
  score?: ScoreValue;
  possession?: boolean;
  periodScores?: readonly PeriodScore[];
  summaryScores?: readonly PeriodScore[];
}

/** Here `home` is the first competitor and `away` the second; their scores win over the competitors' own. */
export interface BoxScoreEventDetails extends Omit<EventDetailsData, 'sync'> {
  isEnded?: boolean;
  hasLiveStream?: boolean;
  /** Names the team that is on the power play. */
  powerPlay?: string;
  currentPitcher?: string;
}

type BoxScoreVariant = 'horizontal' | 'vertical';
export type BoxScoreSize = 'sm' | 'md' | 'lg';
export type Position = 'left' | 'right';

export interface BoxScoreProps {
  id?: string;
  /** Missing while they load. */
  competitors?: readonly BoxScoreCompetitorData[];
  eventDetails?: BoxScoreEventDetails;
  sport?: string;
  competitionType?: string;
  /** The competition's name. */
  competition?: string;
  variant?: BoxScoreVariant;
  size?: BoxScoreSize;
  /** "default" lies on the teams' colours, "minimal" on the page. */
  type?: 'default' | 'minimal';
  /** A mode or a theme's name. */
  theme?: string;
  /** A colour token or a raw colour, in place of the teams' colours. */
  backgroundColor?: string;
  height?: number;
  title?: string;
  titleImage?: string;
  description?: string;
  date?: string;
  /** The first competitor plays at home. Otherwise the second does. */
  isHomeFirst?: boolean;
  gameState?: string;
  hasLiveStream?: boolean;
  /** Without these the periods are numbered, and the current one is read from the game state. */
  periodHeaders?: readonly string[];
  activeColumnIndex?: number | null;
  isLoading?: boolean;
  hasFailed?: boolean;
  /** Shows what is known while the rest loads. */
  disableSkeleton?: boolean;
  /** The skeleton's pulse. */
  animation?: boolean;
  emptyStateMessage?: string;
  failureStateMessage?: string;
  disablePagination?: boolean;
  onSwipe?: (from: BoxScoreVariant, to: BoxScoreVariant) => void;
  onClick?: (competitors: BoxScoreCompetitorData[], id: string | undefined) => void;
}
