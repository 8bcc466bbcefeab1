import { authState, AuthStatus } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useUpdateHold } from '@varantis/core-updates';
import { useFlag, useFlagsKnown } from '@varantis/feature-flags';
import { cancelLoginExit, dismissToHome } from '@varantis/identity/exits';
import {
  clearCachedDocuments,
  flowActions,
  initState$,
  kycActions,
  pathToConfig,
  registrationFlowState,
  useForcedLogoutOverlay,
} from '@varantis/sign-up-journey/flow';
import { LoadingOverlay } from '@varantis/sign-up-journey/views';
import { coverablePage } from '@varantis/modal-shell';
import { fetchedOnUse, OUT_OF_REACH } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Stack, useFocusEffect, useIsFocused, useRouter } from 'expo-router';
import { useCallback, useEffect, useLayoutEffect, useRef, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { RegistrationOverlayHost } from '../overlays/RegistrationOverlayHost';
import { isNewPlayer } from '../signUp/createAccount';
import { leaveSignUp } from '../signUp/useSignUp';
import { DesktopArea } from './DesktopArea';
import { Loader } from './Loader';
import RegistrationBlockedScreen from './RegistrationBlockedScreen';
import { StateChoice } from './StateChoice';
import { useEntryParams } from './useEntryParams';
import { useFlowInitialization } from './useFlowInitialization';
import { useReloadWarning } from './useReloadWarning';
import { useIsVisitor, useStepGuard } from './useStepGuard';

const RewardsInitLoader = fetchedOnUse(
  async () => (await import('../rewards/RewardsInitLoader')).RewardsInitLoader,
  <LoadingOverlay visible />,
);

/** Names the step on display before the step's own effects ask which one it is. */
function Step({ name, children }: { name: string; children: ReactElement }) {
  const isShown = useIsFocused();
  useLayoutEffect(() => {
    const config = pathToConfig(name);
    if (isShown && config) flowActions.setCurrentPath(config.path);
  }, [isShown, name]);
  return children;
}

const stepLayout = ({ route, children }: { route: { name: string }; children: ReactElement }) =>
  coverablePage({ children: <Step name={route.name}>{children}</Step> });

const stepOptions = { headerShown: false, animation: 'slide_from_right' } as const;

/** What other parts of the app must know while somebody opens an account. */
function useRegistrationInProgress() {
  // An update restarts the app, and what was typed lives in memory alone.
  useUpdateHold(true, 'registration');
  useEffect(() => {
    kycActions.setRegistrationInProgress(true);
    return () => {
      kycActions.setRegistrationInProgress(false);
      flowActions.forgetSecrets();
      leaveSignUp();
      // The pictures of whoever has signed up are still to be sent.
      if (!authState.sessionToken.peek()) clearCachedDocuments();
    };
  }, []);
}

/**
 * A link may open the login above the steps. Whoever has logged in there, as somebody else, must not come back to the
 * details of the person who was signing up.
 */
function useLogins() {
  const router = useRouter();
  const isCovered = useRef(false);
  const isOthers = useRef(false);
  useEffect(
    () =>
      authState.status.onChange(({ value }) => {
        // Whoever has accounts in other states alone is logged in once they have opened one here.
        const isActivating = value === AuthStatus.UNAUTHENTICATED && authState.tempAuthToken.peek() !== null;
        const isIn = value === AuthStatus.AUTHENTICATED || isActivating;
        // The sign-up itself may have got its answer meanwhile.
        if (!isIn || !isCovered.current || isNewPlayer()) return;
        isOthers.current = true;
        flowActions.resetSession();
      }),
    [],
  );
  useFocusEffect(
    useCallback(() => {
      isCovered.current = false;
      // Back from the login: the one at the end of a sign-up must not count as "logged in instead".
      cancelLoginExit();
      if (isOthers.current) dismissToHome(router);
      return () => {
        isCovered.current = true;
      };
    }, [router]),
  );
}

/** Around all steps. */
export function RegistrationLayout() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const areFlagsKnown = useFlagsKnown();
  const isVisitor = useIsVisitor();
  const params = useEntryParams(isVisitor);
  const leadToFirstStep = useStepGuard();
  const isUnavailable = useFlag('ff_registrationUnavailable').value;
  useFlowInitialization({
    jurisdiction: jurisdictionCode,
    isReady: isVisitor && areFlagsKnown && params !== null,
    params: params ?? {},
    showWelcomeOfferChoice: useFlag('ff_registrationOfferChoice').value,
    isUnavailable,
    onStart: leadToFirstStep,
  });
  const initState = useValue(initState$);
  const isReady = initState === 'ready';
  useForcedLogoutOverlay(isReady);
  useRegistrationInProgress();
  useLogins();
  useReloadWarning();
  const isSigningUp = useValue(registrationFlowState.isLoading);

  if (isUnavailable) return <RegistrationBlockedScreen />;
  return (
    <View className="flex-1 flex-row bg-bg-default">
      <View className="flex-1">
        <View className="flex-1" {...(isSigningUp && OUT_OF_REACH)}>
          <Stack screenLayout={stepLayout} screenOptions={stepOptions} />
        </View>
        {!jurisdictionCode && params && <StateChoice />}
        {initState === 'rewards-validating' ? (
          <RewardsInitLoader />
        ) : (
          <LoadingOverlay visible={Boolean(jurisdictionCode) && !isReady} />
        )}
        {isSigningUp && (
          <View className="items-center justify-center bg-bg-default" style={StyleSheet.absoluteFill}>
            <Loader />
          </View>
        )}
      </View>
      <DesktopArea />
      <RegistrationOverlayHost />
    </View>
  );
}
