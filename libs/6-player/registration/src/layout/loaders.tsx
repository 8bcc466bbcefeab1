/*
 * Two ways to show that something is under way: a block with two lines about the account being
 * created, and a cover for a whole page. The first picks its words by shared sign-up state, the
 * second goes by its props alone.
 */
import { useValue } from '@varantis/state';
import { Display } from '@varantis/ui/Display';
import { Loading } from '@varantis/ui/Loading';
import { Body } from '@varantis/ui/Typography';
import { StyleSheet, View } from 'react-native';
import { isFindingAccount } from '../signUp/signUps';

const WAIT = 'Just a moment...';

/** While the account is created. */
export function Loader() {
  const isLost = useValue(isFindingAccount);
  // Both cases give exactly two lines, since each is drawn in a Body of its own.
  const [first, second] = isLost
    ? ['No answer has come yet. We’re finding out', 'whether your account was opened.']
    : ["We're verifying your identity", 'and creating your account.'];
  return (
    <View className="items-center gap-md" role="status">
      <Loading size="2xl" />
      <Display size="xl-bold" color="fg-default">
        {WAIT}
      </Display>
      <View className="items-center">
        <Body size="md">{first}</Body>
        <Body size="md">{second}</Body>
      </View>
    </View>
  );
}

/** Covers the page that it stands in. Sheets and dialogs stay above it. */
export function LoadingOverlay({ visible, text = WAIT }: { visible: boolean; text?: string }) {
  // The default text stands in only when none is passed. An empty string leaves the spinner alone.
  if (!visible) return null;
  return (
    <View className="z-[9999] items-center justify-center gap-md bg-bg-default" style={StyleSheet.absoluteFill}>
      <Loading size="xl" />
      {text ? (
        <Display size="lg-bold" color="fg-default">
          {text}
        </Display>
      ) : null}
    </View>
  );
}
