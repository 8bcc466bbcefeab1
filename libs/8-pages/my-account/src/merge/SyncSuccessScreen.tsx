/*
 * Confirms that one choice now holds for all accounts and sends the player on. The merge context
 * tells which leg was just synced and what was chosen, and the derived flow tells whether a phone
 * number is still to be confirmed. Continue and back share one handler, so both lead forward.
 */
import { useOnFirstShow } from '@varantis/account-flow';
import { trackFormFlow } from '@varantis/account-flow/analytics';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { Button } from '@varantis/ui/Button';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useRef } from 'react';
import { View } from 'react-native';
import type { MergeFlow } from './deriveMergeFlow';
import { useMergeAccountsContext } from './MergeAccountsProvider';
import { MergeStep, WithMatch } from './MergeStep';

const paths = appRoutePaths.accountFlows;

function Synced({ derived }: { derived: MergeFlow }) {
  const router = useRouter();
  const { currentLeg, selected, synced } = useMergeAccountsContext();
  // Shared by the button and back, so that a second press can't navigate twice. It is never set
  // back, as the page is replaced.
  const isContinued = useRef(false);
  useOnFirstShow(() => trackFormFlow('merge_accounts', 'sync_success'));
  const goOn = () => {
    if (isContinued.current) return;
    isContinued.current = true;
    // With both legs required, the first visit after the email goes to the phone page. After the
    // phone, synced.phone is true and the merge starts.
    const isPhoneDue = derived.requiresPhoneConfirm && !synced.phone;
    // Replace rather than push, so that back on the next page doesn't return to this one.
    router.replace(isPhoneDue ? paths.mergeAccountsConfirmPhone : paths.mergeAccountsMergeProgress);
  };
  // Without a current leg or a stored choice the page falls back to a general sentence.
  const value = currentLeg && selected[currentLeg]?.value;
  return (
    <MergeStep
      headerTitle="SUCCESS"
      onBack={goOn}
      cta={<Button fluid size="lg" type="primary" text="Continue" testID="merge-sync-continue" onPress={goOn} />}
    >
      <View className="grow items-center justify-center gap-md py-xl" role="status">
        <SuccessMark outlined />
        <Body size="md" color="fg-moderate" className="text-center">
          {value ? `All your accounts will use ${value} from now on.` : 'Your selection is confirmed.'}
        </Body>
      </View>
    </MergeStep>
  );
}

export const SyncSuccessScreen = () => <WithMatch>{(derived) => <Synced derived={derived} />}</WithMatch>;
