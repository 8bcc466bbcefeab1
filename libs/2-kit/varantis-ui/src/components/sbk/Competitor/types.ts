import type { ForceReadability } from '../../core/Button/useForceReadability';
import type { ScoreValue } from '../Score';
import type { AvatarSBKProps } from '../TeamAvatar';
import type { DisplayName, NameForm, ResolveTeamInput, TeamInfo } from '../Teams';

export type CompetitorVariant = 'horizontal' | 'vertical';
type TextAlign = 'left' | 'center' | 'right';

export interface CompetitorProps extends ResolveTeamInput {
  /** The team on the other side of the match: where one of the two needs a shorter name, both get one. */
  opponent?: string;
  /** Which form of a known team's name to show. */
  force?: NameForm | (string & {}) | null;
  /** Family and size of the name: "heading-md". */
  textSize?: string;
  lineClamp?: number | null;
  textAlign?: TextAlign;
  score?: ScoreValue;
  possession?: boolean;
  showAnimation?: boolean;
  rank?: string;
  description?: string;
  variant?: CompetitorVariant;
  /** An icon and one text, without rank, description or score. */
  simple?: boolean;
  skeleton?: boolean;
  /** Mirrored, for the right-hand side of a pair. */
  inverse?: boolean;
  center?: boolean;
  /** As wide as its content. */
  inline?: boolean;
  /** The score follows the name instead of standing at the far end. */
  compact?: boolean;
  /** With `compact`: the name stands over the score. */
  scoreStacked?: boolean;
  hideScore?: boolean;
  hasScorePadding?: boolean;
  hideScorePadding?: boolean;
  /** A neutral shirt for a soccer or cricket side without a picture. */
  showPlaceholder?: boolean;
  showIcon?: boolean;
  iconSize?: number;
  /** A kit icon, for a side that has no other picture. */
  icon?: string;
  logoType?: string;
  jerseyNumber?: string | number;
  useAvatar?: boolean;
  avatar?: AvatarSBKProps;
  gap?: number;
  className?: string;
  mode?: 'light' | 'dark';
  /** The coloured surface it stands on. */
  forceReadability?: ForceReadability;
  tabbable?: boolean;
  onIconResolved?: (hasIcon: boolean) => void;
  /** Live values of any of these props. */
  sync?: unknown;
}

export interface CompetitorNameProps extends Pick<CompetitorProps, 'force' | 'textSize' | 'lineClamp' | 'sport'> {
  displayName?: DisplayName;
  teamInfo: TeamInfo;
  isWomens?: boolean;
  opponent?: Pick<CompetitorNameProps, 'displayName' | 'teamInfo' | 'isWomens'>;
  textAlign?: TextAlign;
  rank?: string;
  inverse?: boolean;
  scoreStacked?: boolean;
  /** The class of a text colour, on a coloured surface. */
  forcedReadableToken?: string;
}
