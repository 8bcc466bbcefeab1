/*
 * Two forms of bet error, a small plain line and a row with a warning icon. Both draw nothing for
 * a missing or empty message.
 */
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/** Why a bet can't be placed as it stands. Spoken when it appears. */
export function ErrorMessage({ message }: { message?: string | null }) {
  if (!message) return null;
  return (
    <View role="alert" accessibilityLiveRegion="polite">
      <Body size="xs" color="status-negative">
        {message}
      </Body>
    </View>
  );
}

/**
 * The status affects just the icon's colour: 'WARNING' gets the alert colour, and anything else,
 * including no status, the negative one.
 */
export function ParlayErrorMessage({ status, message }: { status?: string; message?: string | null }) {
  if (!message) return null;
  return (
    <View role="alert" accessibilityLiveRegion="polite" className="flex-row items-center gap-xs">
      <Icon
        name="icon_ui_warning"
        size="sm"
        color={status === 'WARNING' ? 'status-alert' : 'status-negative'}
        decorative
      />
      <Body size="sm" className="flex-1">
        {message}
      </Body>
    </View>
  );
}
