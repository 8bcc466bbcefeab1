/*
 * Tells the player that the betslip is full, naming the limit from the betslip's data; the parent
 * holds the open state, and both the OK button and the overlay's own change call onDismiss.
 */
import { MAX_BETSLIP_SELECTIONS } from '@varantis/betslip-data';
import { Overlay } from '@varantis/ui/Overlay';

export function MaxSelectionsModal({ open, onDismiss }: { open: boolean; onDismiss: () => void }) {
  return (
    <Overlay
      open={open}
      onOpenChange={onDismiss}
      type="modal"
      size="sm"
      zIndex="top"
      content={{
        title: 'Maximum Reached',
        body: `Your betslip cannot exceed ${MAX_BETSLIP_SELECTIONS} selections.`,
        primaryCta: 'OK',
        primaryButton: { accessibilityLabel: 'OK', onPress: onDismiss },
        ids: { ctas: { primary: { testID: 'max-selections-modal-ok' } } },
      }}
    />
  );
}
