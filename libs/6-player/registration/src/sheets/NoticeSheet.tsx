import { trackCTAClick, trackFormFlow, useImpression } from '@varantis/sign-up-journey/analytics';
import { flowActions } from '@varantis/sign-up-journey/flow';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import type { ReactNode } from 'react';

interface NoticeAction {
  text: string;
  /** What reports call the press. */
  ctaText: string;
  testID: string;
  /** After the sheet has closed. */
  onPress?: () => void;
}

interface NoticeSheetProps {
  /** What reports call the sheet. */
  location: string;
  title: string;
  body: ReactNode;
  primary: NoticeAction;
  secondary?: NoticeAction;
  /** What closing the sheet itself does; the primary action unless given. */
  dismissal?: NoticeAction;
}

/** A sheet that tells something and asks for one answer. */
export function NoticeSheet({ location, title, body, primary, secondary, dismissal = primary }: NoticeSheetProps) {
  useImpression(() => trackFormFlow({ currentStep: location }));
  const answer =
    ({ ctaText, onPress }: NoticeAction) =>
    () => {
      trackCTAClick({ ctaText, location });
      flowActions.closeOverlay();
      onPress?.();
    };
  return (
    <SheetOverlay
      open
      showClose={false}
      ctaInline={false}
      onOpenChange={answer(dismissal)}
      content={{
        title,
        body,
        primaryCta: primary.text,
        primaryButton: { testID: primary.testID, onPress: answer(primary) },
        secondaryCta: secondary?.text,
        secondaryButton: secondary && { testID: secondary.testID, size: 'sm', onPress: answer(secondary) },
      }}
    />
  );
}
