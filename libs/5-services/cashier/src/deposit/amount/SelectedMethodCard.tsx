/*
 * Shows the chosen payment method as a card that can be pressed to change it. It looks up the
 * method's name and subtitle for screen readers and leaves the visible part to MethodIdentity.
 * Presses are always passed on, so a caller that wants to block them does so in onPress.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { METHOD_CARD_CLASS } from '../../methodList/methodCard';
import { MethodIdentity } from '../../methodList/MethodIdentity';
import { getCashierMethodDisplayInfo } from '../../methods/display';
import type { CashierMethod } from '../../methods/types';

interface SelectedMethodCardProps {
  method: CashierMethod;
  onPress: () => void;
  accessibilityLabel?: string;
  testID?: string;
  className?: string;
}

/** What the player pays with, and the way to another method. */
export function SelectedMethodCard(props: SelectedMethodCardProps) {
  const { method, onPress, className } = props;
  // This label is added after the name and subtitle and doesn't replace them. An empty subtitle is
  // filtered out, so no stray comma is read.
  const { accessibilityLabel = 'Change payment method', testID = 'change-payment-method' } = props;
  const { name, subtitle } = getCashierMethodDisplayInfo(method);
  return (
    <Pressable
      role="button"
      accessibilityLabel={[name, subtitle, accessibilityLabel].filter(Boolean).join(', ')}
      testID={testID}
      className={cx(
        METHOD_CARD_CLASS,
        'min-h-[60px] flex-row items-center justify-between gap-sm px-sm py-xs active:opacity-80',
        className,
      )}
      onPress={onPress}
    >
      <MethodIdentity method={method} />
      <Icon name="icon_ui_chevron-right" size="lg" color="fg-default" decorative />
    </Pressable>
  );
}
