import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import type { Alert } from './messages';

const COLORS: Record<Alert['type'], string> = {
  error: 'status-negative',
  warning: 'status-alert',
  info: 'fg-default',
  success: 'fg-primary',
};

/** Mounted also while there is nothing to say: a screen reader only announces what changes in a region it knows. */
interface BetslipMessagesProps {
  alerts: readonly Alert[];
  /** Leaves a line free for them, so that the keys above don't move under the finger. */
  keepsRoom?: boolean;
}

export function BetslipMessages({ alerts, keepsRoom }: BetslipMessagesProps) {
  return (
    <View role="alert" accessibilityLiveRegion="assertive" className={keepsRoom ? 'min-h-5 gap-2xs' : 'gap-2xs'}>
      {alerts.map(({ id, type, message }) => (
        <View key={id} className="flex-row items-center gap-xs">
          <Icon name="icon_ui_warning" size="sm" color={COLORS[type]} decorative />
          <Body size="sm" className="flex-1">
            {message}
          </Body>
        </View>
      ))}
    </View>
  );
}
