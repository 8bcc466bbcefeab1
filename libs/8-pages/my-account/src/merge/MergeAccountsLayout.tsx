/*
 * Frames the steps of the account merge and guards the way out. While there is a derived flow and
 * no merge is running, closing only raises `isLeaving`, which opens the warning; otherwise it
 * leaves directly.
 */
import { FlowFrame } from '@varantis/account-flow';
import { Stack, useNavigation, useRouter } from 'expo-router';
import { ExitWarningSheet } from './ExitWarningSheet';
import { MergeAccountsProvider, useMergeAccountsContext } from './MergeAccountsProvider';

const steps = { headerShown: false, animation: 'slide_from_right' } as const;

/** Every way out asks first, Escape and a press beside the box included. */
function Frame() {
  const navigation = useNavigation();
  const router = useRouter();
  const { derived, isMerging, isLeaving, setIsLeaving } = useMergeAccountsContext();
  // The navigation is taken outside the `Stack` below, so going back leaves the flow and not just
  // a step. Opened without history, it goes to the root.
  const close = () => (navigation.canGoBack() ? navigation.goBack() : router.replace('/'));
  return (
    <>
      <FlowFrame
        label="Merge accounts"
        size="account"
        onClose={derived && !isMerging ? () => setIsLeaving(true) : close}
      >
        <Stack initialRouteName="intro" screenOptions={steps}>
          <Stack.Screen name="intro" />
          <Stack.Screen name="confirm-email" />
          <Stack.Screen name="confirm-phone" />
          <Stack.Screen name="verify-mfa" />
          <Stack.Screen name="sync-success" options={{ gestureEnabled: false }} />
          <Stack.Screen name="merge-progress" options={{ gestureEnabled: false }} />
        </Stack>
      </FlowFrame>
      <ExitWarningSheet open={isLeaving} onContinue={() => setIsLeaving(false)} onExit={close} />
    </>
  );
}

/**
 * The provider must be around `Frame`, which reads the context itself and would throw without it.
 */
export const MergeAccountsLayout = () => (
  <MergeAccountsProvider>
    <Frame />
  </MergeAccountsProvider>
);
