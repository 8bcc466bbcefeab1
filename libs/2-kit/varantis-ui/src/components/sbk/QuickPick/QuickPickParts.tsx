/*
 * Supplies the pieces that the two card layouts share, from the leg list and its show-more button
 * to the edit button and the payout line, along with the loading skeleton. The pieces keep no
 * state: whether the list is open and what a press does come in as props. The payout wording is
 * built in one function, so the line on the price button and the name spoken for it can't drift
 * apart.
 */
import { dollarSign } from '@varantis/core-jurisdiction';
import { View } from 'react-native';
import { getThemeMode } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';
import { Button } from '../../core/Button';
import { Skeleton } from '../../core/Skeleton';
import { Legs } from '../BetLeg/Legs';
import { Winnings } from '../MarketButton/PromoText';
import { formatAmount } from '../Odds/parseOdds';
import { quickPickSkeletonStyles, quickPickStyles } from './quickPickStyles';
import type { QuickPickLeg, QuickPickProps } from './types';
import { FOLDED_LEGS } from './useQuickPick';

/**
 * Made once with the default variants. The classes that depend on a card's own variant reach the
 * body through `className`.
 */
const slots = quickPickStyles();

interface BodyProps {
  legs: readonly QuickPickLeg[];
  isExpanded: boolean;
  isExpandable: boolean;
  className?: string;
  minHeight?: number;
  /**
   * Matters only while the list is expandable and still folded; otherwise no limit is passed and
   * the full list shows.
   */
  visibleLegsCount?: number;
}

export function QuickPickBody(props: BodyProps) {
  const { legs, isExpanded, isExpandable, className, minHeight, visibleLegsCount = FOLDED_LEGS } = props;
  return (
    <View className={slots.body({ class: className })} style={{ minHeight }}>
      <Legs
        legs={legs}
        visibleCount={isExpandable && !isExpanded ? visibleLegsCount : undefined}
        legSpacing="xs"
        testId="quick-pick-selections"
        accessibilityLabel="Quick pick selections"
      />
    </View>
  );
}

/**
 * The visible text and the spoken label differ on purpose: "Show More (Total 6 Legs)" is announced
 * as "Show all 6 legs". The tests look the button up by both.
 */
export function QuickPickExpandButton(props: { isExpanded: boolean; totalLegs: number; onClick: () => void }) {
  const { isExpanded, totalLegs, onClick } = props;
  // Decides both the chevron's colour and the readability setting, which have to agree for the
  // icon to match the text.
  const isLight = getThemeMode(useVUITheme().theme) === 'light';
  return (
    <View testID="expand-button" className={slots.expandButton()}>
      <Button
        type="minimal"
        size="xs"
        text={isExpanded ? 'Show Less' : `Show More (Total ${totalLegs} Legs)`}
        accessibilityLabel={isExpanded ? 'Show fewer legs' : `Show all ${totalLegs} legs`}
        aria-expanded={isExpanded}
        rightIcon={{
          name: isExpanded ? 'ui_chevron_up' : 'ui_chevron_down',
          size: 'sm',
          color: isLight ? 'fg-global-black' : 'fg-global-white',
        }}
        forceReadability={{ type: isLight ? 'onLight' : 'onDark' }}
        onClick={onClick}
      />
    </View>
  );
}

/**
 * The wrapper around `onClick` drops the press event, as the handler takes no arguments, and lets
 * a press without a handler do nothing.
 */
export function QuickPickEditButton({ onClick }: { onClick?: () => void }) {
  return (
    <View testID="edit-button" className={slots.editButton()}>
      <Button
        type="minimal"
        size="sm"
        text="Edit"
        accessibilityLabel="Edit quick pick selections"
        leftIcon={{ name: 'icon_ui_pencil', size: 'sm', color: 'fg-primary' }}
        onClick={() => onClick?.()}
      />
    </View>
  );
}

interface PayoutProps {
  /** Both in cents. */
  potentialPayout: number;
  potentialPayoutStake: number;
  selected?: boolean;
  isFlex?: boolean;
}

/**
 * Amounts arrive in cents and are divided by 100: 1275 on a stake of 500 with `isFlex` gives "$5
 * Bet Wins Up To" and "$12.75". The two halves stay apart because `Winnings` takes them as
 * separate props.
 */
export const payoutTexts = ({ potentialPayout, potentialPayoutStake, isFlex }: PayoutProps) => ({
  lead: `${dollarSign()}${potentialPayoutStake / 100} ${isFlex ? 'Bet Wins Up To' : 'Bet Wins'}`,
  amount: `${dollarSign()}${formatAmount(potentialPayout / 100)}`,
});

export const QuickPickPayout = (props: PayoutProps) => <Winnings {...payoutTexts(props)} selected={props.selected} />;

export function QuickPickSkeleton({
  variant,
  animation,
  fluid,
}: Pick<QuickPickProps, 'variant' | 'animation' | 'fluid'>) {
  const { base, header, body } = quickPickSkeletonStyles({ variant, fluid });
  // The price bar's width of 132 repeats that of the minimal card's action column in the styles,
  // so the two should change together. The widths of the leg bars double as React keys and must
  // therefore differ from one another.
  const isMinimal = variant === 'minimal';
  return (
    <View aria-hidden testID="quick-pick-skeleton" className={base()}>
      {!isMinimal && (
        <View className={header()}>
          <Skeleton width={150} height={20} animation={animation} />
          <Skeleton width={36} height={36} rounded="full" animation={animation} />
        </View>
      )}
      <View className={body()}>
        {(['80%', '65%', '72%'] as const).map((width) => (
          <Skeleton key={width} width={width} height={14} animation={animation} />
        ))}
      </View>
      <Skeleton width={isMinimal ? 132 : '100%'} height={44} rounded="md" animation={animation} />
    </View>
  );
}
