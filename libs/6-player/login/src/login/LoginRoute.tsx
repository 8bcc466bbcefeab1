/*
 * Hosts the login screen together with the notice about an expired password, and reports through
 * shared observables whether the login is mounted and seen. The screen's callbacks either
 * navigate, open the notice or record a success for the cleanup to read.
 */
import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { PasswordExpiredOverlay } from './components/PasswordExpiredOverlay';
import { loginRouteMounted$, loginScreenVisible$, suppressLoginExitAnimation$ } from './loginObservables';
import { LoginScreen } from './LoginScreen';

const NEED_HELP = '/support/need-help';
const FORGOT_PASSWORD = '/support/forgot-password';

/** The screen of "/login". */
export function LoginRoute() {
  const router = useRouter();
  const [isPasswordExpired, setIsPasswordExpired] = useState(false);
  // A ref, because the cleanup belongs to the first render: a state value read there would still
  // be false after a success.
  const hasSucceeded = useRef(false);

  useEffect(() => {
    suppressLoginExitAnimation$.set(false);
    loginScreenVisible$.set(true);
    loginRouteMounted$.set(true);
    return () => {
      loginRouteMounted$.set(false);
      // After a success the flag is left true, so its reader can't take it as proof that the route
      // is still mounted.
      if (!hasSucceeded.current) loginScreenVisible$.set(false);
    };
  }, []);

  return (
    <>
      <LoginScreen
        onLoginSuccess={() => {
          hasSucceeded.current = true;
        }}
        onPasswordExpired={() => setIsPasswordExpired(true)}
        onNeedHelpPress={() => router.push(NEED_HELP)}
      />
      <PasswordExpiredOverlay
        visible={isPasswordExpired}
        onResetPassword={() => router.navigate(FORGOT_PASSWORD)}
        onLearnMore={() => router.navigate(NEED_HELP)}
        onDismiss={() => setIsPasswordExpired(false)}
      />
    </>
  );
}
