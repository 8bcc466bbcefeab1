/*
 * Shows why a login failed: a callout that asks to be announced, and for one code a link to the
 * live chat below it. It is drawn whenever it is mounted, so the caller leaves it out while there
 * is no error.
 */
import type { LoginErrorDisplay } from '@varantis/core-auth';
import { LiveChatLink } from '@varantis/live-chat';
import { Callout } from '@varantis/ui/Callout';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { LATE_FAILURE_CODE } from '../loginTexts';

interface LoginErrorBannerProps {
  className?: string;
  /**
   * Just these three are asked for, so a full LoginErrorDisplay fits as well as a smaller object.
   * A null subtext is turned into undefined for the callout.
   */
  display: Pick<LoginErrorDisplay, 'title' | 'subtext' | 'code'>;
}

export const LoginErrorBanner = ({ className, display }: LoginErrorBannerProps) => (
  <View className={cx('w-full gap-3', className)}>
    <Callout
      announce
      status="negative"
      showIcon={false}
      title={display.title}
      description={display.subtext ?? undefined}
      descriptionColor="status-negative"
      testID="login-error"
      className="w-full"
    />
    {/* The password was right, so another one doesn't help. */}
    {display.code === LATE_FAILURE_CODE ? (
      <LiveChatLink source="login-error" accessibilityLabel="Contact support" className="self-center px-4">
        <Body size="md-bold" color="fg-primary">
          Contact support
        </Body>
      </LiveChatLink>
    ) : null}
  </View>
);
