/*
 * Offers the channel other than the one in force, and hands it to handleChannelChange on a press.
 * It keeps no state: the label turns round only when the caller passes the new channel.
 */
import { Button } from '@varantis/ui/Button';
import { View } from 'react-native';
import type { MfaChannel } from '../../identity/mfaSchemas';

interface ChangeMultiFactorAuthChannelButtonProps {
  /** The channel in force. */
  channel: MfaChannel;
  /**
   * 'hide' draws nothing, while 'disabled' keeps the button in view but blocks it. Left out, it
   * counts as 'idle'.
   */
  status?: 'idle' | 'pending' | 'disabled' | 'hide';
  handleChannelChange: (channel: MfaChannel) => unknown;
}

export function ChangeMultiFactorAuthChannelButton(props: ChangeMultiFactorAuthChannelButtonProps) {
  const { channel, status = 'idle', handleChannelChange } = props;
  if (status === 'hide') return null;
  const isSms = channel === 'sms';
  return (
    <View className="items-center">
      <Button
        type="minimal"
        size="sm"
        className="min-h-11 self-center"
        text={isSms ? 'Send code by email instead' : 'Send code by text instead'}
        status={status === 'pending' ? 'pending' : undefined}
        disabled={status === 'disabled'}
        testID="mfa-change-channel"
        onPress={() => void handleChannelChange(isSms ? 'email' : 'sms')}
      />
    </View>
  );
}
