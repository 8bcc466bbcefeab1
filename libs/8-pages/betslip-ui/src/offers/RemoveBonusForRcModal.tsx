/*
 * Asks whether a bonus may give way to Reward Credits. It changes nothing itself: "Yes" calls
 * `onYes`, where the sheet clears the bonus and goes on to the credits, while "No" and closing the
 * dialog both call `onNo`, which leaves the bonus alone.
 */
import { Overlay } from '@varantis/ui/Overlay';

interface RemoveBonusForRcModalProps {
  open: boolean;
  onNo: () => void;
  onYes: () => void;
}

export function RemoveBonusForRcModal({ open, onNo, onYes }: RemoveBonusForRcModalProps) {
  return (
    <Overlay
      open={open}
      size="sm"
      dataQa="remove-bonus-for-rc-modal"
      showClose
      ctaInline
      onOpenChange={(isOpen) => !isOpen && onNo()}
      content={{
        icon: { name: 'icon_ui_warning', color: 'status-alert' },
        title: 'Remove Your Bonus?',
        body: 'Reward Credits and bonuses cannot be combined. By applying Reward Credits you will be removing your bonus.',
        primaryCta: 'Yes',
        primaryButton: { 'aria-label': 'Yes, remove my bonus and apply Reward Credits', onPress: onYes },
        secondaryCta: 'No',
        secondaryButton: { 'aria-label': 'No, keep my bonus', onPress: onNo },
      }}
    />
  );
}
