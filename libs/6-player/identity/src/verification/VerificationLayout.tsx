import { FlowFrame, useSystemBack } from '@varantis/account-flow';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Kyc, verification$ } from '@varantis/core-kyc/store';
import { useUpdateHold } from '@varantis/core-updates';
import { coverablePage } from '@varantis/modal-shell';
import { useValue } from '@varantis/state';
import { Stack, usePathname, useRouter } from 'expo-router';
import { useEffect, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { CtaTexts, startKycJourneyAnalytics } from '@varantis/sign-up-journey/analytics';
import { exitAfterRegistration, exitToHome } from '../exits/exits';
import {
  kyc$,
  kycActions,
  registrationFlowState,
  screens$,
  useForcedLogoutOverlay,
} from '@varantis/sign-up-journey/flow';
import { verificationPath } from '../kyc/kycStatusToRoute';
import { kycBackAction, webKycBackAction } from './backActions';
import { getHeaderConfig, hasBackButton } from './headerConfig';
import { useBrowserBack } from './useBrowserBack';
import { useExitVerification } from './useExitVerification';
import { useKycStatusReroute } from './useKycStatusReroute';
import { trackRewardsSuccessPress } from './useRewardsSuccess';
import { VerificationHeader } from './VerificationHeader';

interface StackScreen {
  route: { name: string };
  navigation: { getState(): { index: number }; goBack(): void };
  children: ReactElement;
}

/** The question comes first where leaving means to give up. */
function useExit(routeName: string): () => void {
  const router = useRouter();
  const { confirmExit } = useExitVerification();
  return () => {
    if (routeName === 'rewards-success') trackRewardsSuccessPress(CtaTexts.REWARDS_FTQD_EXIT);
    if (routeName === 'player-rights') router.replace(verificationPath('success'));
    else if (kycBackAction(routeName) === 'home' || Kyc.isVerified()) exitAfterRegistration(router);
    else confirmExit();
  };
}

/** What "back" and "exit" do on each screen. */
function useWaysOut({ route, navigation }: Omit<StackScreen, 'children'>) {
  const onExit = useExit(route.name);
  const kind = kycBackAction(route.name);

  function onBack() {
    if (route.name === 'kba-questions') {
      if (kyc$.isKbaSubmitting.peek()) return;
      if (kyc$.kbaCurrentQuestion.peek() > 0) return kycActions.removeLastKbaAnswer();
    }
    if (kind === 'block') return;
    // The screens of a capture lie on top of each other.
    if (kind === 'allow' && navigation.getState().index > 0) return navigation.goBack();
    onExit();
  }
  return { onBack, onExit };
}

function VerificationScreen({ children, ...screen }: StackScreen) {
  const { name } = screen.route;
  const { onBack, onExit } = useWaysOut(screen);
  useSystemBack(onBack);
  const context = useValue(kyc$.captureContext.type);
  const phase = useValue(kyc$.capturePhase);
  const registrationSteps = useValue(screens$);
  return (
    <View className="flex-1 bg-bg-default">
      <VerificationHeader
        {...getHeaderConfig(name, { context, phase, registrationSteps })}
        showBack={hasBackButton(name)}
        onBack={onBack}
        onExit={onExit}
      />
      {children}
    </View>
  );
}

const screenLayout = (screen: StackScreen) =>
  coverablePage({ children: <VerificationScreen {...screen}>{screen.children}</VerificationScreen> });

// A swipe would leave without the question.
const screenOptions = { headerShown: false, animation: 'slide_from_right', gestureEnabled: false } as const;

/** On a desktop page: as high as the screen with the most to say. */
const SIZE = { width: 500, maxWidth: 500, height: 680 };

/** The browser can bring back a screen that is over, such as the camera of documents that were sent. */
function useLeaveFinishedScreens(): void {
  const router = useRouter();
  useBrowserBack((path) => {
    const [group, routeName = ''] = path.split('/').filter(Boolean);
    if (group !== 'verification') return;
    const action = webKycBackAction({
      status: verification$.result.peek()?.status ?? null,
      routeName,
      jurisdiction: getCurrentJurisdiction()?.jurisdictionCode,
      flowType: registrationFlowState.context.flowType.peek(),
      captureInProgress: kyc$.captureInProgress.peek(),
    });
    if (action.type === 'redirect') router.replace(verificationPath(action.route));
    if (action.type === 'exit') exitToHome(router);
  });
}

/** Around all screens under "/verification/". Its sheets and dialogs are drawn by `children`. */
export function VerificationLayout({ children }: { children: ReactNode }) {
  useKycStatusReroute();
  useForcedLogoutOverlay();
  useLeaveFinishedScreens();
  useUpdateHold(true, 'verification');
  useEffect(() => {
    Kyc.notifyVerificationOpen();
    // It goes on afterwards: a review can end long after the player has left.
    startKycJourneyAnalytics();
    return Kyc.notifyVerificationClosed;
  }, []);
  const onExit = useExit(usePathname().split('/').at(-1) ?? '');
  return (
    <FlowFrame label="Identity verification" size={SIZE} onClose={onExit}>
      <Stack screenOptions={screenOptions} screenLayout={screenLayout} />
      {children}
    </FlowFrame>
  );
}
