import { useState } from 'react';
import { UnsavedChangesModal } from '../views/UnsavedChangesModal';
import type { LimitsScreenChange } from './GamingLimitsView';

/**
 * For the frame around the limits: the way back leads from their confirmation to their form, and from there away once
 * the player has decided about what they have typed.
 */
export function useUnsavedLimits(leave: () => void) {
  const [shown, setShown] = useState<LimitsScreenChange | null>(null);
  const [isAsked, setIsAsked] = useState(false);
  const isConfirming = shown?.screen === 'confirm';
  return {
    onScreenChange: setShown,
    /** What "back" does in place of leaving. */
    back: isConfirming ? () => shown.setScreen('form') : shown?.hasChanges ? () => setIsAsked(true) : null,
    question: (
      <UnsavedChangesModal
        visible={isAsked}
        body="The limits that you have entered hold once you confirm them."
        save={shown?.isSound ? 'Review Changes' : 'Keep Editing'}
        onSave={() => {
          setIsAsked(false);
          if (shown?.isSound) shown.setScreen('confirm');
        }}
        onDiscard={() => {
          setIsAsked(false);
          leave();
        }}
        onStay={() => setIsAsked(false)}
      />
    ),
  };
}
