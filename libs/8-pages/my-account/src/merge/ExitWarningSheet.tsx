/*
 * Asks whether to give up the merge or go on with it. The caller owns `open` and does the leaving;
 * this sheet only passes on the choice.
 */
import { useSheetLook } from '@varantis/account-flow';
import { trackFormFlow } from '@varantis/account-flow/analytics';
import { Overlay } from '@varantis/ui/Overlay';
import { useEffect } from 'react';

interface ExitWarningSheetProps {
  open: boolean;
  onContinue: () => void;
  onExit: () => void;
}

export function ExitWarningSheet({ open, onContinue, onExit }: ExitWarningSheetProps) {
  const sheetLook = useSheetLook();
  useEffect(() => {
    // Sent when the question appears, not when the player exits, so one who then continues has
    // sent it too. Each reopening sends it again.
    if (open) trackFormFlow('merge_accounts', 'merge_canceled');
  }, [open]);
  // Has to stay below the hooks, which must run in every render.
  if (!open) return null;
  return (
    <Overlay
      open
      {...sheetLook}
      stayOpen
      showClose={false}
      canInteractWithBackground={false}
      ctaInline={false}
      content={{
        title: 'Cancel Account Merge?',
        body: 'You are a step away from merging your accounts and enjoying the benefits! If you cancel now, we will try again next time you log in.',
        primaryCta: 'Continue Merge',
        primaryButton: { type: 'primary', size: 'lg', onPress: onContinue },
        secondaryCta: 'Exit Merge',
        secondaryButton: { type: 'minimal', size: 'lg', onPress: onExit },
        ids: { ctas: { primary: { testID: 'merge-exit-continue' }, secondary: { testID: 'merge-exit-confirm' } } },
      }}
    />
  );
}
