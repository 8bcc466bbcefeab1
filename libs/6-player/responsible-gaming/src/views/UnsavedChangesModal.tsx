/*
 * Asks whether pending changes should be saved or discarded and leaves both outcomes to the
 * caller's callbacks. It holds no state of its own: the caller owns `visible` and has to clear it
 * once an answer has come.
 */
import { Overlay } from '@varantis/ui/Overlay';

interface UnsavedChangesModalProps {
  visible: boolean;
  body?: string;
  save?: string;
  onSave: () => void;
  onDiscard: () => void;
  /** For a press beside the question, which discards unless this is given. */
  onStay?: () => void;
}

/**
 * The default texts speak of the reality check reminder, so a caller with other changes passes its
 * own `body` and `save`.
 */
export const UnsavedChangesModal = ({
  visible,
  body = 'You did not save your reality check reminder time selection. Please select if you wish to save it or discard it.',
  save = 'Save selected time',
  onSave,
  onDiscard,
  onStay = onDiscard,
}: UnsavedChangesModalProps) => (
  <Overlay
    open={visible}
    onOpenChange={onStay}
    showClose={false}
    ctaInline={false}
    zIndex="top"
    content={{
      title: 'You have unsaved changes',
      body,
      primaryCta: save,
      primaryButton: { size: 'lg', onPress: onSave },
      secondaryCta: 'Discard and close',
      secondaryButton: { size: 'lg', type: 'minimal', onPress: onDiscard },
    }}
  />
);
