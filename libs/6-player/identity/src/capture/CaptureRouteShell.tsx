import { useSystemBack } from '@varantis/account-flow';
import { useValue } from '@varantis/state';
import { useNavigation, useRouter } from 'expo-router';
import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import {
  type CAPTURE_STEPS,
  PATHS,
  flowActions,
  getStepRoute,
  initState$,
  kyc$,
  screens$,
} from '@varantis/sign-up-journey/flow';
import { VerificationHeader } from '../verification/VerificationHeader';

/**
 * Opened by its address, a screen of the capture belongs to no sign-up: the player is led to the
 * first step. True while that goes on.
 */
export function useIsStray(): boolean {
  const router = useRouter();
  const isReady = useValue(initState$) === 'ready';
  const [isStray] = useState(() => kyc$.captureGroup.peek() !== 'registration');
  useEffect(() => {
    if (isStray && isReady) router.replace(getStepRoute(screens$.peek()[0]));
  }, [isReady, isStray, router]);
  return isStray;
}

interface CaptureRouteShellProps {
  routeName: (typeof CAPTURE_STEPS)[number];
  children: ReactNode;
}

/** Around the capture of documents while an account is being opened. */
export function CaptureRouteShell({ routeName, children }: CaptureRouteShellProps) {
  const router = useRouter();
  const navigation = useNavigation();
  const steps = useValue(screens$);
  const position = steps.indexOf(PATHS.DOC_UPLOAD_CAPTURE);
  const isStray = useIsStray();

  function back() {
    if (routeName === 'consent') {
      flowActions.setNavDirection('back');
      // It lies below: opened anew, the phone's back would lead to this one again.
      router.dismissTo(flowActions.screenBefore(PATHS.DOC_UPLOAD_CAPTURE));
    } else if (navigation.canGoBack()) navigation.goBack();
    else router.back();
  }
  useSystemBack(back);

  return (
    <View className="flex-1 bg-bg-default">
      <VerificationHeader
        label="Verify Your Identity"
        {...(position >= 0 && { currentStep: position + 1, totalSteps: steps.length - 1 })}
        showLogo
        showBack
        onBack={back}
        onExit={() => flowActions.showOverlay({ kind: 'exit-registration' })}
      />
      {isStray ? null : children}
    </View>
  );
}
