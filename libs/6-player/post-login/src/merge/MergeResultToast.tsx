/*
 * Shows the outcome of a merge in a callout over the current screen. The shared mergeResult drives
 * both the drawing and the timer, and setting it to null, after three seconds or on closing, takes
 * the callout away.
 */
import { mergeAccounts$, setMergeResult, trackFormFlow, Z_INDEX } from '@varantis/account-flow/merge';
import { useValue } from '@varantis/state';
import { Callout } from '@varantis/ui/Callout';
import { use, useEffect } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const SHOWN_MS = 3000;

/**
 * The keys are the values mergeResult takes when it is not null, as the callout's props are looked
 * up by it.
 */
const texts = {
  success: {
    status: 'positive',
    title: "We've Merged Your Accounts!",
    description: 'New balance will be updated shortly',
  },
  failure: {
    status: 'negative',
    title: "We didn't merge your accounts.",
    description: 'We will try again next time you login.',
  },
} as const;

const clear = () => setMergeResult(null);

/** How a merge ended, above whatever screen is in front. */
export function MergeResultToast() {
  const result = useValue(mergeAccounts$.mergeResult);
  const top = use(SafeAreaInsetsContext)?.top ?? 0;

  // A new result stops the former one's timer. Without that, a failure 2000 ms after a success
  // would vanish at 3000 instead of 5000.
  useEffect(() => {
    if (!result) return undefined;
    if (result === 'success') trackFormFlow('merge_accounts', 'merge_confirmation');
    const timer = setTimeout(clear, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [result]);

  if (!result) return null;
  // With box-none the outer view takes no touches itself, so the screen beside the callout can
  // still be used.
  return (
    <View
      testID="merge-result-toast"
      pointerEvents="box-none"
      className="absolute left-4 right-4 items-center"
      style={{ top: top + 8, zIndex: Z_INDEX.overlay }}
    >
      <View
        role="alert"
        accessibilityLiveRegion="polite"
        className="w-full max-w-[480px] rounded-md bg-bg-default shadow-lg"
      >
        <Callout
          {...texts[result]}
          showDescription
          showDismiss
          onClose={clear}
          showPrimaryCta={false}
          showSecondaryCta={false}
        />
      </View>
    </View>
  );
}
