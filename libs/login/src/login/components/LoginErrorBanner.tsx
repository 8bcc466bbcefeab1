/*
 * Shows a failed login's title and subtext as a negative callout that is announced when it
 * appears.
 */
import type { LoginErrorDisplay } from '@varantis/core-auth';
import { Callout } from '@varantis/ui/Callout';
import { cx } from '@varantis/ui/styling';

export interface LoginErrorBannerProps {
  className?: string;
  /**
   * The subtext may be null; it is passed on as undefined, so the callout gets no description.
   */
  display: Pick<LoginErrorDisplay, 'title' | 'subtext'>;
}

export const LoginErrorBanner = ({ className, display }: LoginErrorBannerProps) => (
  <Callout
    announce
    status="negative"
    showIcon={false}
    title={display.title}
    description={display.subtext ?? undefined}
    descriptionColor="status-negative"
    testID="login-error"
    className={cx('w-full', className)}
  />
);
