import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { goToLogin } from '../../exits/exitNavigation';
import { exitToHome } from '../../exits/exits';
import { isStandAlone } from '@varantis/sign-up-journey/flow';

/** The session has ended in the middle of a registration or verification. */
export function LoginErrorUnverifiedOverlay() {
  const router = useRouter();
  function logIn() {
    if (isStandAlone()) {
      goToLogin(router);
      return;
    }
    exitToHome(router);
    // The screen below leads home as well, now that nothing holds it back, and would take the login along.
    setTimeout(() => router.push('/login'), 0);
  }
  return (
    <Overlay
      open
      type="modal"
      showClose
      ctaInline={false}
      onOpenChange={() => exitToHome(router)}
      content={{
        icon: { name: 'icon_ui_warning', size: 44, color: 'status-alert' },
        title: "You've been logged out",
        primaryCta: 'Log In',
        primaryButton: { size: 'lg', testID: 'registration-login-error-unverified-log-in', onPress: logIn },
      }}
    >
      <Body size="md" className="text-center">
        Your session has ended before we could verify you. Log in again to pick up where you left off.
      </Body>
    </Overlay>
  );
}
