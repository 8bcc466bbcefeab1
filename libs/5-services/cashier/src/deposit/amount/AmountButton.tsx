/*
 * Draws a pill-shaped button for an amount, highlighted when selected. It keeps no state: the
 * caller decides what is selected and what a press does.
 */
import { Heading } from '@varantis/ui/Heading';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import type { AccessibilityState } from 'react-native';

interface AmountButtonProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  accessibilityLabel?: string;
  /**
   * Spread over the default, so a selected value given here wins for screen readers, while the
   * look follows the selected prop. A disabled state is only announced; the press still reaches
   * onPress, so the caller has to ignore it.
   */
  accessibilityState?: AccessibilityState;
  testID?: string;
}

/** One of the amounts on offer. */
export function AmountButton(props: AmountButtonProps) {
  const { label, selected, onPress, accessibilityLabel = label, accessibilityState, testID } = props;
  return (
    <Pressable
      role="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ selected, ...accessibilityState }}
      aria-pressed={accessibilityState?.selected ?? selected}
      testID={testID}
      className={cx(
        'h-11 flex-1 items-center justify-center rounded-full border px-2xs active:opacity-80',
        selected ? 'border-fg-primary bg-bg-primary-minimal' : 'border-fg-moderate bg-bg-default',
      )}
      onPress={onPress}
    >
      <Heading size={selected ? 'lg-bold' : 'lg'} color={selected ? 'fg-primary' : 'fg-moderate'} numberOfLines={1}>
        {label}
      </Heading>
    </Pressable>
  );
}
