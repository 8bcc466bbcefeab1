import type { ButtonProps } from '@varantis/ui/Button';
import { Overlay } from '@varantis/ui/Overlay';

interface BiometricPromptOverlayProps {
  open: boolean;
  title: string;
  body: string;
  primaryCta: string;
  primaryStatus?: ButtonProps['status'];
  onPrimaryPress: () => void;
  secondaryCta: string;
  onSecondaryPress: () => void;
}

/** A question that has to be answered: nothing but its two buttons leads out, and the caller closes it. */
export const BiometricPromptOverlay = (props: BiometricPromptOverlayProps) => (
  <Overlay
    open={props.open}
    type="half-sheet"
    size="sm"
    showClose={false}
    stayOpen
    ctaInline={false}
    content={{
      title: props.title,
      body: props.body,
      primaryCta: props.primaryCta,
      primaryButton: {
        ...(props.primaryStatus ? { status: props.primaryStatus } : {}),
        onPress: props.onPrimaryPress,
      },
      secondaryCta: props.secondaryCta,
      secondaryButton: { type: 'minimal', onPress: props.onSecondaryPress },
    }}
  />
);
