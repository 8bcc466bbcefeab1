/*
 * Binds what useLoginMfa returns to the code input and the toggle for remembering the device, and
 * keeps nothing itself. One loading flag both shows the wait and disables the input, and one
 * channel feeds both the subtitle and the input, so they can't disagree.
 */
import { buildMfaSubtitle } from '@varantis/core-auth';
import { MfaInput } from '@varantis/core-auth/mfa';
import { View } from 'react-native';
import type { useLoginMfa } from '../useLoginMfa';
import { RememberDeviceToggle } from './RememberDeviceToggle';

interface LoginMfaSectionProps {
  /**
   * Derived from the hook, so a change to what it returns is type-checked here.
   */
  mfa: ReturnType<typeof useLoginMfa>;
}

/** The login's second step: a code, where it went, and the ways to another one. */
export const LoginMfaSection = ({ mfa }: LoginMfaSectionProps) => (
  <View className="w-full gap-4">
    <MfaInput
      title="We Sent A Code to Verify It is You"
      subtitle={buildMfaSubtitle(mfa.channel)}
      value={mfa.code}
      onChange={mfa.changeCode}
      onComplete={mfa.handleMfaComplete}
      onResend={mfa.resend}
      error={mfa.error}
      isLoading={mfa.isLoading}
      isRateLimited={mfa.isRateLimited}
      disabled={mfa.isLoading}
      channel={mfa.channel}
      handleChannelChange={mfa.changeLoginMfaMedium}
    />
    <RememberDeviceToggle value={mfa.isDeviceRemembered} onToggle={mfa.rememberDevice} />
  </View>
);
