/*
 * Shows the security check while a challenge is pending and passes the player's choice to the
 * challenge handler. The shared challenge status alone drives it: the status decides whether the
 * dialog is there, which text it shows and whether the confirm button can be pressed. The
 * component keeps no state of its own, so the handler has to move the status on for the dialog to
 * change or close.
 */
import { useValue } from '@varantis/state';
import { Modal, Pressable, Text, View } from 'react-native';
import { abandonChallenge, challenge$, solveChallenge } from './ChallengeHandler';

/**
 * Keyed by status; a further status besides 'none' needs its text here, or the dialog would show
 * an empty message.
 */
const TEXTS = {
  open: 'To keep accounts safe we check now and then that a person is using the app.',
  solving: 'One moment…',
  failed: "That didn't work. Please try again.",
};

/** Mounted once at the root. Every request that was challenged waits for the player's answer here. */
export function ChallengeModal() {
  const status = useValue(challenge$.status);
  // Has to come before the lookup in `TEXTS`, which has no entry for 'none'.
  if (status === 'none') return null;
  // Blocks a second press of the confirm button while an attempt runs. "Not now" and Android's
  // back button stay usable, so the player can still give up then.
  const solving = status === 'solving';
  return (
    <Modal visible transparent animationType="fade" onRequestClose={abandonChallenge}>
      <View className="flex-1 items-center justify-center bg-black/60 p-4">
        <View
          accessibilityViewIsModal
          aria-label="Security check"
          className="w-full max-w-[400px] gap-4 rounded-lg bg-bg-layer-one p-6"
        >
          <Text role="heading" className="text-xl font-bold text-fg-default">
            Are you there?
          </Text>
          <Text aria-live="polite" className="text-base text-fg-default">
            {TEXTS[status]}
          </Text>
          <Pressable
            role="button"
            disabled={solving}
            aria-busy={solving}
            onPress={() => void solveChallenge()}
            className="min-h-[48px] items-center justify-center rounded-full bg-fg-default px-6 disabled:opacity-50"
          >
            <Text className="text-base font-bold text-bg-layer-one">{"I'm a person"}</Text>
          </Pressable>
          <Pressable
            role="button"
            onPress={abandonChallenge}
            className="min-h-[44px] items-center justify-center rounded-full px-6"
          >
            <Text className="text-base text-fg-default">Not now</Text>
          </Pressable>
        </View>
      </View>
    </Modal>
  );
}
