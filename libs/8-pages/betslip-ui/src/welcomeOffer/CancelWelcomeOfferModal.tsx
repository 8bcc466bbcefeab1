/*
 * Puts a two-way choice to the player and reports the answer through one callback. It closes
 * nothing by itself, since `open` belongs to the parent.
 */
import { Overlay } from '@varantis/ui/Overlay';

interface CancelWelcomeOfferModalProps {
  open: boolean;
  /**
   * Only 'rewardCredits' is told apart, for the text of the second button; other values read
   * "Apply A Different Bonus".
   */
  bonusType: string;
  /**
   * 'cancel' comes only from the second button. The first button and a closed overlay both give
   * 'keep'.
   */
  onAction: (action: 'keep' | 'cancel') => void;
}

/** Asked before another bonus goes on the bet. Whoever closes it keeps the offer. */
export function CancelWelcomeOfferModal({ open, bonusType, onAction }: CancelWelcomeOfferModalProps) {
  return (
    <Overlay
      open={open}
      size="sm"
      dataQa="cancel-welcome-offer-modal"
      showClose
      ctaInline={false}
      onOpenChange={(isOpen) => !isOpen && onAction('keep')}
      content={{
        title: 'Cancel your Welcome Offer?',
        body: 'Welcome Offer can only be used on your first bet and cannot be combined with another bonus or Reward Credits. If you apply a different bonus or Reward Credits on this bet, it will permanently cancel your Welcome Offer.',
        primaryCta: 'Keep My Welcome Offer',
        primaryButton: { 'aria-label': 'Keep my welcome offer', onPress: () => onAction('keep') },
        secondaryCta: bonusType === 'rewardCredits' ? 'Apply Reward Credits' : 'Apply A Different Bonus',
        secondaryButton: { onPress: () => onAction('cancel') },
      }}
    />
  );
}
