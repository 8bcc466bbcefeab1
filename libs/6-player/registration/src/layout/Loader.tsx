/*
 * Fills the wait for a sign-up's answer with a spinner and two lines of text, and adds a button to
 * stop waiting once the answer is late. A session token decides what the late text can promise and
 * how the button is worded. Pressing it calls `stopWaitingForSignUp` either way.
 */
import { authState } from '@varantis/core-auth';
import { useIsLate } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Display } from '@varantis/ui/Display';
import { Loading } from '@varantis/ui/Loading';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { isFindingAccount } from '../signUp/signUps';
import { stopWaitingForSignUp } from '../signUp/useSignUp';

/** While the account is created, and its player's identity checked. */
export function Loader() {
  const router = useRouter();
  const hasAccount = useValue(() => authState.sessionToken.get() !== null);
  const isLost = useValue(isFindingAccount);
  const isLate = useIsLate(true) || isLost;
  // Until it is late the token makes no difference. After that, a token means that the account
  // exists and only the identity check is open, while without one even the account is in doubt. A
  // search for the account counts as late at once.
  const [first, second] = !isLate
    ? ["We're verifying your identity", 'and creating your account.']
    : hasAccount
      ? ['Your account is ready. We’re still waiting', 'for the check of your identity.']
      : ['No answer has come yet. We’re finding out', 'whether your account was opened.'];
  return (
    <View className="items-center gap-md" role="status">
      <Loading size="2xl" />
      <Display size="xl-bold" color="fg-default">
        Just a moment...
      </Display>
      <View className="items-center">
        <Body size="md">{first}</Body>
        <Body size="md">{second}</Body>
      </View>
      {isLate && (
        <View>
          <Button
            type="secondary"
            text={hasAccount ? 'Verify Later' : 'Stop Waiting'}
            onPress={() => stopWaitingForSignUp(router)}
          />
        </View>
      )}
    </View>
  );
}
