/*
 * Asks whether to keep or drop an unsaved reminder choice, while the caller decides when the
 * question is visible.
 */
import { Overlay } from '@varantis/ui/Overlay';

interface UnsavedChangesModalProps {
  visible: boolean;
  onSave: () => void;
  /**
   * Called for the second button and also when the overlay itself reports a change of its open
   * state, so dismissing it counts as discarding.
   */
  onDiscard: () => void;
}

export const UnsavedChangesModal = ({ visible, onSave, onDiscard }: UnsavedChangesModalProps) => (
  <Overlay
    open={visible}
    onOpenChange={onDiscard}
    showClose={false}
    ctaInline={false}
    zIndex="top"
    content={{
      title: 'You have unsaved changes',
      body: 'You did not save your reality check reminder time selection. Please select if you wish to save it or discard it.',
      primaryCta: 'Save selected time',
      primaryButton: { size: 'lg', onPress: onSave },
      secondaryCta: 'Discard and close',
      secondaryButton: { size: 'lg', type: 'minimal', onPress: onDiscard },
    }}
  />
);
