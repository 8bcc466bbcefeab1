/*
 * Puts the challenge's question to the player, and draws whatever the shared status says: 'none'
 * keeps it closed, 'solving' shows the main button as busy, and 'failed' replaces the question
 * while the overlay stays open.
 */
import { abandonChallenge, challenge$, solveChallenge } from '@varantis/core-networking';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Body';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';

const QUESTION = 'To keep accounts safe, we check now and then that a person is using the app.';

/** Every request that the gateway has challenged waits here for the player's answer. */
export function ChallengeModal() {
  // The modal has no state of its own, so it closes only when the status is 'none' again. A
  // dismissal through onOpenChange counts the same as "Not now": both abandon the challenge.
  const status = useValue(challenge$.status);
  return (
    <Overlay
      open={status !== 'none'}
      ctaInline={false}
      canInteractWithBackground={false}
      zIndex={LAYER_Z_INDEX.notice}
      onOpenChange={abandonChallenge}
      content={{
        title: 'Are you there?',
        primaryCta: "I'm a person",
        primaryButton: { loading: status === 'solving', onPress: () => void solveChallenge() },
        secondaryCta: 'Not now',
        secondaryButton: { onPress: abandonChallenge },
      }}
    >
      <Body color="fg-moderate" className="text-center" aria-live="polite">
        {status === 'failed' ? "That didn't work. Please try again." : QUESTION}
      </Body>
    </Overlay>
  );
}
