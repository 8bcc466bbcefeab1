import type { LoginErrorDisplay } from '@varantis/core-auth';
import { Body } from '@varantis/ui/Body';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';

export interface LoginErrorBannerProps {
  className?: string;
  display: Pick<LoginErrorDisplay, 'title' | 'subtext'>;
}

export const LoginErrorBanner = ({ className, display }: LoginErrorBannerProps) => (
  <View
    role="alert"
    accessibilityLiveRegion="assertive"
    testID="login-error"
    className={cx(
      'w-full gap-1 rounded-md border border-status-negative bg-status-negative-minimal px-4 py-3',
      className,
    )}
  >
    <Body size="md-bold" color="status-negative-strong">
      {display.title}
    </Body>
    {display.subtext ? (
      <Body size="sm" color="status-negative">
        {display.subtext}
      </Body>
    ) : null}
  </View>
);
