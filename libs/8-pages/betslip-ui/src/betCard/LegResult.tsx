/*
 * Turns a leg's result into a small round mark or icon. LegResultMark draws nothing for a result
 * it has no picture for, and ResultBullet puts a hollow circle there instead, so that a rail has a
 * mark at each leg.
 */
import type { BetStatus } from '@varantis/betslip-data/bets';
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';

interface LegResultProps {
  result?: BetStatus | null;
  /** The leg won, but pays less than agreed. */
  hasWinReduction?: boolean;
  /** Of the mark, in points. */
  size?: number;
}

/**
 * Results with an icon of their own. Won and lost are missing on purpose, as they are drawn as a
 * filled disc.
 */
const ICONS: Partial<Record<BetStatus, { name: string; color: string; alt: string }>> = {
  void: { name: 'icon_ui_warning', color: 'status-alert', alt: 'Void' },
  push: { name: 'icon_ui_warning', color: 'fg-subtle', alt: 'Push' },
  injuryProtection: { name: 'icon_ui_injury_protection', color: 'highlight-five', alt: 'Injury protection' },
  injury_protection: { name: 'icon_ui_injury_protection', color: 'highlight-five', alt: 'Injury protection' },
};
const WIN_REDUCTION = { name: 'icon_ui_warning', color: 'status-alert', alt: 'Win reduced' };

/** How a leg ended. Nothing while it is open. */
export function LegResultMark({ result, hasWinReduction, size = 14 }: LegResultProps) {
  // A win reduction comes before the result, so a won leg with one shows the warning and not the
  // checkmark.
  const icon = hasWinReduction ? WIN_REDUCTION : result && ICONS[result];
  if (icon) return <Icon {...icon} size={size} />;
  if (result !== 'won' && result !== 'lost') return null;
  const hasWon = result === 'won';
  return (
    <View
      className={`items-center justify-center rounded-full ${hasWon ? 'bg-status-positive' : 'bg-status-negative'}`}
      style={{ width: size, height: size }}
    >
      <Icon
        name={hasWon ? 'icon_ui_checkmark' : 'icon_ui_x'}
        size={size - 5}
        color="fg-inverse"
        alt={hasWon ? 'Won' : 'Lost'}
      />
    </View>
  );
}

/**
 * Must name the same cases as LegResultMark. A result accepted here but not drawn there would
 * leave a gap on the rail.
 */
const isMarked = ({ result, hasWinReduction }: LegResultProps) =>
  Boolean(hasWinReduction || (result && (result in ICONS || result === 'won' || result === 'lost')));

/** The mark on a leg's rail. */
export const ResultBullet = (props: LegResultProps) =>
  isMarked(props) ? (
    <LegResultMark {...props} />
  ) : (
    <View className="size-[14px] rounded-full border border-fg-subtle" aria-label="Open" />
  );
