/*
 * Runs the flow that turns two-factor authentication on or off. `openToggleTwoFactor` leaves the
 * action in a module variable and opens the route; the layout takes it into its own state, clears
 * the variable and shares the action through context. The code step submits the code, marks the
 * change as applied and moves on to the success screen. Both screens check the context first, and
 * send the player to the menu when it doesn't hold what they need.
 */
import { AccountFlowLayout, FlowFrame, useCloseFlow, useOnFirstShow, useStillHere } from '@varantis/account-flow';
import { trackFormFlow } from '@varantis/account-flow/analytics';
import { ACCOUNT_PATHS } from '@varantis/account-flow/menu';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { authState } from '@varantis/core-auth';
import { useMfaFlow, useToggleTwoFactorMfaStrategy, useUnknownTwoFactorChange } from '@varantis/core-auth/mfa';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import { VerifyMFAScreen } from '@varantis/login/VerifyMFAScreen';
import { playerScope } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { Body } from '@varantis/ui/Typography';
import { router, Stack, useRouter } from 'expo-router';
import { createContext, use, useState } from 'react';
import { View } from 'react-native';
import { TwoFactorFindingOut } from './TwoFactorFindingOut';

const paths = appRoutePaths.accountFlows;
const MENU = `/account?path=${ACCOUNT_PATHS.preferences.twoFactorAuth}`;

type TwoFactorAction = 'enable' | 'disable';

// Handed over in memory: a mere link must not be able to switch off a player's second factor.
let wanted: TwoFactorAction | null = null;
// A choice that no layout has picked up yet is dropped on a reset, so it can't carry over to the
// next player.
playerScope.register({
  name: 'two-factor change',
  reset: () => {
    wanted = null;
  },
});

export function openToggleTwoFactor(action: TwoFactorAction): void {
  // Set before the push, as the layout reads it when it mounts.
  wanted = action;
  router.push(paths.toggleTwoFactorVerifyMfa);
}

/**
 * `action` is null when the flow was opened by its address. `isApplied` turns true only when the
 * strategy reports success, and nothing sets it back within one opening.
 */
interface ToggleContext {
  action: TwoFactorAction | null;
  isApplied: boolean;
  setIsApplied: (applied: boolean) => void;
}
/**
 * The null default lets the hook below tell a missing provider from a flow without an action.
 */
const Context = createContext<ToggleContext | null>(null);

function useToggleTwoFactorContext(): ToggleContext {
  const value = use(Context);
  if (!value) throw new Error('useToggleTwoFactorContext must be used within ToggleTwoFactorProvider');
  return value;
}

/** Opened by its address: nothing is sent, and the player finds the switch. */
function ToMenu() {
  // `replace` takes this route out of the history, so going back doesn't land on it and redirect
  // again.
  const navigation = useRouter();
  useOnFirstShow(() => navigation.replace(MENU));
  return null;
}

export function ToggleTwoFactorLayout() {
  // The initializer runs once per mount and keeps its own copy, so clearing `wanted` below doesn't
  // take the action from this flow.
  const [action] = useState(() => wanted);
  const [isApplied, setIsApplied] = useState(false);
  // It counts for this opening alone: a link that comes later finds nothing to do.
  useOnFirstShow(() => {
    wanted = null;
  });
  return (
    <Context value={{ action, isApplied, setIsApplied }}>
      <FlowFrame label="Two-factor authentication">
        <Stack initialRouteName="verify-mfa" screenOptions={{ headerShown: false, animation: 'slide_from_right' }}>
          <Stack.Screen name="verify-mfa" />
          <Stack.Screen name="success" options={{ gestureEnabled: false }} />
        </Stack>
      </FlowFrame>
    </Context>
  );
}

/**
 * Mounted only with an action, so the strategy below never has to deal with null.
 */
function CodeStep({ action }: { action: TwoFactorAction }) {
  const navigation = useRouter();
  const closeFlow = useCloseFlow();
  const askStillHere = useStillHere();
  const { setIsApplied } = useToggleTwoFactorContext();
  const phone = authState.user.peek()?.mobileNumber;
  useOnFirstShow(() => trackFormFlow('toggle_2fa', 'verify_mfa'));
  const strategy = useToggleTwoFactorMfaStrategy({
    phone,
    universe: getCurrentApiUniverse() ?? '',
    sessionToken: authState.sessionToken.peek() ?? '',
    action,
    // The success screen depends on this: if the submit resolves without it, that screen sends the
    // player to the menu instead of claiming a change.
    onSuccess: () => setIsApplied(true),
  });
  const flow = useMfaFlow({ strategy });

  async function verify(code: string) {
    // Taken before the wait, so that a player who leaves while the code is checked isn't pulled to
    // the success screen afterwards.
    const isStillHere = askStillHere();
    // A rejection leaves `verify` here, so the player stays on the code step.
    await flow.handleCodeSubmit(code);
    // Replaces the code step, so that going back from the success screen doesn't return to a code
    // that has been used.
    if (isStillHere()) navigation.replace(paths.toggleTwoFactorSuccess);
  }
  const unknown = useUnknownTwoFactorChange();
  return (
    <VerifyMFAScreen
      contact={phone}
      notice={unknown && <TwoFactorFindingOut {...unknown} />}
      onVerify={verify}
      mfa={flow}
      onBack={closeFlow}
      onClose={closeFlow}
    />
  );
}

export function ToggleTwoFactorVerifyMFARoute() {
  const { action } = useToggleTwoFactorContext();
  return action ? <CodeStep action={action} /> : <ToMenu />;
}

/**
 * The text adds a "d" to the action: "enable" becomes "enabled" and "disable" becomes "disabled".
 * Another action would need to fit that pattern.
 */
function Applied({ action }: { action: TwoFactorAction }) {
  const closeFlow = useCloseFlow();
  useOnFirstShow(() => trackFormFlow('toggle_2fa', 'success'));
  return (
    <AccountFlowLayout
      headerTitle="SUCCESS"
      onBack={closeFlow}
      onClose={closeFlow}
      footer={<Button fluid size="lg" type="primary" text="OK" testID="two-factor-done" onPress={closeFlow} />}
    >
      <View className="grow items-center justify-center gap-md py-xl" role="status">
        <SuccessMark outlined />
        <Body size="md" color="fg-moderate" className="text-center">
          {`We have ${action}d Two-Factor Authentication.`}
        </Body>
      </View>
    </AccountFlowLayout>
  );
}

export function ToggleTwoFactorSuccessScreen() {
  const { action, isApplied } = useToggleTwoFactorContext();
  // Both are needed. Opened by its address the action is null, and an action alone only says what
  // was asked for, not that it was done.
  return action && isApplied ? <Applied action={action} /> : <ToMenu />;
}
